#include "art/picture.h"

// A hook on a chain. Its frames: open, closed around a thing, around the hero's hands.
namespace art {
namespace {

constexpr Material kSteel{{0x28304c, 0x4c5c80, 0x8498b8, 0xbcd0e4, 0xf4fcff}};

Figure hook(Style, int frame) {
  const double spread = frame == 0 ? 8 : frame == 1 ? 6 : 3.6;
  Figure f;
  for (double side : {-1.0, 1.0})
    f.path(kSteel, {{12, 9}, {12 + side * spread, 13}, {12 + side * spread * 0.7, 19}}, 1.7, 0.7);
  return f.circle(kSteel, 12, 9, 4).circle(kGold, 12, 9, 1.6).soft();
}

Figure chain(Style, int frame) {
  Figure f;
  if (frame == 0) return f.box(kSteel, 2, 3, 12, 6, 1.4).circle(kGold, 8, 9, 2.4);
  return f.ring(kSteel, 8, 8, 2.6, 4.4, 1.7);
}

// As it hangs when the level begins: the chain ends in the middle of the hook.
Figure hanging(Style style, int) {
  Figure f;
  for (int i = 4; i > 0; --i) f.add(chain(style, 1), 4, 8 * i + 1);
  f.add(chain(style, 0), 4, -1);
  return f.add(hook(style, 0), 0, 38);
}

const Pictures pictures = {
    in_all_styles("claw", {.width = 24, .height = 24, .xorigin = 12, .yorigin = 12, .frames = 3},
                  hook),
    placeholder("spr_claw_hanging_res", {.width = 24, .height = 62, .xorigin = 12, .yorigin = 50},
                hanging, 8, 34),
    in_all_styles("claw_chain",
                  {.width = 16, .height = 16, .xorigin = 8, .yorigin = 8, .frames = 2}, chain),
};

}  // namespace
}  // namespace art
