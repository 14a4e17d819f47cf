#pragma once
#include "core/words/kinds.h"
#include "engine/world/kind_registry.h"

class Hero;

// Moths around a stunned hero, whom it shakes. Kavra's hero does without.
class Shake_pelto : public Kind<Shake_pelto, Instance> {
 public:
  void create() override;
  void removed() override;  // he can move again
  void step() override;

  int shake = 0;  // frames on this side
};

// Whoever stands on the ground cannot move for a while.
void stun(Hero& hero, int frames);
// Something heavy has landed: the level shakes, and he is stunned.
void shake_ground(const Instance& heavy, int frames);
