#include <cmath>
#include <numbers>

#include "art/enemies/parts.h"
#include "art/picture.h"

// What lives in pipes: false teeth that snap, and a matchbox whose match spits fire.
namespace art {
namespace {

constexpr Material kGum{{0x701828, 0xb43c40, 0xf47468, 0xffa498, 0xffd8d0}};
constexpr Material kPlum{{0x34123c, 0x5c2058, 0x8c3878, 0xc06ca0, 0xecb4cc}};
constexpr Material kEmber{{0x5c1810, 0xc03810, 0xff7c18, 0xffb840, 0xfff0a8}};
constexpr Material kTinder{{0x5a1024, 0x9a1c30, 0xd0283c, 0xf06060, 0xffb0a0}};

// --- The biting one --------------------------------------------------------------------------

// How wide it gapes: it opens slowly, waits and snaps shut.
double gape(double way) {
  if (way < 0.5) return std::sin(way * std::numbers::pi);
  return way < 0.75 ? 1 : (1 - way) * 4;
}

// Wound up, on a stand. Who lands on them meets pins.
Figure teeth(bool upper) {
  Figure f;
  f.polygon(kGum, {{1.8, 11}, {1.8, 8}, {3.6, 6.4}, {12.4, 6.4}, {14.2, 8}, {14.2, 11}}, 0.4);
  f.dots(kWhite, " abcd", 2, 9, {"dddddddddddd", "d.dd.dd.dd.d", "d.dd.dd.dd.d"});
  f.dots(kDark, "#", 2, 10, {".#..#..#..#.", ".#..#..#..#."});
  return upper ? f : f.flip(12);
}
Figure false_teeth(double open) {
  const double way = std::round(2 * open);
  Figure f;
  f.box(kPlum, 5, 16, 6, 7, 0.4);
  if (way > 0) f.box(kTinder, 2, 9, 12, 6, 0).bare().tone(0);
  f.add(teeth(false).move(0, way));
  for (const auto& [x, high] : {Point{4.2, 2.2}, {8, 4}, {11.6, 3}})
    f.polygon(kSteel, {{x - 1.4, 7 - way}, {x + 1.4, 7 - way}, {x, 7 - way - high}}, 0.1).tone(0.8);
  return f.add(teeth(true).move(0, -way)).as_drawn();
}

// The length of a bite in frames: how fast a style shows them differs.
constexpr int kBite = 2, kPelkBite = 16, kKavraBite = 8;
int bite(Style style) { return style == PELK ? kPelkBite : style == KAVRA ? kKavraBite : kBite; }

Figure trap(Style style, int frame) {
  const double way = frame / double(bite(style));
  const double open = style <= TESK ? frame : gape(way);
  return false_teeth(open);
}
// Its key whirls, which keeps it up.
Figure leaping(Style, int frame) {
  const double reach = frame % 2 ? 6.4 : 4.6, low = frame % 2 ? 19.4 : 22;
  Figure f = false_teeth(0.5);
  for (int side : {-1, 1}) f.limb(kSteel, 8, 20.6, 8 + side * reach, low, 0.7, 1.4).tone(0.6);
  return f;
}

// Pulled out: it spins about its foot, which lies at the right.
Figure torn(Style, int) { return false_teeth(1).move(4, 0).turn(90, 12, 12); }

// --- The one with the fire -------------------------------------------------------------------

enum Aim { UPWARDS, DOWNWARDS };
constexpr int kShot = 8;  // frames of Kavra's shot; it spits in the sixth

// A flame that flies to the right, its tail behind it.
Figure flame(double x, double y, double size, double lean) {
  Figure f;
  f.polygon(kOrangeCloth,
            {{x + 2.2 * size, y},
             {x + 1.2 * size, y + 1.8 * size},
             {x - 0.8 * size, y + 1.8 * size},
             {x - 3.4 * size, y},
             {x - 0.8 * size, y - 1.8 * size},
             {x + 1.2 * size, y - 1.8 * size}},
            0.2)
      .tone(0.6);
  return f.ellipse(kCoin, x + 0.4 * size, y, 1.2 * size, 0.9 * size)
      .tone(0.8)
      .bare()
      .turn(lean, x, y);
}

// Its match leans towards him at whom it will spit: its head has a round mouth on that side, and
// its flame streams back. `open` 0 to 1: how much fire is on its way, and `glow`: how high it
// burns.
Figure match(Aim aim, double open, double glow, bool awake = true) {
  const bool up = aim == UPWARDS;
  const Point head = up ? Point{8, 9.4} : Point{8, 10.4};
  Figure f;
  f.limb(kSand, 4, 16, head.x, head.y, 0.9).tone(0.75);
  if (awake) f.add(flame(head.x - 1.8, head.y - 1.8, 1 + 0.15 * glow, up ? -30 : -50));
  f.circle(kTinder, head.x, head.y, 2.6).tone(0.5);
  if (awake) f.circle(kDark, head.x + 2, head.y + (up ? -0.9 : 0.9), 1.5).bare().tone(0);
  if (open > 0.2)
    f.circle(kOrangeCloth, 13, up ? 5.4 : 12, 0.8 + 0.5 * open)
        .tone(0.6)
        .dot(kCoin, 4, 12, up ? 5 : 11);
  f.box(kPlum, 2, 15, 12, 8, 0.3).tone(0.5).box(kDark, 2, 21, 12, 2, 0).soft().tone(0.3);
  if (!awake) return f.dot(kDark, 0, 6, 18, 2).dot(kDark, 0, 10, 18, 2).as_drawn();
  return f.add(face(6, 16, {"##..##.", "oo#.oo#", "oo#.oo#"})).as_drawn();
}
// Shut and open in turn.
Drawing aiming(Aim aim) {
  return [aim](Style, int frame) { return match(aim, frame % 2, 0.4 * (frame % 2)); };
}
// It takes a breath, swells and spits.
Drawing shooting(Aim aim) {
  return [aim](Style, int frame) {
    const double breath = std::min(frame / 4.0, 1.0), after = std::max(frame - 5, 0) / 2.0;
    Figure f = match(aim, frame < 5 ? 0.3 * breath : 1.2 - after, frame < 5 ? breath : 1 - after);
    return f.scale(1 + 0.08 * breath * (frame < 5), 1 - 0.06 * breath * (frame < 5), 8, 23);
  };
}
Figure wilted(Style, int) { return match(DOWNWARDS, 0, 0, false); }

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
    placeholder("spr_vplant_res", standing(1), [](Style, int) { return false_teeth(1); }),
    in_all_styles({"spr_ORVO_vplant_deads", "spr_TESK_vplant_deads", "spr_jumpvorfid_deads",
                   "spr_KAVRA_vplant_deads"},
                  {.width = 24, .height = 24, .xorigin = 16, .yorigin = 12}, torn),

    in_all_styles("vplant_fire_up", standing(2), aiming(UPWARDS)),
    in_all_styles("vplant_fire_down", standing(2), aiming(DOWNWARDS)),
    in_style(KAVRA, "spr_KAVRA_vplant_up_shoot", standing(kShot), shooting(UPWARDS)),
    in_style(KAVRA, "spr_KAVRA_vplant_down_shoot", standing(kShot), shooting(DOWNWARDS)),
    placeholder("spr_plant_fire_res", standing(1),
                [](Style, int) { return match(UPWARDS, 1, 0.4); }),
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
