#pragma once
#include "art/materials.h"

// The companion's skins.
namespace art {

// clang-format off
inline constexpr Material kHoney {{0x5c3018, 0x9c5c20, 0xe4a034, 0xfccc64, 0xfff4b8}};
inline constexpr Material kRed   {{0x5a1426, 0x9a2436, 0xdc4844, 0xf88a64, 0xffd0a0}};
// clang-format on

}  // namespace art
