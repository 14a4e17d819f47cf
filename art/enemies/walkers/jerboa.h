#pragma once
#include "art/picture.h"

// Parts that all jerboas share, with and without their cup, small and big. The green one's is a
// round teacup with a band, the red one's a straight mug with dots.
namespace art {

inline constexpr Material kGreenGlaze{{0x14503c, 0x2c9058, 0x64d484, 0xa4f0a4, 0xe8ffd4}};
inline constexpr Material kRedGlaze{{0x480c20, 0x841830, 0xc82c38, 0xf06850, 0xffc09c}};

struct Jerboa {
  const Material& glaze;
  bool mug;
  double size;  // 2: the big one
};
inline const Jerboa kGreenJerboa{kGreenGlaze, false, 1}, kRedJerboa{kRedGlaze, true, 1};
inline const Jerboa kBigGreenJerboa{kGreenGlaze, false, 2}, kBigRedJerboa{kRedGlaze, true, 2};

// Around their head's middle, at the size of the small one. Their ears lean `back` by so many
// degrees.
Figure jerboa_head(const Jerboa& jerboa, double x, double y, double back = 80);
// An eye under a brow that falls towards the nose, and that: in whole pixels, so it is added after
// scaling.
Figure jerboa_eye(double x, double y, double size);
// Around its middle, 2 `wide` with its ear and 2 `high`. `turn` counts its rounds: at 0 the ear is
// ahead, at 0.5 behind.
Figure cup(const Jerboa& jerboa, double x, double y, double wide, double high, double turn);
// Without legs or cup it is a cell high; its box ends `beside` px from the sides.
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
