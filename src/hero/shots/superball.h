#pragma once
#include "core/words/kinds.h"
#include "engine/world/kind_registry.h"

class Blockparent;
class Enemyparent;
class Holdparent;

// The juggler's shot: flies slantwise without weight and bounces off all that is solid.
class Superball : public Kind<Superball, Instance> {
 public:
  void create() override;
  void alarm0() override;  // its time is up
  void alarm1() override;  // the next dot of its trail
  void step() override;
  static void contacts(Contacts<Superball> on);

  void burst();

 private:
  enum class Turn { across, up_or_down };
  bool bounces(const Box& ahead, Families walls, KindId gate, Turn turn);
  void slow_down();
  void touch_enemy(Enemyparent& enemy);
  void touch_carried(Holdparent& carried);
  void touch_cooker(Instance& cooker);
  void touch_shock_block(Instance& block);
  void touch_switch(Instance& coin_switch);
};

// A dot that it leaves behind.
class Superball_trail : public Kind<Superball_trail, Instance> {
 public:
  void create() override;
  void step() override;
};
