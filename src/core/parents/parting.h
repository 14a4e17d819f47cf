#pragma once
#include <cmath>

#include "core/parents/surroundings.h"

// Turns from another that it overlaps. With a wall at its back it would turn to and fro in every
// frame: it goes on past the other.
inline void part_from(Instance& thing, const Instance& other) {
  constexpr double kElbowRoom = 8;  // px
  const double way = parts_to_the_right(thing, other) ? 1 : -1;
  Box aside = column_beside(thing.box(), way);
  (way > 0 ? aside.right : aside.left) += kElbowRoom * way;
  if (!is_held_back(thing, way, aside)) thing.hspeed = std::abs(thing.hspeed) * way;
}
