#include "level/gadgets/arrow.h"

#include "core/words/global.h"

void Arrow::create() {
  sprite = spr<"spr_arrow">;
  frame = global.apariencia;
  frame_speed = 0;
}

void Arrow::draw(Canvas& canvas) { canvas.sprite(sprite, frame, x, y, {.angle = rotacion}); }
