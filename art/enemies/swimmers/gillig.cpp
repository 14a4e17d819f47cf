#include "art/enemies/parts.h"
#include "art/picture.h"

// Two fish: one is a great underjaw, the other has a sail.
namespace art {
namespace {

constexpr int kBeat = 2;
constexpr Material kTeal{{0x0c3454, 0x186c84, 0x2ca8a8, 0x74dcc4, 0xd8fce4}};

Figure tail(const Material& scales, int beat) {
  const double wide = beat ? 2.4 : 4;
  Figure f;
  return f.polygon(scales, {{5, 9}, {1.8, 9 - wide}, {2.8, 9}, {1.8, 9 + wide}}, 0.5);
}

Figure jaws(Style, int beat) {
  Figure f = tail(kBulb, beat);
  f.polygon(kCoin, {{6, 5}, {8, 1.8}, {10, 5}}, 0.3);
  f.ellipse(kBulb, 8.6, 8, 5, 4.2).ellipse(kSand, 9.8, 11.4, 4.6, 2.4);
  for (int x : {8, 11}) f.dot(kWhite, 4, x, 9, 1, 2);
  return f.add(glare(10, 5, 2)).limb(kCoin, 6.4, 9, beat ? 4.8 : 5.6, 11, 1, 0.7);
}

Figure sail(Style, int beat) {
  Figure f = tail(kTeal, beat);
  f.polygon(kCoin, {{4.4, 7}, {4, 2.4}, {6.4, 3.4}, {7.6, 1.6}, {9.4, 3.6}, {11.4, 3}, {12, 7}},
            0.3);
  f.ellipse(kTeal, 8.6, 9.4, 5.2, 3).limb(kTeal, 12, 9.4, 15, 9.6, 1, 0.5).soft();
  for (double x : {6.0, 8.4}) f.limb(kTeal, x, 7.6, x - 0.4, 11.4, 0.6).tone(0).bare();
  return f.add(eye(11, 8, 2));
}

constexpr Frame kFish{
    .width = 16, .height = 16, .xorigin = 8, .frames = kBeat, .box = {3, 3, 13, 14}};

const Pictures pictures = {
    with_placeholder("gillig", kFish, jaws),
    with_placeholder("gillig2", kFish, sail),
};

}  // namespace
}  // namespace art
