#pragma once
#include "engine/picture/canvas.h"
#include "engine/world/kind.h"

// What can be placed, on the cards and buttons of the editor: a frame of the style's strip of
// icons. Sounds have a strip of their own. Below 0: it has no icon there, and its own picture is
// shown.
int icon_of(KindId placeholder);

// A square of 22 px that lies 6 px below this place.
void draw_icon(Canvas& canvas, int icon, double x, double y, const Look& look = {});

// Any picture about this middle, as small as an icon at most. The scale counts on top of that.
void draw_small(Canvas& canvas, Sprite picture, double frame, double xmiddle, double ymiddle,
                double scale = 1, Look look = {});
