#pragma once
#include "core/words/kinds.h"
#include "engine/world/kind_registry.h"

class Block_pow_hold;
class Blockparent;
class Enemyparent;
class Hero;
class Rockparent;

// What a bomb ends in: strikes all that it covers while it plays.
class Explosion : public Kind<Explosion, Instance> {
 public:
  void create() override;
  void animation_end() override { remove(*this); }
  static void contacts(Contacts<Explosion> on);

  int hitpoint = 0;           // kills in a row
  bool ready = false;         // the costume's shield has held it off
  bool ready_boss = false;    // has hurt its one boss
  bool active_block = false;  // has turned the on/off switch

 private:
  void touch_enemy(Enemyparent& enemy);
  void touch_block(Blockparent& block);
  void touch_rock(Rockparent& rock);
  void touch_shock_block(Block_pow_hold& block);
  void touch_hero(Hero& hero);
};
