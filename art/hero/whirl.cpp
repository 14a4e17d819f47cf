#include <cmath>

#include "art/hero/wanderer.h"

// The air around the hero as he drills himself down with the whisk.
namespace art {
namespace {

constexpr int kFrames = 8, kRings = 4;

Figure whirl(Style, int frame) {
  Figure f;
  for (int ring = 0; ring < kRings; ++ring) {
    double way = (ring + double(frame) / kFrames) / kRings;  // from the top to the point below
    double y = 4 + 26 * way, wide = 13 * (1 - way) + 2.5;
    Figure band;
    band.arc(kWhite, 0, 0, wide, 190, 350, 2.2).tone(1).bare().opacity(0.35 + 0.5 * way);
    f.add(band.scale(1, 0.32, 0, 0).move(kHeroMiddle, y));
  }
  return f;
}

const Pictures pictures = {in_style(
    KAVRA, "spr_KAVRA_pelto_helice_remolino",
    {.width = kHeroWidth, .height = kHeroHeight, .xorigin = kHeroWidth / 2, .frames = kFrames},
    whirl)};

}  // namespace
}  // namespace art
