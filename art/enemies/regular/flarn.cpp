#include "art/picture.h"

// A live coal that leaps out of the lava, brightest above, a tail of flames straight below. It
// is no creature: it has no face.
namespace art {
namespace {

constexpr int kFlicker = 4;
constexpr Material kFire{{0x8c1018, 0xd82c18, 0xfc7018, 0xffc038, 0xfff8b8}};

Figure coal(Style, int frame) {
  const double lick = frame % 2 ? 0.8 : -0.8, low = frame / 2 ? 0.6 : 0;
  Figure f;
  f.polygon(kRedShell,
            {{3.6, 7},
             {12.4, 7},
             {11.8, 12.4 + low},
             {9.8, 11},
             {8 + lick, 15},
             {6.2, 11},
             {4.2, 13 - low}},
            0)
      .tone(0.5);
  f.polygon(
       kFire,
       {{3, 5.6}, {4.6, 2.4}, {8, 1.4}, {11.4, 2.4}, {13, 5.6}, {11.4, 9}, {8, 11.4}, {4.6, 9}})
      .soft()
      .tone(0.5);
  return f.polygon(kCoin, {{5, 4.4}, {5.6, 2.8}, {8, 2}, {10.4, 2.8}, {11, 4.4}, {8, 6.4}})
      .bare()
      .tone(0.75)
      .as_drawn();
}
// They stay behind it while it is fast.
Figure embers(Style, int frame) {
  const double sway = frame ? 1 : -1;
  Figure f;
  f.circle(kFire, 8 - sway, 10, 1.8).tone(0.6).circle(kFire, 8 + sway, 15, 1.4).tone(0.5);
  return f.circle(kFire, 8 - sway, 19.6, 1).tone(0.4).as_drawn();
}
Drawing twice_as_large(Drawing drawing, double down) {
  return
      [=](Style style, int frame) { return drawing(style, frame).scale(2, 2, 0, 0).move(0, down); };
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

constexpr Frame below(int size) {
  return {.width = size, .height = 3 * size / 2, .xorigin = size / 2, .frames = 2, .box = kNoBox};
}

const Pictures pictures = {
    with_placeholder("flarn", kSmallCoal, coal, 8, 8),
    in_all_styles("flarn_b", kBigCoal, twice_as_large(coal, 1)),
    in_all_styles("flarn_bits", below(16), embers),
    in_all_styles("flarn_b_bits", below(32), twice_as_large(embers, 0)),
};

}  // namespace
}  // namespace art
