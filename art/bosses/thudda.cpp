#include "art/enemies/parts.h"
#include "art/picture.h"

// A ram-headed beast that lives in a drum. It runs, beats its forehead against everything, and
// hides.
namespace art {
namespace {

constexpr double kGround = 31;

Figure drum(double x, double y) {
  Figure f;
  f.box(kRedShell, x - 8, y - 6, 16, 13, 2.4);
  for (int i = 0; i < 4; ++i) {
    const double left = x - 8 + i * 4;
    f.path(kBone, {{left, y - 4}, {left + 2, y + 5}, {left + 4, y - 4}}, 0.5).bare().tone(0.8);
  }
  f.box(kCoin, x - 9, y + 4.6, 18, 3, 1).ellipse(kCoin, x, y - 5.4, 9.2, 3.2);
  return f.ellipse(kBone, x, y - 6, 7.4, 2);
}

Figure running(double way) {
  const double up = 1.2 * rise(way), top = std::round(12 - up);
  Figure f;
  for (double late : {0.5, 0.0}) {
    const Foot step = foot(way + late);
    const double hip = late > 0 ? 9 : 17, toe = hip + step.reach * 3;
    const double y = kGround - 2.2 - step.lift * 2.4;
    f.limb(kBlueScale, hip, 24, toe, y, 2.8, 2.2)
        .limb(kBlueScale, toe, y, toe + 2.4, y + 0.4, 2, 1.7)
        .soft();
  }
  f.limb(kBlueScale, 4, 22 - up, 1.8, 18 - up, 1.6, 0.8);
  f.limb(kBlueScale, 16, 20 - up, 23, 16 - up, 3.8).add(drum(11, 18 - up));
  f.ellipse(kBlueScale, 23, 14.6 - up, 5.4, 5).ellipse(kSand, 26, 17.6 - up, 3.6, 2.6).soft();
  // The forehead, and a horn that curls back from it.
  f.curve(kBone, {23, 9 - up}, {15, 4 - up}, {15.4, 11 - up}, 2.2, 0.8)
      .ellipse(kBone, 25.4, 9.6 - up, 4, 2.6, 20);
  return f.dot(kWhite, 4, 23, top + 1, 3, 3)
      .dot(kDark, 0, 25, top + 2, 1, 2)
      .dot(kDark, 0, 22, top, 4);
}
Figure run(Style style, int frame) { return running(stride(style, frame)); }

constexpr Frame kRunner = striding(32, 32, {4, 6, 27, 31});

const Pictures pictures = {
    in_all_styles("thudda", kRunner, run),
    placeholder("spr_thudda_res", kRunner, run, 0),
};

}  // namespace
}  // namespace art
