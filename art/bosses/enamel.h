#pragma once
#include "art/materials.h"

// What the bosses are made of, and what burns in them.
namespace art {

// clang-format off
inline constexpr Material kEnamel {{0x34163c, 0x642450, 0x9c3c64, 0xd46c80, 0xfcbca8}};
inline constexpr Material kCopper {{0x4c1c14, 0x8c3c1c, 0xcc6c2c, 0xf4a85c, 0xffe4ac}};
inline constexpr Material kCoals  {{0x7c1408, 0xc43010, 0xf87420, 0xfcc040, 0xfff8c0}};
// clang-format on

}  // namespace art
