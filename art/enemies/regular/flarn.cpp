#include "art/enemies/parts.h"
#include "art/picture.h"

// A live coal out of the flat-iron, with sharp edges. It leaps with its flames behind it, turns and
// falls, with its mouth open.
namespace art {
namespace {

constexpr int kFlicker = 4;
constexpr Material kChar{{0x14061c, 0x340c28, 0x641430, 0xa82430, 0xf06040}};
constexpr Material kFire{{0x8c1018, 0xd82c18, 0xfc7018, 0xffc038, 0xfff8b8}};

// Flames trail behind it.
Figure blaze(int frame) {
  const double lick = frame % 2 ? 0.8 : -0.8, reach = frame / 2 ? 0.4 : 0;
  Figure f;
  return f
      .polygon(kFire,
               {{3.4, 5},
                {2, 10.4 + lick},
                {4.6, 9.4},
                {4.8, 13 - lick},
                {6.8, 11.4},
                {8, 14.4 + reach},
                {9.4, 11.4},
                {11.2, 13 + lick},
                {11.6, 9.4},
                {14, 10.4 - lick},
                {12.8, 5}},
               0.2)
      .fade(1, 0.45);
}
Figure body() {
  Figure f;
  return f
      .polygon(kChar,
               {{2.6, 7},
                {3, 1.8},
                {5.6, 3.8},
                {8, 1.2},
                {10.4, 3.8},
                {13, 1.8},
                {13.4, 7},
                {12, 9.4},
                {9, 11},
                {4.6, 9.8}},
               0.2)
      .bulge(2)
      .scale(0.9, 0.84, 8, 1.6);
}

Figure coal(Style, int frame) {
  Figure f = blaze(frame).add(body());
  return f.add(face(4, 3, {"y......y", "yy....yy", ".yy..yy.", "..o##o..", ".#o##o#."}));
}

// Embers glow in its cracks, and its mouth is full of teeth.
Figure big_coal(Style, int frame) {
  Figure f = blaze(frame).add(body()).scale(2, 2, 0, 0).move(0, 1);
  f.path(kFire, {{11, 6}, {14, 9}, {13, 11}}, 0.6).bare().tone(0.8);
  return f
      .add(face(8, 7,
                {"yy............yy", "yyyy........yyyy", ".yyyyy....yyyyy.", "..yyyy....yyyy.."}))
      .add(face(9, 12,
                {"...oo#oo#oo...", ".o#oo#oo#oo#o.", "#o#o###o##o#o#", "##############",
                 "###........###"}));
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
