#include "art/bosses/hide.h"
#include "art/enemies/parts.h"
#include "art/picture.h"

// The young boss. His stove is still a teapot, and he has one milk tusk.
namespace art {
namespace {

constexpr double kGround = 23;

Figure pot(double x, double y) {
  Figure f;
  f.curve(kCopper, {x - 4, y + 2}, {x - 8, y + 2}, {x - 6.6, y - 6}, 1.5, 0.8);  // the spout
  f.circle(kCoin, x, y - 6.8, 1.4)
      .ellipse(kCopper, x, y, 6.2, 5.6)
      .ellipse(kCopper, x, y - 4.6, 3.6, 1.3);
  return f.limb(kCoin, x - 5.4, y + 1, x + 5.4, y + 1, 0.7).soft();
}

Figure walking(double way) {
  const double up = 0.9 * rise(way), top = std::round(8 - up);
  Figure f = feet(kHide, way, 12.4, 7, kGround, 1.9);
  f.add(pot(8.6, 13.6 - up))
      .ellipse(kHide, 14.6, 17 - up, 3.8, 4)
      .ellipse(kSand, 16, 17.8 - up, 2, 2.6)
      .soft();
  f.limb(kBone, 14.6, 5.6 - up, 13.4, 3 - up, 1.3, 0.6);
  f.ellipse(kHide, 16.4, 9.4 - up, 4.8, 4.4).ellipse(kHide, 19, 11.6 - up, 3.4, 2.4).soft();
  f.limb(kBone, 19, 12 - up, 19.8, 9.4 - up, 1, 0.6);
  f.limb(kHide, 13.6, 16 - up, 15.6 + foot(way).reach, 18.6 - up, 1.5);
  return f.add(glare(16, top));
}

constexpr Frame kWalker = striding(24, 24, {5, 5, 18, 23});

const Pictures pictures = {
    in_all_styles("vorgojr_walk", kWalker, in_stride(walking)),
    placeholder("spr_vorgojr_res", kWalker, in_stride(walking)),
};

}  // namespace
}  // namespace art
