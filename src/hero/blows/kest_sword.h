#pragma once
#include "hero/blows/spinner.h"

// The costume's sword.

class Kest_atack : public Kind<Kest_atack, Spinner> {
 public:
  void create() override;
  static void contacts(Contacts<Kest_atack> on);

 protected:
  bool lasts(const Pelto& hero) const override;
  void strike_block(Blockparent& block) override;
  void touch_enemy(Enemyparent& enemy) override;

 private:
  void touch_shock_block(Instance& block);
  void touch_ball(Instance& ball);  // which pushes him back
};

// Straight down: hangs a moment, then falls through all that is soft and bounces off the rest.
class Kest_down_atack : public Kind<Kest_down_atack, Spinner> {
 public:
  void create() override;
  void alarm0() override { time = false; }
  void step() override;
  void animation_end() override;
  static void contacts(Contacts<Kest_down_atack> on);

  void bounce();  // throws him up

  bool time = false;  // has just hit the floor

 protected:
  bool lasts(const Pelto& hero) const override;
  void follow(Pelto& hero) override;
  void strike_block(Blockparent& block) override;
  void touch_enemy(Enemyparent& enemy) override;

 private:
  void floor_thump(const Pelto& hero);
  void bounce_off();  // with a spark
  void touch_shock_block(Instance& block);
  void touch_ball(Instance&) { bounce_off(); }
};

// Charged on the ground, then let loose: runs into walls, and they throw him back.
class Kest_dash_atack : public Kind<Kest_dash_atack, Spinner> {
 public:
  void create() override;
  void removed() override;
  void step() override;
  void animation_end() override {}
  void draw(Canvas& canvas) override;
  static void contacts(Contacts<Kest_dash_atack> on);

  void recoil();  // throws him back

 protected:
  bool lasts(const Pelto& hero) const override;
  void strike_block(Blockparent& block) override;
  void touch_enemy(Enemyparent& enemy) override;

 private:
  void wall_knockback(Pelto& hero);
  void touch_shock_block(Instance& block);
  void touch_ball(Instance& ball);
};
