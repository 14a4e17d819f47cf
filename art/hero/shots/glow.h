#pragma once
#include <cmath>
#include <numbers>

#include "art/figure.h"

// What glows in the drawings of the hero's shots.
namespace art {

// clang-format off
inline constexpr Material kFire  {{0x8a1a14, 0xd63c18, 0xf8842a, 0xffce4a, 0xfff8c8}};
inline constexpr Material kSeed  {{0x9a5a10, 0xd89420, 0xf8cc3c, 0xffec80, 0xffffff}};
inline constexpr Material kFrost {{0x4a78b8, 0x7cacdc, 0xb8dcf4, 0xe6f6fe, 0xffffff}};
// clang-format on

inline Point around(double x, double y, double degrees, double distance) {
  double angle = degrees * std::numbers::pi / 180;
  return {x + distance * std::cos(angle), y - distance * std::sin(angle)};
}

// Clouds that billow out of a point: big in the middle, and smaller the older they are.
inline Figure billow(const Material& material, Point middle, double reach, double size, int count,
                     double turn = 0) {
  constexpr double kGolden = 137.5;  // degrees between one and the next: they fill a disc evenly
  Figure f;
  for (int i = count - 1; i >= 0; --i) {
    double out = std::sqrt((i + 0.5) / count);
    Point at = around(middle.x, middle.y, kGolden * i + turn, reach * out);
    double each = size * (1.1 - 0.45 * out) * (i % 3 ? 1 : 0.8);
    if (each > 0.5) f.circle(material, at.x, at.y, each).soft();
  }
  return f;
}

}  // namespace art
