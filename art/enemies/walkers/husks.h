#pragma once
#include "art/figure.h"

// What the beetles' and burrs' shells are made of, with or without somebody inside.
namespace art {

// clang-format off
inline constexpr Material kBeetle     {{0x1c2444, 0x486490, 0x8cb0d4, 0xc4e0f8, 0xf4fcff}};
inline constexpr Material kDarkBeetle {{0x1a1438, 0x46348c, 0x7c64cc, 0xb8a4f4, 0xf0e8ff}};
inline constexpr Material kFur        {{0x4c3440, 0x7c5c68, 0xb49094, 0xdcc0bc, 0xf4e4dc}};  // the beetle's own
inline constexpr Material kHusk       {{0x1c2c10, 0x38561c, 0x5f8a2c, 0x96c048, 0xdcf49c}};
inline constexpr Material kNeedle     {{0x2c3450, 0x6c7c9c, 0xb4c4dc, 0xdce8f8, 0xffffff}};  // what sticks in it
// clang-format on

// A burr that has closed, with its spikes all around; four turns of it look like none.
Figure closed_burr(Style style, int turn);

}  // namespace art
