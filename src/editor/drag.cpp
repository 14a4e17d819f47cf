#include "editor/drag.h"

#include <cmath>

#include "engine/outside/input.h"
#include "engine/world/reals.h"

namespace {
constexpr int kWindowAfter = 26;
}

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
  // The nearest cell, so that the least tremble of the hand does not count.
  thing.x = to_grid(x_draw + kCell / 2.0);
  thing.y = to_grid(y_draw + kCell / 2.0);
  if (has_moved(thing)) still_ = 0;
  if (thing.x != x || thing.y != y) return NEXT_CELL;
  if (still_ > 0 && still_++ == kWindowAfter) return HELD_STILL;
  return NOTHING;
}
