#include "editor/drag.h"

#include <algorithm>
#include <cmath>

#include "engine/outside/input.h"
#include "engine/world/reals.h"
#include "engine/world/world.h"

namespace {
constexpr int kWindowAfter = 26;

// So that the least tremble of the hand does not count. It is in the room until it has left it, and
// so has the hand: that may hold a large thing far from its place.
double nearest_cell(double place, double hand, double room) {
  const double cell = to_grid(place + kCell / 2.0);
  const bool inside = (place > -kCell && place < room) || (hand >= 0 && hand < room);
  return inside ? std::clamp(cell, 0.0, room - kCell) : cell;
}

}  // namespace

double to_grid(double place) { return std::floor(place / kCell + kTolerance) * kCell; }

void Drag::begin(const Instance& thing) {
  held_ = true;
  still_ = 1;
  dx_ = thing.x - mouse.x;
  dy_ = thing.y - mouse.y;
  x_start = x_draw = thing.x;
  y_start = y_draw = thing.y;
}

bool Drag::has_moved(const Instance& thing) const {
  return thing.x != x_start || thing.y != y_start;
}

Drag::News Drag::follow(Instance& thing) {
  const double x = thing.x, y = thing.y;
  x_draw = mouse.x + dx_;
  y_draw = mouse.y + dy_;
  thing.x = nearest_cell(x_draw, mouse.x, world.room_width);
  thing.y = nearest_cell(y_draw, mouse.y, world.room_height);
  if (has_moved(thing)) still_ = 0;
  if (thing.x != x || thing.y != y) return NEXT_CELL;
  if (still_ > 0 && still_++ == kWindowAfter) return HELD_STILL;
  return NOTHING;
}
