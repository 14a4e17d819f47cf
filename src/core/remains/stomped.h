#pragma once
#include "core/words/kinds.h"
#include "engine/world/kind_registry.h"

// What a stomp left flat on the ground, for a moment. Its maker sets the picture.
class Stomped : public Kind<Stomped, Instance> {
 public:
  void create() override;
  void alarm0() override { remove(*this); }
  void draw(Canvas& canvas) override;

  int direct = 1;
};
