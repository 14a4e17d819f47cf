#pragma once
#include "engine/sprite.h"

class Pelto;

// What a type answers when the hero does more than touch it. It inherits these beside its Kind.

// He jumped into it: a hanging switch is pressed, a shock block bursts, a gold block becomes his
// helmet.
class Struck {
 public:
  virtual ~Struck() = default;
  virtual void struck(Pelto& hero) = 0;
};

// He rides or wears it.
class Worn {
 public:
  virtual ~Worn() = default;
  virtual void dismount() {}   // he gets off, and it stays
  virtual void knock_off() {}  // a hit costs it: it flies away, and the dinosaur runs
  virtual Sprite at_door() const { return {}; }  // how it looks while he steps out of a door
};
