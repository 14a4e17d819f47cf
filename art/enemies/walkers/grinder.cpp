#include "art/picture.h"

// A saw blade as wide as three cells. Its teeth all lean the way it turns.
namespace art {
namespace {

constexpr int kTeeth = 10, kHoles = 5;
constexpr Material kSteel{{0x1a2238, 0x46587c, 0x8498b8, 0xc4d4e6, 0xffffff}};
constexpr Material kHot{{0x5c1810, 0xa83418, 0xe86c28, 0xfcac48, 0xfff0a8}};

Figure blade(Style, int) {
  Figure f;
  for (int i = 0; i < kTeeth; ++i) {
    Figure tooth;
    tooth.polygon(kSteel, {{18, 1.4}, {30, 9.4}, {19, 12}}, 0.2).bulge(1.4);
    f.add(tooth.turn(i * 360.0 / kTeeth, 24, 24));
  }
  f.circle(kSteel, 24, 24, 15.4).bulge(3);
  f.ring(kHot, 24, 24, 13, 13, 1.6).bare().tone(0.55);
  for (int i = 0; i < kHoles; ++i) {
    Figure hole;
    f.add(hole.ellipse(kDark, 24, 15.4, 3, 1.3).bare().tone(0.1).turn(i * 360.0 / kHoles, 24, 24));
  }
  // The nut that holds it.
  return f.polygon(kIron, {{18, 24}, {21, 18.8}, {27, 18.8}, {30, 24}, {27, 29.2}, {21, 29.2}})
      .bulge(2);
}

// The bearing in which it turns.
Figure bearing(Style, int) {
  Figure f;
  f.limb(kIron, 24, 24, 24, 37, 2.6, 3.4).limb(kIron, 19, 37.4, 29, 37.4, 2).soft();
  f.circle(kIron, 24, 24, 6.4).bulge(2).circle(kCoin, 24, 24, 2.6);
  for (double x : {20.0, 28.0}) f.circle(kCoin, x, 37.4, 0.9).bare();
  return f;
}

constexpr Frame kBlade{
    .width = 48, .height = 48, .xorigin = 24, .yorigin = 24, .box = {6, 6, 41, 41}};

const Pictures pictures = {
    as(Role::danger, one_sheet("spr_grinder", kBlade, blade)),
    as(Role::danger, placeholder("spr_grinder_res", kBlade, blade, 24, 24)),
    as(Role::danger, in_style(KAVRA, "spr_KAVRA_grinder_support", kBlade, bearing)),
};

}  // namespace
}  // namespace art
