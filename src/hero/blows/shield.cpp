#include "hero/blows/shield.h"

#include "core/parents/enemyparent.h"
#include "core/words/global.h"
#include "engine/world/reals.h"
#include "hero/hero.h"
#include "hero/shots/hits.h"

template <class Gate>
void Shield<Gate>::create() {
  this->sprite = this->template is<Onewaygate_left>() ? spr<"spr_ORVO_kest_shield_left">
                                                      : spr<"spr_ORVO_kest_shield_right">;
}

template <class Gate>
void Shield<Gate>::step() {
  const auto* hero = first<Hero>();
  if (hero == nullptr || global.powerup != COSTUME || !hero->isduck) return remove(*this);
  this->x = nearest(hero->x);
  this->y = nearest(hero->y);
}

template <class Gate>
void Shield<Gate>::wobble() {
  constexpr Sound kGuards = snd<"snd_ORVO_kest_guardbullet">;
  if (!kGuards.playing()) kGuards.play();
}

template <class Gate>
void Shield<Gate>::touch_thrown(Instance& thing) {
  wobble();
  strike(thing);
}

template <class Gate>
void Shield<Gate>::touch_enemy(Enemyparent& enemy) {
  wobble();
  enemy.die(*this);
}

template class Shield<Onewaygate_left>;
template class Shield<Onewaygate_right>;
