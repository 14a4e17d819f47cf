#include "art/hero/outfits.h"

// The falcon costume when it flies off: hood, beak and wings, and nobody in them. It turns about
// its middle.
namespace art {
namespace {

Figure shed(Style, int) {
  Figure f;
  f.limb(kKest.trousers, 9, 13, 4.4, 18, 2, 1.2).limb(kKest.trousers, 15, 13, 19.6, 18, 2, 1.2);
  f.limb(kKest.tunic, 12, 14, 12, 18.4, 2.8, 3.4);
  f.limb(kKest.hood, 8.4, 6, 4.6, 3.2, 1.6, 0.5);
  f.ellipse(kKest.hood, 12, 8.6, 5.4, 4.9).soft();
  f.ellipse(kDark, 13.2, 9.6, 3.4, 3).tone(0.3);
  f.limb(kCoin, 14.6, 5.6, 18.4, 7.2, 1.5, 0.4);
  return f.limb(kKest.scarf, 9.4, 13.8, 14.8, 13.8, 1);
}

const Pictures pictures = {in_style(
    ORVO, "spr_kest_deads", {.width = 24, .height = 24, .xorigin = 12, .yorigin = 12}, shed)};

}  // namespace
}  // namespace art
