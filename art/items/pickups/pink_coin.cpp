#include <algorithm>
#include <cmath>
#include <numbers>

#include "art/items/blocks/blocks.h"
#include "art/picture.h"

// The coins that together make a key: a rose petal's colour, with that key on them.
namespace art {
namespace {

constexpr int kTurn = 6;  // frames of half a turn
constexpr Material kPetal{{0x74184c, 0xb43074, 0xf064a0, 0xffa8c8, 0xfff0f4}};

Figure coin(Style, int frame) {
  const double width = std::max(0.16, std::abs(std::cos(frame * std::numbers::pi / kTurn)));
  Figure f;
  const double half = std::max(1.0, 5.6 * width);
  f.ellipse(kPetal, 8, 8, half, 6.6).tone(0.75);  // its rim
  if (width < 0.3) return f;
  f.ellipse(kPetal, 8, 8, half - 1.2 * width, 5.4).tone(0.4).bare();
  auto x = [width](double flat) { return 8 + (flat - 8) * width; };
  f.ring(kCoin, x(7.5), 5.6, 2 * width, 2, 1.1).tone(1).bare();
  f.limb(kCoin, x(7.5), 7.4, x(7.5), 12, 0.6).tone(1).bare();
  for (double y : {9.5, 11.5}) f.limb(kCoin, x(7.5), y, x(9.4), y, 0.5).tone(1).bare();
  return f;
}

// All are found.
Figure found(Style, int frame) {
  const double way = 3 + frame * 2.0;
  Figure f;
  for (int i = 0; i < 8; ++i) {
    const double angle = i * std::numbers::pi / 4;
    f.add(star(i % 2 ? kPetal : kCoin, 16 + way * std::cos(angle), 16 + way * std::sin(angle),
               3.4 - frame * 0.4));
  }
  return f;
}
Figure glitter(Style, int frame) { return glint(kPetal, frame); }

const Pictures pictures = {
    in_all_styles("pink_coin", {.width = 16, .height = 16, .frames = kTurn}, coin),
    as(Role::plain,
       in_style(PELK, "spr_pink_coin_get",
                {.width = 32, .height = 32, .xorigin = 8, .yorigin = 8, .frames = 6}, found)),
    as(Role::plain,
       in_style(PELK, "spr_boltspark_pinkcoin", {.width = 8, .height = 8, .frames = 4}, glitter)),
};

}  // namespace
}  // namespace art
