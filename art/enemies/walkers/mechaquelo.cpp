#include "art/enemies/parts.h"
#include "art/picture.h"

// A toy tailorbird of brass. The key in its back goes round while it walks.
namespace art {
namespace {

constexpr Material kBrass{{0x54280c, 0x985c18, 0xd89c30, 0xf8d468, 0xfff8c0}};

constexpr int kShaking = 8, kRising = 16;

// Its stem goes into the back at x, y; the bow has two holes. It goes round: in three widths, or
// they would flicker.
Figure key(double x, double y, double turn) {
  const double apart = std::round(std::abs(turn) * 2), left = std::round(x - 5),
               row = std::round(y);
  Figure f;
  f.limb(kIron, x, row + 0.5, left + 1.5, row + 0.5, 0.6).tone(0.5);
  for (double side : {-1.0, 1.0})
    f.ellipse(kIron, left + 1.5, row + 0.5 + side * apart, 1.6, 1.6).tone(0.5).soft();
  for (double side : {-1.0, 1.0})
    if (apart > 0) f.dot(kDark, 0, left + 1, row + side * apart);
  return f.as_drawn();
}

Figure head(double x, double y) {
  Figure f;
  f.limb(kSteel, x + 1.4, y + 0.4, x + 3.6, y + 0.8, 1, 0.3);
  return f.limb(kBrass, x - 0.4, y - 1.6, x - 1, y - 3.4, 0.9, 0.6).circle(kBrass, x, y, 2.7);
}
// Two halves, riveted together.
Figure case_of(double x, double y) {
  Figure f;
  f.ellipse(kBrass, x, y, 3.5, 3.8).limb(kIron, x - 2.8, y + 2.6, x + 2.8, y + 2.6, 0.9);
  for (double rivet : {-2.0, 1.0}) f.dot(kBrass, 0, std::round(x + rivet), std::round(y));
  return f;
}

// `height`: 1 upright, 0 flat on the ground.
Figure toy(double way, double height, double turn, bool awake) {
  const double up = 0.6 * rise(way), low = 2 * (1 - height);
  Figure f;
  if (height > 0.6)
    f.add(feet(kIron, way, 9.2, 4.4));
  else  // they stick out to both sides
    for (int side : {-1, 1}) f.limb(kIron, 9.2 + side * 3, 14, 9.2 + side * 4.6, 14, 1);
  f.add(key(6.4, 6.6 - up + low, turn));
  f.add(case_of(9.8, 9.8 - up + low)).add(head(10.2, 5.4 - up + 1.8 * low));
  const double eye = std::round(4 + 1.8 * low);
  if (!awake) return f.dot(kDark, 0, 10, eye + 1, 2);
  return f.dot(kWhite, 4, 10, eye, 2, 3)
      .dot(kRedShell, 2, 11, eye + 1, 1, 2)
      .dot(kDark, 0, 9, eye - 1, 2)
      .dot(kDark, 0, 11, eye);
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
  if (number == 1) return head(6.4, 8).dot(kDark, 0, 6, 7, 2, 2);
  if (number == 2) return key(10, 8, 1);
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
