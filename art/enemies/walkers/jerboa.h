#pragma once
#include "art/picture.h"

// Parts that all jerboas share, with and without their burrow, small and big. The green one's is a
// gourd, the red one's a basket.
namespace art {

struct Jerboa {
  const Material& burrow;
  bool woven;
  double size;  // 2: the big one
};
inline const Jerboa kGreenJerboa{kShell, false, 1}, kRedJerboa{kRedShell, true, 1};
inline const Jerboa kBigGreenJerboa{kShell, false, 2}, kBigRedJerboa{kRedShell, true, 2};

// Around their head's middle, at the size of the small one. Their ears lean `back` by so many
// degrees.
Figure jerboa_head(const Jerboa& jerboa, double x, double y, double back = 80);
// An eye under a brow that falls towards the nose, and that: in whole pixels, so it is added after
// scaling.
Figure jerboa_eye(double x, double y, double size);
// A gourd with its ribs or a basket with its weave, around its middle, 2 `wide` and 2 `high`. Both
// go round: `turn` counts ribs, or patches of the weave.
Figure burrow(const Jerboa& jerboa, double x, double y, double wide, double high, double turn);
// Without legs or burrow it is a cell high; its box ends `beside` px from the sides.
inline Frame jerboa_frame(const Jerboa& jerboa, int frames, int beside) {
  const int size = static_cast<int>(jerboa.size);
  return {.width = 16 * size,
          .height = 16 * size,
          .xorigin = 8 * size,
          .yorigin = size == 1 ? 0 : 16,
          .frames = frames,
          .box = {beside * jerboa.size, (beside - 1) * jerboa.size, (16 - beside) * jerboa.size - 1,
                  16 * jerboa.size - 1}};
}

}  // namespace art
