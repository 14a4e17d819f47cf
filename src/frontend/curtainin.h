#pragma once
#include "core/words/kinds.h"
#include "engine/world/kind_registry.h"

// The screen is black but for a round hole, which grows until all is seen.
class Curtainin : public Kind<Curtainin, Instance> {
 public:
  Curtainin();
  void create() override;
  void alarm0() override { listo = true; }
  void step() override;
  void draw(Canvas& canvas) override;

  bool listo = false;  // the hole grows
  double scale = 0;    // its radius

 private:
  Canvas dark_;
};
