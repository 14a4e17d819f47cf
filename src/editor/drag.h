#pragma once
#include "core/words/rooms.h"
#include "engine/world/instance.h"

double to_grid(double place);  // the corner of its cell

// How a thing hangs on the pointer: it goes from cell to cell until the button is let go.
class Drag {
 public:
  void begin(const Instance& thing);
  void end() { held_ = false; }
  bool held() const { return held_; }

  enum News { NOTHING, NEXT_CELL, HELD_STILL };  // the last once, when its window should open
  News follow(Instance& thing);                  // one frame

  bool has_moved(const Instance& thing) const;
  double x_start = 0, y_start = 0;  // the cell where it began
  double x_draw = 0, y_draw = 0;    // where the thing would be without cells

 private:
  bool held_ = false;
  int still_ = 0;  // frames; 0 again once it has left its cell
  double dx_ = 0, dy_ = 0;
};
