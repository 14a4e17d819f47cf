#pragma once
#include "engine/picture/canvas.h"

// Draws `from` over the whole of `to`, bent by a ring that runs outwards. The centre counts in
// pixels of a picture of twice the view's size; the time runs from 0 to about 1.8.
void draw_shockwave(const Canvas& from, Canvas& to, double x, double y, double time);
