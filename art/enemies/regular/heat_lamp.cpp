#include <cmath>
#include <numbers>

#include "art/core/remains/wings.h"
#include "art/enemies/parts.h"
#include "art/picture.h"

// A heat lamp that flies over the view, seen from below: its bulb is an eye that glares at the
// hero, and its shade is on fire, so nobody lands there. By night it sleeps and wants to be
// switched on: then whatever is about in the dark is gone.
namespace art {
namespace {

constexpr int kFlickers = 4;
// clang-format off
constexpr Material kShade {{0x14121c, 0x242434, 0x3c3c54, 0x606880, 0xa8b0c8}};
constexpr Material kNight {{0x141c48, 0x243480, 0x4458b8, 0x7c94e4, 0xc8dcff}};
constexpr Material kFire  {{0xa01c14, 0xe04018, 0xff8420, 0xffcc40, 0xfffbc0}};
constexpr Material kHeat  {{0xb43408, 0xf07010, 0xffa820, 0xffdc58, 0xfffbe0}};
// clang-format on

// Behind the shade, in two moments.
struct Flame {
  double foot, tip, height;
};
constexpr Flame kFlames[2][3] = {{{11.6, 9.4, 4}, {16, 17, 1.8}, {20.4, 22.4, 4.6}},
                                 {{11.6, 10.4, 4.8}, {16, 15, 3}, {20.4, 21.6, 2.6}}};

// One on each side, as wide as the frame has room.
Figure wings(int frame) {
  Figure left = wing(8.8, 16, 7, wing_beat(frame, kFlickers)), right = left;
  return left.add(right.mirror(16));
}

// One sees a little of its inside below the rim.
Figure shade() {
  Figure f;
  f.polygon(
      kShade,
      {{12.6, 8}, {19.4, 8}, {22.6, 9.8}, {24.4, 13}, {25, 17}, {7, 17}, {7.6, 13}, {9.4, 9.8}},
      0.6);
  return f.ellipse(kFire, 16, 17.4, 9.8, 2.4).tone(0.4);
}

// It opens its eye wide to attack.
Figure hot(int frame, bool attacks) {
  Figure f = wings(frame);
  for (const auto& [foot, tip, height] : kFlames[frame % 2]) {
    f.curve(kFire, {foot, 10}, {foot - 0.3 * (tip - foot), 7}, {tip, height}, 3.2, 0.6)
        .tone(0.4)
        .soft();
    f.curve(kHeat, {foot, 10}, {foot, 8}, {0.4 * foot + 0.6 * tip, height + 2.6}, 1.4, 0.4)
        .tone(0.7)
        .bare();
  }
  f.add(shade());
  f.circle(kHeat, 16, 21, 6.8).paint([](double x, double y) {
    const double out = std::hypot(x - 16, y - 21);
    return out > 5.6 ? 0.25 : out > 4 ? 0.75 : 1;
  });
  f.dots(kDark, "#", 14, 20, {"####", "####", "####", ".##."});
  if (!attacks) f.dots(kDark, "#", 11, 18, {".########.", "##########"});
  return f.as_drawn();
}
Figure flying(Style, int frame) { return hot(frame, false); }
Figure attacking(Style, int frame) { return hot(frame, true); }

// With stars on its shade and a golden pull. Its wings are folded.
Figure asleep(Style, int) {
  Figure f;
  f.box(kCoin, 13.6, 4, 4.8, 4, 0.6).bulge(1.4);
  f.polygon(kNight, {{11.6, 7.6}, {20.4, 7.6}, {27.4, 18}, {4.6, 18}}, 0.4);
  f.circle(kCoin, 16, 21, 6.6).tone(1);
  f.dots(kDark, "#", 12, 21, {"#......#", ".######.", "..#..#.."});
  f.limb(kCoin, 24, 19, 24, 26, 0.6).circle(kCoin, 24, 27.4, 2.2);
  for (const Point& star : {Point{10, 13}, {16, 10}, {21, 13}}) f.dot(kCoin, 3, star.x, star.y);
  return f.as_drawn();
}

constexpr Frame kLamp{.width = 32,
                      .height = 32,
                      .xorigin = 16,
                      .yorigin = 16,
                      .frames = kFlickers,
                      .box = {6, 6, 25, 25}};
constexpr Frame kStill{
    .width = 32, .height = 32, .xorigin = 16, .yorigin = 16, .box = {6, 6, 25, 25}};

const Pictures pictures = {
    in_all_styles(
        {"spr_ORVO_angrysun", "spr_TESK_angrysun", "spr_angrysun", "spr_KAVRA_angrysun_idle"},
        kLamp, flying),
    in_style(PELK, "spr_angrysun_attack", kLamp, attacking),
    in_all_styles("happymoon", kStill, asleep),
};

}  // namespace
}  // namespace art
