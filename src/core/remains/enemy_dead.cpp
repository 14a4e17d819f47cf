#include "core/remains/enemy_dead.h"

#include <algorithm>

#include "core/parents/surroundings.h"
#include "core/remains/impact.h"
#include "core/words/global.h"
#include "core/words/helpers.h"
#include "engine/world/reals.h"

namespace {

constexpr double kLaunch = 4, kHighLaunch = 5, kNoLaunch = 0.1;
constexpr double kSlowdown = 2.5;  // of the launch in liquids
constexpr double kGravity = 0.2, kCap = 4;
constexpr double kHangingGravity = 0.1, kHangingCap = 1;
constexpr double kLiquidGravity = 0.02, kLiquidCap = 1;
constexpr double kSpin = 16, kFastSpin = 24, kLiquidSpin = 6, kSpinLoss = 0.01;
constexpr double kEntry = -4, kExit = 6;  // of its lower edge: px below, px above the surface
constexpr double kFloatDepth = 16, kLostDepth = 32;
constexpr double kLostBelowView = 248;
constexpr int kImpactFrames = 120;
constexpr double kDepth = -8, kFrozenDepth = -5;

// What does not pop up.
constexpr Sprite kFlat[] = {spr<"spr_ORVO_cannonball">,
                            spr<"spr_TESK_cannonball">,
                            spr<"spr_cannonball">,
                            spr<"spr_gigazorb">,
                            spr<"spr_bulletzorb">,
                            spr<"spr_TESK_bulletzorb">,
                            spr<"spr_ORVO_bulletzorb">,
                            spr<"spr_bulletzorb_red">,
                            spr<"spr_TESK_bulletzorb_red">,
                            spr<"spr_ORVO_bulletzorb_red">,
                            spr<"spr_calamar">,
                            spr<"spr_TESK_calamar">,
                            spr<"spr_ORVO_calamar">,
                            spr<"spr_KAVRA_calamar">,
                            spr<"spr_ORVO_kest_arrow">};
constexpr Sprite kHigh[] = {spr<"spr_flarn">, spr<"spr_TESK_flarn">, spr<"spr_ORVO_flarn">,
                            spr<"spr_KAVRA_vorgojr_dead">};

}  // namespace

void Enemy_dead::create() {
  frame_speed = 0;
  depth = kDepth;
  alarm[0] = 1;
}

void Enemy_dead::removed() {
  if (!dead_boss || global.bg_level == "castle" || global.bg_level == "forest") return;
  shake_from_below(kImpactFrames);
}

void Enemy_dead::alarm0() {
  double speed = shows_one_of(*this, kFlat)   ? kNoLaunch
                 : shows_one_of(*this, kHigh) ? kHighLaunch
                                              : kLaunch;
  swimming = is_swum(bottom(), kEntry);
  vspeed = -(wades() ? speed / kSlowdown : speed);
}

void Enemy_dead::step() {
  depth = exists<Pelto_transform2>() ? kFrozenDepth : kDepth;
  meet_liquid();
  if (girar) spin();
  rot_speed = std::max(rot_speed - kSpinLoss, 1.0);
  fall();
  if (gone()) return;
  if (modo_lava) hspeed = 0;
  double speed = std::abs(hspeed);
  if (speed > 1 && speed < 2) hspeed = sign(hspeed);
}

void Enemy_dead::meet_liquid() {
  if (above_surface(bottom(), kExit)) modo_lava = false;
  sink_in(*this, modo_lava);
  swimming = is_swum(bottom(), kEntry);
}

void Enemy_dead::spin() {
  double speed = rot_max ? kFastSpin : wades() ? kLiquidSpin * rot_speed : kSpin;
  angle -= speed * sign(hspeed);
}

void Enemy_dead::fall() {
  bool falls = vspeed > 0, hangs = falls && direct_y == -1;
  gravity = wades() ? kLiquidGravity : hangs ? kHangingGravity : kGravity;
  if (!falls) return;
  vspeed = std::min<double>(vspeed, wades() ? kLiquidCap : hangs ? kHangingCap : kCap);
  if (wades()) sink_with_surface(*this, kFloatDepth);
  if (more(y, world.view().top + kLostBelowView) ||
      (deadly_liquid() && below_surface(y, kLostDepth)))
    remove(*this);
}

void Enemy_dead::draw(Canvas& canvas) {
  canvas.sprite(sprite, frame, x, y,
                {.xscale = scale * direct, .yscale = scale * direct_y, .angle = angle});
}

Enemy_dead& leave_corpse(const Physicsparent& victim, const Instance& hitter, double x, double y) {
  auto& corpse = make<Enemy_dead>(x, y);
  corpse.girar = true;
  if (victim.dead_h)
    make_puff(x, y - 5, spr<"spr_spinthump">);
  else
    corpse.hspeed = away_from(hitter, victim);
  return corpse;
}

Corpse sheet_corpse(Sprite sheet, int direct, double below) {
  return {sheet, double(global.apariencia), direct, below};
}

Enemy_dead& leave_corpse(const Physicsparent& victim, const Instance& hitter, const Corpse& look) {
  Enemy_dead& corpse = leave_corpse(victim, hitter, victim.x, victim.y + look.below);
  corpse.sprite = look.sprite;
  corpse.frame = look.frame;
  corpse.direct = look.direct;
  return corpse;
}
