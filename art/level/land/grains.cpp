#include "art/level/land/grains.h"

#include <array>
#include <cmath>

namespace art {

Grain earth(double x, double y) {
  return stones(x, y,
                {{3.5, 3, 2.4, 1.2}, {12, 6.5, 1.4, 0.9}, {7.5, 11, 1.3, 0.8}, {14.5, 14, 2, 1}});
}
Grain roots(double x, double y) {
  const double off = std::remainder(x - 7 - 3.6 * std::sin(y * kPerCell), kCell);
  if (std::abs(off) < 1.1) return {off < 0 ? 0.2 : 0.12, {x, y}};
  return stones(x, y, {{1, 5.4, 1.4, 0.9}, {13.4, 13, 1.6, 1}});
}
Grain sand(double x, double y) {
  const double wave = std::remainder(y - 1.2 * std::sin(x * kPerCell), kCell / 3.0);
  const double dash = std::sin(x * kPerCell * 2 + std::floor(y / kCell * 3) * 2);
  return {std::abs(wave) < 0.55 && dash > -0.2 ? -0.2 : 0, {x, y}};
}
Grain rocks(double x, double y) { return rubble(x, y, 1.2, {{3, 4}, {11, 2}, {7, 10}, {15, 11}}); }
Grain reef(double x, double y) {
  return rubble(x, y, 1.5, {{3, 3}, {9, 1}, {13.5, 6}, {6.5, 8}, {2, 12}, {11, 12.5}});
}
// Heaps, each before the one above it: bright where it swells, and in its shadow the next.
Grain billows(double x, double y) {
  constexpr Stone kHeaps[] = {{3, 5, 6.4, 7}, {11.4, 6, 5.4, 6}, {7, 13, 6, 6.4}, {15, 14, 5, 5.6}};
  constexpr double kGlows = 0.72, kShade = 1.26;
  double tone = 0;
  for (int down : {1, 0, -1})
    for (int i = 3; i >= 0; --i) {
      const Stone& heap = kHeaps[i];
      const double middle = kCell * (std::floor(y / kCell) + down) + heap.y;
      const double far =
          std::hypot(std::remainder(x - heap.x, kCell) / heap.rx, (y - middle) / heap.ry);
      if (far < 1) return {far > kGlows && y < middle && tone == 0 ? 0.2 : tone, {x, y}};
      if (far < kShade && y < middle) tone = -0.2;
    }
  return {tone, {x, y}};
}
Grain ice(double x, double y) { return rubble(x, y, 1, {{2, 3}, {10, 5}, {5, 12}, {14, 14}}); }
Grain bricks(double x, double y) { return courses(x, y, {{8, 0}, {8, 8}}); }
Grain panels(double x, double y) {
  Grain grain = courses(y, x, {{8, kUncut}, {8, kUncut}});
  return {grain.tone, {grain.middle.y, grain.middle.x}};
}
Grain planks(double x, double y) { return courses(x, y, {{5, kUncut}, {6, 4}, {5, kUncut}}); }
Grain layers(double x, double y) {
  Grain grain = courses(x, y + 0.8 * ripple(x, 0), {{5, kUncut}, {4, kUncut}, {7, kUncut}});
  return {grain.tone * 0.7, {x, y}};
}

}  // namespace art
