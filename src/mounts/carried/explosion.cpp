#include "mounts/carried/explosion.h"

#include "core/level/levelmanager.h"
#include "core/parents/blockparent.h"
#include "core/parents/enemyparent.h"
#include "core/parents/score.h"
#include "core/words/helpers.h"
#include "core/words/sound_pickers.h"
#include "core/words/styles.h"
#include "hero/hero.h"
#include "hero/poses.h"
#include "items/blocks/rockparent.h"
#include "mounts/carried/block_pow_hold.h"

namespace {

constexpr double kMiddle = 8;  // from its place to the right
constexpr double kPush = 2;

}  // namespace

void Explosion::create() {
  sprite = by_style(spr<"spr_TESK_explotion">, spr<"spr_TESK_explotion">, spr<"spr_explotion">,
                    spr<"spr_KAVRA_explotion">);
  frame_speed = by_style(0.4, 0.4, 0.45, 0.5);
  if (::outside_view(*this)) return;
  (global.powerup == COSTUME ? snd<"snd_ORVO_kest_explosion"> : sound_explode()).restart();
}

void Explosion::contacts(Contacts<Explosion> on) {
  on.touch<Blockparent>(&Explosion::touch_block);
  on.touch<Enemyparent>(&Explosion::touch_enemy);
  on.touch<Block_pow_hold>(&Explosion::touch_shock_block);
  on.touch<Rockparent>(&Explosion::touch_rock);
  on.touch<Pelto>(&Explosion::touch_hero);
}

void Explosion::touch_block(Blockparent& block) {
  if (!block.is<Onoffblock>() && !block.is<Noteblock>()) return block.shatter();
  if (!block.is<Onoffblock>() || block.ready || active_block) return;
  active_block = true;
  block.bump_up();
}

void Explosion::touch_enemy(Enemyparent& enemy) {
  if (enemy.hardness >= INVULNERABLE || !playing_level()) return;
  musicalscale(hitpoint, enemy);
  enemy.die(*this);
}

void Explosion::touch_rock(Rockparent& rock) {
  if (!rock.is<Icecoin>() && playing_level()) rock.shatter();
}

void Explosion::touch_shock_block(Block_pow_hold& block) {
  if (!block.held) block.set_off();
}

void Explosion::touch_hero(Hero& hero) {
  if (ready) return;
  bool faces_it = (x + kMiddle - hero.x) * hero.direct > 0;
  if (!is_behind_shield(hero) || !faces_it) return hero.take_hit();
  ready = true;
  snd<"snd_ORVO_kest_guardbullet">.play();
  hero.hspeed = -kPush * hero.direct;
}
