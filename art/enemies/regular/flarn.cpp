#include "art/picture.h"

// A pepper so hot that its tip burns. It leaps tip first, turns and falls, and shows its teeth: in
// this world food makes strong, and this does not.
namespace art {
namespace {

constexpr int kFlicker = 4;
constexpr Material kPepper{{0x5c0a1c, 0x9c1020, 0xd82420, 0xf8502c, 0xffb488}};
constexpr Material kFire{{0x7c1018, 0xc82418, 0xf86820, 0xffb438, 0xfff4b0}};

Figure pepper(Style, int frame) {
  const double lick = frame % 2 ? 0.7 : -0.7, reach = frame / 2 ? 0.4 : 0;
  Figure f;
  f.curve(kLeaf, {6.8, 12}, {6.8, 13.6}, {8.8, 14}, 1, 0.8);
  f.path(kPepper, {{6.8, 10.2}, {6.4, 7.6}, {7.8, 5.4}, {10.6, 4}}, 3.8, 1.4);
  f.limb(kLeaf, 4.6, 11.8, 9, 11.8, 0.9).soft().limb(kLeaf, 6.8, 12, 6.8, 9.6, 0.9, 0.6).soft();
  f.limb(kFire, 10.4, 4, 13 + reach, 2.4 + lick, 1.9, 0.7).tone(0.55).soft();
  f.limb(kFire, 10.4, 4, 12.2, 3 + lick * 0.6, 1.1, 0.6).tone(0.95).soft();
  f.dot(kWhite, 4, 5, 5, 2, 2).dot(kWhite, 4, 8, 5, 2, 2).dot(kDark, 0, 6, 6).dot(kDark, 0, 8, 6);
  f.dot(kDark, 0, 5, 8, 5);
  for (int x : {5, 7, 9}) f.dot(kWhite, 4, x, 8);
  return f;
}

// It has ribs.
Figure big_pepper(Style, int frame) {
  const double lick = frame % 2 ? 1.2 : -1.2, reach = frame / 2 ? 0.7 : 0;
  Figure f;
  f.curve(kLeaf, {14, 25}, {14, 28}, {18, 28.6}, 2, 1.6);
  f.path(kPepper, {{14, 19}, {13, 14}, {16, 9.6}, {21, 7}}, 8.4, 2.8);
  f.path(kPepper, {{10, 22}, {8.4, 16}, {11, 10.6}, {16, 7}}, 0.7).bare().tone(0.25);
  f.path(kPepper, {{18.4, 22}, {18.4, 16}, {21, 10}}, 0.7).bare().tone(0.1);
  for (double x : {8.4, 14.0, 19.6}) f.limb(kLeaf, 14, 25, x, 21, 1.8, 0.7).soft();
  f.limb(kFire, 20, 7.4, 26.4 + reach, 4.4 + lick, 4, 0.9).tone(0.55).soft();
  f.limb(kFire, 20.4, 7.2, 24.6, 5.4 + lick * 0.6, 2.4, 0.8).tone(0.95).soft();
  for (int x : {10, 17}) f.dot(kWhite, 4, x, 12, 4, 4).dot(kDark, 0, x == 10 ? 12 : 17, 14, 2, 2);
  f.dot(kDark, 0, 9, 10, 4, 2).dot(kDark, 0, 12, 11, 2, 1).dot(kDark, 0, 18, 10, 4, 2);
  f.dot(kDark, 0, 10, 18, 10, 3);
  for (int x = 10; x < 20; x += 4) f.dot(kWhite, 4, x, 18, 2, 2);
  return f;
}

constexpr Frame kSmallPepper{.width = 16,
                             .height = 16,
                             .xorigin = 8,
                             .yorigin = 8,
                             .frames = kFlicker,
                             .box = {3, 3, 12, 14}};
constexpr Frame kBigPepper{.width = 32,
                           .height = 32,
                           .xorigin = 16,
                           .yorigin = 16,
                           .frames = kFlicker,
                           .box = {6, 8, 25, 28}};

const Pictures pictures = {
    with_placeholder("flarn", kSmallPepper, pepper, 8, 8),
    in_all_styles("flarn_b", kBigPepper, big_pepper),
};

}  // namespace
}  // namespace art
