#include "art/enemies/parts.h"
#include "art/enemies/walkers/husks.h"
#include "art/picture.h"

// A chestnut that walks in its burr.
namespace art {
namespace {

constexpr int kTumble = 4;  // frames of the closed burr's turn

Figure spikes(double x, double y, double radius, double from, double to, int count) {
  Figure f;
  for (int i = 0; i < count; ++i) {
    Figure spike;
    spike.polygon(
        kBone, {{x - 1.8, y - radius + 1}, {x, y - radius - 2.6}, {x + 1.8, y - radius + 1}}, 0.1);
    f.add(spike.turn(from + (to - from) * i / (count - 1), x, y));
  }
  return f;
}

// The burr, with the nut looking out.
Figure body(double up) {
  Figure f = spikes(7, 8.8, 4.2, 92, -44, 5);
  f.ellipse(kHusk, 7, 9.4, 5, 4.2).ellipse(kSand, 10.6, 10.4, 3.5, 3);
  return f.move(0, -up).add(glare(10, 9));
}

Figure walking(double way) { return feet(kLeather, way, 7.6, 5.6).add(body(0.7 * rise(way))); }

// On wings the feet trail behind.
Figure flying(double way) {
  Figure f;
  for (int side : {-1, 1})
    f.limb(kLeather, 7 + side * 2.6, 12, 5 + side * 2.8, 14 + side * 0.5 * foot(way).reach, 1.2);
  return f.add(body(0.4));
}

Figure closed(int frame) {
  Figure f = spikes(8, 8, 3.8, 0, 300, 6);
  f.circle(kHusk, 8, 8, 4.4).turn(-frame * 60.0 / kTumble, 8, 8);
  return f.dot(kDark, 0, 6, 7, 1, 2).dot(kDark, 0, 9, 7, 1, 2).move(0, 0.6);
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
        [](Style, int frame) { return closed(frame); }),
    placeholder("spr_spiny_wings_res", kWalker, in_stride(flying)),
};

}  // namespace
}  // namespace art
