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

Figure walking(double way) {
  const double up = 0.7 * rise(way);
  Figure f = feet(kLeather, way, 7.6, 5.6);
  f.add(spikes(7, 8.8, 4.2, 92, -44, 5), 0, -up);
  f.ellipse(kHusk, 7, 9.4 - up, 5, 4.2);
  f.ellipse(kSand, 10.6, 10.4 - up, 3.5, 3);  // the nut looks out
  return f.add(glare(10, 9));
}

Figure closed(int frame) {
  Figure f = spikes(8, 8, 3.8, 0, 300, 6);
  f.circle(kHusk, 8, 8, 4.4).turn(-frame * 60.0 / kTumble, 8, 8);
  return f.dot(kDark, 0, 6, 7, 1, 2).dot(kDark, 0, 9, 7, 1, 2);
}

Figure walk(Style style, int frame) { return walking(stride(style, frame)); }

constexpr Frame kWalker = striding(16, 16, {2, 3, 13, 15});

const Pictures pictures = {
    in_all_styles("spiny", kWalker, walk),
    in_all_styles("spiny_ball",
                  {.width = 16, .height = 16, .xorigin = 8, .yorigin = 8, .frames = kTumble},
                  [](Style, int frame) { return closed(frame); }),
    placeholder("spr_spiny_res", kWalker, walk),
};

}  // namespace
}  // namespace art
