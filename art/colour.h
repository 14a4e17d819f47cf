#pragma once
#include <algorithm>
#include <array>
#include <cmath>
#include <cstdint>

// A colour to reckon with: how much red, green and blue it has, each from 0 to 255.
namespace art {

struct Rgb : std::array<double, 3> {
  constexpr Rgb operator*(double f) const {
    const Rgb& own = *this;
    return {own[0] * f, own[1] * f, own[2] * f};
  }
  constexpr Rgb operator+(const Rgb& other) const {
    const Rgb& own = *this;
    return {own[0] + other[0], own[1] + other[1], own[2] + other[2]};
  }
};

constexpr Rgb split(std::uint32_t code) {
  return {double(code >> 16 & 255), double(code >> 8 & 255), double(code & 255)};
}
// Darkened by how much it covers, as images hold it, but without that share itself.
inline std::uint32_t joined(const Rgb& colour, double alpha = 1) {
  std::uint32_t code = 0;
  for (double part : colour)
    code =
        code << 8 | static_cast<std::uint32_t>(std::lround(std::clamp(part, 0.0, 255.0) * alpha));
  return code;
}
constexpr Rgb mix(const Rgb& from, const Rgb& to, double way) {
  return from * (1 - way) + to * way;
}
constexpr double grey(const Rgb& c) { return 0.3 * c[0] + 0.59 * c[1] + 0.11 * c[2]; }

}  // namespace art
