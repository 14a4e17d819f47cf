#pragma once
#include "hazards/bullet.h"

// The sewing machine, on its way from the start. It flies on for ever.
class Gigazorb : public Kind<Gigazorb, Enemyparent, Bullet> {
 public:
  void create() override;
  void alarm1() override;   // the older styles: the next puff behind it
  void alarm10() override;  // sets off
  void step() override;     // as long as it is drawn, also up and down
  void draw(Canvas& canvas) override;

  enum Way { LEFT = 1, DOWN, RIGHT, UP };
  int direct_t = LEFT;

 protected:
  double heading() const { return 90.0 * (direct_t + 1); }  // degrees
  void lay_out(Enemy_dead& corpse) const override;

 private:
  Look pose() const;
};

int gigazorb_frame();  // of its picture, by theme

// The magnet hunts the hero.
class Zorbgiga_red : public Kind<Zorbgiga_red, Gigazorb> {
 public:
  void create() override;
  void step() override;
  void draw(Canvas& canvas) override;

 protected:
  void lay_out(Enemy_dead& corpse) const override;

 private:
  Sprite look() const;
  double turned() const;
};
