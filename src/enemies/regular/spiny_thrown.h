#pragma once
#include "core/parents/enemyparent.h"

// A closed burr that was thrown: where it lands, a spiny gets up.
class Spiny_thrown : public Kind<Spiny_thrown, Enemyparent> {
 public:
  void create() override;
  void step() override;
};
