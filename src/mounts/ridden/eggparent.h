#pragma once
#include "core/parents/enemyparent.h"

// What leaves the hero something to ride: a hat box, or who hops about in a teacup. They are
// enemies, but much that harms those spares both.
class Eggparent : public Kind<Eggparent, Enemyparent> {
 protected:
  bool flies() const { return wings && !paracaidas; }
  void drift(int way);  // through the air
  void hang();          // on its parachute, until it lands
};
