#include "art/enemies/parts.h"
#include "art/picture.h"

// A crab with one great claw, in which it weighs the next stone.
namespace art {
namespace {

constexpr int kSway = 4;

Figure crab(Style, int frame) {
  const double sway = frame % 2 ? 0.6 : 0, lift = frame / 2 ? 0.5 : 0;
  Figure f;
  for (double x : {3.0, 5.6, 10.4, 13.0})
    f.path(kBulb, {{8 + (x - 8) * 0.6, 19}, {x + (x < 8 ? -0.8 : 0.8), 20}, {x, 22.4}}, 0.8);
  f.curve(kBulb, {4, 18}, {1.8, 16.6}, {2.6, 14.6 - lift}, 1.2)
      .circle(kBulb, 2.8, 14.4 - lift, 1.7);
  f.curve(kBulb, {12, 18}, {15, 15}, {12.4, 11 + sway}, 1.3);
  f.circle(kStone, 11, 5 + sway, 3.8);
  f.curve(kBulb, {11, 11 + sway}, {6, 9 + sway}, {7, 5.4 + sway}, 1.7, 0.7);
  f.curve(kBulb, {12, 11 + sway}, {16, 9 + sway}, {14.8, 5 + sway}, 1.4, 0.7).soft();
  f.ellipse(kBulb, 8, 18, 5.6, 3.2).ellipse(kSand, 8, 19.8, 3.4, 1.2).soft();
  return f.add(glare(6, 15)).add(glare(10, 15));
}

constexpr Frame kStanding{
    .width = 16, .height = 24, .xorigin = 8, .yorigin = 8, .frames = kSway, .box = {2, 12, 13, 23}};

const Pictures pictures = {
    in_all_styles("rocangrejo_idle", kStanding, crab),
    placeholder("spr_rocangrejo_res", kStanding, crab),
};

}  // namespace
}  // namespace art
