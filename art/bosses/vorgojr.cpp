/*
 * Paints the small boss and his fireball on little sheets. One painter makes the bare kettle from
 * a place, a turn and its steam; a second reads a Stance, sets the kettle accordingly and adds
 * face and legs. The walking, dying and hurt pictures go through that second one, while the
 * whirling shell uses the kettle directly with only eyes peeping out. The hidden stance ends at
 * the same place as the whirling shell, so the sheets can follow each other without a hop. The
 * table at the end ties names and frame counts to these painters.
 */
#include <cmath>
#include <numbers>

#include "art/bosses/enamel.h"
#include "art/bosses/stove.h"
#include "art/enemies/parts.h"

// The young boss: an enamel kettle with its father's eyes and a champion's belt. It squats as
// wrestlers do before they leap, spits through its spout, and pulls in its legs to whirl about. On
// the flat knob of its lid one may land.
namespace art {
namespace {

// The last row of the 32, and the column of the origin.
constexpr double kGround = 31, kMiddle = 16;

// From dark to light. In cast.cpp coloured_by and rim_by take the third tone as that of the body,
// so it decides the hue.
constexpr Material kWine{{0x300c1c, 0x541828, 0x80283c, 0xb85c60, 0xf0b4a8}};
// These are radii: the belly is 18 wide and 13.2 high.
constexpr double kWide = 9, kHigh = 6.6;  // of its belly

// `turn` goes once around it from 0 to 1: 0 has the spout at the right. When it boils its lid
// rises.
Figure kettle(double x, double y, double turn, double steam, int frame) {
  // The cosine shortens what sticks out sideways: 1 at turn 0, 0 at a quarter, -1 at a half, when
  // the spout points left.
  const double angle = turn * 2 * std::numbers::pi, aside = std::cos(angle);
  // The limit of -0.1 rather than 0 keeps rounding at a half turn from putting the spout behind.
  // Steam of exactly 0.5 does not boil yet.
  const bool spout_behind = std::sin(angle)<-0.1, boils = steam> 0.5;
  // When boiling, the lid stands 1.2 higher on even frames and 2.2 on odd ones, and so it rattles.
  const double lid = y - kHigh + 0.8 - (boils ? 1.2 + frame % 2 : 0);
  auto at = [x, aside](double away) { return x + away * aside; };
  // Kept apart so that their order can depend on the turn. The steam goes into the spout's figure
  // and passes behind the belly with it.
  Figure spout, handle, f;
  if (boils)  // it steams, to the side: over its lid the air is clear
    spout.circle(kWhite, at(13.2 + 0.4 * (frame % 2)), y - 7, 1.2).bare().tone(0.9).opacity(0.45);
  // Short, so that nobody takes it for an arm.
  spout.polygon(kIron, {{at(7.4), y - 1.6}, {at(11), y - 6}, {at(13), y - 3.4}, {at(9.4), y + 3}},
                0.5);
  spout.limb(kCoals, at(11.4), y - 5.4, at(12.8), y - 3.6, 1).tone(0.75);  // ready to spit
  handle.path(kIron, {{at(-7), y - 3}, {at(-11.6), y - 3}, {at(-11.6), y + 2}, {at(-7), y + 3}},
              1.1);
  // Whichever is at the back goes in before the belly; the last line adds the other on top. The
  // two choices must stay opposite, or one part would appear twice.
  f.add(spout_behind ? spout : handle);
  // Broad and flat: a point would be a flame.
  f.box(kCopper, x - 3, lid - 3.4, 6, 3, 0.4).tone(0.9);
  f.ellipse(kCopper, x, lid, 6.2, 1.8).bulge(1);
  f.ellipse(kWine, x, y + 0.4, kWide, kHigh);
  // Rounded to whole pixels, so that the specks stay sharp while the body moves by fractions.
  for (Point speck : {Point{-6.4, -1.6}, {-3, 1.4}, {6, 1}, {-5.6, 1.6}, {4.4, -4}, {-2, -4.6}})
    f.dot(kBone, 3, std::round(x + speck.x), std::round(y + speck.y));
  f.curve(kCoin, {x - 7.4, y + 3}, {x, y + 5.6}, {x + 7.4, y + 3}, 1.2).bare().tone(0.6);
  f.circle(kCoin, at(1), y + 4.2, 2.4).circle(kRedShell, at(1), y + 4.2, 1).bare();
  return f.add(spout_behind ? handle : spout);
}

// The eyes sit on whole pixels for the same reason. Inside, art:: is needed to reach the shared
// painter; a bare name would find this function.
Figure face(Point middle, bool dazed) {
  const double x = std::round(middle.x), y = std::round(middle.y);
  if (!dazed)
    return art::face(x - 5, y - 2, {"##......##", ".###..###.", "yyy#..#yyy", "yy##..##yy"});
  Figure f;
  // Each dazed eye is a bar three wide crossed by one three high.
  for (double left : {x - 4, x + 1})
    f.dot(kDark, 0, left, y + 1, 3).dot(kDark, 0, left + 1, y, 1, 3);
  return f;
}
// Two eyes in the dark below its lid.
Figure peeping(double x, double y) {
  // The dark strip is ten wide under a pattern of eight, which leaves a pixel of dark at either
  // end.
  const double left = std::round(x) - 4, top = std::round(y) - 6;
  return Figure()
      .dot(kDark, 0, left - 1, top, 10, 3)
      .add(art::face(left, top, {"yy....yy", ".yy..yy."}));
}

Figure young(const Stance& stance, int frame) {
  // A way below 0 means that he is not walking: then there is no bobbing and both feet stay level.
  const bool walks = stance.way >= 0;
  const double in = stance.hidden, tucked = stance.legs + in * 5;
  const double up = stance.rise + (walks ? 0.9 * rise(stance.way) : 0);
  // As he hides, lean and rise fade out and the body settles at 23.4, the height that whirling
  // uses. Change both together.
  const double x = kMiddle + stance.lean * 0.5 * (1 - in), y = std::lerp(20.6 - up, 23.4, in);
  // An open mouth boils as well, even when the stance has no heat.
  const double heat = std::max(stance.heat, stance.jaw);
  // Looking up and leaning back add up: for kInhales 14 * 0.6 + 1.4 * 3 = 12.6 degrees, for kSpits
  // -8.4. Only the kettle is tilted; face and legs are added afterwards and stay upright.
  const double tilt = (stance.look * 0.6 - stance.lean * 3) * (1 - in);
  Figure f = kettle(x, y, 0, heat, frame).turn(tilt, x, y);
  if (stance.jaw > 0.5)
    f.circle(kCoals, x + 13, y - 5, 1.7).soft().circle(kCoin, x + 13, y - 5, 0.9).soft();
  // More than half hidden he has no legs and no full face, only the eyes.
  if (in > 0.5) return f.add(peeping(x, y));
  f.add(face({x + 1, y - 2.6}, stance.dazed > 0.5));
  for (double side : {-1.0, 1.0}) {
    // The left foot is half a cycle ahead, so foot also gets values past 1: at way 0.75 it is
    // 1.25.
    const Foot step = walks ? foot(stance.way + (side < 0 ? 0.5 : 0)) : Foot{0, 0};
    // The soles are measured from the ground and not from the body, so a crouch lowers the belly
    // while the feet stay. Only a step or tucked lifts them: with 3.4 in kDrops the sole goes from
    // 29.2 to 25.8.
    const double toe = kMiddle + side * 7 + step.reach * 2,
                 sole = kGround - 1.8 - step.lift * 2.4 - tucked;
    f.curve(kIron, {x + side * 5.4, y + 5.4}, {x + side * 9.6, y + 4.8}, {toe, sole - 1}, 2, 1.6);
    f.ellipse(kCopper, toe + 0.8, sole + 0.2, 2.6, 1.5);
  }
  return f;
}

// Mind the limits when changing these: above 0.5, heat or jaw makes the kettle boil, jaw shows
// fire and dazed crosses the eyes. kDazed has a jaw of just 0.5 and so does neither of the first
// two.
constexpr Stance kStands{}, kInhales{.rise = 0.6, .lean = -1.4, .look = 14, .heat = 1},
    kSpits{.rise = -0.6, .lean = 1.6, .look = -6, .jaw = 1, .heat = 1},
    kCrouches{.rise = -2.6, .lean = 1.4, .look = -8},
    kJumps{.rise = 1, .lean = 1, .look = 8, .jaw = 0.3, .arms = 1, .legs = 1.4},
    kDrops{.rise = 1, .look = -14, .jaw = 0.6, .heat = 1, .arms = 1, .legs = 3.4},
    kSwings{.rise = 0.4, .lean = -1, .look = 8, .arms = 1}, kThrows{.lean = 2, .arms = 0.3},
    kDazed{.look = 16, .jaw = 0.5, .arms = 0.7, .dazed = 1}, kHidden{.hidden = 1};

// A full turn takes 8 frames in Kavra and 4 elsewhere, as kPot has them. With four the spout is
// right, in front, left and behind.
Figure whirling(Style style, int frame) {
  const double turn = frame / (style == KAVRA ? 8.0 : 4.0);
  return kettle(kMiddle, 23.4, turn, 1, frame).add(peeping(kMiddle, 23.4));
}
Figure dying(Style, int frame) {
  return young({.way = frame / 4.0, .look = 20, .jaw = 0.7, .arms = 1, .legs = 1, .dazed = 1},
               frame);
}
Figure hurting(Style, int frame) {
  Stance stance = kDazed;
  // Changes sides every two frames; twelve frames hold three whole swings, so the sheet repeats
  // smoothly.
  stance.lean = frame / 2 % 2 ? 1.2 : -1.2;
  Figure f = young(stance, frame);
  for (int i = 0; i < 3; ++i) {
    // In twelve frames each star goes a third of the way round, to where the next one began. The
    // loop is seamless though none makes a full circle.
    const double angle = (i / 3.0 + frame / 12.0 / 3) * 2 * std::numbers::pi;
    f.circle(kCoin, 20 + 6.4 * std::cos(angle), 6 + 1.8 * std::sin(angle), 1.2);
  }
  return f;
}
// It spins.
Figure spit(Style, int) {
  constexpr int kTongues = 5;
  Figure f;
  for (int i = 0; i < kTongues; ++i) {
    // Five tongues, 72 degrees apart. Each tip lies 0.6 radians, about 34 degrees, beyond its
    // bend, which curls them all the same way.
    const double angle = 2 * std::numbers::pi * i / kTongues;
    f.curve(kCoals, {8, 8}, {8 + 5 * std::cos(angle), 8 + 5 * std::sin(angle)},
            {8 + 6 * std::cos(angle + 0.6), 8 + 6 * std::sin(angle + 0.6)}, 2.4, 0.6);
  }
  return f.circle(kCoals, 8, 8, 3.8).soft().circle(kCoin, 8, 8, 2.2).soft();
}

// Give the second count only where one entry serves Kavra and the others with different lengths;
// the sheets of Kavra alone use the first.
constexpr Frame moving(int frames, int kavra = 0) {
  return {.width = 32,
          .height = 32,
          .xorigin = 16,
          .yorigin = 16,
          .frames = frames,
          .kavra_frames = kavra,
          .box = {9, 13, 22, 31}};
}
// The same floor and sides as when he stands, but the box starts four rows lower.
constexpr Frame kPot{.width = 32,
                     .height = 32,
                     .xorigin = 16,
                     .yorigin = 16,
                     .frames = 4,
                     .kavra_frames = 8,
                     .box = {9, 17, 22, 31}};
// The frame can stay 0 since only steam and the rattling lid depend on it.
const Drawing walking = in_stride([](double way) { return young({.way = way}, 0); });
// This and walking must stay above the table: objects in one file are set up in order, and the
// table reads both.
const std::vector<Style> kOlder{ORVO, TESK, PELK};

const Pictures pictures = {
    in_all_styles("vorgojr_walk", moving(kStride, kSmoothStride), walking),
    placeholder("spr_vorgojr_res", moving(kStride, kSmoothStride), walking),
    in_all_styles("vorgojr_shell", kPot, whirling),
    one_sheet("spr_vorgojr_fireball", {.width = 16, .height = 16, .xorigin = 8, .yorigin = 8},
              spit),

    in_styles(kOlder, "vorgojr_fire", moving(4),
              poses(young, {kInhales, kInhales, kInhales, kSpits})),
    in_styles(kOlder, "vorgojr_jump", moving(1), poses(young, {kJumps})),
    in_styles(kOlder, "vorgojr_groundpount", moving(2), poses(young, {kCrouches, kDrops})),
    in_styles(kOlder, "vorgojr_hammer", moving(3), poses(young, {kSwings, kSwings, kThrows})),
    in_styles(kOlder, "vorgojr_dead", moving(4), dying),

    // As with the great one, frames of these drive him.
    in_style(KAVRA, "spr_KAVRA_vorgojr_fire", moving(18),
             through(young, {{0, kStands},
                             {6, kInhales},
                             {8, kInhales},
                             {11, kSpits},
                             {13, kSpits},
                             {18, kStands}})),
    in_style(KAVRA, "spr_KAVRA_vorgojr_jump", moving(26),
             through(young, {{0, kStands},
                             {7, kCrouches},
                             {12, kCrouches},
                             {14, kJumps},
                             {16, kJumps},
                             {18, kCrouches},
                             {25, kStands}})),
    in_style(
        KAVRA, "spr_KAVRA_vorgojr_groundpount", moving(13),
        through(young, {{0, kJumps}, {5, kInhales}, {8, kInhales}, {11, kDrops}, {13, kDrops}})),
    in_style(KAVRA, "spr_KAVRA_vorgojr_hammer", moving(12),
             through(young, {{0, kStands}, {5, kSwings}, {8, kThrows}, {12, kStands}})),
    in_style(KAVRA, "spr_KAVRA_vorgojr_fly", moving(1), poses(young, {kJumps})),
    in_style(KAVRA, "spr_KAVRA_vorgojr_hurt", moving(12), hurting),
    in_style(KAVRA, "spr_KAVRA_vorgojr_shell_inside", moving(16),
             through(young, {{0, kDazed}, {15, kHidden}})),
    in_style(KAVRA, "spr_KAVRA_vorgojr_shell_outside", moving(16),
             through(young, {{0, kHidden}, {12, kJumps}, {15, kStands}})),
    in_style(KAVRA, "spr_KAVRA_vorgojr_dead", moving(4), dying),
};

}  // namespace
}  // namespace art
