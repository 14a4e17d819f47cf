#pragma once
#include "engine/world/kind_registry.h"

// The light behind all that does the hero good, by which one knows it: behind what he collects,
// and on the desk behind what stands for it. What only looks like that has none.
class Halos : public Kind<Halos, Instance> {
 public:
  void create() override;
  void draw(Canvas& canvas) override;
};
