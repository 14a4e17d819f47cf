/*
 * Draws bridges as strips of three frames, the same way for all of them but for their materials,
 * their snow and the night. bridge() keeps a copy of a Bridge in its drawing. When a frame is
 * drawn, as_made_by() first changes the materials to suit the style, then piece() builds the
 * shapes from them. Both tell special bridges by the address of a material, not by its colours.
 */
#include "art/level/land/covers.h"

// Rope bridges: a left end, a middle and a right end, with posts at the ends.
namespace art {
namespace {

// clang-format off
constexpr Material kRope  {{0x5a3a2c, 0x8c6440, 0xc49a60, 0xe8c88c, 0xfff0c4}};
constexpr Material kMast  {{0x3a1c1c, 0x702f22, 0xb0582c, 0xe08c40, 0xffc878}};
constexpr Material kDrift {{0x6a5a58, 0x9a8678, 0xccb8a0, 0xeee0c8, 0xfffaec}};
constexpr Material kRoot  {{0x2a2420, 0x4c4028, 0x7c6c38, 0xb09c54, 0xe0d08c}};
constexpr Material kWreck {{0x123a48, 0x1e6268, 0x38948c, 0x70c4ac, 0xc0f0d4}};
// From here on the materials belong to as_made_by(), in pairs of planks and ropes: one pair each
// for ORVO, TESK and PELK.
constexpr Material kSticks {{0x946844, 0xc89c6c, 0xf0d0a0, 0xfce8c4, 0xffffff}};
constexpr Material kString {{0x203c88, 0x3464b8, 0x5c94e0, 0xa0c8f8, 0xe0f0ff}};
constexpr Material kCutBoards{{0x1c2450, 0x947448, 0xd8b878, 0xf0dca4, 0xf8ecc8}};
constexpr Material kInkRope {{0x1c2450, 0x2c3868, 0x4c5c8c, 0x7c8cb0, 0xb0bcd0}};
constexpr Material kBraid  {{0x501c44, 0x8c3c5c, 0xc06c78, 0xe0a090, 0xf8d4b8}};
constexpr Material kCord   {{0x6c4420, 0xa87430, 0xdca848, 0xf4d07c, 0xfff0bc}};
// clang-format on

struct Bridge {
  // Compared by address: a copy of kStone or kCutBoards with the same colours would not be
  // recognised.
  const Material *planks, *ropes;
  bool snow = false;
};

Figure piece(const Bridge& bridge, int frame) {
  const bool left = frame == 0, right = frame == 2;
  Figure f;
  // Without a post the beam runs 8 px past the border, so that it meets the one in the next frame.
  // At an end it stops at the middle of the post, x = 3 or 13.
  f.limb(*bridge.ropes, left ? 3 : -8, 8, right ? 13 : 24, 8, 1.3);  // a beam: it holds
  if (bridge.planks == &kCutBoards)  // long boards, nailed down: short ones would roll
    for (int x : {-kCell, 0, kCell}) {
      if ((left && x < 0) || (right && x > 0)) continue;
      f.block(*bridge.planks, x + 0.6, 1, kCell - 1, 4).tone(0.75);
      f.dot(*bridge.planks, 0, x + 2, 2).dot(*bridge.planks, 0, x + 13, 2);
      f.dot(*bridge.planks, 1, x + 4, 3, 7);
    }
  else
    for (int x = left ? 0 : -1; x < (right ? 3 : 4); ++x) {
      // Three planks to a cell, each 4.33 px wide with 1 px between them. The middle frame draws
      // five, from -4.63 to 21.03, so the pattern goes on across both borders; an end leaves out
      // the plank beyond its post. The 3.0 keeps the division from dropping the third.
      const double from = x * kCell / 3.0 + 0.7;
      f.box(*bridge.planks, from, 1, kCell / 3.0 - 1, 4.4, 0.7).bulge(1.4);
    }
  // kCell stands for no post: the left end gives 3 and 16, the right end 16 and 13, the middle 16
  // twice.
  for (int end : {left ? 3 : kCell, right ? 13 : kCell})
    if (end < kCell) {
      f.box(*bridge.planks, end - 2, 1, 4, 14, 0.8);
      f.limb(*bridge.ropes, end - 2, 7, end + 2, 7.6, 1);
    }
  // Comes last, to lie over planks and posts. Its upper edge, 2.2 - 1.2 = 1, is level with theirs.
  if (bridge.snow) f.limb(kWhite, left ? 2.2 : -8, 2.2, right ? 13.8 : 24, 2.2, 1.2);
  return f.runs_on();
}

constexpr Frame kStrip = {.width = kCell, .height = kCell, .frames = 3};

// Ice-lolly sticks on a string, cut boards, braids; in Kavra they are what they are made of.
Bridge as_made_by(Style style, Bridge bridge) {
  // Has to come before the styles, which would replace the stone and the iron. Any other bridge
  // keeps nothing but its snow in ORVO, TESK and PELK, and everything in KAVRA.
  if (bridge.planks == &kStone) return bridge;  // chains are chains
  if (style == ORVO) bridge.planks = &kSticks, bridge.ropes = &kString;
  if (style == TESK) bridge.planks = &kCutBoards, bridge.ropes = &kInkRope;
  if (style == PELK) bridge.planks = &kBraid, bridge.ropes = &kCord;
  return bridge;
}

Entries bridge(Style style, const char* name, const Bridge& made, bool night = false) {
  Drawing day = [made](Style style, int frame) { return piece(as_made_by(style, made), frame); };
  return in_style(style, name, kStrip, night ? by_night(day) : day);
}

constexpr Bridge kWooden = {&kWood, &kRope}, kSnowy = {&kWood, &kRope, true},
                 kChained = {&kStone, &kIron}, kHaunted = {&kBone, &kRoot},
                 kRooted = {&kRoot, &kLeaf}, kShips = {&kMast, &kRope}, kSunken = {&kWreck, &kRope},
                 kWashed = {&kDrift, &kRope};

// The last argument makes it night, not the name: spr_KAVRA_puente_underground is drawn by night
// too, while the names in _dark are drawn by day.
const Pictures pictures = {
    bridge(ORVO, "spr_ORVO_puente", kWooden),
    bridge(ORVO, "spr_ORVO_puente_night", kWooden, true),
    bridge(ORVO, "spr_ORVO_puente_dark", kChained),
    bridge(ORVO, "spr_ORVO_puente_ghost", kHaunted),
    bridge(ORVO, "spr_ORVO_puente_snow", kSnowy),
    bridge(ORVO, "spr_ORVO_puente_snow_night", kSnowy, true),
    bridge(TESK, "spr_TESK_puente", kWooden),
    bridge(TESK, "spr_TESK_puente_night", kWooden, true),
    bridge(TESK, "spr_TESK_puente_dark", kChained),
    bridge(TESK, "spr_TESK_puente_snow", kSnowy),
    bridge(TESK, "spr_TESK_puente_snow_night", kSnowy, true),
    bridge(PELK, "spr_puente", kWooden),
    bridge(PELK, "spr_puente_night", kWooden, true),
    bridge(PELK, "spr_puente_snow", kSnowy),
    bridge(PELK, "spr_puente_snow_night", kSnowy, true),
    bridge(KAVRA, "spr_KAVRA_puente_overworld", kWooden),
    bridge(KAVRA, "spr_KAVRA_puente_overworld_night", kWooden, true),
    bridge(KAVRA, "spr_KAVRA_puente_underground", kChained, true),
    bridge(KAVRA, "spr_KAVRA_puente_castle", kChained),
    bridge(KAVRA, "spr_KAVRA_puente_forest", kRooted),
    bridge(KAVRA, "spr_KAVRA_puente_forest_night", kRooted, true),
    bridge(KAVRA, "spr_KAVRA_puente_airship", kShips),
    bridge(KAVRA, "spr_KAVRA_puente_airship_night", kShips, true),
    bridge(KAVRA, "spr_KAVRA_puente_underwater", kSunken),
    bridge(KAVRA, "spr_KAVRA_puente_underwater_night", kSunken, true),
    bridge(KAVRA, "spr_KAVRA_puente_beach", kWashed),
    bridge(KAVRA, "spr_KAVRA_puente_snow", kSnowy),
    bridge(KAVRA, "spr_KAVRA_puente_snow_night", kSnowy, true),
};

}  // namespace
}  // namespace art
