#pragma once
#include "core/remains/enemy_dead_castle.h"

// The great boss, beaten: flung up and backwards, or sinking in what he fell into.
class Vorgo_dead : public Kind<Vorgo_dead, Instance> {
 public:
  void create() override;
  void removed() override;  // his impact shakes the ground
  void alarm0() override;   // the next splash
  void step() override;
  void draw(Canvas& canvas) override;

  int direct = 1;
  bool swimming = false;
  bool modo_lava = false;  // in lava or poison
};

// What the castle's shears leave of him, and of the young one: they wake on the falling bridge.
class Vorgo_dead_castle : public Kind<Vorgo_dead_castle, Enemy_dead_castle> {
 public:
  void alarm0() override;
  void alarm1() override;
  void alarm2() override;  // the next splash

 protected:
  Drop drop() const override;
  void enter_lava() override { alarm[2] = 1; }
};

class Vorgojr_dead_castle : public Kind<Vorgojr_dead_castle, Enemy_dead_castle> {
 public:
  void alarm0() override;
};

int thud_of_vorgo();  // frames until it is felt that he has fallen out of the level
