#pragma once
#include <algorithm>
#include <cmath>
#include <vector>

#include "art/picture.h"

// Skeletons fall apart and come together again: every part of them has its place in the body and in
// the heap.
namespace art {

// Dark on its far side: pale bones would vanish before snow and mist where nothing has an outline.
inline constexpr Material kOldBone{{0x2c2440, 0x705f8c, 0xccc2cc, 0xf6efe0, 0xfffdf2}};

struct Part {
  Figure figure;      // in the body
  Point joint, lies;  // a point of it there, and in the heap
  double turned = 0;  // degrees, in the heap
  double flat = 1;    // and how much of its height it keeps
  double late = 0;    // 0 to 1: the last go last
};

// 0 whole, 1 a heap.
inline Figure fallen(const std::vector<Part>& parts, double way) {
  Figure f;
  for (Part part : parts) {
    const double own = std::clamp(way * 1.6 - part.late * 0.6, 0.0, 1.0), fall = own * own;
    const auto [x, y] = part.joint;
    part.figure.scale(1, 1 - (1 - part.flat) * fall, x, y).turn(part.turned * own, x, y);
    f.add(part.figure, (part.lies.x - x) * own, (part.lies.y - y) * fall);
  }
  return f;
}

// Kavra shows the whole way, and how the bones still rattle for a moment. The others see the heap
// when it is still loose, and when it lies.
inline double fall_of(Style style, int frame) {
  constexpr double kFalls = 18;  // frames
  return style == KAVRA ? std::min(frame / kFalls, 1.0) : frame == 0 ? 0.62 : 1;
}
inline double rattle(Style style, int frame) {
  constexpr int kFrom = 18, kTo = 30;
  if (style != KAVRA || frame < kFrom || frame >= kTo) return 0;
  return (frame / 2 % 2 ? 0.5 : -0.5);
}

}  // namespace art
