#pragma once
#include "hazards/missile.h"

// The milk jug's saucer.
class Bone : public Kind<Bone, Instance, Missile> {
 public:
  void create() override;
  void step() override;
  void draw(Canvas& canvas) override;
};
