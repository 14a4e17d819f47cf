#include "art/picture.h"

// A live coal that leaps out of the lava, its upper side white-hot, embers straight below. It is no
// creature: it has no face, and glows in wide cracks.
namespace art {
namespace {

constexpr int kFlicker = 4;
constexpr Material kChar{{0x14061c, 0x340c28, 0x641430, 0xa82430, 0xf06040}};
constexpr Material kFire{{0x8c1018, 0xd82c18, 0xfc7018, 0xffc038, 0xfff8b8}};

Figure coal(Style, int frame) {
  const double lick = frame % 2 ? 0.5 : -0.5, low = frame / 2 ? 0.4 : 0;
  Figure f;
  f.circle(kFire, 7.4 - lick, 13.6 + low, 0.7).tone(0.5);
  f.circle(kFire, 10 + lick, 11.4 + low, 1).tone(0.6);
  f.circle(kFire, 5.6 + lick, 11 + low, 1).tone(0.6);
  f.polygon(kFire,
            {{3, 5.8}, {4.4, 2.6}, {8, 1.4}, {11.6, 2.6}, {13, 5.8}, {11, 9}, {8, 10}, {5, 9}}, 0.3)
      .fade(0.75, 0.25);
  f.ellipse(kCoin, 8, 3.9, 3.4, 1.7).bare().tone(1);
  // Not two and one below: that would be a face.
  return f.path(kChar, {{11.6, 4.6}, {8.8, 5.4}, {8.4, 7}, {5, 7.4}}, 0.5)
      .tone(0)
      .bare()
      .as_drawn();
}
Figure big_coal(Style style, int frame) { return coal(style, frame).scale(2, 2, 0, 0).move(0, 1); }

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
