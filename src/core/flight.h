#pragma once
#include "engine/instance.h"

// Wings and parachutes, for all enemies and items that can be given them.

// A slow swing about a place: farther than `reach` px from it the speed changes by `change` in each
// frame towards it, up to `most`.
struct Swing {
  double reach, change, most;
};
inline constexpr Swing kSway = {16, 0.015, 0.5};  // from side to side on a parachute

double swing(double speed, double away, const Swing& swing);

void sway(Instance& thing);  // about the column in which it was made
void draw_parachute(Canvas& canvas, double x, double y, double angle = 0);
