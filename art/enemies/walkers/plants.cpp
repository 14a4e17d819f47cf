#include <cmath>
#include <numbers>

#include "art/enemies/parts.h"
#include "art/picture.h"

// Socks that live in pipes: one bites, the other has swallowed a fire.
namespace art {
namespace {

constexpr Material kWool{{0x4c2414, 0x8c4c18, 0xd08028, 0xf4b050, 0xffe4ac}};
constexpr Material kPlum{{0x34123c, 0x5c2058, 0x8c3878, 0xc06ca0, 0xecb4cc}};
constexpr Material kFlame{{0x8c1018, 0xd84c18, 0xfc9018, 0xffd048, 0xfff8b8}};
constexpr Material kEmber{{0x5a1024, 0x9a1c30, 0xd0283c, 0xf06060, 0xffb0a0}};

// Knitted in rings, from its heel at the neck down to its cuff.
Figure leg(const Material& wool, const Material& rings, double sway = 0) {
  Figure f;
  f.curve(wool, {8, 21.6}, {8 + sway, 17}, {8, 12}, 2.9);
  for (double y : {15.4, 18.2, 21.0})
    f.limb(rings, 5.8 + sway * 0.5, y, 10.2 + sway * 0.5, y, 0.7).bare();
  return f;
}

// --- The biting one --------------------------------------------------------------------------

// How wide it gapes: it opens slowly, waits and snaps shut.
double gape(double way) {
  if (way < 0.5) return std::sin(way * std::numbers::pi);
  return way < 0.75 ? 1 : (1 - way) * 4;
}

// Two buttons glower, and a seam that turns out to have teeth.
Figure jaws(double open) {
  const double lip = 9.4 - 2.6 * open, chin = 10 + 1.4 * open;
  Figure f;
  f.ellipse(kWool, 8, chin + 0.6, 5.2, 2.8);
  if (open > 0.2) f.ellipse(kDark, 8, (lip + chin) / 2, 4.6, (chin - lip) / 2 + 1).bare();
  f.ellipse(kWool, 8, lip - 2.4, 5.6, 3.6);
  f.ellipse(kPlum, 8, lip - 5, 2.6, 1.2).soft();
  for (double x : {4.8, 8.0, 11.2})
    f.polygon(kBone, {{x - 1.5, lip}, {x + 1.5, lip}, {x, lip + 1 + 1.6 * open}}, 0.1).bare();
  if (open > 0.6)
    for (double x : {6.4, 9.6})
      f.polygon(kBone, {{x - 1.3, chin + 0.8}, {x + 1.3, chin + 0.8}, {x, chin - 1.6}}, 0.1).bare();
  const double eyes = std::round(lip - 5);
  return f.add(face(4, eyes, {"##....##", "o##..##o", "oo#..#oo"}));
}

// The length of a bite in frames: how fast a style shows them differs.
constexpr int kBite = 2, kPelkBite = 16, kKavraBite = 8;
int bite(Style style) { return style == PELK ? kPelkBite : style == KAVRA ? kKavraBite : kBite; }

Figure trap(Style style, int frame) {
  const double way = frame / double(bite(style));
  const double open = style <= TESK ? 1 - frame : gape(way);
  return leg(kWool, kPlum, 0.6 * std::sin(way * 2 * std::numbers::pi)).add(jaws(open));
}
// Its tassels whirl, which keeps it up.
Figure leaping(Style, int frame) {
  Figure f;
  const double reach = frame % 2 ? 6 : 3.4, low = frame % 2 ? 17.0 : 20.0;
  for (int side : {-1, 1})
    f.curve(kPlum, {8, 15}, {8 + side * 4.0, 14}, {8 + side * reach, low}, 0.9, 1.3);
  f.add(leg(kWool, kPlum)).ellipse(kDark, 8, 22, 2, 0.8).bare();
  return f.add(jaws(0.4));
}

// Pulled out: it spins about its cuff, which lies at the right.
Figure torn(Style, int) {
  Figure f;
  f.curve(kWool, {8, 12}, {11, 19}, {18, 12}, 2.9);
  f.limb(kPlum, 10.4, 17.6, 12.4, 13.6, 0.7).bare().limb(kPlum, 14, 17, 13.4, 13, 0.7).bare();
  f.ellipse(kPlum, 19, 11.4, 1.8, 3.2, 40).ellipse(kDark, 19.4, 11, 0.8, 2, 40).bare();
  return f.add(jaws(0.9)).dot(kDark, 0, 4, 3, 2, 1).dot(kDark, 0, 10, 3, 2, 1);
}

// --- The one with the fire -------------------------------------------------------------------

enum Aim { UPWARDS, DOWNWARDS };
constexpr int kShot = 8;  // frames of Kavra's shot; it spits in the sixth

// `open` 0 to 1, and how much fire shows in its throat. Felt flames run down its neck.
Figure dragon(Aim aim, double open, double glow) {
  const double wide = 0.8 + 1.9 * open;
  Figure head;
  for (int i = 0; i < 3; ++i)
    head.polygon(
        kCoin,
        {{6.4 - i, 4.4 + 2.4 * i}, {5.6 - i * 0.8, 7.8 + 2.4 * i}, {2.6 - i * 0.2, 4.2 + 2.8 * i}},
        0.3);
  head.limb(kEmber, 7, 10.4 + wide * 0.4, 11.6, 10 + wide, 2.2, 1.6);
  if (open > 0.2) head.ellipse(kCoin, 10.2, 9.4, 2.6, wide).bare().tone(0.6 + 0.4 * glow);
  if (glow > 0)  // a flame licks out of its mouth
    head.polygon(kFlame,
                 {{9, 7.4}, {12, 7.6}, {14, 4.8}, {13.4, 8.4}, {14.2, 11}, {13, 12.6}, {9.4, 11.6}},
                 0.2)
        .tone(0.9);
  head.ellipse(kEmber, 6.8, 8.4, 3.6, 3.8).soft();
  head.limb(kEmber, 7.4, 7.6, 12, 8.2 - wide * 0.8, 2.6, 1.9).soft();
  head.turn(aim == UPWARDS ? 20 : -16, 8, 10);
  Figure f = leg(kEmber, kCoin);
  return f.add(head).add(glare(7, aim == UPWARDS ? 6 : 5, 3));
}
// Shut and open in turn.
Drawing aiming(Aim aim) {
  return [aim](Style, int frame) { return dragon(aim, frame % 2, 0.4 * (frame % 2)); };
}
// It takes a breath, swells and spits.
Drawing shooting(Aim aim) {
  return [aim](Style, int frame) {
    const double breath = std::min(frame / 4.0, 1.0), after = std::max(frame - 5, 0) / 2.0;
    Figure f = dragon(aim, frame < 5 ? 0.3 * breath : 1.2 - after, frame < 5 ? breath : 1 - after);
    return f.scale(1 + 0.08 * breath * (frame < 5), 1 - 0.06 * breath * (frame < 5), 8, 23);
  };
}
Figure wilted(Style, int) {
  return dragon(DOWNWARDS, 0.2, 0).dot(kDark, 0, 5, 6, 3).dot(kDark, 0, 9, 6, 3);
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
    placeholder("spr_plant_fire_res", standing(1),
                [](Style, int) { return dragon(UPWARDS, 1, 0.4); }),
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
