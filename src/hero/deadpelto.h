#pragma once
#include "core/words/kinds.h"
#include "engine/world/kind_registry.h"

// The dying hero, from the hit to the next attempt. Whoever makes one removes the hero.
class Deadpelto : public Kind<Deadpelto, Instance> {
 public:
  void create() override;
  void removed() override;
  void alarm0() override;  // jumps
  void alarm1() override;  // the attempt is over
  void step() override;
  void end_step() override;  // the level stands still from now on
  void draw(Canvas& canvas) override;

  int direct = 1;           // where it looks, 1 or -1
  bool anim_dead2 = false;  // Kavra: the second half of its death

 private:
  void quieten_level();

  bool stopped_ = false;  // the level
};

// Marks the place of a death in an online level.
class Icon_dead : public Kind<Icon_dead, Instance> {
 public:
  void create() override;
  void animation_end() override;
};
