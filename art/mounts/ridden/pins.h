#pragma once
#include "art/materials.h"

// The heads of the companion's pins. His eggs have them, too.
namespace art {

inline constexpr Material kVioletPin{{0x3a1c60, 0x643a9c, 0x9a66d8, 0xc89cf4, 0xf0d8ff}};

}  // namespace art
