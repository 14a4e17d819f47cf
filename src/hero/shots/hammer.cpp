#include "hero/shots/hammer.h"

#include "core/parents/enemyparent.h"
#include "core/parents/surroundings.h"
#include "core/words/exceptions.h"
#include "engine/world/reals.h"
#include "hero/shots/hits.h"
#include "items/blocks/rockparent.h"

const Hurled::Arcs& Hammer::arcs() const {
  static constexpr Arcs kArcs{.air = {3, 0.15, 4, 15}, .water = {1.8, 0.15, 1, 6}};
  return kArcs;
}

void Hammer::create() {
  sprite = spr<"spr_TESK_hammer">;
  snd<"snd_TESK_fireball">.restart();
  launch();
}

void Hammer::step() {
  if (is_in_lava(*this)) {
    splash(x);
    return remove(*this);
  }
  Hurled::step();
}

void Hammer::contacts(Contacts<Hammer> on) {
  on.touch<Enemyparent>(&Hammer::touch_enemy);
  on.touch<Enemyparent_held>(&Hammer::touch_carried);
  on.touch<Grunhammer>(&Hammer::touch_struck);
  on.touch<Block_pow_hold>(&Hammer::touch_struck);
  on.touch<Vorgojr_shell>(&Hammer::touch_shell);
  on.touch<Spike_ball>(&Hammer::touch_ball);
}

bool Hammer::is_stopped_by(const Enemyparent& enemy) const {
  return enemy.hardness >= INVULNERABLE;
}

void Hammer::touch_enemy(Enemyparent& enemy) {
  if (!enemy.visible || enemy.is<Grinder>() || enemy.is<Espectro>() ||
      enemy.hardness == UNTOUCHABLE)
    return;
  bool stopped = is_stopped_by(enemy);
  knock_out(enemy, *this, snd<"snd_TESK_kick">);
  if (stopped) die(enemy);
}

void Hammer::touch_carried(Physicsparent& carried) {
  knock_out(carried, *this, snd<"snd_TESK_kick">);
}

void Hammer::touch_struck(Instance& thing) {
  snd<"snd_TESK_kick">.restart();
  strike(thing);
  die(thing);
}

void Hammer::touch_shell(Instance& boss) {
  snd<"snd_TESK_kick">.restart();
  die(boss);
}

void Hammer::touch_ball(Physicsparent& ball) {
  knock_out(ball, *this, snd<"snd_TESK_kick">);
  die(ball);
}

void Hammer_b::create() {
  Hammer::create();
  sprite = spr<"spr_TESK_gold_hammer">;
}

void Hammer_b::contacts(Contacts<Hammer_b> on) { on.touch<Rockparent>(&Hammer_b::touch_rock); }

void Hammer_b::touch_rock(Rockparent& rock) { rock.shatter(); }

// --- The anteater's --------------------------------------------------------------------------

const Hurled::Arcs& Grunhammer_drovi::arcs() const {
  static constexpr Arcs kArcs{.air = {2, 0.125, 4, 15}, .water = {1, 0.05, 4, 6}};
  return kArcs;
}

void Grunhammer_drovi::create() { launch(); }

void Grunhammer_drovi::contacts(Contacts<Grunhammer_drovi> on) {
  on.touch<Enemyparent>(&Grunhammer_drovi::touch_enemy);
  on.touch<Enemyparent_held>(&Grunhammer_drovi::touch_carried);
}

void Grunhammer_drovi::touch_enemy(Enemyparent& enemy) {
  if (enemy.hardness < INVULNERABLE && !spares(SPIT_PROOF, enemy))
    knock_out(enemy, *this);
  else
    sound_kick().restart();
  die(enemy);
}

void Grunhammer_drovi::touch_carried(Physicsparent& carried) {
  knock_out(carried, *this);
  die(carried);
}
