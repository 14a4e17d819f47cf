#pragma once
#include "core/parents/physicsparent.h"
#include "core/words/kinds.h"
#include "engine/world/kind_registry.h"

class Hero;

// An enemy's body sinking slowly in lava or poison. Its maker sets the picture.
class Enemyparent_lava : public Kind<Enemyparent_lava, Instance> {
 public:
  void create() override;
  void alarm0() override;  // goes on moving its legs
  void step() override;
  void draw(Canvas& canvas) override;
  static void contacts(Contacts<Enemyparent_lava> on);

  void touch_hero(Hero& hero);  // a spinning or riding hero bounces off

  int direct = 1;
  Sprite seat;  // what it sits in
};

// In lava or poison that reaches `height`, a thing leaves a sinking body, with its own picture if
// no other is given. Says whether it did.
bool sink_into_lava(Physicsparent& thing, double height, int direct, Sprite look = {},
                    Sprite seat = {});
