#include "art/enemies/parts.h"
#include "art/picture.h"

// A turtle of which only the bones are left: ribs stand where its house was. Without it, a cage.
namespace art {
namespace {

constexpr double kGround = 23;

Figure ribs(double x, double y) {
  Figure f;
  f.ellipse(kDark, x, y, 4.8, 4).limb(kBone, x - 5, y + 3.6, x + 5, y + 3.6, 1.1);
  for (double side : {-4.6, -1.6, 1.6, 4.6})
    f.curve(kBone, {x + side, y + 3.4}, {x + side * 1.1, y - 2.4}, {x + side * 0.3, y - 4.4}, 0.75);
  return f.limb(kBone, x - 2.4, y - 4.4, x + 2.4, y - 4.4, 1.1);
}

Figure walking(double way) {
  const double up = 0.8 * rise(way);
  Figure f;
  for (double late : {0.5, 0.0}) {
    const Foot step = foot(way + late);
    const double hip = late > 0 ? 5 : 8.4, toe = hip + step.reach * 1.9;
    const double y = kGround - 1 - step.lift * 1.5;
    f.limb(kBone, hip, 18, toe, y, 0.8).limb(kBone, toe, y, toe + 1.6, y, 0.9).soft();
  }
  f.limb(kBone, 9, 16 - up, 10.6, 10 - up, 0.9).add(ribs(6.6, 15.2 - up));
  // A skull with a beak and an empty eye.
  f.polygon(kBone, {{12, 6 - up}, {15, 8.6 - up}, {11.6, 9.6 - up}}, 0.2);
  f.ellipse(kBone, 10.4, 7.2 - up, 3.4, 3.2);
  const double top = std::round(6 - up);
  return f.dot(kDark, 0, 10, top, 2, 3).dot(kRedShell, 3, 11, top + 1);
}
Figure cage(Style, int) { return ribs(8, 9.6).limb(kBone, 6, 13, 10, 13, 0.8).soft(); }

constexpr Frame kWalker = striding(16, 24, {3, 9, 12, 23});
constexpr Frame kCage{.width = 16, .height = 16, .xorigin = 8, .box = {2, 4, 13, 15}};

const Pictures pictures = {
    with_placeholder("ossel", kWalker, in_stride(walking)),
    with_placeholder("shell_ossel", kCage, cage),
};

}  // namespace
}  // namespace art
