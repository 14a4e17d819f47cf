#include <algorithm>

#include "art/hero/shots/glow.h"
#include "art/items/blocks/blocks.h"
#include "art/picture.h"

// A bomb goes off: a flash, a ball of fire, and smoke that thins out.
namespace art {
namespace {

constexpr int kFrames = 9;
constexpr double kMiddle = 24;

// clang-format off
constexpr Material kSoot {{0x2a2030, 0x4a3a4a, 0x74606c, 0xa89898, 0xd8ccc4}};
// clang-format on

Figure blast(Style, int frame) {
  double t = (frame + 0.5) / kFrames;
  Figure f;
  if (frame == 0)
    return f.add(star(kSeed, kMiddle, kMiddle, 17, 1.3)).circle(kWhite, 24, 24, 9).tone(1);
  bool burns = t < 0.5;
  f.add(burns ? billow(kFire, {kMiddle, kMiddle}, 8 + 11 * t, 9, 12, 40 * t)
              : billow(kSoot, {kMiddle, kMiddle - 5 * t}, 13 + 4 * t, 9 * (1.25 - t), 14, 40 * t));
  if (!burns) f.ghostly(1.5 - 1.2 * t);
  if (burns) f.circle(kSeed, kMiddle, kMiddle, 12 * (1 - t)).soft().tone(0.75);
  if (t < 0.35) f.circle(kWhite, kMiddle, kMiddle, 8 * (1 - t)).soft().tone(1);
  for (int i = 0; i < 5; ++i) {
    Point at = around(kMiddle, kMiddle, 72 * i + 20, 10 + 13 * t);
    f.circle(kFire, at.x, at.y, 1.7 * (1.1 - t));
  }
  return f;
}

// Who makes it puts it 8 px left of the bomb's middle.
constexpr Frame kBlast = {.width = 48,
                          .height = 48,
                          .xorigin = 16,
                          .yorigin = 16,
                          .frames = kFrames,
                          .box = {6, 6, 41, 41}};

const Pictures pictures = {in_style(TESK, "spr_TESK_explotion", kBlast, blast),
                           in_style(PELK, "spr_explotion", kBlast, blast),
                           in_style(KAVRA, "spr_KAVRA_explotion", kBlast, blast)};

}  // namespace
}  // namespace art
