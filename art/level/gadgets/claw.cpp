#include "art/picture.h"

// A clothes-peg on a cord that runs off a reel. Its frames: open, closed around a thing, around the
// hero's hands.
namespace art {
namespace {

constexpr Material kPeg{{0x5c2c18, 0x9c5c2c, 0xe0a050, 0xfcd48c, 0xfff4cc}};
constexpr Material kCord{{0x64173f, 0x9c2a5c, 0xdb5585, 0xf792ae, 0xffd3dc}};

Figure peg(Style, int frame) {
  const double spread = frame == 0 ? 30 : frame == 1 ? 20 : 8;
  Figure f;
  for (int side : {-1, 1}) {
    const double x = 12 + 2.2 * side;
    Figure leg;
    leg.polygon(kPeg, {{x - 1.4, 2.4}, {x + 1.4, 2.4}, {x + 1.6, 19.4}, {x - 1.6, 19.4}}, 0.6);
    f.add(leg.turn(side * spread, x, 9));
  }
  return f.ring(kSteel, 12, 9, 3.4, 3.4, 1.6);
}

Figure cord(Style, int frame) {
  Figure f;
  if (frame == 0) {  // the reel
    f.box(kCord, 4, 3, 8, 8, 0.6).tone(0.5);
    for (int y : {5, 7, 9}) f.dot(kCord, 1, 4, y, 8, 1);
    return f.box(kPeg, 2, 1, 12, 2.6, 0.8).box(kPeg, 2, 10.4, 12, 2.6, 0.8);
  }
  f.box(kCord, 6.4, 2, 3.2, 12, 0.6).tone(0.5);  // two strands around each other
  for (int y : {3, 7, 11}) f.dot(kCord, 1, 6, y + 1, 2, 1).dot(kCord, 4, 8, y, 2, 1);
  return f;
}

// As it hangs when the level begins: the cord ends in the peg's spring.
Figure hanging(Style style, int) {
  Figure f;
  for (int i = 4; i > 0; --i) f.add(cord(style, 1), 4, 8 * i + 1);
  f.add(cord(style, 0), 4, -1);
  return f.add(peg(style, 0), 0, 38);
}

const Pictures pictures = {
    in_all_styles("claw", {.width = 24, .height = 24, .xorigin = 12, .yorigin = 12, .frames = 3},
                  peg),
    placeholder("spr_claw_hanging_res", {.width = 24, .height = 62, .xorigin = 12, .yorigin = 50},
                hanging, 8, 34),
    in_all_styles("claw_chain",
                  {.width = 16, .height = 16, .xorigin = 8, .yorigin = 8, .frames = 2}, cord),
};

}  // namespace
}  // namespace art
