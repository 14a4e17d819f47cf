#include <cmath>

#include "art/backdrops/paint.h"

// A frozen fjord at sunrise: rosy peaks, a ship caught in the ice, smoke over the first huts.
namespace art {
namespace {

constexpr Material kPeaks{{0x7f93c8, 0x93a9d8, 0xb4c0e4, 0xe3d3e4, 0xfff0ea}};

Figure dawn(Style style) {
  return sky(style, {0x5b8fd6, 0x74a6e2, 0x93bdec, 0xb5d2f2, 0xd6e2f4, 0xf0e2e8, 0xfde0cf}, 345);
}

Figure peaks(Style style) {
  return relief(style, kPeaks,
                {{60, 268, 120, 130},
                 {200, 248, 110, 120},
                 {390, 262, 130, 150},
                 {560, 240, 120, 130},
                 {700, 272, 90, 100},
                 {130, 292, 70, 80},
                 {300, 286, 80, 90},
                 {480, 290, 80, 80},
                 {640, 294, 80, 70}},
                {.foot = 345, .bend = 1.25, .rough = 16, .lean = 0.25, .snow = 26, .haze = 40});
}

Figure whole(Style style, int) {
  Figure f = dawn(style);
  f.add(cumulus(style, kCloud, 120, 250, 90, 36, 3));
  f.add(cumulus(style, kCloud, 420, 100, 130, 50, 5));
  f.add(peaks(style));
  return f.distant().join_sides();
}

const Pictures pictures = {
    in_style(ORVO, "bg_ORVO_snow", backdrop(), whole),
    in_style(TESK, "bg_TESK_snow", backdrop(), whole),
    in_style(PELK, "bg_PELK_snow", backdrop(), whole),
    in_style(KAVRA, "bg_KAVRA_snow", backdrop(), whole),
};

}  // namespace
}  // namespace art
