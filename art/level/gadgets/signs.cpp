#include <cmath>
#include <numbers>

#include "art/picture.h"

// What shows or closes a way, facing right; and the bumper, at rest, flashing and hit.
namespace art {
namespace {

constexpr Material kSign{{0x2c4c8c, 0x4c7cc0, 0x88b8ec, 0xc8e8ff, 0xffffff}};
constexpr Material kGate{{0x5c4c10, 0x988424, 0xd8c040, 0xf8e880, 0xfffcd0}};
constexpr Material kDrum{{0x3c3074, 0x6454ac, 0x9c8cdc, 0xccc0fa, 0xf6f2ff}};
constexpr Material kLit{{0x8c7ce0, 0xb4a8f4, 0xdcd4ff, 0xf4f0ff, 0xffffff}};

// White on a dark board, so that it stands out from every sky.
Figure arrow(Style, int) {
  Figure f;
  f.polygon(kSign, {{2, 11}, {15, 11}, {15, 3.4}, {30, 16}, {15, 28.6}, {15, 21}, {2, 21}}, 0.8)
      .tone(0.1);
  f.polygon(kWhite,
            {{4.6, 13.6}, {17.6, 13.6}, {17.6, 9}, {26, 16}, {17.6, 23}, {17.6, 18.4}, {4.6, 18.4}},
            0.3);
  return f.soft();
}

// The bar stops who comes back; three heads run towards it.
Figure gate(Style, int frame) {
  Figure f;
  f.box(kGate, 25, 1, 6, 30, 1.6);
  for (int i = 0; i < 3; ++i) {
    const double x = 5 + 6 * i;
    f.path(kGate, {{x, 10}, {x + 4.4, 16}, {x, 22}}, 1.1).tone(i == frame % 3 ? 1 : 0.45);
  }
  return f;
}

Figure bumper(Style, int frame) {
  const Material& drum = frame == 0 ? kDrum : kLit;
  Figure f;
  f.circle(kIron, 24, 24, 22).circle(drum, 24, 24, 18);
  f.circle(kWhite, 24, 24, 10).bulge(3);
  for (int i = 0; i < 8; ++i) {
    const double turn = i * std::numbers::pi / 4;
    f.circle(kGold, 24 + 14 * std::cos(turn), 24 + 14 * std::sin(turn), 1.9);
  }
  for (int i = 0; i < 4; ++i) {
    Figure spark;
    spark.polygon(drum, {{24, 15.6}, {25.8, 22.2}, {24, 24}, {22.2, 22.2}});
    f.add(spark.turn(90 * i, 24, 24).tint(drum));
  }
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
