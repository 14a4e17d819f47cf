#include "hero/shots/fireball.h"

#include "core/parents/blockparent.h"
#include "core/parents/enemyparent.h"
#include "core/parents/holdparent.h"
#include "core/parents/score.h"
#include "core/parents/surroundings.h"
#include "core/words/exceptions.h"
#include "core/words/helpers.h"
#include "core/words/sound_pickers.h"
#include "core/words/styles.h"
#include "engine/world/reals.h"
#include "hero/shots/hits.h"
#include "items/blocks/icecoin.h"

namespace {

constexpr double kHop = -2.2;
constexpr double kAnimation = 0.15, kKavraAnimation = 0.3;
constexpr int kTrailEvery = 5;
constexpr double kHalfPuff = 8;
constexpr double kThawReach = 2;
constexpr double kCookerRise = -1.5;

}  // namespace

void Fireball::create() {
  sound_fireball().restart();
  ignite();
}

void Fireball::ignite() {
  bool modern = global.apariencia == KAVRA;
  sprite = in_style<"fireball">();
  frame_speed = modern ? kKavraAnimation : kAnimation;
  if (modern) alarm[0] = kTrailEvery;
  if (starts_in_wall()) burst();
}

void Fireball::alarm0() {
  make_puff(x - kHalfPuff, y, spr<"spr_KAVRA_fireparticle">);
  alarm[0] = kTrailEvery;
}

void Fireball::land() {
  vspeed = kHop;
  y -= 1;
}

bool Fireball::thaw_coins() {
  std::vector<Instance*> coins;
  world.touching_all(::kind<Icecoin>, box().grown(kThawReach), this, coins);
  for (Instance* coin : coins) static_cast<Icecoin*>(coin)->thaw();
  return !coins.empty();
}

void Fireball::burst() {
  if (gone()) return;
  sound_bump().restart();
  go_out();
}

void Fireball::go_out() {
  make_puff(x - kHalfPuff, y, by_style<Sprite>({}, spr<"spr_KAVRA_fireball_destroy">));
  thaw_coins();
  remove(*this);
}

void Fireball::contacts(Contacts<Fireball> on) {
  on.touch<Enemyparent>(&Fireball::touch_enemy);
  on.touch<Pyrrot_hold>(&Fireball::touch_cooker);
  on.touch<Spike_ball>(&Fireball::touch_obstacle);
  on.touch<Onewaygate_left>(&Fireball::touch_left_gate);
  on.touch<Onewaygate_right>(&Fireball::touch_right_gate);
}

void Fireball::touch_enemy(Enemyparent& enemy) {
  if (enemy.is<Grinder>() || !enemy.visible) return;
  bool burns = enemy.hardness < INVULNERABLE && enemy.hardness != HARDER &&
               enemy.stomp != WORTHLESS && !spares(FIREBALL_PROOF, enemy);
  if (enemy.is_exactly<Pyrrot>()) {
    sound_kick().restart();
    award_over(enemy, 0);
    enemy.stomped(*this);  // it is lit
  } else if (burns) {
    knock_out(enemy, *this);
  }
  burst();
}

void Fireball::touch_cooker(Instance& cooker) {
  push_cooker(*this, cooker, kCookerRise);
  burst();
}

void Fireball::touch_left_gate(Instance&) {
  if (hspeed > 0) burst();
}
void Fireball::touch_right_gate(Instance&) {
  if (hspeed < 0) burst();
}

// --- Gold ------------------------------------------------------------------------------------

namespace {

constexpr double kGoldAnimation = 0.4, kSparkAnimation = 0.1;
constexpr int kSparks = 16;
constexpr double kSlowSpark = 0.5, kFastSpark = 1;
constexpr double kBurstBelow = 8;

}  // namespace

void Fireball_b::create() {
  sprite = in_style<"gold_fireball">();
  frame_speed = kAnimation;
  sound_fireball().play();
  if (touching<Solid>(box())) burst();
}

void Fireball_b::burst() {
  if (gone()) return;
  snd<"snd_explode">.play();
  make<Gold_explosion>(x, y + kBurstBelow);
  remove(*this);
}

void Gold_explosion::create() {
  sprite = spr<"spr_gold_explosion">;
  frame_speed = kGoldAnimation;
  for (int i = 0; i < kSparks; ++i) {
    auto& spark = make<Smoke>(x, y);
    spark.sprite = spr<"spr_gold_spark">;
    spark.frame_speed = kSparkAnimation;
    spark.set_motion(i % 2 == 0 ? kSlowSpark : kFastSpark, i * 360.0 / kSparks);
  }
}

void Gold_explosion::contacts(Contacts<Gold_explosion> on) {
  on.touch<Enemyparent>(&Gold_explosion::touch_enemy);
  on.touch<Enemyparent_held>(&Gold_explosion::touch_carried);
  on.touch<Bossparent>(&Gold_explosion::strike);
  on.touch<Muncher>(&Gold_explosion::strike);
  on.touch<Spike_ball>(&Gold_explosion::strike);
  on.touch<Rockparent>(&Gold_explosion::touch_rock);
  on.touch<Blockparent>(&Gold_explosion::touch_block);
}

void Gold_explosion::strike(Physicsparent& victim) { knock_out(victim, *this); }

void Gold_explosion::touch_enemy(Enemyparent& enemy) {
  if (enemy.hardness == SOFT) strike(enemy);
}

void Gold_explosion::touch_carried(Instance& enemy) {
  auto& carried = static_cast<Holdparent&>(enemy);
  if (!carried.held || carried.is<Snow_ball>()) strike(carried);
}

void Gold_explosion::touch_rock(Rockparent& rock) { rock.shatter(); }

void Gold_explosion::touch_block(Blockparent& block) {
  if (block.is<Flipblock>()) {
    make_kind<Coin>(block.x, block.y);
    return remove(block);
  }
  if (block.ready || block.is<Noteblock>()) return;
  if (block.is<Onoffblock>()) {
    if (active) return;
    active = true;
  }
  block.bump_up();
}
