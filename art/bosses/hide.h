#pragma once
#include "art/materials.h"

// The bosses' own skin, and the copper of what they carry on their backs.
namespace art {

// clang-format off
inline constexpr Material kHide   {{0x34163c, 0x642450, 0x9c3c64, 0xd46c80, 0xfcbca8}};
inline constexpr Material kCopper {{0x4c1c14, 0x8c3c1c, 0xcc6c2c, 0xf4a85c, 0xffe4ac}};
// clang-format on

}  // namespace art
