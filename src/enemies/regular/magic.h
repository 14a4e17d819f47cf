#pragma once
#include "core/words/kinds.h"
#include "engine/world/kind_registry.h"

class Hero;

// A spell on its way to where the hero was. It changes the first thing that it meets into a
// walker, coins or dough.
class Magic : public Kind<Magic, Instance> {
 public:
  void create() override;
  void alarm0() override;  // leaves a spark
  void step() override;
  void draw(Canvas& canvas) override;
  static void contacts(Contacts<Magic> on);

  void burst();

 private:
  bool changes_something();
  bool hits_something() const;
  void touch_hero(Hero& hero);
  void touch_helmet(Instance&) { burst(); }

  double anim_magic = 0;  // Kavra: frame of its glow
};
