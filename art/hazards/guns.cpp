#include <array>
#include <cmath>

#include "art/picture.h"
#include "core/words/frame_names.h"

// What shoots: blasters, guns for both sides on a trestle, and cannons on a wheel that
// stands on floor, ceiling or wall. What a red blaster fires turns after the hero: it has a magnet.
namespace art {
namespace {

// clang-format off
constexpr Material kGunmetal {{0x14162a, 0x2a3050, 0x4c5880, 0x8494b8, 0xd4e2f4}};
constexpr Material kNightGun {{0x101c3c, 0x1c3c6c, 0x34689c, 0x6ca0c4, 0xc4e8f4}};
constexpr Material kGlow     {{0x7c2410, 0xd85818, 0xfc9c28, 0xffd860, 0xfff8d0}};
constexpr Material kRedIron  {{0x480c20, 0x84182c, 0xcc3038, 0xf47458, 0xffc8a0}};
// clang-format on

enum Piece { MUZZLE, NECK, FOOT };

Figure gun(const Material& metal) {
  Figure f;
  f.polygon(metal, {{1.6, 1.6}, {11, 2}, {11, 6}, {1.6, 6.4}}, 0.5).bulge(2);
  f.ellipse(kSteel, 12.4, 4, 2.5, 3).tone(0.5);
  return f.ellipse(kDark, 12.6, 4, 1.5, 2).tone(0).bare();
}
// One barrel, open at both ends, with a magnet on it: what it fires turns after him.
constexpr double kBore = 11.8;
Figure magnet_gun() {
  Figure f;
  f.path(kRedIron, {{10, 2}, {6, 2}, {4.4, 3.4}, {4.4, 4.6}, {6, 6}, {10, 6}}, 1).tone(0.6);
  for (double y : {1.0, 5.0}) f.box(kSteel, 9.6, y, 2.4, 2, 0).tone(1).soft();
  f.box(kRedIron, 3, kBore - 2.6, 10, 5.2, 0.4).bulge(3);
  for (double side : {-1.0, 1.0})
    f.ellipse(kRedIron, 8 + side * 4.9, kBore, 2.1, 3.2)
        .tone(0.8)
        .ellipse(kDark, 8 + side * 5.2, kBore, 1.2, 2.2)
        .tone(0)
        .bare();
  return f;
}

// Two guns on a trestle, one for each side, or that one.
Figure blaster(const Material& metal, int piece) {
  Figure f;
  if (piece == MUZZLE)
    return metal == kRedIron ? magnet_gun() : f.add(gun(metal), 0, 8).add(gun(metal).mirror(8));
  f.block(kWood, 2, -4, 2.4, 24).block(kWood, 11.6, -4, 2.4, 24);
  f.limb(kWood, 3, 1, 13, 15, 1).limb(kWood, 13, 1, 3, 15, 1);
  if (piece == NECK) f.box(kWood, 1, 1, 14, 2.4, 0.2);
  return f.runs_on();
}
Drawing blaster(const Material& metal) {
  return [&metal](Style, int piece) { return blaster(metal, piece); };
}
Figure blaster_wreck(const Material& metal) {
  return blaster(metal, MUZZLE).scale(0.94, 0.94, 8, 8);
}

// As one fires in Kavra: its head swells, then settles, and its mouths glow.
constexpr int kShotFrames = 13;
constexpr double kMargin = 4;  // px around the cell
double recoil(int frame) { return std::exp(-frame / 3.0) * std::cos(frame * 0.9); }
Drawing firing_blaster(const Material& metal) {
  return [&metal](Style, int frame) {
    Figure f = blaster(metal, MUZZLE);
    if (frame < 8)
      for (const auto& [x, y] : metal == kRedIron
                                    ? std::array{Point{2.6, kBore}, Point{13.4, kBore}}
                                    : std::array{Point{2.6, 4}, Point{13.4, 12}})
        f.ellipse(kGlow, x, y, 2, 2.8 - frame * 0.3).bare().tone(1 - frame / 9.0);
    const double swell = 0.18 * recoil(frame);
    return f.scale(1 + swell, 1 - swell, 8, 16).move(kMargin, kMargin);
  };
}

using enum frames::CannonMount;
using frames::kCannonWheels;

// A plain tube: what is black at its end is its mouth. The faster one is slender, and its fuse
// burns already.
Figure barrel(const Material& metal, double degrees) {
  const bool fast = metal == kRedIron;
  const double half = fast ? 2.8 : 3.2;
  Figure f;
  if (fast) f.circle(kGlow, 3.8, 4, 1.6).bare().tone(0.75);
  f.polygon(metal, {{2.4, 8 - half}, {11.6, 8 - half}, {11.6, 8 + half}, {2.4, 8 + half}}, 1)
      .bulge(3);
  f.ellipse(metal, 12, 8, 2.8, half + 1.5).tone(0.75);
  f.ellipse(kDark, 12.5, 8, 1.9, half + 0.5).tone(0).bare();
  return f.turn(degrees, 8, 8);
}
// It lies on a wooden wheel.
Figure wheel(double degrees) {
  Figure f;
  f.circle(kWood, 7.5, 11.6, 3.3).tone(0.7).circle(kDark, 7.5, 11.6, 1).bare().tone(0.2);
  return f.turn(degrees, 8, 8);
}
Figure cannon(const Material& metal, int frame) {
  if (frame < kCannonWheels) return barrel(metal, 45 * frame);
  const int side = frame - kCannonWheels;
  const double turn = side == CEILING ? 180 : side == RIGHT_WALL ? 90 : side == LEFT_WALL ? -90 : 0;
  return wheel(turn);
}
Drawing cannon(const Material& metal) {
  return [&metal](Style, int frame) { return cannon(metal, frame); };
}
const Material& worn_by(int look) {  // by day, in the dark, aiming
  static constexpr const Material* kMetals[] = {&kGunmetal, &kNightGun, &kRedIron};
  return *kMetals[look];
}
Figure cannon_wreck(Style, int look) {
  const Material& metal = look == 0 ? kGunmetal : worn_by(look);
  return barrel(metal, -30).add(wheel(0));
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
constexpr Frame kCannon = {.width = 16, .height = 16, .frames = kCannonWheels + LOOSE + 1};
constexpr Frame kWreck = {.width = 16, .height = 16, .xorigin = 8, .yorigin = 8, .frames = 3};

const Pictures pictures = {
    in_style(ORVO, "spr_ORVO_bulletzorb_base", kColumn, blaster(kGunmetal)),
    in_style(ORVO, "spr_ORVO_bulletzorb_base_night", kColumn, blaster(kNightGun)),
    in_style(ORVO, "spr_ORVO_bulletzorb_base_red", kColumn, blaster(kRedIron)),
    in_styles({TESK, PELK, KAVRA}, "bullezorb_base", kColumn, blaster(kGunmetal)),
    in_style(TESK, "spr_TESK_bullezorb_base_night", kColumn, blaster(kNightGun)),
    in_styles({TESK, PELK, KAVRA}, "bullezorb_base_red", kColumn, blaster(kRedIron)),
    in_style(KAVRA, "spr_KAVRA_bullezorb_base_shoot", kFiring, firing_blaster(kGunmetal)),
    in_style(KAVRA, "spr_KAVRA_bullezorb_base_red_shoot", kFiring, firing_blaster(kRedIron)),
    in_all_styles("bulletzorb_base_deads", kWreck,
                  [](Style, int look) { return blaster_wreck(worn_by(look)); }),
    in_all_styles("cannon", kCannon, cannon(kGunmetal)),
    in_styles({ORVO, TESK}, "cannon_night", kCannon, cannon(kNightGun)),
    in_all_styles("cannon_red", kCannon, cannon(kRedIron)),
    in_style(KAVRA, "spr_KAVRA_cannon_shoot", kFiringCannon, firing_cannon(kGunmetal)),
    in_style(KAVRA, "spr_KAVRA_cannon_red_shoot", kFiringCannon, firing_cannon(kRedIron)),
    in_styles({ORVO, TESK, PELK}, "cannon_deads", kWreck, cannon_wreck),
};

}  // namespace
}  // namespace art
