#pragma once
#include "core/words/kinds.h"
#include "engine/world/kind_registry.h"

// Stands where the hero starts and becomes him two frames later.
class Pelto_temp : public Kind<Pelto_temp, Instance> {
 public:
  void create() override;
  void alarm0() override;
  void draw(Canvas& canvas) override;

  int direct = 1;
  double yview = 0;  // the height that the camera aims at
};
