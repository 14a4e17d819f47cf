#include "ui/pinned.h"

#include <utility>

#include "ui/sheet.h"

Pinned::Shift on_view(double x, double y) {
  const Box view = world.view();
  const double scale = World::kViewWidth / world.view_width;
  return {(x - view.left) * scale, (y - view.top) * scale};
}

void Pinned::place_at(double to_x, double to_y) {
  x_pos = to_x;
  y_pos = to_y;
  const Box view = world.view();
  const double zoom = world.view_width / World::kViewWidth;
  x = view.left + shown_x() * zoom;
  y = view.top + shown_y() * zoom;
  xscale = yscale = zoom;  // of what the pointer touches
}

void Pinned::begin_step() { place_at(x_pos, y_pos); }

void Pinned::draw(Canvas& canvas) {
  const double left = std::exchange(canvas.xcorner, 0), top = std::exchange(canvas.ycorner, 0);
  const double width = canvas.width(), height = canvas.height();
  canvas.fit(World::kViewWidth, World::kViewHeight);
  paint(canvas);
  canvas.fit(width, height);
  canvas.xcorner = left;
  canvas.ycorner = top;
}

void Pinned::paint(Canvas& canvas) { canvas.sprite(sprite, frame, shown_x(), shown_y()); }
