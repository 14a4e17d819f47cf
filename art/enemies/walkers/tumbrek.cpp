#include "art/picture.h"

// A runaway wagon wheel, shod with spikes. The face on its hub stays upright.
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
  f.circle(kBulb, 24, 24, 8).as_drawn();
  for (int x : {19, 26}) f.dot(kWhite, 4, x, 21, 4, 5).dot(kDark, 0, x + 2, 23, 2, 3);
  f.limb(kBulb, 18.4, 19, 23, 21, 1.2).limb(kBulb, 30.4, 19, 25.6, 21, 1.2);
  return f.dot(kDark, 0, 21, 28, 7, 2).dot(kBone, 3, 22, 28).dot(kBone, 3, 25, 28);
}

constexpr Frame kWheel{
    .width = 48, .height = 48, .xorigin = 24, .yorigin = 24, .box = {5, 5, 42, 47}};

const Pictures pictures = {
    one_sheet("spr_tumbrek", kWheel, wheel),
    placeholder("spr_tumbrek_res", kWheel, wheel, 24, 24),
};

}  // namespace
}  // namespace art
