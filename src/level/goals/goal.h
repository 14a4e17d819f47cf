#pragma once
#include "engine/picture/canvas.h"

// The goal that the style and the theme want on the level's last ground, whose corner is at x, y.
void build_goal(double x, double y);
void draw_goal(Canvas& canvas, double x, double y);  // as the editor shows it

// How a goal stands on that ground.
struct Stand {
  double left, height;  // its corner, from the ground's
  double middle, tip;   // of its post, from its own
  double again = 0;     // where that wears its top a second time, as its tip is mostly out of view
};
inline constexpr Stand kPole{4, 176, 4, 9, 128}, kCard{0, 88, 16, -5}, kGate{0, 137, 8, 4};
inline constexpr double kFrontPost = 32;  // the gate's other one, from the first

// What the theme adds to a goal there, at the top and at the foot of its post. It shows pale where
// nothing can be won yet.
void draw_goal_top(Canvas& canvas, const Stand& goal, double x, double y, bool open = true);
void draw_goal_foot(Canvas& canvas, const Stand& goal, double x, double y, bool open = true);

int theme_frame();  // of the pole's and the house's pictures, which follow the theme
// The evening over the last steps to Tesk's card, whose box is at that height.
void draw_last_steps(Canvas& canvas, double card);
