#pragma once
#include "core/parents/enemyparent.h"

class Enemy_dead;

// What machines fire: it never falls, flies on through everything and drops where it is stomped.
class Bullet : public Enemyparent {
 public:
  enum Timer { LEAVES_BLASTER };

  void step() override;
  void stomped(Instance& hitter) override;
  void die(Instance& hitter) override;
  void touch_block(Blockparent&) override {}

 protected:
  virtual void lay_out(Enemy_dead& corpse) const = 0;  // as the bullet flew
  void hunt();                                         // turns after the hero, not for ever
  void draw_smoke(Canvas& canvas, Sprite trail, double y, const Look& look) const;

 private:
  int age_ = 0;  // frames
};
