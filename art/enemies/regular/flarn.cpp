#include "art/picture.h"

// A live coal that leaps out of the lava, one flame behind it. It is no creature: it has no face,
// and glows in wide cracks.
namespace art {
namespace {

constexpr int kFlicker = 4;
constexpr Material kChar{{0x14061c, 0x340c28, 0x641430, 0xa82430, 0xf06040}};
constexpr Material kFire{{0x8c1018, 0xd82c18, 0xfc7018, 0xffc038, 0xfff8b8}};

Figure coal(Style, int frame) {
  const double lick = frame % 2 ? 1 : -1, reach = frame / 2 ? 0.4 : 0;
  Figure f;
  f.limb(kFire, 8, 7, 8, 10, 4.9, 2.8).tone(0.6);
  f.curve(kFire, {8, 9}, {8 + lick, 11.6}, {8 - lick, 14.2 + reach}, 3, 0.3).soft().tone(0.6);
  f.polygon(kChar, {{3, 6}, {4.4, 2.8}, {8.6, 1.4}, {11.8, 2.8}, {13, 6.6}, {10.6, 9}, {5.6, 9.6}},
            0.1)
      .tone(0);
  // Not two and one below: that would be a face.
  return f.path(kFire, {{10.4, 2.6}, {8.6, 4.4}, {9.2, 6}, {6, 9}}, 0.8).tone(0.6).bare();
}
Figure big_coal(Style style, int frame) {
  Figure f = coal(style, frame).scale(2, 2, 0, 0).move(0, 1);
  return f.path(kFire, {{17.6, 10}, {12.6, 9}, {9, 12}, kLift, {18, 13}, {22.6, 15}}, 0.8)
      .tone(0.6)
      .bare();
}

constexpr Frame kSmallCoal{.width = 16,
                           .height = 16,
                           .xorigin = 8,
                           .yorigin = 8,
                           .frames = kFlicker,
                           .box = {3, 3, 12, 14}};
constexpr Frame kBigCoal{.width = 32,
                         .height = 32,
                         .xorigin = 16,
                         .yorigin = 16,
                         .frames = kFlicker,
                         .box = {6, 8, 25, 28}};

const Pictures pictures = {
    with_placeholder("flarn", kSmallCoal, coal, 8, 8),
    in_all_styles("flarn_b", kBigCoal, big_coal),
};

}  // namespace
}  // namespace art
