#include "art/picture.h"

// A gymnast's ring on a ribbon: one hangs on to it. Its frames: empty, with a thing on it, with the
// hero, under whose weight it gives.
namespace art {
namespace {

constexpr Material kRing{{0x5c2c18, 0x9c5c2c, 0xe0a050, 0xfcd48c, 0xfff4cc}};

Figure ring(Style, int frame) {
  const double give = 0.4 * frame;
  Figure f;
  f.ring(kRing, 12, 14, 8.4 - give, 8 + give, 2.6);
  return f.box(kRoseCloth, 10, 3, 4, 6, 0.4).tone(0.5);
}

// The peg it is tied to, and a piece that goes on above.
Figure ribbon(Style, int piece) {
  Figure f;
  if (piece == 0)
    return f.box(kRing, 1.6, 4, 12.8, 5, 1.6).box(kRoseCloth, 6, 3, 4, 7, 0).tone(0.5);
  return f.box(kRoseCloth, 6, -2, 4, 11, 0).tone(0.5).runs_on();
}

// As it hangs when the level begins.
Figure hanging(Style style, int) {
  Figure f;
  f.add(ribbon(style, 0), 4, -1).box(kRoseCloth, 10, 3, 4, 40, 0).tone(0.5).soft();
  return f.add(ring(style, 0), 0, 38);
}

const Pictures pictures = {
    in_all_styles("claw", {.width = 24, .height = 24, .xorigin = 12, .yorigin = 12, .frames = 3},
                  ring),
    placeholder("spr_claw_hanging_res", {.width = 24, .height = 62, .xorigin = 12, .yorigin = 50},
                hanging, 8, 34),
    in_all_styles("claw_chain",
                  {.width = 16, .height = 16, .xorigin = 8, .yorigin = 8, .frames = 2}, ribbon),
};

}  // namespace
}  // namespace art
