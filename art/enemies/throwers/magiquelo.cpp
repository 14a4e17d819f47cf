#include "art/enemies/walkers/turtle.h"
#include "art/picture.h"

// An old turtle in a cloak of night, with the moon on her head and a staff of crystal.
namespace art {
namespace {

constexpr Material kNight{{0x14103c, 0x2c2474, 0x4c40ac, 0x8478dc, 0xd4ccff}};

Figure caster(Style, int raised) {
  const double lift = raised ? 4 : 0;
  Figure f;
  f.limb(kWood, 13.6, 22 - lift, 13.6, 12 - lift, 0.7);
  f.polygon(kPipe, {{13.4, 6.4 - lift}, {15, 9 - lift}, {13.4, 12 - lift}, {11.8, 9 - lift}}, 0.3);
  f.arc(kCoin, 7, 3.9, 3.2, 160, 380, 1.7);  // the moon
  f.polygon(kNight, {{1.6, 22.4}, {4.4, 14}, {10, 14}, {12, 22.4}}, 0.6);
  f.add(turtle_head(kGreenTurtle, 7.8, 9.6)).limb(kNight, 3.6, 14.4, 11, 14.4, 1.3);
  f.limb(kNight, 8, 15.4, 12.6, 17 - lift, 1.3).circle(kSand, 13, 17 - lift, 1.1);
  f.dot(kCoin, 3, 4, 18, 1, 1).dot(kCoin, 3, 8, 20, 1, 1);
  return f.add(turtle_eye(7.8, 9.6, 1));
}

constexpr Frame kStanding{
    .width = 16, .height = 24, .xorigin = 8, .yorigin = 8, .frames = 2, .box = {3, 8, 12, 23}};

const Pictures pictures = {
    with_placeholder("magiquelo", kStanding, caster),
};

}  // namespace
}  // namespace art
