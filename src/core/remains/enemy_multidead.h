#pragma once
#include "core/words/kinds.h"
#include "engine/world/kind_registry.h"

// Drops a row of corpses, one after another: the trucks of the train.
class Enemy_multidead : public Kind<Enemy_multidead, Instance> {
 public:
  void create() override;
  void alarm0() override;
  void draw(Canvas& canvas) override;

  int count = 0;  // corpses still to come
  double spd = -4;
  int direct = -1;
};
