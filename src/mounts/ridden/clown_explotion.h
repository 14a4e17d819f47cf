#pragma once
#include "items/effects/effects.h"

class Blockparent;
class Enemyparent;
class Rockparent;

// In which the big fire of the red goose ends: breaks blocks and rocks and kills who is soft.
class Clown_explotion : public Effect<Clown_explotion> {
 public:
  void create() override;
  static void contacts(Contacts<Clown_explotion> on);

 private:
  void touch_block(Blockparent& block);
  void touch_enemy(Enemyparent& enemy);
  void touch_rock(Rockparent& rock);
};
