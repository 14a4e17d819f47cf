#include "art/enemies/parts.h"
#include "art/picture.h"

// A pepper so hot that it has charred and stands in flames. It leaps tip first, turns and falls,
// with its mouth open.
namespace art {
namespace {

constexpr int kFlicker = 4;
constexpr Material kChar{{0x14061c, 0x340c28, 0x641430, 0xa82430, 0xf06040}};
constexpr Material kFire{{0x8c1018, 0xd82c18, 0xfc7018, 0xffc038, 0xfff8b8}};

// Flames all around; they lick upwards.
Figure blaze(int frame) {
  const double lick = frame % 2 ? 0.9 : -0.9, reach = frame / 2 ? 0.5 : 0;
  Figure f;
  return f
      .polygon(kFire,
               {{4, 13},
                {2.4, 9},
                {2.2, 5 - lick},
                {4.6, 6.4},
                {5, 2.6 + lick},
                {7.2, 4},
                {8.6, 1.8 - reach},
                {10, 4.2},
                {12.4, 2.6 - lick * 0.6},
                {11.8, 6.4},
                {13.8, 5.6 + lick},
                {13, 10},
                {11.4, 13}},
               0.2)
      .tone(0.6);
}
Figure body() {
  Figure f;
  f.limb(kChar, 8, 13, 7, 14, 0.9);
  return f.path(kChar, {{8, 9.4}, {8, 7.6}, {9.6, 3.4}}, 4.5, 0.7);
}

Figure pepper(Style, int frame) {
  Figure f = blaze(frame).add(body());
  return f.add(face(
      4, 6, {"y......y", "yy....yy", ".yy..yy.", "........", "..o##o..", ".#o##o#.", ".#....#."}));
}

// It has ribs, and a mouth full of teeth.
Figure big_pepper(Style, int frame) {
  Figure f = blaze(frame).add(body()).scale(2, 2, 0, 0);
  f.path(kChar, {{12, 22}, {12.4, 14}, {16, 9}}, 0.6).bare().tone(0.8);
  return f
      .add(face(8, 12,
                {"yy............yy", "yyyy........yyyy", ".yyyyy....yyyyy.", "..yyyy....yyyy.."}))
      .add(face(9, 19,
                {"...oo#oo#oo...", ".o#oo#oo#oo#o.", "#o#o###o##o#o#", "##############",
                 "###........###"}));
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
