#pragma once
#include "hazards/bullet.h"

// A blaster's shot flies level.
class Bulletzorb : public Kind<Bulletzorb, Enemyparent, Bullet> {
 public:
  void create() override;
  void alarm0() override;  // is clear of its blaster
  void alarm1() override;  // the older styles: the next puff behind it
  void outside_view() override { remove(*this); }
  void draw(Canvas& canvas) override;

  void die(Instance& hitter) override;

 protected:
  void lay_out(Enemy_dead& corpse) const override;
};

// The red one hunts the hero.
class Bulletbull_red : public Kind<Bulletbull_red, Enemyparent, Bullet> {
 public:
  void create() override;
  void alarm0() override;  // is clear of its blaster
  void alarm1() override;  // is heard as it begins to hunt
  void step() override;
  void draw(Canvas& canvas) override;

  void launch(double speed);  // to that side

 protected:
  void lay_out(Enemy_dead& corpse) const override;
};
