#include <cmath>
#include <numbers>

#include "art/enemies/parts.h"
#include "art/picture.h"

// The rooster that brings the day: all of it burns above, so nobody lands there, and it swoops at
// the hero. By night the moon sleeps.
namespace art {
namespace {

constexpr int kFlaps = 4;
constexpr Material kCopper{{0x4a1820, 0x883420, 0xc86430, 0xf0a050, 0xffe0a0}};
constexpr Material kFire{{0xa01c14, 0xe04018, 0xff8420, 0xffcc40, 0xfffbc0}};
constexpr Material kGlow{{0xc86410, 0xf09818, 0xffd020, 0xffe870, 0xffffd0}};
constexpr Material kMoon{{0x8c5420, 0xd09430, 0xf8cc50, 0xffeca4, 0xfffff0}};

// From the front, for it flies both ways. Its wings are `raised`, -1 to 1.
Figure rooster(double raised, double lick, bool attacks) {
  struct Flame {
    double angle, reach;  // from its heart
  };
  const Flame flames[] = {
      {6 + 10 * raised, 14}, {28 + 12 * raised, 11.6}, {48 + 9 * raised, 14.4}, {72, 11}};
  constexpr Point kHeart{16, 16};
  Figure f;
  auto burn = [&](const Material& fire, double part, double thick) {
    auto tongue = [&](double degrees, double reach, double sway) {
      const double angle = degrees * std::numbers::pi / 180;
      auto at = [&](double far, double aside) {
        return Point{kHeart.x + far * std::cos(angle) - aside * std::sin(angle),
                     kHeart.y - far * std::sin(angle) - aside * std::cos(angle)};
      };
      f.curve(fire, at(3, 0), at(0.6 * reach, sway), at(part * reach, -sway), thick, 0.2)
          .soft()
          .tone(0.5);
    };
    for (const Flame& flame : flames) {
      tongue(flame.angle, flame.reach, -2);
      tongue(180 - flame.angle, flame.reach, 2);
    }
    tongue(90, 14.4, 1.2 * lick);
    // Its wings burn all along their upper edge, never two flames alike.
    constexpr double kUpper[][2] = {{4, 5.4}, {7, 8.4}, {10.4, 6}};  // how far out, how high
    for (const auto& [out, high] : kUpper)
      for (double side : {-1.0, 1.0}) {
        const double x = 16 + side * out, y = 14 - 0.1 * raised * out;
        const double tip = y - part * (high + lick * side);
        f.curve(fire, {x, y}, {x + side, (y + tip) / 2}, {x - 0.4 * side, tip}, thick * 0.8, 0.2)
            .soft()
            .tone(0.5);
      }
    for (double x : {-3.0, 0.0, 3.0})  // its tail
      f.limb(fire, 16 + 1.2 * x, 21, 16 + part * (2.6 * x + lick), 21 + part * 7, thick, 0.4)
          .soft()
          .tone(0.5);
  };
  burn(kFire, 1, 2.9);
  burn(kGlow, 0.66, 1.5);
  if (attacks)
    for (double side : {-1.0, 1.0})
      for (double toe : {-1.4, 1.4})
        f.limb(kSteel, 16 + 3 * side, 22, 16 + 4 * side + toe, 26, 1, 0.2);
  f.ellipse(kCopper, 16, 18, 6, 5.4);
  f.polygon(kSteel, {{14, 17.4}, {18, 17.4}, {16, 22}}, 0.3);
  return f.add(slits(12, 14));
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
