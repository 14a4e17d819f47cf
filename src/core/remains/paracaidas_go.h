#pragma once
#include "core/words/kinds.h"
#include "engine/world/kind_registry.h"

// A parachute shrinking away after its wearer has landed.
class Paracaidas_go : public Kind<Paracaidas_go, Instance> {
 public:
  void create() override;
  void step() override;
  void draw(Canvas& canvas) override;

  double anim = 1;  // its size
};
