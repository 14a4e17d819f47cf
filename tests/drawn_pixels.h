#pragma once
#include <cmath>

#include "engine/picture/canvas.h"
#include "engine/world/world.h"

// How many pixels a small thing covers as it looks now.
inline int drawn_pixels(Instance& thing) {
  constexpr int kSize = 64, kSolid = 127;
  Canvas canvas(kSize, kSize);
  canvas.clear();
  canvas.xcorner = std::round(thing.x) - kSize / 2.0;
  canvas.ycorner = std::round(thing.y) - kSize / 2.0;
  thing.draw(canvas);
  int count = 0;
  for (int i = 0; i < canvas.pixel_width() * canvas.pixel_height(); ++i)
    count += canvas.pixels()[i] >> 24 > kSolid;
  return count;
}
