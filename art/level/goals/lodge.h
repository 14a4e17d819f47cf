#pragma once
#include "art/picture.h"

namespace art {

// The house at a level's end, where the wanderers rest: as large as this, its door at 40.
inline constexpr int kLodge = 80, kLodgeAbove = 32;
enum class Season { summer, snow, night, haunted, sky, fortress };
Figure lodge(Style style, Season season);

}  // namespace art
