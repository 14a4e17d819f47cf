#pragma once
#include "core/words/kinds.h"
#include "core/words/roles.h"
#include "engine/world/kind_registry.h"

class Hero;

// What a gas flame spits: flies slowly until it meets something solid.
class Plantfire : public Kind<Plantfire, Instance>, public Struck {
 public:
  void create() override;
  void alarm0() override;  // Kavra: the next puff of its trail
  void step() override;
  static void contacts(Contacts<Plantfire> on);

  void vanish();
  void struck(Hero&) override { vanish(); }

 private:
  void touch_wall(Instance&) { vanish(); }
  void touch_floor(Instance& floor);
  void touch_hero(Hero& hero);
};
