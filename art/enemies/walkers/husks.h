#pragma once
#include "art/figure.h"

// What the beetles' and burrs' shells are made of, with or without somebody inside.
namespace art {

// clang-format off
inline constexpr Material kBeetle     {{0x1c2444, 0x34487c, 0x5878b4, 0x94b8e4, 0xe0f0ff}};
inline constexpr Material kDarkBeetle {{0x1a1438, 0x3a2c6c, 0x6450a4, 0x9c8cd8, 0xe0d8ff}};
inline constexpr Material kHusk       {{0x28140f, 0x4c2818, 0x784628, 0xac743e, 0xe4b880}};
// clang-format on

// A burr that has closed, with its spikes all around; four turns of it look like none.
Figure closed_burr(int turn);

}  // namespace art
