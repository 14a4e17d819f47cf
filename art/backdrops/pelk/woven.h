#pragma once
#include <string_view>

#include "art/backdrops/flat.h"

// Pelk's far countries are hangings at dusk: each thing stands flat beside the next one, often
// twice as in a mirror, among stars, a large sun or moon and borders of small figures.
namespace art {

inline constexpr Material kMauve = flat(0xc0a4c4, 0x9c80a8), kRose = flat(0xd4b0bc, 0xb08ca0),
                          kTeal = flat(0x84a8b4, 0x64889c), kPaleTeal = flat(0xa4c0c4, 0x84a4b0),
                          kDeepTeal = flat(0x6c90a4, 0x54748c), kWine = flat(0x94708c, 0x785874),
                          kOldGold = flat(0xe6dabc, 0xbcaca4), kFlax = flat(0xe4d4cc, 0xb8a0ac);

// The evening: bands of cloth from above down to the last light.
Figure dusk(std::initializer_list<std::uint32_t> bands, double foot = 380);
// A stripe of lozenges across the whole hanging.
Figure border(const Material& ground, const Material& figures, double y, double high);
// By night a moon, by day a sun with petals around it.
Figure crescent(const Material& material, Point middle, double radius, std::uint32_t air);
Figure petalled_sun(Point middle, double radius);
// A star in a ring of dots.
Figure medallion(const Material& star_of, const Material& ring, Point middle, double radius);
// A picture in stitches of `size` px: one for each letter that is no space.
Figure stitched(const Material& material, double x, double y, double size,
                std::initializer_list<std::string_view> rows);

Figure woven_night(Figure land);

}  // namespace art
