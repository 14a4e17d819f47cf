#pragma once
#include <cstdint>

#include "art/figure.h"
#include "art/role.h"

// How each hand makes those who act: heroes, foes, dangers and items. One knows them everywhere by
// their colour and shape, and each hand by what it makes of both.
namespace art {

// Things have many colours; a hand has few. Each becomes the nearest that the hand has.
Material coloured_by(Style style, const Material& material);
// What is round has straight cuts in Orvo. Coins and other items have a shape of their own in each.
void cut_by(Style style, Role role, Shape& shape);
// The line around them, and between their parts where the hand draws one there.
std::uint32_t rim_by(Style style, const Material& material);
// The shadow of a paper, straight below it.
inline constexpr std::uint32_t kPaperShadow = 0x10103c;

}  // namespace art
