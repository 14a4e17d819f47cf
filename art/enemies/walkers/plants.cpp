#include <cmath>
#include <numbers>

#include "art/enemies/parts.h"
#include "art/picture.h"

// What lives in pipes: pincers that snap, and a gas flame that spits.
namespace art {
namespace {

// clang-format off
constexpr Material kWasp  {{0x6b3a10, 0xb87808, 0xf8c418, 0xffe050, 0xfff8b0}};
constexpr Material kFlames{{0x6c0c18, 0xac1818, 0xe82820, 0xff6c40, 0xffc090}};
constexpr Material kBurner{{0x14101c, 0x28203c, 0x443860, 0x8478a4, 0xd8d0ec}};
// clang-format on

// --- The biting one --------------------------------------------------------------------------

// How wide it gapes: it opens slowly, waits and snaps shut.
double gape(double way) {
  if (way < 0.5) return std::sin(way * std::numbers::pi);
  return way < 0.75 ? 1 : (1 - way) * 4;
}

// Its point meets the other one's above the head.
Figure jaw(double open) {
  Figure f;
  f.polygon(kSteel,
            {{8, 14.6},
             {11, 14.6},
             {13.2, 11},
             {13.2, 6.6},
             {11.4, 3.6},
             {8, 1.8},
             {10.4, 5},
             {11, 7},
             {8.2, 8.4},
             {10.6, 10.2},
             {8, 12.4}},
            0.2)
      .bulge(2);
  return f.turn(-20 * open, 8.6, 14).move(0.6 * open, 0);
}
// Striped like a wasp.
Figure pincers(double open, double foot = 22.8) {
  Figure f;
  f.add(jaw(open)).add(jaw(open).mirror(8));
  f.box(kWasp, 3.6, 13.4, 8.8, foot - 13.4, 2);
  for (double y = 19.5; y < foot; y += 2.5) f.limb(kDark, 4.6, y, 11.4, y, 0.5).soft();
  return f.add(face(4, 14, {"##....##", ".##..##.", ".oo..oo.", ".o#..o#."})).as_drawn();
}

// The length of a bite in frames: how fast a style shows them differs.
constexpr int kBite = 2, kPelkBite = 16, kKavraBite = 8;
int bite(Style style) { return style == PELK ? kPelkBite : style == KAVRA ? kKavraBite : kBite; }

Figure trap(Style style, int frame) {
  const double way = frame / double(bite(style));
  const double open = style <= TESK ? frame : gape(way);
  return pincers(open);
}
// It kicks with its handles.
Figure leaping(Style, int frame) {
  const double reach = frame % 2 ? 4.6 : 2;
  Figure f;
  for (int side : {-1, 1}) f.limb(kWasp, 8 + side * 2, 18, 8 + side * reach, 21.6, 1.4);
  return f.add(pincers(0.5, 19));
}

// Pulled out: it spins about its foot, which lies at the right.
Figure torn(Style, int) { return pincers(1).move(4, 0).turn(90, 12, 12); }

// --- The one with the fire -------------------------------------------------------------------

enum Aim { UPWARDS, DOWNWARDS };
constexpr int kShot = 8;  // frames of Kavra's shot; it spits in the sixth

Figure burner() {
  Figure f;
  f.box(kBurner, 4, 19, 8, 4, 0.2).box(kBurner, 2.4, 18, 11.2, 2.4, 0.8);
  return f.dot(kDark, 0, 5, 21, 2).dot(kDark, 0, 9, 21, 2);
}

// Its middle is brightest, and its tip streams back.
Figure flame(double top) {
  Figure f;
  f.polygon(kFlames,
            {{5, 18.6},
             {2, 15.4},
             {2, 11.6},
             {2.8, 9},
             {1.8, top + 4.6},
             {4, 6.6},
             {5, top},
             {8, 5.8},
             {10.4, top + 3.4},
             {10, 9},
             {11, 12},
             {11, 15.4},
             {9.2, 18.6}},
            0.4)
      .tone(0.5);
  return f
      .polygon(kCoin,
               {{4.6, 18.4}, {3.2, 15}, {3.4, 11}, {5.4, 4.8}, {9, 11}, {9.6, 15}, {8.6, 18.4}},
               0.4)
      .bare()
      .soft()
      .tone(0.7);
}

// It purses its lips towards him at whom it will spit. `open` 0 to 1: how much fire is on its way,
// and `glow`: how high it burns.
Figure spitter(Aim aim, double open, double glow) {
  const double mouth = aim == UPWARDS ? 10.4 : 13.6;
  Figure f;
  f.limb(kFlames, 8.4, 12.6, 11.8, mouth, 3, 2.3 + 0.3 * open).tone(0.5);
  f.add(flame(1.8 + 0.8 * (1 - glow)));
  f.circle(kDark, 12.6, mouth, 1.7 + 0.5 * open).bare().tone(0);
  f.circle(kCoin, 12.9, mouth, 0.8 + 0.6 * open).tone(0.8).bare();
  f.add(face(3, 8, {"##..##", ".##.##", ".o#.o#", ".o#.o#"}));
  return f.add(burner()).as_drawn();
}
// Shut and open in turn.
Drawing aiming(Aim aim) {
  return [aim](Style, int frame) { return spitter(aim, frame % 2, 0.4 * (frame % 2)); };
}
// It takes a breath, swells and spits.
Drawing shooting(Aim aim) {
  return [aim](Style, int frame) {
    const double breath = std::min(frame / 4.0, 1.0), after = std::max(frame - 5, 0) / 2.0;
    Figure f = spitter(aim, frame < 5 ? 0.3 * breath : 1.2 - after, frame < 5 ? breath : 1 - after);
    return f.scale(1 + 0.08 * breath * (frame < 5), 1 - 0.06 * breath * (frame < 5), 8, 23);
  };
}

// It goes out, in smoke.
Figure wilted(Style, int) {
  Figure f;
  f.curve(kStone, {7, 12}, {2, 8}, {7, 6}, 1.4, 1.2)
      .curve(kStone, {7, 6}, {11, 4}, {8, 1.8}, 1.2, 0.5)
      .soft();
  f.add(flame(1.8).scale(1, 0.6, 8, 18.6)).add(face(3, 14, {"##.##"}));
  return f.add(burner()).as_drawn();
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
    placeholder("spr_vplant_res", standing(1), [](Style, int) { return pincers(1); }),
    in_all_styles({"spr_ORVO_vplant_deads", "spr_TESK_vplant_deads", "spr_jumpvorfid_deads",
                   "spr_KAVRA_vplant_deads"},
                  {.width = 24, .height = 24, .xorigin = 16, .yorigin = 12}, torn),

    in_all_styles("vplant_fire_up", standing(2), aiming(UPWARDS)),
    in_all_styles("vplant_fire_down", standing(2), aiming(DOWNWARDS)),
    in_style(KAVRA, "spr_KAVRA_vplant_up_shoot", standing(kShot), shooting(UPWARDS)),
    in_style(KAVRA, "spr_KAVRA_vplant_down_shoot", standing(kShot), shooting(DOWNWARDS)),
    placeholder("spr_plant_fire_res", standing(1),
                [](Style, int) { return spitter(UPWARDS, 1, 0.4); }),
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
