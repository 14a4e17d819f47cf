#pragma once
#include "core/parents/enemyparent.h"

// The top on the back of what slides or flies: the hero stands on it and travels along.
struct Saddle {
  int cells;               // wide
  double above;            // px over its owner's place
  double reach_up, reach;  // px over and under its owner's box: where his feet are found
  double lowest;           // px over its owner's place, of his own

  void put_on(Enemyparent& owner) const;
  // Brings it and its rider along. False: he stands on something else.
  bool carry(Enemyparent& owner, Hero& hero) const;
};
