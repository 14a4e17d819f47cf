#pragma once
#include "core/parents/powerupparent.h"

// Dough in its bowl: makes a small hero big. At night on the ground it flees from him, hopping.
class Mushroom : public Kind<Mushroom, Powerupparent> {
 public:
  void create() override;
  void alarm10() override { walk_off(); }
  void step() override;

  void collide_walls() override;
  void touch_block(Blockparent& block) override;
  void touch_hero(Hero& hero) override;

  int delay = 0;  // frames until it may leap at a wall again

 private:
  void flee();
  double fled_ = 0;  // which way, when it last changed its mind
};
