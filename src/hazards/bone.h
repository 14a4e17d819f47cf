#pragma once
#include "hazards/missile.h"

// The skeleton tailorbird's.
class Bone : public Kind<Bone, Instance, Missile> {
 public:
  void create() override;
  void step() override;
  void draw(Canvas& canvas) override;
};
