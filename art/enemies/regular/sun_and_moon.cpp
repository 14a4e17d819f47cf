#include <cmath>
#include <numbers>

#include "art/enemies/parts.h"
#include "art/picture.h"

// The rooster that brings the day: its feathers are flames, and it swoops at the hero. By night the
// moon sleeps.
namespace art {
namespace {

constexpr int kFlaps = 4;
constexpr Material kCopper{{0x4a1820, 0x883420, 0xc86430, 0xf0a050, 0xffe0a0}};
constexpr Material kFire{{0xa01c14, 0xe04018, 0xff8420, 0xffcc40, 0xfffbc0}};
constexpr Material kMoon{{0x8c5420, 0xd09430, 0xf8cc50, 0xffeca4, 0xfffff0}};

// From the front, for it flies both ways. Its wings are `raised`, -1 to 1.
Figure rooster(double raised, double lick, bool attacks) {
  Figure f;
  for (double side : {-1.0, 1.0}) {
    for (int feather = 0; feather < 4; ++feather) {
      const double far = 12.6 - 1.7 * feather, low = 8 + 4.4 * feather - (3.6 - feather) * raised;
      f.limb(kFire, 16 + 4 * side, 15, 16 + far * side, low, 2.3, 0.4).soft();
    }
    f.limb(kFire, 16 + 1.6 * side, 21, 16 + (4 + lick) * side, 28.4, 2, 0.3).soft();
  }
  f.limb(kFire, 16, 21, 16 - lick, 29.6, 2.2, 0.3).soft();
  f.ellipse(kCopper, 16, 17.4, 5, 6.4);
  for (double y : {18.4, 21.0}) f.arc(kFire, 16, y - 2, 3, 220, 320, 0.8).bare().tone(0.8);
  if (attacks)
    for (double side : {-1.0, 1.0})
      for (double toe : {-1.4, 1.4})
        f.limb(kSteel, 16 + 3 * side, 22, 16 + 4 * side + toe, 26, 1, 0.2);
  for (double x : {-2.6, 0.0, 2.6})  // its comb
    f.limb(kRedShell, 16 + 0.6 * x, 7, 16 + x, 2.8 + 0.3 * std::abs(x) + 0.3 * lick, 1.4, 0.6)
        .soft();
  f.circle(kCopper, 16, 9.8, 4.4);
  f.polygon(kSteel, {{13.8, 11.4}, {18.2, 11.4}, {16, 16.6}}, 0.3);
  return f.add(slits(12, 8));
}
// Kavra shows its frames so fast that it only flickers there.
Figure flying(Style style, int frame) {
  const double beat = std::cos(frame * 2 * std::numbers::pi / kFlaps);
  return rooster(style == KAVRA ? 0.4 * beat : beat, frame % 2 ? 1 : -1, false);
}
Figure attacking(Style, int frame) { return rooster(1.4, frame % 2 ? 1 : -1, true); }

Figure moon(Style, int) {
  Figure f;
  f.path(kMoon, {{20, 4.6}, {12.6, 6.4}, {8.4, 12}, {8.4, 19.4}, {12.4, 25.2}, {20, 27.4}}, 2.6)
      .circle(kMoon, 13.6, 16, 8)
      .soft();
  f.limb(kMoon, 20, 16, 22.4, 17.4, 2, 1.4).soft();
  f.polygon(kVioletCloth, {{9, 8.6}, {20.6, 3}, {6.4, 1.8}}, 1)
      .circle(kCoin, 5.4, 3.6, 2);  // a nightcap
  f.arc(kDark, 16.4, 13, 2.4, 200, 340, 0.9).bare();
  f.arc(kDark, 17, 19.4, 2.8, 200, 340, 0.9).bare();
  return f.circle(kRoseCloth, 12.8, 18.4, 1.6).bare();
}

constexpr Frame kRooster{.width = 32,
                         .height = 32,
                         .xorigin = 16,
                         .yorigin = 16,
                         .frames = kFlaps,
                         .box = {6, 6, 25, 25}};
constexpr Frame kMoonFrame{
    .width = 32, .height = 32, .xorigin = 16, .yorigin = 16, .box = {6, 6, 25, 25}};

const Pictures pictures = {
    in_all_styles(
        {"spr_ORVO_angrysun", "spr_TESK_angrysun", "spr_angrysun", "spr_KAVRA_angrysun_idle"},
        kRooster, flying),
    in_style(PELK, "spr_angrysun_attack", kRooster, attacking),
    in_all_styles("happymoon", kMoonFrame, moon),
};

}  // namespace
}  // namespace art
