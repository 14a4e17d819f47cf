#include "ui/pinned.h"

#include "ui/sheet.h"

void Pinned::place_at(double to_x, double to_y) {
  x_pos = to_x;
  y_pos = to_y;
  const Box view = world.view();
  x = view.left + shown_x();
  y = view.top + shown_y();
}

void Pinned::begin_step() { place_at(x_pos, y_pos); }

void Pinned::draw(Canvas& canvas) {
  const Box view = world.view();
  canvas.xcorner -= view.left;
  canvas.ycorner -= view.top;
  paint(canvas);
  canvas.xcorner += view.left;
  canvas.ycorner += view.top;
}

void Pinned::paint(Canvas& canvas) { canvas.sprite(sprite, frame, shown_x(), shown_y()); }
