#include <cmath>

#include "art/enemies/parts.h"
#include "art/picture.h"

// A bobble that has run away from a woollen cap. It sprints after him ever faster on long legs,
// bent forward, its wool blown back, and lint flies up behind it.
namespace art {
namespace {

// Bright, since it comes by night, too.
constexpr Material kLilac{{0x64409c, 0x9468d0, 0xc49cf8, 0xe0c8ff, 0xf8f0ff}};

Figure runner(double way) {
  const double up = rise(way), wave = 0.6 * foot(way).reach;
  Figure f;
  f.circle(kCloud, 2, 12.6, 1.4 + 0.3 * wave).tone(1);
  for (double late : {0.5, 0.0}) {
    const Foot step = foot(way + late);
    const double toe = 7.6 + 5 * step.reach - 4 * step.lift, ground = 14 - 2.4 * step.lift;
    f.path(kSand, {{8, 9.4 - up}, {8.6 + 2.6 * step.reach, 11.6 - step.lift}, {toe, ground}}, 0.8);
    f.limb(kDark, toe, ground, toe + 1.2, ground, 1);
  }
  for (double y : {4.0, 6.0, 8.0})
    f.limb(kLilac, 7, y - up, 2.6 + 0.4 * std::abs(y - 6), y - up + wave, 1.4, 0.6).tone(0.4);
  f.ellipse(kLilac, 8.8, 5.8 - up, 4.6, 4).soft();
  const double brow = std::round(4.4 - up);
  return f.add(face(8, brow, {"##.##", "o#.o#", "o#.o#"})).as_drawn();
}

constexpr Frame kCorpse{.width = 16, .height = 16, .xorigin = 8, .yorigin = 8};

const Pictures pictures = {
    with_placeholder("digwen", striding(16, 16, {2, 4, 13, 15}), in_stride(runner)),
    one_sheet("spr_digwen_deads", kCorpse, [](Style, int) { return runner(0).flip(8); })};

}  // namespace
}  // namespace art
