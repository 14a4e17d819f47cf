#include "hero/shots/kest_arrow.h"

#include <algorithm>

#include "core/parents/blockparent.h"
#include "core/parents/enemyparent.h"
#include "core/parents/holdparent.h"
#include "core/parents/score.h"
#include "core/parents/surroundings.h"
#include "core/remains/enemy_dead.h"
#include "core/words/helpers.h"
#include "engine/world/reals.h"
#include "hero/pelto.h"
#include "hero/pelto_moves.h"
#include "hero/shots/hits.h"
#include "items/effects/effects.h"

namespace {

constexpr double kDraws = 0.2;
constexpr double kEffectBelow = 16;

constexpr double kForce = 6.5, kWaterForce = 2;
constexpr int kStraight = 15, kStraightInWater = 20;  // frames before it slows down
constexpr double kAngles[] = {60, 0, -30};            // by aim
struct Air {
  double gravity, fastest, loss;
};
constexpr Air kAir{0.18, 4, 0.05}, kWater{0.02, 1, 0.01};
constexpr double kDepth = 4;
constexpr double kLost = 128;  // px around the view

}  // namespace

void Kest_arrow_anim::create() { begin(spr<"spr_ORVO_kest_arrow_anim">, kDraws); }

bool Kest_arrow_anim::lasts(const Pelto& hero) const {
  return global.powerup == COSTUME && hero.arrow > 0;
}

void Kest_arrow_anim::animation_end() {
  ready_arrow = true;
  remove(*this);
}

void Kest_arrow_anim::removed() {
  Stand_in::removed();
  snd<"snd_ORVO_kest_charge2">.restart();
  auto* hero = first<Pelto>();
  if (hero == nullptr || changing_form()) return;
  hero->arrow_ready = ready_arrow;
  if (!exists<Effect_kest>()) make<Effect_kest>(hero->x, hero->y + kEffectBelow);
}

// --- The arrow -------------------------------------------------------------------------------

void Kest_arrow::create() {
  sprite = spr<"spr_ORVO_kest_arrow">;
  frame_speed = 0;
  snd<"snd_ORVO_kest_guard">.restart();
  const auto* hero = first<Pelto>();
  alarm[0] = 1;
  alarm[1] = hero && hero->isswim ? kStraightInWater : kStraight;
}

void Kest_arrow::alarm0() {
  const auto* hero = first<Pelto>();
  bool slow = (hero && hero->isswim) || night_sky();
  double up = kAngles[type - 1];
  add_motion(slow ? kWaterForce : kForce, direct > 0 ? up : 180 - up);
}

void Kest_arrow::step() {
  swimming = floating_theme() || (swimming_water() && below_surface(y, kDepth));
  const Air& air = swimming ? kWater : kAir;
  gravity = air.gravity;
  vspeed = std::min<double>(vspeed, air.fastest);
  if (hspeed != 0 || vspeed != 0) angle = direction();
  if (ready) hspeed = approach(hspeed, 0, air.loss);
  Box far = world.view().grown(kLost);
  if ((deadly_liquid() && below_surface(y)) || !far.touches({x, y, x, y})) remove(*this);
}

void Kest_arrow::draw(Canvas& canvas) {
  canvas.sprite(sprite, frame, nearest(x), y, {.angle = angle});
}

void Kest_arrow::glance_off() {
  if (gone()) return;
  snd<"snd_ORVO_kest_guardbullet">.restart();
  auto& falling = make<Enemy_dead>(x, y);
  falling.sprite = sprite;
  falling.hspeed = -direct;
  falling.girar = falling.rot_max = true;
  remove(*this);
}

void Kest_arrow::spark_out() {
  if (gone()) return;
  snd<"snd_ORVO_kest_guardbullet">.restart();
  make_puff(x, y, spr<"spr_boltspark">);
  remove(*this);
}

void Kest_arrow::contacts(Contacts<Kest_arrow> on) {
  on.touch<Kest_bomb>(&Kest_arrow::touch_bomb);
  on.touch<Enemyparent_held>(&Kest_arrow::touch_carried);
  on.touch<Enemyparent>(&Kest_arrow::touch_enemy);
  on.touch<Blockparent>(&Kest_arrow::touch_block);
  on.touch<Block_pow_hold>(&Kest_arrow::touch_shock_block);
  on.touch<Physicssolid>(&Kest_arrow::touch_solid);
  on.touch<Solid>(&Kest_arrow::touch_solid);
  on.touch<Bullezorb_base>(&Kest_arrow::touch_solid);
  on.touch<Spike_ball>(&Kest_arrow::touch_solid);
  on.touch<Spring_land>(&Kest_arrow::touch_solid);
  on.touch<Solidtop>(&Kest_arrow::touch_top);
  on.touch<Onewaygate_bottom>(&Kest_arrow::touch_gate_above);
  on.touch<Onewaygate_left>(&Kest_arrow::touch_left_gate);
  on.touch<Onewaygate_right>(&Kest_arrow::touch_right_gate);
}

void Kest_arrow::touch_bomb(Holdparent& bomb) {
  bomb.flipped(*this);
  spark_out();
}

void Kest_arrow::touch_carried(Holdparent& carried) {
  carried.is<Pyrrot_hold>() ? carried.flipped(*this) : carried.die(*this);
  spark_out();
}

void Kest_arrow::touch_enemy(Enemyparent& enemy) {
  if (enemy.is<Grinder>() || enemy.hardness >= INVULNERABLE || !enemy.visible) return glance_off();
  if (enemy.is<Pyrrot>()) {
    sound_kick().restart();
    heat_cooker(enemy);
    return glance_off();
  }
  if (enemy.is<Hubbetbeetle>())
    sound_kick().restart();
  else
    knock_out(enemy, *this);
  spark_out();
}

void Kest_arrow::touch_block(Blockparent& block) {
  if (!block.ready) block.bump_by_head();
  glance_off();
}

void Kest_arrow::touch_shock_block(Instance& block) {
  strike(block);
  glance_off();
}

// It passes up through platforms and lands on them: before this frame it was still above.
void Kest_arrow::touch_top(Instance& top) {
  if (!top.is<Solidphy>() && vspeed > 0 && less(y - vspeed, top.y)) glance_off();
}

void Kest_arrow::touch_gate_above(Instance&) {
  if (vspeed < 0) glance_off();
}
void Kest_arrow::touch_left_gate(Instance&) {
  if (hspeed > 0) glance_off();
}
void Kest_arrow::touch_right_gate(Instance&) {
  if (hspeed < 0) glance_off();
}
