#include "art/picture.h"

// A drop of lava with a temper. The big one boils and has teeth.
namespace art {
namespace {

constexpr int kFlicker = 4;
constexpr Material kLava{{0x7c1410, 0xc42c14, 0xf86820, 0xffb038, 0xfff4a0}};

Figure drop(Style, int frame) {
  const double sway = frame % 2 ? 1 : -1, high = frame / 2 ? 0.6 : 0;
  Figure f;
  f.curve(kLava, {8, 9}, {8 - sway, 4}, {8 + sway * 1.6, 1.8 + high}, 3.6, 0.6);
  f.limb(kLava, 4.6, 9, 3 + sway * 0.4, 4.4 - high, 1.8, 0.6)
      .soft()
      .limb(kLava, 11.4, 9, 13 + sway * 0.4, 4.4 + high, 1.8, 0.6)
      .soft();
  f.ellipse(kLava, 8, 10, 5.6, 4.6).soft().ellipse(kCoin, 8, 12, 3.4, 1.9).soft();
  return f.dot(kDark, 0, 5, 8, 2, 3)
      .dot(kDark, 0, 9, 8, 2, 3)
      .dot(kWhite, 4, 6, 9)
      .dot(kWhite, 4, 10, 9);
}

Figure big_drop(Style, int frame) {
  const double sway = frame % 2 ? 1.4 : -1.4, high = frame / 2 ? 1 : 0;
  Figure f;
  for (int i = -2; i <= 2; ++i) {
    const double x = 16 + 4.6 * i, tip = 3 + 2.2 * std::abs(i) + (i % 2 ? high : -high) + 1;
    f.curve(kLava, {x, 15}, {x - sway, 9}, {x + sway + i, tip}, 4.4 - 0.5 * std::abs(i), 0.7)
        .soft();
  }
  f.ellipse(kLava, 16, 20, 12, 9.6).soft().ellipse(kCoin, 16, 25.4, 8, 3.4).soft();
  // Crust swims on it.
  for (const Point& at : {Point{7.4, 18}, Point{24.8, 17}, Point{23, 23}, Point{9.4, 24}})
    f.ellipse(kBrick, at.x, at.y, 1.7, 1.2).soft();
  for (double x : {11.0, 18.0})
    f.dot(kDark, 0, x, 15, 4, 5)
        .dot(kWhite, 4, x + 2, 16, 1, 2)
        .limb(kDark, x - 0.6 + (x > 16 ? 4.8 : 0), 13, x + 4.4 - (x > 16 ? 4.8 : 0), 14.8, 0.8);
  f.box(kDark, 11, 22, 10, 3, 1);
  for (int x : {12, 15, 18}) f.dot(kWhite, 4, x, 22, 2, x == 15 ? 1 : 2);
  return f;
}

constexpr Frame kDrop{.width = 16,
                      .height = 16,
                      .xorigin = 8,
                      .yorigin = 8,
                      .frames = kFlicker,
                      .box = {3, 3, 12, 14}};
constexpr Frame kBigDrop{.width = 32,
                         .height = 32,
                         .xorigin = 16,
                         .yorigin = 16,
                         .frames = kFlicker,
                         .box = {6, 8, 25, 28}};

const Pictures pictures = {
    with_placeholder("flarn", kDrop, drop, 8, 8),
    in_all_styles("flarn_b", kBigDrop, big_drop),
};

}  // namespace
}  // namespace art
