#include "art/coil.h"
#include "art/picture.h"

// What shows or closes a way, facing right; and the bumper, at rest, flashing and hit.
namespace art {
namespace {

constexpr Material kSign{{0x2c4c8c, 0x4c7cc0, 0x88b8ec, 0xc8e8ff, 0xffffff}};
constexpr Material kDrum{{0x0c4c44, 0x148068, 0x28b888, 0x7ce4b0, 0xdcffe8}};
constexpr Material kHorn{{0x70405c, 0xb87c74, 0xf0c494, 0xfce8c0, 0xffffff}};
constexpr Material kLit{{0x54c090, 0x8ce0b0, 0xc0f8d4, 0xe8fff0, 0xffffff}};

// The end of a ribbon, white on dark, so that it stands out from every sky.
Figure arrow(Style, int) {
  Figure f;
  f.polygon(
       kSign,
       {{1.6, 11}, {15.6, 11}, {15.6, 3.4}, {30, 16}, {15.6, 28.6}, {15.6, 21}, {1.6, 21}, {5, 16}},
       0.6)
      .tone(0.1);
  f.polygon(kWhite,
            {{5, 13.4}, {18, 13.4}, {18, 9}, {26, 16}, {18, 23}, {18, 18.6}, {5, 18.6}, {7.4, 16}},
            0.3);
  return f.soft();
}

// A banner across the way. An arrowhead runs up to it, and more of them on it: that way one comes
// through, and who comes back it stops.
Figure gate(Style, int frame) {
  const double x = 2 + 0.8 * frame;
  Figure f;
  f.polygon(kSign, {{x, 8}, {x + 5, 8}, {x + 13, 16}, {x + 5, 24}, {x, 24}, {x + 6, 16}}, 0.4)
      .tone(0.1);
  f.box(kSign, 20, 1, 11, 30, 0.6).tone(0.1);
  for (int y : {3, 12, 21})
    f.dots(kWhite, "    #", 22, y,
           {"##.....", ".##....", "..##...", "...##..", "..##...", ".##....", "##....."});
  return f;
}

// Cushions on long springs push away from a button on all sides.
Figure bumper(Style style, int frame) {
  constexpr int kCushions = 6;
  constexpr double kMiddle = 24, kButton = 7, kFar = 18.4;
  const double wide = style == PELK ? 7 : 8.4;  // air between them
  const Material& cloth = frame == 0 ? kDrum : kLit;
  Figure f;
  for (int i = 0; i < kCushions; ++i) {
    Figure spring = coil(kMiddle, kMiddle - kFar + 3, kMiddle - kButton + 1, 3.9);
    f.add(spring.ellipse(cloth, kMiddle, kMiddle - kFar, wide, 4.4)
              .turn(i * 360.0 / kCushions, kMiddle, kMiddle));
  }
  f.circle(kHorn, kMiddle, kMiddle, kButton).bulge(2.4);
  for (int x : {21, 25})
    for (int y : {21, 25}) f.dot(kDark, 0, x, y, 2, 2);
  return f;
}

constexpr Frame kRound = {
    .width = 48, .height = 48, .xorigin = 24, .yorigin = 24, .frames = 3, .exact = true};
constexpr Frame kSquare = {.width = 32, .height = 32, .xorigin = 16, .yorigin = 16};

// The bar alone, as the rules see it on each side.
Entries bar(const std::string& side, const Box& box) {
  Frame frame = kSquare;
  frame.box = box;
  return in_style(PELK, "spr_oneway_" + side + "_mask", frame, [](Style, int) { return Figure(); });
}

const Pictures pictures = {
    one_sheet("spr_arrow", kSquare, arrow),
    bar("right", {24, 0, 31, 31}),
    bar("left", {0, 0, 7, 31}),
    bar("top", {0, 0, 31, 7}),
    bar("bottom", {0, 24, 31, 31}),
    placeholder("spr_oneway_res", kSquare, gate, 0, 0),
    in_all_styles("oneway",
                  {.width = 32,
                   .height = 32,
                   .xorigin = 16,
                   .yorigin = 16,
                   .frames = 3,
                   .box = {24, 0, 31, 31}},
                  gate),
    in_all_styles("bumper", kRound, bumper),
    placeholder("spr_bumper_res", kRound, bumper, 24, 24),
};

}  // namespace
}  // namespace art
