#include <cmath>
#include <numbers>

#include "art/items/blocks/blocks.h"
#include "art/picture.h"
#include "art/shared.h"

// The coins that together make a key: as a coin is, but pink, and a key stands on each.
namespace art {
namespace {

constexpr int kGleam = 6;  // frames
constexpr Material kPetal{{0x74184c, 0xb43074, 0xf064a0, 0xffa8c8, 0xfff0f4}};

// It never turns its edge: only light runs over it. Its rim is milled. The key stands upright:
// lying, it would be a face with shut eyes.
Figure coin(Style, int frame) {
  Figure f;
  f.ellipse(kPetal, 8, 8, 5.8, 6.6).paint([frame](double x, double y) {
    const double band = x + y - 4 * frame;
    return band > -2 && band < 1 ? 1 : 0.7;
  });
  for (int i = 0; i < 18; ++i) {
    const double turn = (i + 0.5) * std::numbers::pi / 9;
    f.dot(kPetal, 1, std::floor(8 + 5.4 * std::sin(turn)), std::floor(8 - 6.1 * std::cos(turn)));
  }
  return f.dots(kPetal, "a", 6, 4,
                {"aaaa", "a..a", "aaaa", ".aa.", ".aaa", ".aa.", ".aaa", ".aaa"});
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
Figure glitter(Style, int frame) { return glint(kWhite, frame); }

const Pictures pictures = {
    in_all_styles("pink_coin", {.width = 16, .height = 16, .frames = kGleam}, coin),
    as(Role::plain,
       shared("spr_pink_coin_get",
              {.width = 32, .height = 32, .xorigin = 8, .yorigin = 8, .frames = 6}, found)),
    as(Role::plain,
       shared("spr_boltspark_pinkcoin", {.width = 8, .height = 8, .frames = 4}, glitter)),
};

}  // namespace
}  // namespace art
