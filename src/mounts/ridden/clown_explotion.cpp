#include "mounts/ridden/clown_explotion.h"

#include "core/parents/blockparent.h"
#include "core/parents/enemyparent.h"
#include "core/words/styles.h"
#include "hero/shots/hits.h"
#include "items/blocks/rockparent.h"

void Clown_explotion::create() {
  sprite = by_style(spr<"spr_clown_explotion">, spr<"spr_KAVRA_clown_explotion">);
  frame_speed = by_style(0.2, 0.5);
}

void Clown_explotion::contacts(Contacts<Clown_explotion> on) {
  on.touch<Blockparent>(&Clown_explotion::touch_block);
  on.touch<Enemyparent>(&Clown_explotion::touch_enemy);
  on.touch<Rockparent>(&Clown_explotion::touch_rock);
}

void Clown_explotion::touch_block(Blockparent& block) {
  if (!block.is<Onoffblock>() && !block.is<Noteblock>()) block.shatter();
}

void Clown_explotion::touch_enemy(Enemyparent& enemy) {
  if (enemy.hardness == SOFT) knock_out(enemy, *this);
}

void Clown_explotion::touch_rock(Rockparent& rock) { rock.shatter(); }
