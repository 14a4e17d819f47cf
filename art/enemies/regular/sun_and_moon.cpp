#include "art/picture.h"

// The sun that comes down by day, behind the door of a stove, and the moon that sleeps by night.
namespace art {
namespace {

constexpr int kRays = 8, kTurn = 4;
constexpr Material kCopper{{0x4a1820, 0x883420, 0xc86430, 0xf0a050, 0xffe0a0}};
constexpr Material kFire{{0xa01c14, 0xe04018, 0xff8420, 0xffcc40, 0xfffbc0}};
constexpr Material kMoon{{0x8c5420, 0xd09430, 0xf8cc50, 0xffeca4, 0xfffff0}};

Figure embers() {
  Figure f;
  return f.circle(kFire, 16, 16, 8.4)
      .tone(0.5)
      .circle(kFire, 16, 16, 6)
      .tone(0.75)
      .bare()
      .circle(kFire, 16, 16, 3.4)
      .tone(1)
      .bare();
}

// Attacking, it throws its door open and its flames stand up.
Figure sun(int frame, bool attacks) {
  Figure f;
  for (int i = 0; i < kRays; ++i) {
    Figure ray;
    ray.curve(kFire, {16, 9}, {15, 5}, {attacks ? 15.4 : 17.6, attacks ? 1.4 : 2.2}, 2.6, 0.6);
    f.add(ray.turn((i + frame / double(kTurn)) * 360 / kRays, 16, 16));
  }
  f.circle(kIron, 16, 16, 10).add(embers());
  if (attacks) return f.ellipse(kCopper, 7.4, 16, 2, 8).limb(kIron, 5, 13, 5, 19, 0.8);
  f.circle(kCopper, 16, 16, 8).bulge(2);
  for (int bar = 0; bar < 3; ++bar) {
    const double x = 12.2 + 3.8 * bar, half = bar == 1 ? 4.6 : 3;
    f.limb(kDark, x, 16 - half, x, 16 + half, 1.3).bare().tone(0.3);
    f.limb(kFire, x, 16 - half + 0.6, x, 16 + half, 0.9).bare().fade(0.6, 1);
  }
  f.limb(kIron, 6.6, 12.6, 9.4, 12.6, 0.9).limb(kIron, 6.6, 19.4, 9.4, 19.4, 0.9);
  return f.limb(kIron, 23, 14, 23, 18, 1);
}
Drawing with_door(bool attacks) {
  return [attacks](Style, int frame) { return sun(frame, attacks); };
}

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

constexpr Frame kSun{.width = 32,
                     .height = 32,
                     .xorigin = 16,
                     .yorigin = 16,
                     .frames = kTurn,
                     .box = {6, 6, 25, 25}};
constexpr Frame kMoonFrame{
    .width = 32, .height = 32, .xorigin = 16, .yorigin = 16, .box = {6, 6, 25, 25}};

const Pictures pictures = {
    in_all_styles(
        {"spr_ORVO_angrysun", "spr_TESK_angrysun", "spr_angrysun", "spr_KAVRA_angrysun_idle"}, kSun,
        with_door(false)),
    in_style(PELK, "spr_angrysun_attack", kSun, with_door(true)),
    in_all_styles("happymoon", kMoonFrame, moon),
};

}  // namespace
}  // namespace art
