#include "art/enemies/parts.h"
#include "art/picture.h"

// A toy jerboa of brass. The key in its back goes round while it walks.
namespace art {
namespace {

constexpr int kShaking = 8, kRising = 16;

// A butterfly on its stem, seen from the side as it goes round: in four widths, or it would
// flicker.
Figure key(double x, double y, double turn) {
  const double wide = 0.6 + std::round(std::abs(turn) * 3);
  Figure f;
  f.limb(kIron, x + 0.8, y + 3, x, y, 0.7);
  f.polygon(kIron, {{x, y}, {x - wide, y - 1.7}, {x - wide, y + 1.3}}, 0.5);
  return f.polygon(kIron, {{x, y}, {x + wide, y - 1.7}, {x + wide, y + 1.3}}, 0.5).soft();
}

Figure head(double x, double y) {
  Figure f;
  f.limb(kGold, x - 0.6, y - 1, x - 1, y - 5, 0.9, 1.1);  // an ear
  return f.ellipse(kGold, x, y, 2.7, 2.7)
      .polygon(kIron, {{x + 1.4, y}, {x + 3, y + 1.6}, {x + 1, y + 2}}, 0.1);
}
Figure case_of(double x, double y) {
  Figure f;
  f.ellipse(kGold, x, y, 5.2, 3.6).box(kIron, x - 5, y + 1.6, 10, 1.8, 0.4);
  for (double rivet : {-2.4, 1.6}) f.dot(kGold, 0, std::round(x + rivet), std::round(y - 1.4));
  return f;
}

// `height`: 1 upright, 0 flat on the ground.
Figure toy(double way, double height, double turn, bool awake) {
  const double up = 0.6 * rise(way), low = 2.2 * (1 - height);
  Figure f = key(6, 3.2 - up + low, turn);
  if (height > 0.6)
    f.add(feet(kIron, way, 7, 6));
  else  // they stick out to both sides
    for (int side : {-1, 1}) f.limb(kIron, 7 + side * 4, 14, 7 + side * 5.6, 14, 1);
  f.add(head(12 - 0.4 * low, 9 - up + 1.4 * low)).add(case_of(6.4, 9.4 - up + low));
  const double eye = std::round(7 + 1.4 * low);
  if (!awake) return f.dot(kDark, 0, 11, eye + 1, 3);
  return f.dot(kWhite, 4, 12, eye, 2, 3).dot(kRedShell, 2, 13, eye + 1, 1, 2);
}

Figure walking(double way) { return toy(way, 1, foot(way).reach, true); }
// Its spring has run down: it goes to its knees, and then lies flat.
Figure stopped(Style, int flat) { return toy(0, flat ? 0 : 0.5, 1, false); }

// The clockwork catches: the key jerks.
Figure shaking(Style, int frame) {
  const double swing = std::sin(frame * 2 * std::numbers::pi / kShaking);
  return toy(0, 0, 0.4 + 0.6 * swing, false).move(0.8 * swing, 0);
}
Figure rising(Style, int frame) {
  const double way = frame / double(kRising - 1);
  return toy(0, way, std::cos(way * 3 * std::numbers::pi), way > 0.5);
}

// Its case, its head, its key and a cogwheel.
Figure piece(Style, int number) {
  Figure f;
  if (number == 0) return case_of(8, 8);
  if (number == 1) return head(7.4, 7.6).dot(kDark, 0, 7, 6, 2, 2);
  if (number == 2) return key(8, 7, 1);
  for (int tooth = 0; tooth < 6; ++tooth)
    f.add(Figure().box(kIron, 7, 3, 2, 3, 0.3).turn(60 * tooth, 8, 8));
  return f.circle(kIron, 8, 8, 3.4).circle(kGold, 8, 8, 1.2);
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
