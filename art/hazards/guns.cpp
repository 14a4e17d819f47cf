#include <cmath>

#include "art/picture.h"
#include "core/words/frame_names.h"

// What shoots: blasters, towers with a porthole on top that fire to both sides, and cannons on a
// plate that holds them to floor, ceiling or wall. A red blaster aims: it has an eye.
// A red cannon shoots faster: its mouth glows.
namespace art {
namespace {

// clang-format off
constexpr Material kGunmetal {{0x14162a, 0x2a3050, 0x4c5880, 0x8494b8, 0xd4e2f4}};
constexpr Material kCastIron {{0x0c0e1c, 0x1c2036, 0x343a58, 0x5c6688, 0xa8b4cc}};
constexpr Material kNightGun {{0x101c3c, 0x1c3c6c, 0x34689c, 0x6ca0c4, 0xc4e8f4}};
constexpr Material kGlow     {{0x7c2410, 0xd85818, 0xfc9c28, 0xffd860, 0xfff8d0}};
constexpr Material kAiming   {{0x480c20, 0x84182c, 0xcc3038, 0xf47458, 0xffc8a0}};
// clang-format on

enum Piece { MUZZLE, NECK, FOOT };

Figure aiming_eye(double x, double y) {
  Figure f;
  return f.circle(kBone, x, y, 3.1).tone(1).circle(kDark, x + 0.6, y, 1.5).bare();
}

// A flat lid, and below it a black barrel that sticks out to either side.
Figure blaster(const Material& metal, int piece, Style style = ORVO) {
  Figure f;
  if (piece == MUZZLE) {
    for (double side : {-1.0, 1.0}) {
      f.box(kDark, 8 + 4 * side - 3, 7, 6, 5, 0).tone(0.25);
      f.box(kSteel, 8 + 6.5 * side - 0.5, 6, 1, 7, 0).tone(0.75);
    }
    // Dark yarn between two dark muzzles would make one pipe of them.
    const bool slim = style == PELK && metal != kAiming;
    f.box(metal, slim ? 6 : 5, 3, slim ? 4 : 6, 12, 0.4).bulge(2);
    if (metal == kAiming) f.add(aiming_eye(8, 9.4));
    return f.box(metal, 1, 1, 14, 2.6, 0.2).tone(0.9);
  }
  const bool neck = piece == NECK;
  f.block(metal, neck ? 3 : 2, -4, neck ? 10 : 12, 24).bulge(4);
  if (neck) f.box(metal, 1, 1, 14, 3, 0.6).bulge(1);
  // Sheets, riveted one over the other.
  f.box(metal, neck ? 2.6 : 1.6, 12.4, neck ? 10.8 : 12.8, 2.4, 0.4).bulge(0.8);
  for (int x : {4, 11}) f.dot(kCoin, 3, x, 13);
  return f.dot(metal, 4, 5, neck ? 6 : 2, 1, neck ? 5 : 8).runs_on();
}
Drawing blaster(const Material& metal) {
  return [&metal](Style style, int piece) { return blaster(metal, piece, style); };
}
Figure blaster_wreck(const Material& metal, Style style) {
  return blaster(metal, MUZZLE, style).scale(0.94, 0.94, 8, 8);
}

// As one fires in Kavra: its head swells, then settles, and its mouths glow.
constexpr int kShotFrames = 13;
constexpr double kMargin = 4;  // px around the cell
double recoil(int frame) { return std::exp(-frame / 3.0) * std::cos(frame * 0.9); }
Drawing firing_blaster(const Material& metal) {
  return [&metal](Style, int frame) {
    Figure f = blaster(metal, MUZZLE);
    if (frame < 8)
      for (double x : {1.4, 14.6})
        f.ellipse(kGlow, x, 8.4, 1.6, 3.2 - frame * 0.3).bare().tone(1 - frame / 9.0);
    const double swell = 0.18 * recoil(frame);
    return f.scale(1 + swell, 1 - swell, 8, 16).move(kMargin, kMargin);
  };
}

using enum frames::CannonMount;
using frames::kCannonPlates;

// A thick dark barrel, wider at its black mouth. In that of the faster one it glows.
Figure barrel(const Material& metal, double degrees) {
  const bool hot = metal == kAiming;
  Figure f;
  f.circle(metal, 2.2, 8, 1.4);
  f.polygon(metal, {{3, 4.4}, {11, 3.6}, {11, 12.4}, {3, 11.6}}, 0.8).bulge(3);
  f.ellipse(hot ? metal : kSteel, 11.8, 8, 3.2, 6.4).tone(0.75);
  f.ellipse(kDark, 12.4, 8, 2.2, 4.8).tone(0).bare();
  if (hot) f.ellipse(kGlow, 12.6, 8, 1.4, 3.2).tone(0.7).bare();
  return f.turn(degrees, 8, 8);
}
// A carriage bolted on, with one large wheel.
Figure plate(const Material& metal, double degrees) {
  Figure f;
  f.box(metal, 1, 12.6, 14, 2.4, 0.2);
  f.circle(kWood, 8, 11.8, 3.1).circle(kDark, 8, 11.8, 1.1).bare();
  return f.dot(kCoin, 4, 2, 13, 2, 1).dot(kCoin, 4, 12, 13, 2, 1).turn(degrees, 8, 8);
}
Figure cannon(const Material& metal, int frame) {
  if (frame < kCannonPlates) return barrel(metal, 45 * frame);
  const int side = frame - kCannonPlates;
  const double turn = side == CEILING ? 180 : side == RIGHT_WALL ? 90 : side == LEFT_WALL ? -90 : 0;
  return plate(metal, turn);
}
Drawing cannon(const Material& metal) {
  return [&metal](Style, int frame) { return cannon(metal, frame); };
}
const Material& worn_by(int look) {  // by day, in the dark, aiming
  static constexpr const Material* kMetals[] = {&kGunmetal, &kNightGun, &kAiming};
  return *kMetals[look];
}
Figure cannon_wreck(Style, int look) {
  const Material& metal = look == 0 ? kCastIron : worn_by(look);
  return barrel(metal, -30).add(plate(metal, 0));
}

// As one fires in Kavra: pointing right, it jerks back and stretches again.
Drawing firing_cannon(const Material& metal) {
  return [&metal](Style, int frame) {
    Figure f = barrel(metal, 0);
    if (frame < 8) f.ellipse(kGlow, 14, 8, 1.4, 2.8 - frame * 0.3).bare().tone(1 - frame / 9.0);
    const double swell = 0.2 * recoil(frame);
    return f.scale(1 - swell, 1 + swell, 4, 8).move(kMargin, kMargin);
  };
}

constexpr Frame kColumn = {.width = 16, .height = 16, .frames = 3};
constexpr Frame kFiring = {.width = 24,
                           .height = 24,
                           .xorigin = int(kMargin),
                           .yorigin = int(kMargin),
                           .frames = kShotFrames};
constexpr Frame kFiringCannon = {
    .width = 24, .height = 24, .xorigin = 12, .yorigin = 12, .frames = kShotFrames};
constexpr Frame kCannon = {.width = 16, .height = 16, .frames = kCannonPlates + LOOSE + 1};
constexpr Frame kWreck = {.width = 16, .height = 16, .xorigin = 8, .yorigin = 8, .frames = 3};

const Pictures pictures = {
    in_style(ORVO, "spr_ORVO_bulletzorb_base", kColumn, blaster(kGunmetal)),
    in_style(ORVO, "spr_ORVO_bulletzorb_base_night", kColumn, blaster(kNightGun)),
    in_style(ORVO, "spr_ORVO_bulletzorb_base_red", kColumn, blaster(kAiming)),
    in_styles({TESK, PELK, KAVRA}, "bullezorb_base", kColumn, blaster(kGunmetal)),
    in_style(TESK, "spr_TESK_bullezorb_base_night", kColumn, blaster(kNightGun)),
    in_styles({TESK, PELK, KAVRA}, "bullezorb_base_red", kColumn, blaster(kAiming)),
    in_style(KAVRA, "spr_KAVRA_bullezorb_base_shoot", kFiring, firing_blaster(kGunmetal)),
    in_style(KAVRA, "spr_KAVRA_bullezorb_base_red_shoot", kFiring, firing_blaster(kAiming)),
    in_all_styles("bulletzorb_base_deads", kWreck,
                  [](Style style, int look) { return blaster_wreck(worn_by(look), style); }),
    in_all_styles("cannon", kCannon, cannon(kCastIron)),
    in_styles({ORVO, TESK}, "cannon_night", kCannon, cannon(kNightGun)),
    in_all_styles("cannon_red", kCannon, cannon(kAiming)),
    in_style(KAVRA, "spr_KAVRA_cannon_shoot", kFiringCannon, firing_cannon(kCastIron)),
    in_style(KAVRA, "spr_KAVRA_cannon_red_shoot", kFiringCannon, firing_cannon(kAiming)),
    in_styles({ORVO, TESK, PELK}, "cannon_deads", kWreck, cannon_wreck),
};

}  // namespace
}  // namespace art
