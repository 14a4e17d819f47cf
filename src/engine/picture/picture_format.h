#pragma once
#include <cstdint>

// How the asset file holds a sprite. Sizes are in room pixels; a density of 2 stores four image
// pixels for each of them. The body holds, one after the other: the exact shape, if there is one
// (one bit a room pixel, rows padded to bytes, lowest bit leftmost), then the frames, each
// height * density rows of width * density premultiplied 0xAARRGGBB pixels.
struct PictureHead {
  std::uint16_t width, height;
  std::int16_t xorigin, yorigin;
  std::uint16_t frames;
  std::uint8_t density;
  std::uint8_t exact;  // 1: a shape follows; 0: the whole box is solid
  // Collision box from the top left, inclusive; none: right < left.
  std::int16_t left, top, right, bottom;
};
