#include "art/picture.h"

// Springs. On a trampoline the hero sinks 4 px with each of the first frames and is thrown off
// before the fourth; then it swings back.
namespace art {
namespace {

constexpr int kCell = 16;
constexpr Material kPad{{0x1c4c6c, 0x2c84a4, 0x5cc4d4, 0xa8f0ec, 0xf0fffc}};
constexpr double kPressed[] = {0, 4, 8, 0, 2, 0};  // px, by frame

Figure coils(double from, double to) {
  Figure f;
  const double step = (to - from) / 3;
  for (int i = 0; i < 3; ++i) {
    const double y = from + i * step;
    f.limb(kIron, 4, y + step * 0.2, 12, y + step * 0.8, 0.9);
  }
  return f;
}

Figure trampoline(Style, int frame) {
  const double top = 1 + kPressed[frame];
  Figure f = coils(top + 3, 13);
  f.box(kIron, 2, 12.4, 12, 2.6, 0.6);
  return f.box(kPad, 1, top, 14, 3.4, 1.2);
}

// Its sides push, its top is for standing.
Figure sideways(Style, int frame) {
  const double in = frame == 1 ? 2 : frame == 2 ? 1 : 0;
  Figure f;
  f.limb(kIron, 4 + in, 8, 12 - in, 8, 1.4).tone(0.1);
  f.add(coils(3.6 + in, 12.4 - in).turn(90, 8, 8));
  return f.box(kPad, 1 + in, 1, 3.2, 14, 1.2).box(kPad, 11.8 - in, 1, 3.2, 14, 1.2);
}

const Pictures pictures = {
    in_all_styles("spring", {.width = kCell, .height = kCell, .frames = 6}, trampoline),
    in_all_styles("spring_land", {.width = kCell, .height = kCell, .frames = 4}, sideways),
    placeholder("spr_spring_land_res", {.width = kCell, .height = kCell}, sideways, 0),
};

}  // namespace
}  // namespace art
