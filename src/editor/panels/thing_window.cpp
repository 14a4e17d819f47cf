#include "editor/panels/thing_window.h"

#include <algorithm>
#include <cmath>
#include <numbers>

#include "editor/cursor.h"
#include "engine/outside/input.h"

namespace {

constexpr double kRight = 8, kDown = 9;  // of its tip, from the thing's upper left corner
constexpr double kMargin = 2;            // that it keeps from the view's border
constexpr double kTip = 12;              // from the window's corners; it leans to the thing
constexpr double kDegrees = 180 / std::numbers::pi;
constexpr double kSignRight = 1, kSignUp = 5;

// What it covers on the view, however much that shows.
Box shown_at(const Instance& thing) {
  const Box body = thing.box();
  const auto [left, top] = on_view(body.left, body.top);
  const auto [right, bottom] = on_view(body.right, body.bottom);
  return {left, top, right, bottom};
}

}  // namespace

void Thing_window::create() {
  depth = kWindowDepth;
  select(kNoKind);
  snd<"snd_open_windows">.play();
}

void Thing_window::open_over(Instance& thing) {
  thing_ = thing;
  xthing_ = thing.x;
  ything_ = thing.y;
  const Box body = shown_at(thing);
  const double left = kMargin + sprite->xorigin(), top = kMargin + sprite->yorigin();
  place_at(
      std::clamp(body.left + kRight, left,
                 left + World::kViewWidth - sprite->width() - 2 * kMargin),
      std::clamp(body.top + kDown, top, top + World::kViewHeight - sprite->height() - 2 * kMargin));
}

void Thing_window::step() {
  const bool moved = !thing_ || thing_->x != xthing_ || thing_->y != ything_;
  const bool pressed =
      mouse.pressed(Mouse::left) || mouse.pressed(Mouse::right) || keys.pressed(Keys::kEscape);
  if (moved || (stands_open() && pressed)) can_anim2 = true;
}

void Thing_window::paint(Canvas& canvas) {
  Popup::paint(canvas);
  if (!stands_open() || !thing_) return;
  const double left = x_pos - sprite->xorigin(), right = left + sprite->width(),
               bottom = y_pos - sprite->yorigin() + sprite->height();
  const Box thing = shown_at(*thing_);
  const double root = std::clamp(thing.xcentre(), left + kTip, right - kTip);
  const double down = std::max(thing.ycentre() - bottom, kTip);
  canvas.sprite(spr<"spr_window_tip">, 0, root, bottom,
                {.angle = std::atan2(thing.xcentre() - root, down) * kDegrees});
}

void Thing_button::create() {
  sprite = spr<"spr_window_button">;
  by_enter = ELSE;
}

// All stays as it is.
void Thing_button::entered() { dynamic_cast<Popup&>(*sheet).can_anim2 = true; }

void Thing_button::paint_face(Canvas& canvas) {
  canvas.sprite(sprite, chosen, shown_x(), shown_y(), look());
  paint_sign(canvas, shown_x() + kSignRight, shown_y() - kSignUp);
}
