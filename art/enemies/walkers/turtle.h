#pragma once
#include "art/picture.h"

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
// An eye under a brow that falls towards the beak, and the mouth: in whole pixels, so it is added
// after scaling.
Figure turtle_eye(double x, double y, double size);
// Without legs or house it is a cell high; its box ends `beside` px from the sides.
inline Frame turtle_frame(const Turtle& turtle, int frames, int beside) {
  const int size = static_cast<int>(turtle.size);
  return {.width = 16 * size,
          .height = 16 * size,
          .xorigin = 8 * size,
          .yorigin = size == 1 ? 0 : 16,
          .frames = frames,
          .box = {beside * turtle.size, (beside - 1) * turtle.size, (16 - beside) * turtle.size - 1,
                  16 * turtle.size - 1}};
}

}  // namespace art
