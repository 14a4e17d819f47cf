#pragma once
#include "core/parents/enemyparent.h"

// Flies the way it was fired, through everything.
class Cannonball : public Kind<Cannonball, Enemyparent> {
 public:
  void create() override;
  void alarm0() override;  // is clear of its cannon
  void begin_step() override {}
  void step() override {}
  void outside_view() override { remove(*this); }
  void draw(Canvas& canvas) override;

  void die(Instance& hitter) override;
  void stomped(Instance& hitter) override;
  void touch_block(Blockparent&) override {}
};

// The one that was aimed.
class Cannonball_red : public Kind<Cannonball_red, Cannonball> {
 public:
  void create() override;
};
