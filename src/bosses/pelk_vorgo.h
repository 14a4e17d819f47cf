#pragma once
#include "bosses/final_boss.h"

// Pelk's leaps at a hero who keeps away, and spits flames into the sky, from where they rain.
class PELK_vorgo : public Kind<PELK_vorgo, Bossparent, Final_boss> {
 public:
  enum Timer {
    JUMP = 0,
    OPEN_MOUTH,
    BREATH,
    SHUT_MOUTH,
    CROUCH,
    LEAP,
    INHALE,
    FLAME,
    START = 10,
    LOOK_BACK
  };
  enum State { WALKS = 1, JUMPS, CROUCHES, LEAPS, INHALES, BLAZES };

  void create() override;
  void alarm0() override;
  void alarm1() override;
  void alarm2() override;
  void alarm3() override;
  void alarm4() override;
  void alarm5() override;
  void alarm6() override;
  void alarm7() override;
  void alarm10() override;
  void alarm11() override;
  void step() override;
  void end_step() override;

  State state = WALKS;
  bool fire = false;     // his mouth is open
  bool alt = false;      // leaps next, however near the hero is
  bool turning = false;  // about
  int disup_cont = 0;    // flames thrown up

 protected:
  void walk() override;
  void land() override;
  void meet_wall() override;

 private:
  void drop_plans();  // all timers of his attacks
  void turn_about();
};
