#pragma once
#include "art/materials.h"

// The heads of the companion's pins. His eggs have them, too.
namespace art {

inline constexpr Material kVioletPin{{0x3a1c60, 0x643a9c, 0x9a66d8, 0xc89cf4, 0xf0d8ff}};
inline constexpr Material kTealPin{{0x0c4c5c, 0x148088, 0x30c0b4, 0x84ecd0, 0xe4fff0}};

}  // namespace art
