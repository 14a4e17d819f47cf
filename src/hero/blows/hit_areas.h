#pragma once
#include "core/words/kinds.h"
#include "engine/world/kind_registry.h"

class Blockparent;
class Enemyparent;
class Holdparent;
class Physicsparent;

// Where a blow lands for a moment: nothing to see but its effect.

// At a wall that a shell bounces off: bumps the block there and turns over who stands behind it.
class Blockbumper : public Kind<Blockbumper, Instance> {
 public:
  void create() override;
  void alarm0() override { remove(*this); }
  static void contacts(Contacts<Blockbumper> on);

  int hitpoint = 0;  // kills in a row

 private:
  void touch_block(Blockparent& block);
  void touch_enemy(Enemyparent& enemy);
};

// Under the modern hero while he pounds down: breaks or bumps the blocks that he lands on.
class Groundpount : public Kind<Groundpount, Instance> {
 public:
  void create() override;
  void alarm0() override;  // falls on through a broken block
  void step() override;
  static void contacts(Contacts<Groundpount> on);

  double spd_temp = 0;  // his fall, with which he goes on after a broken block
  int inc = 0;          // frames in which he has not fallen

 private:
  void touch_block(Blockparent& block);
};

// Before the penguin while he slides on his belly.
class Penguin_attack : public Kind<Penguin_attack, Instance> {
 public:
  void create() override;
  void step() override;
  static void contacts(Contacts<Penguin_attack> on);

 private:
  void knock(Physicsparent& victim);
  void touch_carried(Holdparent& carried);
  void touch_enemy(Enemyparent& enemy);
  void touch_block(Blockparent& block);
};

// A shock of the ground, with dust to both sides.
class Stomp : public Kind<Stomp, Instance> {
 public:
  void create() override;
  void animation_end() override { remove(*this); }
  static void contacts(Contacts<Stomp> on);

  int hitpoint = 0;  // kills in a row

 private:
  void touch_enemy(Enemyparent& enemy);
};
