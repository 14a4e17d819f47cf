#include <cmath>

#include "art/picture.h"

// Springs. On a trampoline the hero sinks 4 px with each of the first frames and is thrown off
// before the fourth; then it swings back.
namespace art {
namespace {

constexpr int kCell = 16;
constexpr Material kPad{{0x1c4c6c, 0x2c84a4, 0x5cc4d4, 0xa8f0ec, 0xf0fffc}};
constexpr double kPressed[] = {0, 4, 8, 0, 2, 0};  // px, by frame

constexpr Material kPaper{{0x4c1c5c, 0x7c3490, 0xa85cc0, 0xd094e0, 0xf4d4fc}};
constexpr Material kCard{{0x8c4c0c, 0xc88414, 0xf8c828, 0xffe870, 0xfffcd0}};
constexpr Material kCord{{0x5c1c4c, 0x94346c, 0xd4608c, 0xf49cb0, 0xffdce0}};

constexpr const Material* kWires[kStyles] = {&kPaper, &kWood, &kCord, &kSteel};

// Blue paper beside the hero would look like a cap of his.
const Material& pad(Style style) { return style == ORVO ? kCard : kPad; }

// What pushes, in 8 px across. Each style has a spring of its own.
Figure coils(Style style, double from, double to) {
  Figure f;
  const double step = (to - from) / 3;
  switch (style) {
    case ORVO:  // pleated paper, like bellows
      for (int i = 0; i < 3; ++i)
        f.polygon(kPaper, {{5, from + i * step},
                           {11, from + i * step},
                           {13.4, from + (i + 0.5) * step},
                           {11, from + (i + 1) * step},
                           {5, from + (i + 1) * step},
                           {2.6, from + (i + 0.5) * step}})
            .tone(0.5);
      for (int i = 0; i < 3; ++i) f.dot(kPaper, 4, 4, std::round(from + i * step + 1), 8);
      break;
    case TESK:  // a bent lath
      f.box(kDark, 4, from, 8, to - from).tone(0);
      for (int i = 0; i < 3; ++i)
        for (int right : {0, 1})
          f.box(kWood, right ? 8 : 3, from + (i + (right ? 0 : 0.33)) * step, 5, 0.66 * step, 0)
              .tone(0.85)
              .soft();
      break;
    case PELK:  // a cord, wound up
      for (int i = 0; i < 3; ++i) {
        const double wide = i == 1 ? 3.4 : 4.4;
        f.limb(kCord, 8 - wide, from + (i + 0.5) * step, 8 + wide, from + (i + 0.5) * step,
               0.5 * step);
      }
      break;
    case KAVRA:  // steel
      for (int i = 0; i < 3; ++i)
        f.limb(kIron, 4, from + (i + 0.2) * step, 12, from + (i + 0.8) * step, 0.9);
  }
  return f;
}

Figure trampoline(Style style, int frame) {
  const double top = 1 + kPressed[frame];
  Figure f = coils(style, top + 3, 13);
  f.box(kIron, 2, 12.4, 12, 2.6, 0.6);
  return f.box(pad(style), 1, top, 14, 3.4, 1.2);
}

// A coil of thick wire between two plates: it throws to where they point.
Figure sideways(Style style, int frame) {
  constexpr int kTurns = 3;
  constexpr double kTop = 4.4, kBottom = 11.6;
  const double in = frame == 1 ? 2 : frame == 2 ? 1 : 0;
  const double turn = (10 - 2 * in) / kTurns, wire = 0.27 * turn;
  const Material& cord = *kWires[style];
  Figure f;
  for (int i = 1; i < kTurns; ++i) {
    const double x = 3 + in + i * turn;
    f.limb(cord, x - 0.25 * turn, kTop, x, kBottom, wire).tone(0.1);
  }
  for (int i = 0; i < kTurns; ++i) {
    const double x = 3 + in + i * turn;
    f.limb(cord, x, kBottom, x + 0.75 * turn, kTop, wire).tone(0.75);
  }
  for (double x : {1 + in, 13 - in}) f.box(pad(style), x, 1, 2, 14, 0.6);
  return f;
}

const Pictures pictures = {
    in_all_styles("spring", {.width = kCell, .height = kCell, .frames = 6}, trampoline),
    in_all_styles("spring_land", {.width = kCell, .height = kCell, .frames = 4}, sideways),
    placeholder("spr_spring_land_res", {.width = kCell, .height = kCell}, sideways, 0),
};

}  // namespace
}  // namespace art
