#pragma once
#include "core/words/kinds.h"
#include "engine/world/kind_registry.h"

// A parachute that was taken away in the editor: pops up and falls out of the view.
class Paracaidas_dead : public Kind<Paracaidas_dead, Instance> {
 public:
  void create() override;
  void step() override;
};
