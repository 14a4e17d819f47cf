#pragma once
#include "bosses/middle_boss.h"

// Kavra's never rests: it runs the hero down, shouts as he passes, hides in its drum when it is
// hurt, and at last rolls through the air at him.
class KAVRA_thudda : public Kind<KAVRA_thudda, Bossparent, Middle_boss> {
 public:
  enum Timer { HIDE = 2, COME_OUT, WIND_UP, FLY, MAY_LAND, STAND, GIVE_WAY = 9, SET_OFF, WALK };

  void create() override;
  void alarm2() override;
  void alarm3() override;
  void alarm4() override;
  void alarm5() override;
  void alarm6() override { fly = LANDS; }
  void alarm7() override;
  void alarm9() override { increment = kFalling; }
  void alarm10() override;
  void alarm11() override;
  void end_step() override;
  void animation_end() override;

  void apply_vertical_physics() override;
  void die(Instance& hitter) override;
  void finish_defeat() override;

 protected:
  void wince() override;
  void give_up(Instance& hitter) override;

 private:
  enum Flight { GROUNDED, RISES, LANDS };
  static constexpr double kHurt = 3, kFalling = 4;  // beaten; kept in `increment`

  void show(Sprite look, double speed);
  void face_hero();
  void run();
  void shout();

  Flight fly = GROUNDED;
  int polvo = 0;       // frames since the last dust
  bool grito = false;  // the next shout is for a hero on the right
};
