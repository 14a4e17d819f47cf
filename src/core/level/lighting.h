#pragma once
#include "core/words/kinds.h"
#include "engine/world/kind_registry.h"

// The dark of a haunted or sunken level at night, with lights cut out of it around the hero and
// around what can be seen from afar.
class Lighting : public Kind<Lighting, Instance> {
 public:
  Lighting();
  void create() override;
  void draw(Canvas& canvas) override;

 private:
  Canvas dark_;
};

bool is_dark();          // whether this level needs one
void darken(bool dark);  // brings the dark, or takes it away
