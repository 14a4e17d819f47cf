#include "editor/drag.h"

#include <algorithm>
#include <cmath>

#include "engine/outside/input.h"
#include "engine/world/reals.h"
#include "engine/world/world.h"

namespace {
constexpr int kWindowAfter = 26;

// The nearest one, so that the least tremble of the hand does not count. What begins in the room's
// last row or column stays in it.
double cell_under(double place, double room) {
  return to_grid(std::min(place + kCell / 2.0, std::max(place, room - 1.0)));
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
  thing.x = cell_under(x_draw, world.room_width);
  thing.y = cell_under(y_draw, world.room_height);
  if (has_moved(thing)) still_ = 0;
  if (thing.x != x || thing.y != y) return NEXT_CELL;
  if (still_ > 0 && still_++ == kWindowAfter) return HELD_STILL;
  return NOTHING;
}
