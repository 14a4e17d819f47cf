#pragma once
#include "engine/picture/canvas.h"

// The goal that the style and the theme want on the level's last ground, whose corner is at x, y.
void build_goal(double x, double y);
void draw_goal(Canvas& canvas, double x, double y);  // as the editor shows it
