#include "art/picture.h"

// Plants that live in pipes: a trap of two lashed leaves, and a lily with fire in its throat.
namespace art {
namespace {

constexpr int kBite = 2;
constexpr Material kTrap{{0x4c1048, 0x8c2068, 0xd04484, 0xf48ca8, 0xffdcd8}};

Figure stem() {
  Figure f;
  f.curve(kLeaf, {8, 23}, {6.6, 18}, {8, 13}, 1.2);
  for (int side : {-1, 1})
    f.curve(kLeaf, {8, 21.4}, {8 + side * 2.6, 17.6}, {8 + side * 5.6, 19}, 1.5, 0.7);
  return f;
}

Figure trap(Style, int shut) {
  Figure f = stem();
  for (int side : {-1, 1}) {
    Figure leaf;
    for (double y : {3.0, 5.8, 8.6}) leaf.limb(kCoin, 10, y, 7.4, y - 1.6, 0.7, 0.4);
    leaf.ellipse(kLeaf, 11.4, 7.6, 2.9, 5.6).ellipse(kTrap, 10.2, 7.8, 1.6, 4.4).soft();
    leaf.turn(shut ? -2 : -24, 8, 14);
    f.add(side < 0 ? leaf.mirror(8) : leaf);
  }
  return f.dot(kDark, 0, 4, 8, 1, 2).dot(kDark, 0, 11, 8, 1, 2);
}

Figure lily(Style, int glows) {
  Figure f = stem();
  f.polygon(
      kRedShell,
      {{7, 14}, {3, 8}, {4.4, 3}, {7, 5.6}, {10, 2.2}, {11, 5.4}, {14.6, 5}, {12.6, 11}, {9.4, 14}},
      0.6);
  f.ellipse(kCoin, 9.6, 7.4, 3.4, 2.6, 25).circle(kWhite, 10, 7, glows ? 1.6 : 0.8).tone(1).bare();
  return f.dot(kDark, 0, 6, 9, 1, 2).dot(kDark, 0, 9, 11, 1, 2);
}

constexpr Frame kPlant{
    .width = 16, .height = 24, .xorigin = 8, .yorigin = 8, .frames = kBite, .box = {3, 2, 12, 23}};

const Pictures pictures = {
    in_all_styles("vplant", kPlant, trap),
    placeholder("spr_vplant_res", kPlant, trap),
    in_all_styles("plant_fire", kPlant, lily),
    placeholder("spr_plant_fire_res", kPlant, lily),
};

}  // namespace
}  // namespace art
