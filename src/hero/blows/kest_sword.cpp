#include "hero/blows/kest_sword.h"

#include "core/parents/blockparent.h"
#include "core/parents/enemyparent.h"
#include "core/parents/surroundings.h"
#include "core/words/global.h"
#include "core/words/helpers.h"
#include "engine/world/reals.h"
#include "hero/pelto.h"
#include "hero/pelto_moves.h"
#include "hero/shots/hits.h"

namespace {

constexpr double kAnimation = 0.5;
constexpr Sound kHit = snd<"snd_ORVO_kest_dead_enemigo">, kThump = snd<"snd_TESK_granth_original">;
constexpr double kPush = 1, kKnockBack = 2;
constexpr double kTip = 3;

constexpr int kLastThrust = 4;  // the frame on which he falls
constexpr int kThumpPause = 10;
constexpr double kBounce = 4, kSwimmingBounce = 1.5;
constexpr double kSparkBelow = 34;
constexpr double kPoint = 32, kGrinderTop = 16;  // he has to come from above

// Stone and iron: the sword does not get through.
bool is_blunt(const Enemyparent& enemy) { return enemy.is<Granth>() || enemy.is<Tumbrek>(); }

// 1 or -1: where something that rolls into the hero pushes him. 0: it rolls elsewhere.
double way_of_push(const Pelto& hero, const Instance& ball) {
  double side = sign(hero.x - ball.x);
  return ball.hspeed * side > 0 ? side : 0;
}

void knock_back(Pelto& hero, double way) {
  hero.hspeed = kKnockBack * way;
  hero.end_dash();
}

}  // namespace

// --- The slash -------------------------------------------------------------------------------

void Kest_atack::create() {
  begin(spr<"spr_ORVO_kest_atack">, kAnimation);
  snd<"snd_ORVO_kest_sword">.play();
}

bool Kest_atack::lasts(const Pelto& hero) const {
  return global.powerup == COSTUME && hero.holding == Pelto::FREE;
}

void Kest_atack::strike_block(Blockparent& block) { block.bump_by_head(); }

void Kest_atack::contacts(Contacts<Kest_atack> on) {
  on.touch<Block_pow_hold>(&Kest_atack::touch_shock_block);
  on.touch<Spike_ball>(&Kest_atack::touch_ball);
}

void Kest_atack::touch_enemy(Enemyparent& enemy) {
  if (enemy.is<Tumbrek>()) return touch_ball(enemy);
  if (enemy.hardness < INVULNERABLE && enemy.vspeed >= 0) strike(enemy, *this, kHit);
}

void Kest_atack::touch_shock_block(Instance& block) { strike(block); }

void Kest_atack::touch_ball(Instance& ball) {
  auto* hero = first<Pelto>();
  if (double way = hero ? way_of_push(*hero, ball) : 0) hero->hspeed = kPush * way;
}

// --- The thrust ------------------------------------------------------------------------------

void Kest_down_atack::create() {
  begin(spr<"spr_ORVO_kest_down_atack">, kAnimation);
  ready_boss = true;  // bosses take the thrust itself
  remove_all<Kest_atack>();
}

bool Kest_down_atack::lasts(const Pelto& hero) const {
  return global.powerup == COSTUME && hero.down_atack > 0;
}

void Kest_down_atack::follow(Pelto& hero) {
  Spinner::follow(hero);
  y += hero.vspeed;
}

void Kest_down_atack::step() {
  Spinner::step();
  if (!gone()) floor_thump(*first<Pelto>());
}

void Kest_down_atack::animation_end() {
  frame = kLastThrust;
  frame_speed = 0;
}

void Kest_down_atack::floor_thump(const Pelto& hero) {
  Box feet = box();
  feet.top = feet.bottom - 1;
  feet.bottom += 1;
  if (time || at_most(hero.vspeed, 1) || !floor_under(hero, kFloors, feet)) return;
  kThump.restart();
  time = true;
  alarm[0] = kThumpPause;
}

void Kest_down_atack::bounce() {
  auto* hero = first<Pelto>();
  if (hero == nullptr) return;
  hero->vspeed = hero->isswim ? -kSwimmingBounce : -kBounce;
  hero->stomp_bounce();
  hero->end_thrust();
}

void Kest_down_atack::bounce_off() {
  kHit.restart();
  make_puff(x, y + kSparkBelow, spr<"spr_boltspark">);
  bounce();
}

void Kest_down_atack::contacts(Contacts<Kest_down_atack> on) {
  on.touch<Block_pow_hold>(&Kest_down_atack::touch_shock_block);
  on.touch<Spike_ball>(&Kest_down_atack::touch_ball);
}

void Kest_down_atack::strike_block(Blockparent& block) {
  block.bump_down();
  bounce();
}

void Kest_down_atack::touch_enemy(Enemyparent& enemy) {
  bool soft = enemy.hardness < INVULNERABLE || enemy.is<Gigazorb>();
  if (soft && !enemy.is<Grinder>() && enemy.visible) return slay(enemy, *this, kHit);
  if (is_blunt(enemy) || (enemy.is<Grinder>() && more(enemy.y - kGrinderTop, y + kPoint)))
    bounce_off();
}

void Kest_down_atack::touch_shock_block(Instance& block) { strike(block); }

// --- The dash --------------------------------------------------------------------------------

void Kest_dash_atack::create() {
  begin(spr<"spr_ORVO_kest_dash_atack">, kAnimation);
  ready_boss = true;  // bosses take the dash itself
}

void Kest_dash_atack::removed() {
  Spinner::removed();
  auto* hero = first<Pelto>();
  if (hero && !changing_form()) hero->end_dash();
}

bool Kest_dash_atack::lasts(const Pelto& hero) const {
  return global.powerup == COSTUME && hero.dash_atack > 0;
}

void Kest_dash_atack::step() {
  Spinner::step();
  if (!gone()) wall_knockback(*first<Pelto>());
}

// The sword's tip comes first.
void Kest_dash_atack::wall_knockback(Pelto& hero) {
  if (hero.hspeed == 0) return;
  Box reach = box();
  double way = sign(hero.hspeed), tip = way > 0 ? reach.right - kTip - 1 : reach.left + kTip;
  Box ahead{tip, reach.top + 4, tip + 1, reach.bottom - 4};
  const Instance* gate = world.touching(gate_against(way), ahead, Exactly::box, this);
  bool own_shield = gate && (gate->is<Shield_left>() || gate->is<Shield_right>());
  if ((gate == nullptr || own_shield) && !touching_any(*this, kSolidWalls, ahead)) return;
  kThump.restart();
  knock_back(hero, -way);
}

void Kest_dash_atack::recoil() {
  if (auto* hero = first<Pelto>()) knock_back(*hero, -hero->direct);
}

void Kest_dash_atack::draw(Canvas& canvas) {
  if (!exists<Kest_atack>()) Spinner::draw(canvas);
}

void Kest_dash_atack::strike_block(Blockparent& block) { block.bump_by_head(); }

void Kest_dash_atack::contacts(Contacts<Kest_dash_atack> on) {
  on.touch<Block_pow_hold>(&Kest_dash_atack::touch_shock_block);
  on.touch<Spike_ball>(&Kest_dash_atack::touch_ball);
}

void Kest_dash_atack::touch_enemy(Enemyparent& enemy) {
  if (is_blunt(enemy)) {
    auto* hero = first<Pelto>();
    double side = hero ? sign(hero->x - enemy.x) : 0;
    if (side != 0 && hero->hspeed * side < 0) knock_back(*hero, side);
  } else if (enemy.hardness < INVULNERABLE && enemy.visible) {
    slay(enemy, *this, kHit);
  }
}

void Kest_dash_atack::touch_shock_block(Instance& block) { strike(block); }

void Kest_dash_atack::touch_ball(Instance& ball) {
  auto* hero = first<Pelto>();
  if (double way = hero ? way_of_push(*hero, ball) : 0) knock_back(*hero, way);
}
