#include "art/picture.h"

// A runaway wagon wheel, shod with spikes. Its hub is a button, sewn on.
namespace art {
namespace {

constexpr int kSpikes = 10, kSpokes = 6;

Figure wheel(Style, int) {
  Figure f;
  for (int i = 0; i < kSpikes; ++i) {
    Figure spike;
    f.add(spike.polygon(kIron, {{20.6, 7}, {24, 1.2}, {27.4, 7}}, 0.2)
              .turn(i * 360.0 / kSpikes, 24, 24));
  }
  for (int i = 0; i < kSpokes; ++i) {
    Figure spoke;
    f.add(spoke.limb(kWood, 24, 24, 24, 10, 1.7).turn(i * 360.0 / kSpokes, 24, 24));
  }
  f.ring(kWood, 24, 24, 16.4, 16.4, 4.6).ring(kIron, 24, 24, 18, 18, 1.8);
  f.circle(kBulb, 24, 24, 8).bulge(2).ring(kBulb, 24, 24, 6.6, 6.6, 1).bare().tone(0.2).as_drawn();
  for (double x : {-2.6, 2.6})
    for (double y : {-2.6, 2.6}) f.circle(kDark, 24 + x, 24 + y, 1.4).bare().tone(0);
  for (double side : {-1.0, 1.0})
    f.limb(kBone, 21.4, 24 - 2.6 * side, 26.6, 24 + 2.6 * side, 0.7).bare().tone(0.8);
  return f;
}

constexpr Frame kWheel{
    .width = 48, .height = 48, .xorigin = 24, .yorigin = 24, .box = {5, 5, 42, 47}};

const Pictures pictures = {
    one_sheet("spr_tumbrek", kWheel, wheel),
    placeholder("spr_tumbrek_res", kWheel, wheel, 24, 24),
};

}  // namespace
}  // namespace art
