/*
 * Draws one heavy beast facing right at a given point of its walk, from tail to eye so that the
 * nearer parts cover the farther. The body rides up and down with the step while the hooves are
 * placed from the ground line.
 */
#include "art/enemies/parts.h"
#include "art/picture.h"

// All hump and forehead: a bison that runs at whoever it sees.
namespace art {
namespace {

constexpr double kGround = 31;
constexpr Material kWoolly{{0x30181c, 0x5c3024, 0x945434, 0xcc8c50, 0xf8d090}};

Figure charging(double way) {
  // The eye is made of whole pixels, so its height is rounded; the rest moves by fractions.
  const double up = 1.2 * rise(way), top = std::round(20 - up);
  Figure f;
  f.curve(kWoolly, {4, 19 - up}, {1.6, 18 - up}, {2, 23 - up}, 1, 1.5);
  for (double hip : {7.0, 11.0, 18.0, 22.0}) {
    // The outermost legs step together, the inner two half a round later.
    const Foot step = foot(way + (hip == 7 || hip == 22 ? 0 : 0.5));
    // 1.7 is the hoof's thickness, so at rest its sole touches the ground.
    const double toe = hip + step.reach * 2, y = kGround - 1.7 - step.lift * 2;
    f.limb(kWoolly, hip, 24, toe, y - 1.6, 2).limb(kDark, toe, y, toe + 0.8, y, 1.7);
  }
  f.ellipse(kSand, 9, 20 - up, 7, 5.4).ellipse(kWoolly, 16.4, 14.6 - up, 9.4, 9.4);
  for (Point lock : {Point{11, 19}, {14.6, 21}, {18.4, 21}})
    f.limb(kWoolly, lock.x, lock.y - up, lock.x + 0.6, lock.y + 3 - up, 1.9, 0.8).soft();
  f.ellipse(kWoolly, 24, 20.4 - up, 5.4, 5.4).ellipse(kSand, 27, 23.4 - up, 3.4, 2.6).soft();
  f.curve(kBone, {22, 16 - up}, {25, 12 - up}, {29.4, 11.4 - up}, 2, 0.7);
  f.ring(kCoin, 28.8, 26 - up, 1.7, 1.9, 0.9);
  return f.dot(kWhite, 4, 24, top - 1, 3, 3)
      .dot(kDark, 0, 26, top, 1, 2)
      .dot(kDark, 0, 23, top - 2, 3)
      .dot(kDark, 0, 25, top - 1, 2);
}

const Pictures pictures = {
    with_placeholder("brunter", striding(32, 32, {4, 6, 28, 31}), in_stride(charging), 0)};

}  // namespace
}  // namespace art
