#pragma once
#include "core/words/kinds.h"
#include "engine/world/kind_registry.h"

// A lost wing that flutters down. Where two fall, the second shows spr_wings_dead2 and turns the
// other way.
class Wings_dead : public Kind<Wings_dead, Instance> {
 public:
  void create() override;
  void step() override;
  void draw(Canvas& canvas) override;

  int direct = 1;
  int vol = 0;  // how the wing turns: 0 opens, then 1 and 2 in turn

 protected:
  double size = 1;
};

class Wings_dead_b : public Kind<Wings_dead_b, Wings_dead> {
 public:
  Wings_dead_b() { size = 2; }
};
