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
    double spin;  // degrees a frame
  };
  struct Arcs {
    Arc air, water;
  };
  virtual const Arcs& arcs() const = 0;
  void launch();
  void launch(const Arc& arc);
  bool swims() const;
};

// Something thrown falls dead, away from what stopped it.
void fall_away(Instance& thrown, Instance& hitter);
