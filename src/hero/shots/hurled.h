#pragma once
#include "core/words/kinds.h"
#include "engine/world/kind_registry.h"

// A hammer in flight: spins in an arc through everything solid, until something stops it.
class Hurled : public Instance {
 public:
  void step() override;
  void draw(Canvas& canvas) override;

  virtual void die(Instance& hitter);  // falls away from what stopped it

  int direct = 1;  // mirrored with -1

 protected:
  struct Arc {
    double rise, gravity, fastest;
  };
  struct Arcs {
    Arc air, water;
  };
  virtual const Arcs& arcs() const = 0;
  void launch();
};
