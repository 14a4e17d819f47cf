#pragma once
#include "tests/stage.h"

// How often it turns to its other side while so many frames run.
inline int count_turns(Stage& stage, const Instance& thing, int frames) {
  int turns = 0;
  for (int i = 0; i < frames; ++i) {
    const double way = thing.hspeed;
    stage.run(1);
    turns += thing.hspeed * way < 0;
  }
  return turns;
}
