#include "hero/shots/superball.h"

#include <cmath>

#include "core/parents/blockparent.h"
#include "core/parents/enemyparent.h"
#include "core/parents/score.h"
#include "core/parents/surroundings.h"
#include "core/words/exceptions.h"
#include "core/words/helpers.h"
#include "engine/world/reals.h"
#include "hero/shots/hits.h"
#include "mounts/carried/enemyparent_held.h"

namespace {

constexpr double kRise = 2;
constexpr int kLife = 200, kDotEvery = 2;
constexpr double kCookerRise = -2;

struct Cruise {
  double speed, loss;
};
constexpr Cruise kAir{2, 0.05}, kWater{1, 0.08};

constexpr auto kWalls = families<Solid, Bullezorb_base, Muncher, Cannon>;
constexpr auto kGround = families<Solidtop, Muncher, Cannon>;
constexpr auto kCeilings = families<Solid, Muncher, Cannon>;
constexpr double kFirstAlpha = 0.9, kFade = 0.04;

}  // namespace

void Superball::create() {
  sprite = spr<"spr_ORVO_superball">;
  frame_speed = 0;
  vspeed = kRise;
  snd<"snd_fireball">.play();
  alarm[0] = kLife;
  alarm[1] = kDotEvery;
  if (touching<Solid>(box())) burst();
}

void Superball::alarm0() {
  make_puff(x + 2, y - 6);
  remove(*this);
}

void Superball::alarm1() {
  make<Superball_trail>(x, y);
  alarm[1] = kDotEvery;
}

void Superball::burst() {
  if (gone()) return;
  snd<"snd_bump">.play();
  make_puff(x - 12, y - 12);
  remove(*this);
}

void Superball::step() {
  if (exists<Deadpelto>()) return burst();
  Box now = box();
  double side = (hspeed > 0 ? now.right : now.left) + hspeed;
  if (bounces({side, now.top, side, now.bottom}, kWalls, gate_against(hspeed), Turn::across))
    hspeed = -hspeed;
  if (gone()) return;

  bool falls = vspeed > 0;
  double edge = (falls ? now.bottom : now.top) + vspeed;
  Box row{now.left, edge, now.right, edge};
  if (falls ? bounces(row, kGround, kNoKind, Turn::up_or_down)
            : bounces(row, kCeilings, ::kind<Onewaygate_bottom>, Turn::up_or_down))
    vspeed = -vspeed;
  if (gone()) return;

  if (vspeed > 0 && meeting<Slopeparent>(hspeed, vspeed)) {
    hspeed = -hspeed;
    vspeed = -vspeed;
  }
  slow_down();
  if (::outside_view(*this)) remove(*this);
}

// The on/off switch turns, and that ends it.
bool Superball::bounces(const Box& ahead, Families walls, KindId gate, Turn turn) {
  Instance* closed = gate == kNoKind ? nullptr : world.touching(gate, ahead, Exactly::box, this);
  if (turn == Turn::across) wobble(closed);
  if (closed == nullptr && !touching_any(*this, walls, ahead)) return false;
  auto* block = as<Blockparent>(world.touching(::kind<Onoffblock>, ahead, Exactly::box, this));
  if (block == nullptr || block->ready) return true;
  block->bump_up();
  burst();
  return false;
}

void Superball::slow_down() {
  const Cruise& cruise = slow_theme() ? kWater : kAir;
  if (more(std::abs(hspeed), cruise.speed))
    hspeed = approach(hspeed, cruise.speed * sign(hspeed), cruise.loss);
}

void Superball::contacts(Contacts<Superball> on) {
  on.touch<Enemyparent>(&Superball::touch_enemy);
  on.touch<Pyrrot_hold>(&Superball::touch_cooker);
  on.touch<Enemyparent_held>(&Superball::touch_carried);
  on.touch<Block_pow_hold>(&Superball::touch_shock_block);
  on.touch<Pswitch>(&Superball::touch_switch);
}

void Superball::touch_enemy(Enemyparent& enemy) {
  if (enemy.is<Grinder>() || !enemy.visible || enemy.hardness >= GHOSTLY) return;
  if (enemy.is_exactly<Pyrrot>()) {
    sound_kick().restart();
    award_over(enemy, 0);
    enemy.stomped(*this);  // it is lit
  } else if (enemy.hardness == SOFT && !spares(BALL_PROOF, enemy)) {
    knock_out(enemy, *this, snd<"snd_TESK_kick">);
  }
  burst();
}

void Superball::touch_carried(Holdparent& carried) {
  if (static_cast<Enemyparent_held&>(carried).hardness < INVULNERABLE)
    knock_out(carried, *this, snd<"snd_TESK_kick">);
  burst();
}

void Superball::touch_cooker(Instance& cooker) {
  snd<"snd_TESK_kick">.restart();
  push_cooker(*this, cooker, kCookerRise);
  burst();
}

void Superball::touch_shock_block(Instance& block) {
  strike(block);
  burst();
}

void Superball::touch_switch(Instance& coin_switch) {
  if (!comes_from_above(*this, coin_switch)) return;
  strike(coin_switch);
  burst();
}

void Superball_trail::create() {
  sprite = spr<"spr_ORVO_superball_trail">;
  frame_speed = 0;
  alpha = kFirstAlpha;
}

void Superball_trail::step() {
  if (at_most(alpha, 0)) return remove(*this);
  alpha -= kFade;
}
