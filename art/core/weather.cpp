#include <cmath>
#include <numbers>

#include "art/picture.h"

namespace art {
namespace {

// clang-format off
constexpr Material kRain  {{0x3a5a90, 0x5a80b8, 0x88acdc, 0xb8d4f4, 0xe8f6ff}};
constexpr Material kMaple {{0x6e1c14, 0xa83a1a, 0xe06a22, 0xf89e3a, 0xffd878}};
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
Figure crystal(Style, int frame) {
  Figure f;
  for (int arm = 0; arm < 3; ++arm) {
    const double turn = (arm / 3.0 + frame / 12.0) * std::numbers::pi;
    const double x = std::cos(turn) * 2.8, y = std::sin(turn) * 2.8;
    f.limb(kCloud, 5 - x, 5 - y, 5 + x, 5 + y, 0.5).bare().tone(1);
  }
  return f.dot(kWhite, 4, 4.5, 4.5, 1, 1);
}

Figure leaf(Style, int) {
  Figure f;
  f.polygon(kMaple, {{2, 11}, {3, 5}, {8, 2}, {12, 3}, {11.4, 8}, {7, 11.4}}, 0.8).bulge(1.5);
  f.limb(kMaple, 2, 12, 9.6, 4.6, 0.5).tone(0.1).bare();
  return f;
}

Figure ember(Style, int) {
  Figure f;
  f.circle(kEmber, 5, 5, 3.4).bare().tone(0.4).opacity(0.35);
  f.circle(kEmber, 5, 5, 1.9).bare().tone(0.75);
  return f.circle(kEmber, 5, 5, 0.9).bare().tone(1);
}

constexpr Frame square(int size, int frames = 1) {
  return {.width = size,
          .height = size,
          .xorigin = size / 2,
          .yorigin = size / 2,
          .frames = frames,
          .box = kNoBox};
}

const Pictures pictures = {
    in_style(PELK, "spr_rain", square(16, 4), streak),
    in_style(ORVO, "spr_ORVO_snow", square(8), square_flake),
    in_style(KAVRA, "spr_snow", square(8), round_flake),
    in_style(PELK, "spr_snow_night", square(10, 4), crystal),
    in_style(KAVRA, "spr_KAVRA_snow_night", square(10, 4), crystal),
    in_all_styles("fallen_leaf", square(14), leaf),
    in_style(KAVRA, "spr_ember", square(10), ember),
};

}  // namespace
}  // namespace art
