#pragma once
#include "engine/world/box.h"

// Where the direction keys lead: -1, 0 or 1 both ways.
struct Direction {
  int x = 0, y = 0;
};

// How far the keys have it from one control to another: the next one is the nearest by this. It is
// measured from edge to edge, and what lies straight ahead comes first. Infinite: it does not lie
// that way.
double distance(const Box& from, const Box& to, Direction way);
