#pragma once
#include <algorithm>
#include <cmath>
#include <numbers>

namespace art {

// Where one foot is while its owner walks. `way` runs from 0 to 1 over two steps; the other foot is
// half of that behind.
struct Foot {
  double reach;  // 1 far ahead, -1 far behind
  double lift;   // 0 on the ground, 1 highest
};
inline Foot foot(double way) {
  double angle = way * 2 * std::numbers::pi;
  return {std::cos(angle), std::max(0.0, -std::sin(angle))};
}
// A body is highest while one foot passes the other: 0 to 1.
inline double rise(double way) { return std::abs(std::sin(way * 2 * std::numbers::pi)); }

}  // namespace art
