#pragma once
#include "core/words/kinds.h"
#include "engine/world/kind_registry.h"

// A sign that shows the way.
class Arrow : public Kind<Arrow, Instance> {
 public:
  void create() override;
  void draw(Canvas& canvas) override;

  double rotacion = 0;  // degrees
};
