#pragma once
#include "core/parents/enemyparent.h"
#include "core/parents/litter.h"

// A tumbling brush that was thrown: where it lands, a spiny gets up.
class Spiny_thrown : public Kind<Spiny_thrown, Enemyparent>, public Litter {
 public:
  void create() override;
  void step() override;
  void draw(Canvas& canvas) override { Physicsparent::draw(canvas); }  // round: never mirrored
};
