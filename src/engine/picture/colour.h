#pragma once
#include <cstdint>

struct Colour {
  std::uint8_t red = 255, green = 255, blue = 255;
  constexpr bool operator==(const Colour&) const = default;
};
constexpr Colour rgb(std::uint32_t code) {
  return {static_cast<std::uint8_t>(code >> 16), static_cast<std::uint8_t>(code >> 8),
          static_cast<std::uint8_t>(code)};
}
inline constexpr Colour kWhite{255, 255, 255};
inline constexpr Colour kBlack{0, 0, 0};
inline constexpr Colour kYellow{255, 255, 0};
inline constexpr Colour kGreen{0, 255, 0};
