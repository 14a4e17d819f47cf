#include "art/picture.h"

// A coat hanger on a cord that runs off a reel: one hangs on to its bar. Its frames: empty, with a
// thing on it, with the hero, under whose weight it gives.
namespace art {
namespace {

constexpr Material kHanger{{0x5c2c18, 0x9c5c2c, 0xe0a050, 0xfcd48c, 0xfff4cc}};
constexpr Material kCord{{0x64173f, 0x9c2a5c, 0xdb5585, 0xf792ae, 0xffd3dc}};

Figure hanger(Style, int frame) {
  const double half = 9.6 - 0.8 * frame, bar = 17 + 0.8 * frame;
  Figure f;
  f.limb(kSteel, 12, 2, 12, 8, 1.2);
  f.path(kHanger, {{12 - half, bar}, {12, 8.4}, {12 + half, bar}}, 1.5);
  f.limb(kHanger, 12 - half, bar, 12 + half, bar, 1.5).soft();
  return f.circle(kSteel, 12, 8, 2.2);
}

Figure cord(Style, int frame) {
  Figure f;
  if (frame == 0) {  // the reel
    f.box(kCord, 4, 3, 8, 8, 0.6).tone(0.5);
    for (int y : {5, 7, 9}) f.dot(kCord, 1, 4, y, 8, 1);
    return f.box(kHanger, 2, 1, 12, 2.6, 0.8).box(kHanger, 2, 10.4, 12, 2.6, 0.8);
  }
  f.limb(kCord, 8, 4, 8, 12, 1.8).tone(0.5);  // two strands around each other
  for (int y : {3, 7, 11}) f.dot(kCord, 1, 7, y + 1).dot(kCord, 1, 8, y);
  return f;
}

// As it hangs when the level begins: the cord ends in the hanger's ring.
Figure hanging(Style style, int) {
  Figure f;
  for (int i = 4; i > 0; --i) f.add(cord(style, 1), 4, 8 * i + 1);
  f.add(cord(style, 0), 4, -1);
  return f.add(hanger(style, 0), 0, 38);
}

const Pictures pictures = {
    in_all_styles("claw", {.width = 24, .height = 24, .xorigin = 12, .yorigin = 12, .frames = 3},
                  hanger),
    placeholder("spr_claw_hanging_res", {.width = 24, .height = 62, .xorigin = 12, .yorigin = 50},
                hanging, 8, 34),
    in_all_styles("claw_chain",
                  {.width = 16, .height = 16, .xorigin = 8, .yorigin = 8, .frames = 2}, cord),
};

}  // namespace
}  // namespace art
