#pragma once
#include "core/words/solids.h"

// A red-hot toasting fork that turns around a block. It passes through everything and burns the
// hero.
class Firebar : public Kind<Firebar, Instance> {
 public:
  static constexpr int kShortest = 4, kLongest = 20;  // pieces, in steps of two
  static constexpr double kLink = 8;                  // px from one to the next

  void create() override;
  void removed() override;
  void step() override;      // turns while there is a hero
  void end_step() override;  // burns him
  void draw(Canvas& canvas) override;

  int pieces = kShortest;
  bool direct_t = false;  // clockwise
  double heading = 0;     // degrees

 private:
  Ref<Solid> mysolid_;
};

// From the hub to that piece.
struct Link {
  double dx, dy;
};
int piece_frame(int number, int pieces);  // the last one has the tines
Link piece_place(double heading, int number);
