#pragma once
#include "bosses/middle_boss.h"

// Rests in its drum, walks at the hero and rams him; once stomped, it leaps at him instead.
class Thudda : public Kind<Thudda, Bossparent, Middle_boss> {
 public:
  enum Timer { DEFEAT = 0, REST = 2, ATTACK = 3, LEAP = 4, SET_OFF = 10, WALK = 11 };

  void create() override;
  void alarm0() override { finish_defeat(); }
  void alarm2() override;
  void alarm3() override;
  void alarm4() override;
  void alarm10() override;
  void alarm11() override;
  void end_step() override;
  void animation_end() override;

  void die(Instance& hitter) override;
  void finish_defeat() override;

 protected:
  void wince() override;
  void give_up(Instance& hitter) override;

 private:
  void be_hurt(Sprite look);
  void go(double speed);

  int steps_count = 0;      // frames until the next footstep is heard
  bool step_inter = false;  // which of the two
};
