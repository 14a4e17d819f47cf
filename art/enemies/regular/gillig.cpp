#include <cmath>
#include <numbers>

#include "art/enemies/parts.h"
#include "art/picture.h"
#include "art/shared.h"

// Two fish with round, soft backs: one is a great underjaw, the other wears a cushion. Out of lava
// they come in flames, out of poison in a violet slime.
namespace art {
namespace {

constexpr int kBeat = 2, kKavraBeat = 12, kLicks = 4;
constexpr Material kFin{{0x6c1018, 0xb43010, 0xf48020, 0xffb848, 0xffe8a0}};
constexpr Material kTeal{{0x0c3454, 0x186c84, 0x2ca8a8, 0x74dcc4, 0xd8fce4}};
constexpr Material kFlames{{0x8c1c10, 0xd44014, 0xfc8424, 0xffc440, 0xfff4b0}};
constexpr Material kSlime{{0x3c1464, 0x6c2c9c, 0xa44ccc, 0xd088e8, 0xf4d0ff}};

// 0 wide open, 1 folded.
double beat(Style style, int frame) {
  if (style != KAVRA) return frame;
  return 0.5 - 0.5 * std::cos(2 * std::numbers::pi * frame / kKavraBeat);
}

// Large and forked.
Figure tail(const Material& scales, double folded) {
  const double wide = 5.2 - 2 * folded;
  Figure f;
  return f.polygon(scales, {{5.6, 9}, {1.5, 8.4 - wide}, {3.2, 8.6}, {1.5, 8.8 + wide}}, 0.5);
}

Figure jaws(Style style, int frame) {
  const double folded = beat(style, frame);
  Figure f = tail(kFin, folded);
  f.ellipse(kBulb, 9.2, 7.4, 5, 5.2).ellipse(kSand, 10.2, 11, 3.8, 1.9);
  for (double x : {10.4, 12.8})
    f.polygon(kWhite, {{x - 1.1, 11}, {x + 1.1, 11}, {x + 0.2, 9}}, 0.1);
  f.limb(kFin, 7, 9.2, 5.8 - 0.8 * folded, 11.6, 1.1, 0.7);
  return f.add(glare(11, 5)).as_drawn();
}

Figure sail(Style style, int frame) {
  Figure f = tail(kTeal, beat(style, frame));
  f.ellipse(kCoin, 8, 6, 5, 3.8).ellipse(kTeal, 8.8, 9.6, 5.2, 3.6);
  f.limb(kTeal, 13, 10.4, 14, 10.4, 1).soft();
  f.limb(kCoin, 5.4, 9.6, 4.6, 11.6, 0.9, 0.6).soft();
  return f.add(slit(9, 8)).as_drawn();
}

// Dead, it floats belly up.
Drawing belly_up(Drawing fish) {
  return [fish = std::move(fish)](Style style, int) {
    Figure f = fish(style, 0).flip(8);
    return f.dot(kWhite, 4, 10, 8, 3, 3)
        .dot(kDark, 0, 10, 8)
        .dot(kDark, 0, 12, 8)
        .dot(kDark, 0, 11, 9)
        .dot(kDark, 0, 10, 10)
        .dot(kDark, 0, 12, 10);
  };
}

// Around the fish, which stays free. Flames lick upwards; slime drips.
Drawing aura(const Material& material, double way) {
  return [&material, way](Style, int frame) {
    constexpr int kTongues = 6;
    Figure f;
    for (int i = 0; i < kTongues; ++i) {
      const double angle = (i + 0.5) * 2 * std::numbers::pi / kTongues;
      const double x = 12 + 8.4 * std::cos(angle), y = 12 + way * 1.2 - 6.4 * std::sin(angle);
      const double length = way * ((i + frame) % 2 ? 5 : 3.2), sway = (i + frame) % 4 < 2 ? 1 : -1;
      f.curve(material, {x, y}, {x + sway, y - length * 0.6}, {x - sway * 0.6, y - length}, 1.7,
              0.5);
    }
    return f;
  };
}

Figure little_flame(Style, int frame) {
  Figure f;
  const double size = 3.2 - frame * 0.6;
  return f.curve(kFlames, {6, 8}, {7.4, 5.0 - frame}, {5.4, 3 - frame * 0.4}, size, 0.4);
}

Figure bubbles(Style, int frame) {
  Figure f;
  for (int i = 0; i < 4; ++i) {
    const double size = 1 + (i * 7 % 3) * 0.7 + frame * 0.3;
    f.ring(kPipe, 5 + i * 5.4, 15 - (i % 2) * 4 - frame * 1.6, size, size, 0.9).tone(0.9).bare();
  }
  return f.ghostly(1 - frame * 0.2);
}

constexpr Frame kFish{.width = 16,
                      .height = 16,
                      .xorigin = 8,
                      .frames = kBeat,
                      .kavra_frames = kKavraBeat,
                      .box = {3, 3, 13, 14}};
constexpr Frame kCorpse{.width = 16, .height = 16, .xorigin = 8, .yorigin = 8};
constexpr Frame kAura{
    .width = 24, .height = 24, .xorigin = 12, .yorigin = 4, .frames = kLicks, .box = kNoBox};

const Pictures pictures = {
    with_placeholder("gillig", kFish, jaws),
    with_placeholder("gillig2", kFish, sail),
    one_sheet("spr_gillig_deads", kCorpse, belly_up(jaws)),
    one_sheet("spr_gillig2_deads", kCorpse, belly_up(sail)),
    in_styles({TESK, PELK, KAVRA}, "gillig_fire", kAura, aura(kFlames, 1)),
    in_all_styles("gillig_poison", kAura, aura(kSlime, -1)),
    in_styles({TESK, PELK, KAVRA}, "small_fire", centred(12, kLicks), little_flame),
    shared("spr_gillig_bubble", {.width = 26, .height = 20, .frames = kLicks, .box = kNoBox},
           bubbles),
};

}  // namespace
}  // namespace art
