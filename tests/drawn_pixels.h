#pragma once
#include <algorithm>
#include <cmath>
#include <cstdint>
#include <vector>

#include "engine/picture/canvas.h"
#include "engine/world/world.h"

// The pixels of a picture's frame, without the air around them.
inline std::vector<std::uint32_t> drawn(Sprite sprite, double frame) {
  Canvas canvas(sprite.width(), sprite.height());
  canvas.clear();
  canvas.sprite(sprite, frame, sprite.xorigin(), sprite.yorigin());
  const int width = canvas.pixel_width(), height = canvas.pixel_height();
  int left = width, top = height, right = -1, bottom = -1;
  for (int i = 0; i < width * height; ++i) {
    if (canvas.pixels()[i] >> 24 == 0) continue;
    left = std::min(left, i % width), right = std::max(right, i % width);
    top = std::min(top, i / width), bottom = i / width;
  }
  std::vector<std::uint32_t> pixels;
  for (int y = top; y <= bottom; ++y)
    pixels.insert(pixels.end(), canvas.pixels() + y * width + left,
                  canvas.pixels() + y * width + right + 1);
  return pixels;
}

// What a small thing covers as it looks now.
struct Covered {
  int pixels = 0;
  double top = 0, bottom = 0;  // in the room
};
inline Covered covered_by(Instance& thing) {
  constexpr int kSize = 96, kSolid = 127;
  Canvas canvas(kSize, kSize);
  canvas.clear();
  canvas.xcorner = std::round(thing.x) - kSize / 2.0;
  canvas.ycorner = std::round(thing.y) - kSize / 2.0;
  thing.draw(canvas);
  Covered seen;
  for (int i = 0; i < canvas.pixel_width() * canvas.pixel_height(); ++i) {
    if (canvas.pixels()[i] >> 24 <= kSolid) continue;
    const double y = canvas.ycorner + i / canvas.pixel_width();
    if (seen.pixels++ == 0) seen.top = y;
    seen.bottom = y;
  }
  return seen;
}
inline int drawn_pixels(Instance& thing) { return covered_by(thing).pixels; }
