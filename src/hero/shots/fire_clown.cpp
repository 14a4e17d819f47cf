#include "hero/shots/fire_clown.h"

#include "core/parents/blockparent.h"
#include "core/parents/enemyparent.h"
#include "core/parents/score.h"
#include "core/parents/surroundings.h"
#include "core/words/helpers.h"
#include "core/words/styles.h"
#include "engine/world/reals.h"
#include "hero/hero.h"
#include "mounts/ridden/clown_explotion.h"

namespace {

constexpr double kAnimation = 0.2, kKavraAnimation = 0.3;
constexpr double kTurn = 12;   // degrees a frame, in Kavra
constexpr double kAhead = 12;  // where it blows up

}  // namespace

void Fire_clown_small::step() {
  Fireball::step();
  gravity = 0;
}

void Fire_clown::create() {
  Fireball::create();
  if (gone()) return;
  sprite = by_style(spr<"spr_ORVO_fire_clown">, spr<"spr_TESK_fire_clown_big">,
                    spr<"spr_fire_clown_big">, spr<"spr_KAVRA_fire_clown">);
  frame_speed = by_style(kAnimation, kKavraAnimation);
  snd<"snd_clown_fire">.restart();
}

void Fire_clown::step() {
  const Instance* gate = world.touching(gate_against(hspeed), box(), Exactly::box, this);
  if (gate || touching_any(*this, kSolids, box())) return burst();
  if (global.apariencia == KAVRA) rotacion -= kTurn * sign(hspeed);
  if (::outside_view(*this)) remove(*this);
}

void Fire_clown::burst() {
  if (gone()) return;
  make<Clown_explotion>(x + kAhead * direct, y);
  remove(*this);
}

void Fire_clown::draw(Canvas& canvas) {
  canvas.sprite(sprite, frame, nearest(x), y, {.xscale = double(direct), .angle = rotacion});
}

void Fire_clown::contacts(Contacts<Fire_clown> on) {
  on.touch<Enemyparent>(&Fire_clown::touch_enemy);
  on.touch<Onoffblock>(&Fire_clown::touch_switch);
  on.touch<Thudda>(&Fire_clown::touch_boss);
}

void Fire_clown::touch_enemy(Enemyparent& enemy) {
  if (enemy.hardness >= INVULNERABLE || enemy.is<Tumbrek>()) return burst();
  auto* hero = first<Hero>();
  musicalscale(hero ? hero->hitpoint : kills_, enemy);
  make_puff(x + 8 * direct, y - 2, spr<"spr_spinthump">);
  enemy.die(*this);
}

void Fire_clown::touch_switch(Blockparent& block) {
  if (!block.ready) block.bump_up();
}

void Fire_clown::touch_boss(Physicsparent& boss) {
  boss.stomped(*this);
  burst();
}
