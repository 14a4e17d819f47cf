#include <cmath>
#include <numbers>

#include "art/items/blocks/blocks.h"
#include "art/picture.h"
#include "art/shared.h"

// Trading stamps: who has the whole row gets what they show, a key.
namespace art {
namespace {

constexpr int kGleam = 6;  // frames
constexpr Material kPink{{0x74184c, 0xb43074, 0xf064a0, 0xffa8c8, 0xfff0f4}};

constexpr Point kHoles[] = {{4, 2.5}, {7, 2},   {10, 2},   {5, 13},   {8, 13}, {11, 13},
                            {2.3, 5}, {2.8, 8}, {3.4, 11}, {12.5, 4}, {13, 7}, {13.6, 10}};

// Torn off along its holes. It flutters, or one would take it for a block.
Figure stamp(Style, int frame) {
  Figure f;
  f.polygon(kPink, {{2, 3}, {12, 2}, {14, 13}, {4, 14}}).paint([frame](double x, double y) {
    const double band = x + y - 4 * frame;
    return band > -2 && band < 1 ? 0.75 : 0.5;
  });
  for (const Point& hole : kHoles) f.box(kPink, hole.x, hole.y, 1, 1, 0).cut();
  f.polygon(kBone, {{4, 4.4}, {10.6, 3.8}, {12, 11.6}, {5.4, 12.2}}).tone(1).bare();
  return f.dots(kRedShell, " #", 6, 4,
                {".###.", "#...#", "#...#", ".###.", "..#..", "..##.", "..#..", "..##."});
}

// All are found.
Figure found(Style, int frame) {
  const double way = 3 + frame * 2.0;
  Figure f;
  for (int i = 0; i < 8; ++i) {
    const double angle = i * std::numbers::pi / 4;
    f.add(star(i % 2 ? kPink : kCoin, 16 + way * std::cos(angle), 16 + way * std::sin(angle),
               3.4 - frame * 0.4));
  }
  return f;
}
Figure glitter(Style, int frame) { return glint(kWhite, frame); }

const Pictures pictures = {
    in_all_styles("pink_coin", {.width = 16, .height = 16, .frames = kGleam}, stamp),
    as(Role::plain,
       shared("spr_pink_coin_get",
              {.width = 32, .height = 32, .xorigin = 8, .yorigin = 8, .frames = 6}, found)),
    as(Role::plain,
       shared("spr_boltspark_pinkcoin", {.width = 8, .height = 8, .frames = 4}, glitter)),
};

}  // namespace
}  // namespace art
