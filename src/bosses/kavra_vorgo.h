#pragma once
#include "bosses/final_boss.h"

// Kavra's crouches before he jumps, aims his breath, and fires a fan of five. His pictures drive
// him: at certain frames he leaves the ground, breathes, sets a foot down or has turned about.
class KAVRA_vorgo : public Kind<KAVRA_vorgo, Bossparent, Final_boss> {
 public:
  enum Timer { JUMP = 0, BREATH, SHOT, FAN, FAN_SHOT, START = 10, LOOK_BACK };
  enum Jump { NONE, CROUCHES, TAKEN_OFF };  // the last until he has recovered from landing

  void create() override;
  void alarm0() override;
  void alarm1() override;
  void alarm2() override;
  void alarm3() override;
  void alarm4() override;
  void alarm10() override;
  void alarm11() override;
  void end_step() override;
  void animation_end() override;

  Jump jump_phase = NONE;
  bool fire_jump = false;   // breathes in the air
  bool big_jump = false;    // goes ahead
  bool fire_anim = false;   // breathes
  bool multi_fire = false;  // fires the fan
  int multi_cont = 0;       // its next shot
  bool turning = false;     // about

 protected:
  void walk() override;
  void land() override;
  void meet_wall() override;

 private:
  bool is_between_steps() const;
  void leave_ground();
  void animate_on_ground();
  void animate_in_air();
  void crouch();
  void recover();
  void turn();
  void stride();
};
