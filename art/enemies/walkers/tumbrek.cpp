#include "art/picture.h"

// A runaway wagon wheel, shod with spikes. The stump of its axle sticks out.
namespace art {
namespace {

constexpr int kSpikes = 10, kSpokes = 5;

Figure wheel(Style, int) {
  Figure f;
  for (int i = 0; i < kSpikes; ++i) {
    Figure spike;
    f.add(spike.polygon(kIron, {{20.4, 7}, {24, 1.2}, {27.6, 7}}, 0.2)
              .turn(i * 360.0 / kSpikes, 24, 24));
  }
  for (int i = 0; i < kSpokes; ++i) {
    Figure spoke;
    f.add(spoke.limb(kWood, 24, 24, 24, 10, 2.4).turn(i * 360.0 / kSpokes, 24, 24));
  }
  f.ring(kIron, 24, 24, 18.4, 18.4, 2).ring(kBrick, 24, 24, 16.6, 16.6, 3.6);
  f.circle(kWood, 24, 24, 5.6).circle(kIron, 24, 24, 3.2);
  return f.limb(kIron, 24, 24, 28, 26, 2.4).circle(kBone, 28.6, 26.4, 2).tone(0.75).as_drawn();
}

constexpr Frame kWheel{
    .width = 48, .height = 48, .xorigin = 24, .yorigin = 24, .box = {5, 5, 42, 47}};

const Pictures pictures = {
    one_sheet("spr_tumbrek", kWheel, wheel),
    placeholder("spr_tumbrek_res", kWheel, wheel, 24, 24),
};

}  // namespace
}  // namespace art
