#include "art/picture.h"

// A drop of lava with a temper.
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

constexpr Frame kDrop{.width = 16,
                      .height = 16,
                      .xorigin = 8,
                      .yorigin = 8,
                      .frames = kFlicker,
                      .box = {3, 3, 12, 14}};

const Pictures pictures = {
    with_placeholder("flarn", kDrop, drop, 8, 8),
};

}  // namespace
}  // namespace art
