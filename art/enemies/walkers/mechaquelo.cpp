#include "art/enemies/parts.h"
#include "art/picture.h"

// A toy turtle of brass. The key in its back goes round while it walks.
namespace art {
namespace {

Figure key(double x, double y, double turn) {
  const double wide = std::abs(turn) * 2.2 + 0.5;  // seen from the side as it goes round
  Figure f;
  f.limb(kIron, x, y + 3, x, y, 0.7);
  return f.ellipse(kIron, x - wide * 0.6, y - 0.8, wide, 1.6)
      .ellipse(kIron, x + wide * 0.6, y - 0.8, wide, 1.6);
}

Figure walking(double way) {
  const double up = 0.6 * rise(way);
  Figure f = key(6, 3.2 - up, foot(way).reach);
  f.add(feet(kIron, way, 7, 6));
  f.ellipse(kGold, 12, 9 - up, 2.7, 2.7)
      .polygon(kIron, {{13.4, 9 - up}, {15, 10.6 - up}, {13, 11 - up}}, 0.1);
  f.ellipse(kGold, 6.4, 9.4 - up, 5.2, 3.6).box(kIron, 1.4, 11 - up, 10, 1.8, 0.4);
  for (double x : {4, 8}) f.dot(kGold, 0, x, 8);
  return f.dot(kWhite, 4, 12, 7, 2, 3).dot(kRedShell, 2, 13, 8, 1, 2);
}
Figure walk(Style style, int frame) { return walking(stride(style, frame)); }

constexpr Frame kWalker = striding(16, 16, {2, 4, 13, 15});

const Pictures pictures = {
    in_all_styles("mechaquelo", kWalker, walk),
    placeholder("spr_mechaquelo_res", kWalker, walk),
};

}  // namespace
}  // namespace art
