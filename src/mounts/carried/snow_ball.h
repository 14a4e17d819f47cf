#pragma once
#include "mounts/carried/enemyparent_held.h"

class Snow_ball_held;

// A snow ball that lies still: carried, thrown, or kicked so that it rolls.
class Snow_ball : public Kind<Snow_ball, Enemyparent_held> {
 public:
  enum Timer { TOUCHABLE = 2 };

  void create() override;
  void alarm2() override;  // can be touched, and sways if it hangs from a parachute
  void step() override;
  void draw(Canvas& canvas) override;

  void release() override;
  void die(Instance& hitter) override;  // bursts
  void special_hit(Instance& hitter) override;
  void apply_vertical_physics() override;
  void touch_hero(Hero& hero) override;

  Snow_ball_held& roll(double xball, double speed);  // is gone then

 protected:
  bool strikes(const Enemyparent& enemy) const override { return held || runs_down(enemy); }
  virtual bool is_big() const { return false; }

 private:
  void sway_down();
  bool is_crushed_by(Hero& hero);
  void be_kicked(Hero& hero);
};

// Too big to be carried.
class Snow_ball_b : public Kind<Snow_ball_b, Snow_ball> {
 public:
  void create() override;

 protected:
  bool is_big() const override { return true; }
};

// Lying or rolling.
void draw_snow_ball(Canvas& canvas, const Instance& ball, bool big);
void burst_snow(Instance& ball, bool big);
