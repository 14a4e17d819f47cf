#pragma once
#include "engine/picture/canvas.h"

// Which keys move the hero, or which buttons of the pad that is plugged in, in one line around the
// view's middle. `y` is the line's top.
void draw_key_hints(Canvas& canvas, double xmiddle, double y);
