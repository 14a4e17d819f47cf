#include "art/enemies/parts.h"
#include "art/enemies/walkers/husks.h"
#include "art/picture.h"

// A chestnut that walks in its burr.
namespace art {
namespace {

constexpr int kTumble = 4;  // frames of the closed burr's turn
constexpr Material kStraw{{0x4c2810, 0x94581c, 0xe0a034, 0xffd460, 0xfff0b0}};
constexpr Material kNut{{0x5c2410, 0x94481c, 0xcc7c30, 0xf0ac58, 0xffe0a0}};

Figure spikes(double x, double y, double radius, double from, double to, int count) {
  Figure f;
  for (int i = 0; i < count; ++i) {
    Figure spike;
    spike
        .polygon(kStraw,
                 {{x - 1.4, y - radius + 1}, {x, y - radius - 2.7}, {x + 1.4, y - radius + 1}}, 0.1)
        .tone(0.9);
    f.add(spike.turn(from + (to - from) * i / (count - 1), x, y));
  }
  return f;
}

}  // namespace

Figure closed_burr(int turn) {
  constexpr int kSpikes = 7;
  constexpr double kApart = 360.0 / kSpikes;
  Figure f = spikes(8, 8.4, 3.9, 0, 360 - kApart, kSpikes);
  return f.circle(kHusk, 8, 8.4, 4.4).soft().turn(-kApart * turn / kTumble, 8, 8.4);
}

namespace {

// The burr has burst, and the nut looks out of the crack.
Figure body(double up) {
  Figure f = spikes(7.8, 8.2, 3.9, 128, -128, 7);
  f.circle(kHusk, 7.8, 8.2, 4.4).soft().ellipse(kNut, 10.2, 8.8, 3.4, 3.6);
  return f.move(0, -up).add(glare(10, 8));
}

Figure walking(double way) { return feet(kLeather, way, 7.6, 5.6).add(body(0.7 * rise(way))); }

// On wings the feet trail behind.
Figure flying(double way) {
  Figure f;
  for (int side : {-1, 1})
    f.limb(kLeather, 7 + side * 2.6, 12, 5 + side * 2.8, 14 + side * 0.5 * foot(way).reach, 1.2);
  return f.add(body(0.4));
}

constexpr Frame kWalker = striding(16, 16, {2, 3, 13, 15});
constexpr Frame kFlying{
    .width = 16, .height = 16, .xorigin = 8, .frames = 1, .box = {2, 3, 13, 15}};

const Pictures pictures = {
    with_placeholder("spiny", kWalker, in_stride(walking)),
    one_sheet("spr_spiny_wings", kFlying, in_stride(flying)),
    in_style(KAVRA, "spr_KAVRA_spiny_wings", kWalker, in_stride(flying)),
    in_all_styles(
        "spiny_ball",
        {.width = 16, .height = 16, .xorigin = 8, .frames = kTumble, .box = {2, 2, 13, 15}},
        [](Style, int frame) {
          return closed_burr(frame).dot(kWhite, 4, 6, 7, 1, 2).dot(kWhite, 4, 9, 7, 1, 2);
        }),
    placeholder("spr_spiny_wings_res", kWalker, in_stride(flying)),
};

}  // namespace
}  // namespace art
