#include "hero/blows/spinner.h"

#include "core/parents/blockparent.h"
#include "core/parents/enemyparent.h"
#include "core/words/global.h"
#include "hero/shots/hits.h"

namespace {

constexpr double kAnimation = 0.3;
constexpr Sprite kFans[] = {spr<"spr_TESK_pelto_leaf_attack">, spr<"spr_TESK_brask_leaf_attack">,
                            spr<"spr_TESK_quib_leaf_attack">, spr<"spr_TESK_lirra_leaf_attack">};

}  // namespace

void Spinner::create() {
  begin(kFans[global.jugador], kAnimation);
  snd<"snd_atack_leaf">.play();
}

bool Spinner::lasts(const Pelto&) const { return global.powerup == LEAF; }

void Spinner::contacts(Contacts<Spinner> on) {
  on.touch<Enemyparent>(&Spinner::touch_enemy);
  on.touch<Enemyparent_held>(&Spinner::touch_carried);
  on.touch<Grunhammer>(&Spinner::touch_thrown);
  on.touch<Vorgo_fire>(&Spinner::touch_thrown);
  on.touch<Vorgo_fire_down>(&Spinner::touch_thrown);
  on.touch<Wrench>(&Spinner::touch_thrown);
  on.touch<Blockparent>(&Spinner::touch_block);
}

void Spinner::touch_enemy(Enemyparent& enemy) {
  if (enemy.hardness < INVULNERABLE && enemy.vspeed >= 0) strike(enemy, *this, sound_kick());
}

void Spinner::touch_block(Blockparent& block) {
  if (ready || block.ready) return;
  ready = true;
  strike_block(block);
}

void Spinner::strike_block(Blockparent& block) {
  block.is<Flipblock>() ? block.shatter() : block.bump_by_head();
}

void Spinner::touch_carried(Physicsparent& carried) {
  if (carried.vspeed < 0) return;
  carried.is<Shell>() ? carried.special_hit(*this) : carried.flipped(*this);
}

void Spinner::touch_thrown(Instance& thing) { strike(thing); }
