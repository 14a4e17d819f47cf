#pragma once
#include "core/parents/enemyparent.h"

// A hamster: digs himself in, peeps out, comes up, spits a seed and hides again.
class Topero : public Kind<Topero, Enemyparent> {
 public:
  void create() override;
  void alarm0() override;  // the next part of what he does
  void animation_end() override;
  void step() override;

  void die(Instance& hitter) override;
  void stomped(Instance& hitter) override { die(hitter); }
  void apply_vertical_physics() override;

  enum { DROPS, DIGS, LIVES };
  int ready = DROPS;
  enum { HIDES, PEEPS, WATCHES, RISES, THROWS, SINKS };
  int ready2 = HIDES;

 private:
  void show(Sprite look);
  void dig();
  void settle_in_hole(const Instance& ground);
  void move_in_hole();
  void lift_arms();
  void throw_wrench();

  double rest_ = 0;  // his height when he hides
  bool thrown_ = false;
};
