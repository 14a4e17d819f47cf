#pragma once
#include "core/words/solids.h"

// A row of red-hot wheels that turns around a block. They pass through everything and burn the
// hero.
class Firebar : public Kind<Firebar, Instance> {
 public:
  static constexpr int kShortest = 4, kLongest = 20;  // fireballs, in steps of two
  static constexpr double kLink = 8;                  // px from one to the next

  void create() override;
  void removed() override;
  void step() override;      // turns while there is a hero
  void end_step() override;  // burns him
  void draw(Canvas& canvas) override;

  int fireballs = kShortest;
  bool direct_t = false;  // clockwise
  double heading = 0;     // degrees

 private:
  Ref<Solid> mysolid_;
  double spin_angle_ = 0;  // of each fireball
};

// From the hub to that fireball.
struct Link {
  double dx, dy;
};
Link fireball_place(double heading, int number);
