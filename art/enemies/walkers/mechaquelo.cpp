#include "art/enemies/parts.h"
#include "art/picture.h"

// A clock on its way, with a large key at its side. When somebody treads on it, it has run down and
// lies there, until the key turns again. It has no bells: it doesn't go off.
namespace art {
namespace {

constexpr Material kBrass{{0x54280c, 0x985c18, 0xd89c30, 0xf8d468, 0xfff8c0}};

constexpr int kShaking = 8, kRising = 16;

// `turn`: 0 one sees its two rings from the side, 1 edge-on.
Figure key(double x, double y, double turn) {
  const double wide = 1.3 - 0.6 * turn;
  Figure f;
  f.limb(kIron, x, y, x + 3, y, 0.7).tone(0.75);
  for (int side : {-1, 1}) f.ellipse(kSteel, x, y + side * 2.7, wide, 2.3).tone(0.75);
  for (int side : {-1, 1}) f.dot(kDark, 0, std::floor(x), std::floor(y + side * 2.7), 1, 1);
  return f;
}
// Its hands, in whole pixels: they stand at ten past ten, or have dropped.
Figure clock_face(double x, double y, bool awake) {
  const double left = std::round(x), row = std::round(y);
  Figure f;
  f.circle(kBrass, x, y, 4.9).circle(kWhite, x, y, 3.4).bare().tone(1);
  if (awake) return f.dots(kDark, "#", left - 3, row - 2, {"#....#", ".#..#.", "..##.."});
  return f.dots(kDark, "#", left - 1, row - 1, {"##", "##", "##", "#."});
}

// `height`: 1 upright, 0 flat on the ground. `turn`: of its key.
Figure clock(double way, double height, double turn, bool awake) {
  const double up = 0.6 * rise(way), low = 1.6 * (1 - height), y = 8.4 - up + low;
  Figure f;
  if (height > 0.6)
    f.add(feet(kIron, way, 9, 5, 15, 1));
  else  // they stick out to both sides
    for (int side : {-1, 1}) f.limb(kIron, 9 + side * 3, 14, 9 + side * 4.6, 14, 0.9);
  return f.add(key(2.5, y, turn)).add(clock_face(9, y, awake)).as_drawn();
}

Figure walking(double way) { return clock(way, 1, rise(way), true); }
// It has run down: it goes to its knees, and then lies flat.
Figure stopped(Style, int flat) { return clock(0, flat ? 0 : 0.5, 0, false); }

// Its key turns.
Figure shaking(Style, int frame) {
  const double swing = std::sin(frame * 2 * std::numbers::pi / kShaking);
  return clock(0, 0, std::abs(swing), false).move(0.6 * swing, 0);
}
Figure rising(Style, int frame) {
  const double way = frame / double(kRising - 1);
  return clock(0, way, std::abs(std::sin(way * 3 * std::numbers::pi)), way > 0.5);
}

// Its face, its key, a hand and a cogwheel.
Figure piece(Style, int number) {
  Figure f;
  if (number == 0) return clock_face(8, 8, false);
  if (number == 1) return key(7, 8, 0);
  if (number == 2) return f.limb(kIron, 8, 5, 8, 11, 0.8).circle(kIron, 8, 5, 1.4);
  for (int tooth = 0; tooth < 6; ++tooth)
    f.add(Figure().box(kIron, 7, 3, 2, 3, 0.3).turn(60 * tooth, 8, 8));
  return f.circle(kIron, 8, 8, 3.4).circle(kBrass, 8, 8, 1.2);
}

constexpr Frame kWalker = striding(16, 16, {2, 4, 13, 15});
constexpr Frame lying(int frames) {
  return {.width = 16, .height = 16, .xorigin = 8, .frames = frames, .box = {2, 4, 13, 15}};
}

const Pictures pictures = {
    with_placeholder("mechaquelo", kWalker, in_stride(walking)),
    in_styles({ORVO, TESK, PELK}, "mechaquelo_held", lying(2), stopped),
    in_style(KAVRA, "spr_KAVRA_mechaquelo_held", lying(1),
             [](Style style, int) { return stopped(style, 1); }),
    in_style(KAVRA, "spr_KAVRA_mechaquelo_shake", lying(kShaking), shaking),
    in_style(KAVRA, "spr_KAVRA_mechaquelo_wakeup", lying(kRising), rising),
    in_all_styles("mechaquelo_pieces",
                  {.width = 16, .height = 16, .xorigin = 8, .yorigin = 8, .frames = 4}, piece),
};

}  // namespace
}  // namespace art
