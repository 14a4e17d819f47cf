#pragma once
#include "art/figure.h"

// The house of the mouse that names call a beetle, with it or without.
namespace art {

// clang-format off
inline constexpr Material kBeetle     {{0x1c2444, 0x486490, 0x8cb0d4, 0xc4e0f8, 0xf4fcff}};
inline constexpr Material kDarkBeetle {{0x1a1438, 0x46348c, 0x7c64cc, 0xb8a4f4, 0xf0e8ff}};
inline constexpr Material kFur        {{0x4c3440, 0x7c5c68, 0xb49094, 0xdcc0bc, 0xf4e4dc}};  // its own
// clang-format on

// On its rim, whose middle is x, y. Its dimples go round: `turn` counts them. In Orvo it is a paper
// cup, in Tesk a bell, in Pelk a knitted cosy.
Figure thimble(Style style, const Material& metal, double x, double y, double wide, double high,
               double turn);

}  // namespace art
