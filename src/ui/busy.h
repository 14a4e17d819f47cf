#pragma once
#include "engine/picture/canvas.h"

// The turning sign that something goes on.
void draw_busy(Canvas& canvas, double x, double y);
