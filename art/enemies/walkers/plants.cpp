#include <cmath>
#include <numbers>

#include "art/enemies/parts.h"
#include "art/picture.h"

// Plants that live in pipes: a trap of two lashed leaves, and a lily with fire in its throat.
namespace art {
namespace {

constexpr Material kTrap{{0x4c1048, 0x8c2068, 0xd04484, 0xf48ca8, 0xffdcd8}};
constexpr Material kRoot{{0x3c2030, 0x6c4038, 0xa46c48, 0xd4a068, 0xf8dca0}};

Figure stem(double sway = 0) {
  Figure f;
  f.curve(kLeaf, {8, 23}, {6.6 + sway, 18}, {8, 13}, 1.2);
  for (int side : {-1, 1})
    f.curve(kLeaf, {8, 21.4}, {8 + side * 2.6, 17.6}, {8 + side * 5.6, 19 + sway * side}, 1.5, 0.7);
  return f;
}

// --- The trap --------------------------------------------------------------------------------

// How wide it gapes: it opens slowly, waits and snaps shut.
double gape(double way) {
  if (way < 0.5) return std::sin(way * std::numbers::pi);
  return way < 0.75 ? 1 : (1 - way) * 4;
}

Figure jaws(double open) {
  Figure f;
  for (int side : {-1, 1}) {
    Figure leaf;
    for (double y : {5.4, 8.0, 10.6}) leaf.limb(kBone, 9.6, y, 7.2, y - 0.8, 0.8, 0.4);
    leaf.ellipse(kLeaf, 10.8, 8.4, 2.6, 5.4).ellipse(kTrap, 9.8, 8.6, 1.5, 4.2).soft();
    leaf.turn(-2 - 16 * open, 8, 16);
    f.add(side < 0 ? leaf.mirror(8) : leaf);
  }
  return f.dot(kDark, 0, 4, 8, 1, 2).dot(kDark, 0, 11, 8, 1, 2);
}

// The length of a bite in frames: how fast a style shows them differs.
constexpr int kBite = 2, kPelkBite = 16, kKavraBite = 8;
int bite(Style style) { return style == PELK ? kPelkBite : style == KAVRA ? kKavraBite : kBite; }

Figure trap(Style style, int frame) {
  const double way = frame / double(bite(style));
  const double open = style <= TESK ? 1 - frame : gape(way);
  return stem(0.6 * std::sin(way * 2 * std::numbers::pi)).add(jaws(open));
}
// Its leaves whirl, which keeps it up.
Figure leaping(Style, int frame) {
  Figure f;
  const double reach = frame % 2 ? 6 : 3.4;
  f.curve(kLeaf, {8, 22}, {7, 18}, {8, 13}, 1.2);
  for (int side : {-1, 1})
    f.curve(kLeaf, {8, 18}, {8 + side * 3.0, 15.6}, {8 + side * reach, frame % 2 ? 17.0 : 20.0},
            1.4, 0.8);
  for (double x : {6.0, 8.0, 10.0}) f.limb(kRoot, 8, 21.6, x, 23, 0.5);
  return f.add(jaws(0.4));
}

// Torn out: it spins about its root, which lies at the right.
Figure torn(Style, int) {
  Figure f;
  f.curve(kLeaf, {8, 13}, {10, 21}, {16, 12}, 1.2);
  for (Point tip : {Point{19.6, 9.4}, {20.4, 12.6}, {19, 15.6}})
    f.curve(kRoot, {16, 12}, {18, 11}, tip, 0.9, 0.4);
  f.circle(kRoot, 16, 12, 1.9);
  return f.add(jaws(0.9)).dot(kDark, 0, 3, 9, 3).dot(kDark, 0, 10, 9, 3);
}

// --- The lily --------------------------------------------------------------------------------

enum Aim { UPWARDS, DOWNWARDS };
constexpr int kShot = 8;  // frames of Kavra's shot; it spits in the sixth

// `open` 0 to 1, and how much fire shows in its throat.
Figure lily(Aim aim, double open, double glow) {
  const double lip = 2.9 + 1.2 * open;
  Figure head;
  head.ellipse(kLeaf, 3.8, 9.6, 2.2, 3);
  head.polygon(kRedShell, {{4, 6.4}, {8, 6}, {12.4, 9 - lip}, {12.8, 9 + lip}, {8, 12.4}, {4, 12}},
               0.7);
  head.ellipse(kRedShell, 12.4, 9, 1.7, lip + 0.4).soft();
  head.ellipse(kCoin, 12.8, 9, 1.1, lip - 0.9).bare();
  if (glow > 0.1)
    head.ellipse(kWhite, 12.9, 9, 0.4 + 0.7 * glow, (lip - 1.4) * glow).tone(1).bare();
  head.turn(aim == UPWARDS ? 24 : -20, 8, 10);
  Figure f = stem();
  return f.add(head).add(glare(7, aim == UPWARDS ? 7 : 6, 2));
}
// Shut and open in turn.
Drawing aiming(Aim aim) {
  return [aim](Style, int frame) { return lily(aim, frame % 2, 0.4 * (frame % 2)); };
}
// It takes a breath, swells and spits.
Drawing shooting(Aim aim) {
  return [aim](Style, int frame) {
    const double breath = std::min(frame / 4.0, 1.0), after = std::max(frame - 5, 0) / 2.0;
    Figure f = lily(aim, frame < 5 ? 0.3 * breath : 1.2 - after, frame < 5 ? breath : 1 - after);
    return f.scale(1 + 0.08 * breath * (frame < 5), 1 - 0.06 * breath * (frame < 5), 8, 23);
  };
}
Figure wilted(Style, int) {
  return lily(DOWNWARDS, 0.2, 0).dot(kDark, 0, 5, 6, 3).dot(kDark, 0, 9, 6, 3);
}

// --- Where they can be touched ---------------------------------------------------------------

constexpr Frame standing(int frames) {
  return {.width = 16,
          .height = 24,
          .xorigin = 8,
          .yorigin = 8,
          .frames = frames,
          .box = {3, 2, 12, 23}};
}
// Turned about the middle of its lower 16 px.
Entries mask(const std::string& name, const Box& box, int xorigin, int yorigin) {
  const bool lies = box.right - box.left > box.bottom - box.top;
  const Frame frame{.width = lies ? 24 : 16,
                    .height = lies ? 16 : 24,
                    .xorigin = xorigin,
                    .yorigin = yorigin,
                    .box = box};
  return in_style(PELK, name, frame, [](Style, int) { return Figure(); });
}

const Pictures pictures = {
    in_styles({ORVO, TESK}, "vplant", standing(kBite), trap),
    in_style(PELK, "spr_vplant", standing(kPelkBite), trap),
    in_style(PELK, "spr_jumpvorfid", standing(4), leaping),
    in_style(PELK, "spr_jumpvorfid_falll", standing(kPelkBite), trap),
    in_style(KAVRA, "spr_KAVRA_vplant", standing(kKavraBite), trap),
    placeholder("spr_vplant_res", standing(1), trap),
    in_all_styles({"spr_ORVO_vplant_deads", "spr_TESK_vplant_deads", "spr_jumpvorfid_deads",
                   "spr_KAVRA_vplant_deads"},
                  {.width = 24, .height = 24, .xorigin = 16, .yorigin = 12}, torn),

    in_all_styles("vplant_fire_up", standing(2), aiming(UPWARDS)),
    in_all_styles("vplant_fire_down", standing(2), aiming(DOWNWARDS)),
    in_style(KAVRA, "spr_KAVRA_vplant_up_shoot", standing(kShot), shooting(UPWARDS)),
    in_style(KAVRA, "spr_KAVRA_vplant_down_shoot", standing(kShot), shooting(DOWNWARDS)),
    placeholder("spr_plant_fire_res", standing(1), aiming(UPWARDS)),
    one_sheet("spr_plant_fire_deads", {.width = 16, .height = 24, .xorigin = 8, .yorigin = 12},
              wilted),

    mask("spr_vorfid_mask_up", {3, 2, 12, 23}, 8, 8),
    mask("spr_vorfid_mask_down", {3, 0, 12, 21}, 8, 16),
    mask("spr_vorfid_mask_right", {0, 3, 21, 12}, 16, 8),
    mask("spr_vorfid_mask_left", {2, 3, 23, 12}, 8, 8),
    mask("spr_mask_vplant_inup", {3, 0, 12, 21}, 8, 0),
};

}  // namespace
}  // namespace art
