#include "hero/shots/snowball.h"

#include "core/parents/enemyparent.h"
#include "core/parents/surroundings.h"
#include "core/remains/shell_looks.h"
#include "core/words/exceptions.h"
#include "core/words/helpers.h"
#include "hero/shots/hits.h"
#include "mounts/carried/enemyfrozen.h"

namespace {

constexpr double kHop = -4.225;
constexpr int kFirstFlake = 10, kFlakeEvery = 4;
constexpr double kFlakeAnimation = 0.6;
constexpr int kTallestFrozen = 36;  // px of its picture

bool freezes(const Enemyparent& enemy) {
  return (enemy.hardness < INVULNERABLE || enemy.is_exactly<Ossel>()) &&
         enemy.sprite->height() <= kTallestFrozen && !spares(COLD_PROOF, enemy);
}

}  // namespace

void Snowball::create() {
  sprite = spr<"spr_KAVRA_snowball">;
  frame_speed = 0;
  snd<"snd_KAVRA_snowball">.restart();
  alarm[0] = kFirstFlake;
  if (starts_in_wall()) burst();
}

void Snowball::alarm0() {
  make_puff(x, y, spr<"spr_KAVRA_snowball_smoke">).frame_speed = kFlakeAnimation;
  alarm[0] = kFlakeEvery;
}

void Snowball::land() {
  if (vspeed < 0) return;
  if (cont > 0) return burst();
  ++cont;
  vspeed = kHop;
  y -= 1;
}

void Snowball::burst() {
  if (gone()) return;
  snd<"snd_KAVRA_snowball_break">.restart();
  make_puff(x, y, spr<"spr_KAVRA_snowball_burst">);
  remove(*this);
}

void Snowball::contacts(Contacts<Snowball> on) {
  on.touch<Flarn>(&Snowball::touch_lava_bubble);
  on.touch<Enemyparent>(&Snowball::touch_enemy);
  on.touch<Shell>(&Snowball::touch_shell);
  on.touch<Enemyparent_held>(&Snowball::touch_obstacle);
  on.touch<Vorgo_fire>(&Snowball::touch_flame);
  on.touch<Plantfire>(&Snowball::touch_flame);
  on.touch<Magic>(&Snowball::touch_spell);
  on.touch<Bossparent>(&Snowball::touch_obstacle);
  on.touch<Spike_ball>(&Snowball::touch_obstacle);
}

void Snowball::touch_enemy(Enemyparent& enemy) {
  if (enemy.is<Grinder>() || !enemy.visible) return;
  if (freezes(enemy)) freeze(enemy);
  burst();
}

void Snowball::touch_shell(Instance& shell) {
  if (!shell.visible) return;
  if (is_small_shell(shell)) freeze(static_cast<Holdparent&>(shell));
  burst();
}

void Snowball::touch_flame(Instance& flame) {
  make_frost(flame.x, flame.y + 8);
  strike(flame);
  burst();
}

void Snowball::touch_spell(Instance& spell) {
  remove(spell);
  burst();
}

void Snowball::touch_lava_bubble(Instance& bubble) {
  make_frost(bubble.x, bubble.y + 8);
  remove(bubble);
  burst();
}
