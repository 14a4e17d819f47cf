#include "art/picture.h"

// The sun that comes down by day, in a mask of copper, and the moon that sleeps by night.
namespace art {
namespace {

constexpr int kRays = 8, kTurn = 4;
constexpr Material kMask{{0x6c2010, 0xa84418, 0xe88028, 0xfcbc50, 0xfff0a8}};
constexpr Material kMoon{{0x485490, 0x7c90c4, 0xb8cce8, 0xe8f0f4, 0xfffff0}};

// Attacking, it opens its mouth and its rays stand up.
Figure sun(int frame, bool attacks) {
  Figure f;
  for (int i = 0; i < kRays; ++i) {
    Figure ray;
    ray.curve(kRedShell, {16, 9}, {15, 5}, {attacks ? 15.4 : 17.6, attacks ? 1.4 : 2.2}, 2.6, 0.6);
    f.add(ray.turn((i + frame / double(kTurn)) * 360 / kRays, 16, 16));
  }
  f.circle(kCoin, 16, 16, 9.4)
      .polygon(kMask, {{9, 11.6}, {23, 11.6}, {22, 18}, {17.6, 19}, {16, 22}, {14.4, 19}, {10, 18}},
               0.8);
  for (int x : {11, 18}) f.dot(kWhite, 4, x, 14, 4, 3).dot(kDark, 0, x + 1, 15, 2, 2);
  f.limb(kDark, 10, 12, 14.6, 14, 0.7).bare().limb(kDark, 22, 12, 17.4, 14, 0.7).bare();
  if (!attacks) return f.path(kDark, {{12.6, 23}, {16, 22.2}, {19.4, 23}}, 0.6).bare();
  f.ellipse(kDark, 16, 23, 4, 2).bare();
  return f.dot(kWhite, 4, 13, 21, 6, 1).dot(kRedShell, 2, 14, 24, 4, 1);
}
Drawing with_mask(bool attacks) {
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
        with_mask(false)),
    in_style(PELK, "spr_angrysun_attack", kSun, with_mask(true)),
    in_all_styles("happymoon", kMoonFrame, moon),
};

}  // namespace
}  // namespace art
