#pragma once
#include "art/figure.h"

// What the numbers on top of a level stand on, from x on and as high as they are: those of Tesk are
// a printer's letters, those of Pelk stitched on a ribbon.
namespace art {

// clang-format off
inline constexpr Material kTypeInk  {{0x1c2450, 0x38406c, 0x8c7850, 0xd8c088, 0xf8ecc8}};
inline constexpr Material kStitches {{0x2c0c2c, 0x501c44, 0xd8983c, 0xf0c468, 0xfff0b8}};
inline constexpr Material kPaperNumbers{{0x501068, 0x8c1c94, 0xc040cc, 0xe890ec, 0xffffff}};
// clang-format on
inline constexpr int kPlateHeight = 9;

inline Figure type_plate(int x, int width) {
  Figure f;
  f.dot(kTypeInk, 4, x, 0, width, kPlateHeight);
  f.dot(kTypeInk, 3, x + width - 1, 0, 1, kPlateHeight);
  return f.dot(kTypeInk, 2, x, kPlateHeight - 1, width);
}
inline Figure ribbon(int x, int width) {
  Figure f;
  f.dot(kStitches, 1, x, 0, width, kPlateHeight);
  return f.dot(kStitches, 0, x, kPlateHeight - 1, width);
}

}  // namespace art
