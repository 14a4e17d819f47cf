#include <cmath>
#include <numbers>

#include "art/picture.h"
#include "art/shared.h"

namespace art {
namespace {

// clang-format off
constexpr Material kRain  {{0x3a5a90, 0x5a80b8, 0x88acdc, 0xb8d4f4, 0xe8f6ff}};
constexpr Material kMauveLeaf {{0x8c7ca8, 0xa494bc, 0xbcaed0, 0xd4c8e2, 0xece4f4}};
constexpr Material kSageLeaf  {{0x7c9c94, 0x94b2a8, 0xaec8bc, 0xc8dcd0, 0xe4f0e6}};
constexpr Material kRoseLeaf  {{0xac8498, 0xc09cac, 0xd4b6c2, 0xe6d0d8, 0xf6e8ec}};
constexpr Material kEmber {{0xa0200c, 0xe04a10, 0xff8a20, 0xffc850, 0xfff6c0}};
// clang-format on

// Streaks along their way, longer and shorter.
Figure streak(Style, int frame) {
  const double length = 5 + frame * 1.6;
  Figure f;
  f.limb(kRain, 8 + length / 4, 8 - length / 2, 8 - length / 4, 8 + length / 2, 0.55, 0.35);
  return f.bare().tone(1);
}

Figure round_flake(Style, int) { return Figure().circle(kWhite, 4, 4, 1.9).bare().tone(1); }
Figure square_flake(Style, int) { return Figure().dot(kWhite, 4, 3, 3, 2, 2); }

// Six arms that glitter as they turn.
Figure crystal(Style style, int frame) {
  Figure f;
  if (style != KAVRA) {  // too small for arms between the pixels
    const int reach = frame % 2;
    for (int way : {-1, 1}) {
      f.dot(kWhite, 4, 4 + 2 * way, 4).dot(kWhite, 4, 4, 4 + 2 * way);
      if (reach) f.dot(kWhite, 3, 4 + way, 4 + way).dot(kWhite, 3, 4 + way, 4 - way);
    }
    return f.dot(kWhite, 4, 3, 4, 3, 1).dot(kWhite, 4, 4, 3, 1, 3);
  }
  for (int arm = 0; arm < 3; ++arm) {
    const double turn = (arm / 3.0 + frame / 12.0) * std::numbers::pi;
    const double x = std::cos(turn) * 2.8, y = std::sin(turn) * 2.8;
    f.limb(kCloud, 5 - x, 5 - y, 5 + x, 5 + y, 0.5).bare().tone(1);
  }
  return f.dot(kWhite, 4, 4.5, 4.5, 1, 1);
}

// A leaf, each frame another colour and another turn in the wind. Pale and slim: nobody jumps for
// it as for a coin, or away from it.
Figure leaf(Style, int frame) {
  const Material& colour = frame % 3 == 0 ? kMauveLeaf : frame % 3 == 1 ? kSageLeaf : kRoseLeaf;
  Figure f;
  f.polygon(colour, {{2.5, 7}, {5, 5.2}, {8, 4.8}, {12.4, 7}, {8, 9.2}, {5, 8.8}}, 0.4).bulge(1.2);
  f.limb(colour, 0.8, 7, 4, 7, 0.5).tone(0).bare();
  f.limb(colour, 4, 7, 10, 7, 0.3).tone(0.25).bare();
  const double squash[] = {1, 0.6, 0.85, 0.5, 0.9, 0.7};
  return f.distant().scale(1, squash[frame], 7, 7).turn(frame * 47 + 20, 7, 7);
}

Figure ember(Style, int) {
  Figure f;
  f.circle(kEmber, 5, 5, 3.4).bare().tone(0.4).opacity(0.35);
  f.circle(kEmber, 5, 5, 1.9).bare().tone(0.75);
  return f.circle(kEmber, 5, 5, 0.9).bare().tone(1);
}

const Pictures pictures = {
    shared("spr_rain", centred(16, 4), streak),
    in_style(ORVO, "spr_ORVO_snow", centred(8), square_flake),
    in_style(KAVRA, "spr_snow", centred(8), round_flake),
    in_style(PELK, "spr_snow_night", centred(10, 4), crystal),
    in_style(KAVRA, "spr_KAVRA_snow_night", centred(10, 4), crystal),
    in_all_styles("fallen_leaf", centred(14, 6), leaf),
    in_style(KAVRA, "spr_ember", centred(10), ember),
};

}  // namespace
}  // namespace art
