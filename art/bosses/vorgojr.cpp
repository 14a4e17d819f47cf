#include <cmath>
#include <numbers>

#include "art/bosses/brute.h"
#include "art/bosses/hide.h"
#include "art/enemies/parts.h"

// The young boss. His stove is still a teapot, and he has one milk tusk.
namespace art {
namespace {

constexpr double kGround = 31, kMiddle = 16;

// `turn` goes once around it from 0 to 1: 0 has the spout at the left.
Figure pot(double x, double y, double size, double turn, double steam, int frame) {
  const double angle = turn * 2 * std::numbers::pi, aside = std::cos(angle);
  const bool spout_behind = std::sin(angle) < 0.1;
  Figure spout, handle, f;
  spout.curve(kCopper, {x - 4 * aside, y + 2}, {x - 9 * aside, y + 2}, {x - 8 * aside, y - 6}, 1.8,
              0.9);
  handle.ring(kCoin, x + 6 * aside, y + 0.6, 1 + 3 * std::abs(aside), 3.8, 1.5);
  if (steam > 0.5)
    for (int puff : {0, 1})
      f.circle(kWhite, x - 8 * aside - puff * 2.4 + frame % 2, y - 8.4 - puff * 3,
               1.2 + puff * 0.6);
  f.add(spout_behind ? spout : handle);
  f.circle(kCoin, x, y - 6.8 * size, 1.4)
      .ellipse(kCopper, x, y, 6.4 * size, 5.8 * size)
      .ellipse(kCopper, x, y - 4.7 * size, 3.8 * size, 1.3);
  f.limb(kCoin, x - 5.4 * size, y + 1, x + 5.4 * size, y + 1, 0.7).soft();
  return std::abs(aside) > 0.9 ? f.add(handle) : f.add(spout_behind ? handle : spout);
}

Figure head(double x, double y, const Brute& pose) {
  const double open = pose.jaw * 3.4;
  Figure f;
  f.curve(kBone, {x - 1.6, y - 3.6}, {x - 4.4, y - 6.4}, {x - 1.6, y - 8.4}, 1.5, 0.6);
  f.ellipse(kHide, x + 2, y + 2.8 + open, 3.8, 2);
  if (open > 1) f.ellipse(kCoals, x + 2.6, y + 2 + open / 2, 3, 0.8 + open / 2).tone(0.75);
  f.circle(kHide, x, y, 5.2).ellipse(kHide, x + 3, y + 1.8, 3.6, 2.4).soft();
  f.limb(kBone, x + 3, y + 3 + open, x + 4, y + 0.4 + open, 1.1, 0.6);
  f.turn(pose.look, x, y);
  const double left = std::round(x), top = std::round(y - 2);
  if (pose.dazed > 0.5) return f.dot(kDark, 0, left, top + 1, 3).dot(kDark, 0, left + 1, top, 1, 3);
  return f.dot(kCoin, 4, left, top, 3, 3)
      .dot(kDark, 0, left + 1, top + 1, 2, 2)
      .dot(kDark, 0, left - 1, top - 1, 3);
}

Figure cub(const Brute& pose, int frame) {
  const bool walks = pose.way >= 0;
  const double up = pose.rise + (walks ? 0.9 * rise(pose.way) : 0), in = pose.hidden;
  const double size = std::lerp(1, 1.08, in);
  const double xpot = std::lerp(12.4, kMiddle, in), ypot = std::lerp(21.4 - up, 24.2, in);
  Figure f;
  if (in < 0.9) {
    const double tucked = pose.legs + in * 5;
    for (double late : {0.5, 0.0}) {
      const Foot step = walks ? foot(pose.way + late) : Foot{late > 0 ? -0.4 : 0.4, 0};
      const double x = kMiddle + (late > 0 ? -2.6 : 3.4) + step.reach * 2.4;
      const double y = kGround - 2 - step.lift * 2.4 - tucked;
      f.limb(kHide, std::lerp(kMiddle + 1.4, x, 0.5), 26 - up, x, y, 2.1);
      f.limb(kHide, x, y, x + 2, y + 0.2, 1.9).soft();
    }
  }
  const Figure kettle = pot(xpot, ypot, size, 0, pose.heat, frame);
  const double xhead = std::lerp(20.4 + pose.lean, xpot, in),
               yhead = std::lerp(16.6 - up, ypot, in);
  const Figure skull = head(xhead, yhead, pose).scale(1 - 0.5 * in, 1 - 0.5 * in, xhead, yhead);
  if (in > 0.4) return in < 0.9 ? f.add(skull).add(kettle) : f.add(kettle);
  f.add(kettle)
      .ellipse(kHide, 18.4 + pose.lean * 0.4, 24.6 - up, 4.2, 4.4)
      .ellipse(kSand, 20 + pose.lean * 0.5, 25.4 - up, 2.3, 2.9)
      .soft();
  const double swing = walks ? foot(pose.way).reach : 0, raised = pose.arms;
  const Point shoulder{17.6 + pose.lean * 0.6 - 2 * raised, 23.4 - up},
      hand{std::lerp(20 + swing, 11, raised), std::lerp(26.6, 10.6, raised) - up},
      elbow{(shoulder.x + hand.x) / 2 - 4 * raised, (shoulder.y + hand.y) / 2 + raised};
  const Figure arm = Figure().path(kHide, {shoulder, elbow, hand}, 1.7, 2);
  // Raised, it is behind his head.
  return raised > 0.5 ? f.add(arm).add(skull) : f.add(skull).add(arm);
}

constexpr Brute kStands{}, kInhales{.rise = 0.6, .lean = -1.4, .look = 14, .heat = 1},
    kSpits{.rise = -0.6, .lean = 1.6, .look = -6, .jaw = 1, .heat = 1},
    kCrouches{.rise = -2.6, .lean = 1.4, .look = -8},
    kJumps{.rise = 1, .lean = 1, .look = 8, .jaw = 0.3, .arms = 1, .legs = 1.4},
    kDrops{.rise = 1, .look = -14, .jaw = 0.6, .heat = 1, .arms = 1, .legs = 3.4},
    kSwings{.rise = 0.4, .lean = -1, .look = 8, .arms = 1}, kThrows{.lean = 2, .arms = 0.3},
    kDazed{.look = 16, .jaw = 0.5, .arms = 0.7, .dazed = 1}, kHidden{.hidden = 1};

// He turns in his pot until one sees only copper.
Figure whirling(Style style, int frame) {
  const double turn = frame / (style == KAVRA ? 8.0 : 4.0);
  return pot(kMiddle, 24.2, 1.08, turn, 1, frame);
}
Figure dying(Style, int frame) {
  return cub({.way = frame / 4.0, .look = 20, .jaw = 0.7, .arms = 1, .legs = 1, .dazed = 1}, frame);
}
Figure hurting(Style, int frame) {
  Brute pose = kDazed;
  pose.lean = frame / 2 % 2 ? 1.2 : -1.2;
  Figure f = cub(pose, frame);
  for (int i = 0; i < 3; ++i) {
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
    const double angle = 2 * std::numbers::pi * i / kTongues;
    f.curve(kCoals, {8, 8}, {8 + 5 * std::cos(angle), 8 + 5 * std::sin(angle)},
            {8 + 6 * std::cos(angle + 0.6), 8 + 6 * std::sin(angle + 0.6)}, 2.4, 0.6);
  }
  return f.circle(kCoals, 8, 8, 3.8).soft().circle(kCoin, 8, 8, 2.2).soft();
}

constexpr Frame moving(int frames, int kavra = 0) {
  return {.width = 32,
          .height = 32,
          .xorigin = 16,
          .yorigin = 16,
          .frames = frames,
          .kavra_frames = kavra,
          .box = {9, 13, 22, 31}};
}
constexpr Frame kPot{.width = 32,
                     .height = 32,
                     .xorigin = 16,
                     .yorigin = 16,
                     .frames = 4,
                     .kavra_frames = 8,
                     .box = {9, 17, 22, 31}};
const Drawing walking = in_stride([](double way) { return cub({.way = way}, 0); });
const std::vector<Style> kOlder{ORVO, TESK, PELK};

const Pictures pictures = {
    in_all_styles("vorgojr_walk", moving(kStride, kSmoothStride), walking),
    placeholder("spr_vorgojr_res", moving(kStride, kSmoothStride), walking),
    in_all_styles("vorgojr_shell", kPot, whirling),
    one_sheet("spr_vorgojr_fireball", {.width = 16, .height = 16, .xorigin = 8, .yorigin = 8},
              spit),

    in_styles(kOlder, "vorgojr_fire", moving(4),
              poses(cub, {kInhales, kInhales, kInhales, kSpits})),
    in_styles(kOlder, "vorgojr_jump", moving(1), poses(cub, {kJumps})),
    in_styles(kOlder, "vorgojr_groundpount", moving(2), poses(cub, {kCrouches, kDrops})),
    in_styles(kOlder, "vorgojr_hammer", moving(3), poses(cub, {kSwings, kSwings, kThrows})),
    in_styles(kOlder, "vorgojr_dead", moving(4), dying),

    // As with the great one, frames of these drive him.
    in_style(KAVRA, "spr_KAVRA_vorgojr_fire", moving(18),
             through(cub, {{0, kStands},
                           {6, kInhales},
                           {8, kInhales},
                           {11, kSpits},
                           {13, kSpits},
                           {18, kStands}})),
    in_style(KAVRA, "spr_KAVRA_vorgojr_jump", moving(26),
             through(cub, {{0, kStands},
                           {7, kCrouches},
                           {12, kCrouches},
                           {14, kJumps},
                           {16, kJumps},
                           {18, kCrouches},
                           {25, kStands}})),
    in_style(KAVRA, "spr_KAVRA_vorgojr_groundpount", moving(13),
             through(cub, {{0, kJumps}, {5, kInhales}, {8, kInhales}, {11, kDrops}, {13, kDrops}})),
    in_style(KAVRA, "spr_KAVRA_vorgojr_hammer", moving(12),
             through(cub, {{0, kStands}, {5, kSwings}, {8, kThrows}, {12, kStands}})),
    in_style(KAVRA, "spr_KAVRA_vorgojr_fly", moving(1), poses(cub, {kJumps})),
    in_style(KAVRA, "spr_KAVRA_vorgojr_hurt", moving(12), hurting),
    in_style(KAVRA, "spr_KAVRA_vorgojr_shell_inside", moving(16),
             through(cub, {{0, kDazed}, {15, kHidden}})),
    in_style(KAVRA, "spr_KAVRA_vorgojr_shell_outside", moving(16),
             through(cub, {{0, kHidden}, {12, kJumps}, {15, kStands}})),
    in_style(KAVRA, "spr_KAVRA_vorgojr_dead", moving(4), dying),
};

}  // namespace
}  // namespace art
