#pragma once
#include "engine/sprite.h"

class Pelto;

// What a type answers when the hero does more than touch it. It inherits these beside its Kind.

// He strikes it. With his head: a hanging switch is pressed, a shock block bursts, a gold block
// becomes his helmet. With the spinning cape: a flame goes out, a wrench falls away.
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

// A dinosaur, a shoe or a shell that he sits in: what he wears goes by it.
class Mount : public Worn {
 public:
  int direct = 1;                         // where it looks, 1 or -1
  bool licking = false, jumping = false;  // the dinosaur
  double offset = 0;                      // the bone shell's bob
  bool invincible = false;                // the bone shell hides
};
