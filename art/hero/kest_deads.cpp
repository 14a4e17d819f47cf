#include "art/hero/outfits.h"

// The knight's things when they fly off: pan, neckerchief and button, and nobody in them. They turn
// about their middle.
namespace art {
namespace {

Figure shed(Style, int) {
  Figure f;
  f.limb(kKest.scarf, 8, 13, 15, 13, 1.2).limb(kKest.scarf, 8, 13.4, 4, 18.4, 1, 1.5);
  f.circle(kKest.scarf, 14, 17, 3.6).bulge(1.2);
  for (int x : {12, 15})
    for (int y : {15, 18}) f.dot(kDark, 0, x, y);
  return f.add(pan({13, 7}, 6, 3.4));
}

const Pictures pictures = {in_style(
    ORVO, "spr_kest_deads", {.width = 24, .height = 24, .xorigin = 12, .yorigin = 12}, shed)};

}  // namespace
}  // namespace art
