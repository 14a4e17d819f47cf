#pragma once
#include "art/figure.h"

// Parts that all turtles share, with and without their house, small and big.
namespace art {

struct Turtle {
  const Material& shell;
  double size;  // 2: the big one
};
inline const Turtle kGreenTurtle{kShell, 1}, kRedTurtle{kRedShell, 1};
inline const Turtle kBigGreenTurtle{kShell, 2}, kBigRedTurtle{kRedShell, 2};

// Around their head's middle, at the size of the small one.
Figure turtle_head(const Turtle& turtle, double x, double y);
// An eye under a brow that falls towards the beak: in whole pixels, so it is added after scaling.
Figure turtle_eye(double x, double y, double size);

}  // namespace art
