#pragma once
#include "art/materials.h"

// The companion's crest. Its colour shows on his eggs, too.
namespace art {

inline constexpr Material kCrest{{0x3a1c60, 0x643a9c, 0x9a66d8, 0xc89cf4, 0xf0d8ff}};

}  // namespace art
