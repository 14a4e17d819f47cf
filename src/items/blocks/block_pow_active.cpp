#include "items/blocks/block_pow_active.h"

#include "core/parents/enemyparent.h"
#include "core/parents/holdparent.h"
#include "core/parents/surroundings.h"
#include "core/program/persistent.h"
#include "core/words/styles.h"
#include "engine/world/chance.h"
#include "items/pickups/coin.h"
#include "items/pickups/coin_pow.h"

namespace {

constexpr double kAnimation = 0.6, kInFront = -6;
constexpr double kReach = 20;  // px beyond the view
constexpr double kDrift = 1;   // of the coins knocked loose, at most
constexpr double kMiddle = 8;  // of the block

bool is_near(const Instance& thing) {
  const Box view = world.view();
  return thing.x > view.left - kReach && thing.x < view.left + World::kViewWidth + kReach &&
         thing.y > view.top - kReach && thing.y < view.top + World::kViewHeight + kReach;
}
bool stands(const Instance& thing) {
  return thing.vspeed == 0 && floor_below(thing, kind<Solidtop>);
}
bool rests(const Instance& thing) { return thing.vspeed == 0; }

void strike(Instance& burst, KindId family, bool (*is_struck)(const Instance&)) {
  for (Instance* found : world.all(family)) {
    if (found->gone() || !is_near(*found) || !is_struck(*found)) continue;
    auto& thing = static_cast<Physicsparent&>(*found);
    thing.dead_h = true;
    thing.die(burst);
  }
}

void strike_enemy(Instance& burst, Enemyparent& enemy) {
  if (!is_near(enemy)) return;
  const bool nightshirt = enemy.is<Espectro>();
  if (enemy.inup == 1 && (enemy.is<Hubbetbeetle>() || enemy.is<Spiny>()))
    return enemy.pow_hit(burst);
  const bool grounded =
      stands(enemy) && enemy.hardness < INVULNERABLE && !enemy.is<Grinder>() && !nightshirt;
  if (!grounded && !(nightshirt && enemy.inup > 0 && enemy.visible)) return;
  enemy.dead_h = true;
  enemy.die(burst);
}

void knock_loose(Instance& coin, int worth) {
  auto& loose = make<Coin_pow>(coin.x, coin.y);
  loose.sprite = coin.sprite;
  loose.frame_speed = coin.frame_speed;
  loose.type = worth;
  loose.hspeed = kDrift - chance.real(2 * kDrift);
  remove(coin);
}

}  // namespace

void Block_pow_active::create() {
  sprite = in_style<"pow_explode">();
  frame_speed = kAnimation;
  by_style(snd<"snd_TESK_pow">, snd<"snd_TESK_pow">, snd<"snd_pow">, snd<"snd_KAVRA_pow">)
      .restart();
  if (global.apariencia == KAVRA) {
    auto& ring = make<Spinthump>(x, y);
    ring.sprite = spr<"spr_KAVRA_effect_pow">;
    ring.frame_speed = kAnimation;
    ring.depth = kInFront;
  }
  if (auto* controller = first<Persistent>(); controller && global.effect_star) {
    const Box view = world.view();
    controller->var_mouse_pos_x = 2 * (x + kMiddle - view.left);
    controller->var_mouse_pos_y = 2 * (y + kMiddle - view.top);
    controller->start_shockwave();
  }
  alarm[0] = 1;
}

void Block_pow_active::alarm0() {
  strike(*this, ::kind<Shell>, rests);
  each<Enemyparent>([this](Enemyparent& enemy) { strike_enemy(*this, enemy); });
  strike(*this, ::kind<Muncher>, stands);
  strike(*this, ::kind<Pibbet_hold>, rests);
  strike(*this, ::kind<Bossparent>, stands);
  each<Coin>([](Coin& coin) {
    if (is_near(coin)) knock_loose(coin, 10);
  });
  each<Coin10>([](Coin10& coin) {
    if (is_near(coin) && !coin.active) knock_loose(coin, coin.worth());
  });
}
