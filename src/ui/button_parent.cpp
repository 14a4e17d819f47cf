#include "ui/button_parent.h"

#include "core/words/global.h"

void Button_parent::paint_face(Canvas& canvas) {
  Control::paint_face(canvas);
  canvas.text(global.font_ui, shown_x() + sprite->width() / 2.0, shown_y() + posy, text,
              disabled ? kInkGrey : c_button, 1, Align::centre);
}
