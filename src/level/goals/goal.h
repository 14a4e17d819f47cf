#pragma once
#include "engine/picture/canvas.h"

// The goal that the style and the theme want on the level's last ground, whose corner is at x, y.
void build_goal(double x, double y);
void draw_goal(Canvas& canvas, double x, double y);  // as the editor shows it

// What the theme adds to its goal, which shows pale where nothing can be won yet.
void draw_goal_top(Canvas& canvas, double x, double tip, bool open = true);
void draw_goal_foot(Canvas& canvas, double x, double ground, bool open = true);

int theme_frame();  // of the pole's and the house's pictures, which follow the theme
// The evening over the last steps to Tesk's card, whose box is at that height.
void draw_last_steps(Canvas& canvas, double card);
