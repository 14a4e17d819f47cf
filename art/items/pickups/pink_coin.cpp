#include <cmath>
#include <numbers>

#include "art/items/blocks/blocks.h"
#include "art/picture.h"
#include "art/shared.h"

// The coins that together make a key: a rose petal's colour, and that key lies across each.
namespace art {
namespace {

constexpr int kSway = 6;  // frames there and back
constexpr Material kPetal{{0x74184c, 0xb43074, 0xf064a0, 0xffa8c8, 0xfff0f4}};

Figure key(double turned) {
  Figure f;
  f.limb(kCoin, 8, 6, 8, 14.4, 0.9);
  for (double y : {11.2, 14.2}) f.limb(kCoin, 8, y, 10.6, y, 0.7).soft();
  return f.ring(kCoin, 8, 3.8, 2.8, 2.8, 1.8).soft().turn(turned, 8, 8);
}
// Where a pixel is large it has an edge as wide as that.
Figure bold_key(double turned) {
  Figure f;
  for (double edge : {0.9, 0.0}) {
    const Material& metal = edge > 0 ? kPetal : kCoin;
    const double tone = edge > 0 ? 0 : 0.7;
    f.limb(metal, 8, 6, 8, 14.2, 0.9 + edge).tone(tone);
    for (double y : {11, 14}) f.limb(metal, 8, y, 10.4, y, 0.7 + edge).bare().soft().tone(tone);
    f.circle(metal, 8, 3.8, 3 + edge).bare().soft().tone(tone);
  }
  return f.circle(kPetal, 8, 3.8, 1.1).bare().soft().tone(0).turn(turned, 8, 8);
}

// It never turns its edge: the key sticks out on both sides.
Figure coin(Style style, int frame) {
  constexpr double kAslant = 45;
  const double sways = std::sin(frame * 2 * std::numbers::pi / kSway);
  Figure f;
  if (style == KAVRA) return f.circle(kPetal, 8, 8, 5.8).tone(0.45).add(key(kAslant + 10 * sways));
  f.circle(kPetal, 8, 8, 6).tone(0.45).add(bold_key(kAslant));
  return f.dot(kWhite, 4, 11 + frame / 2, 3 + frame);  // light runs down its rim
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
    in_all_styles("pink_coin", {.width = 16, .height = 16, .frames = kSway}, coin),
    as(Role::plain,
       shared("spr_pink_coin_get",
              {.width = 32, .height = 32, .xorigin = 8, .yorigin = 8, .frames = 6}, found)),
    as(Role::plain,
       shared("spr_boltspark_pinkcoin", {.width = 8, .height = 8, .frames = 4}, glitter)),
};

}  // namespace
}  // namespace art
