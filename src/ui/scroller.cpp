#include "ui/scroller.h"

#include <algorithm>

#include "core/words/global.h"

namespace {

constexpr double kNotch = 6;  // px for each of the wheel's

}  // namespace

void Scroller::step() {
  Control::step();
  if (listens() && mouse.screen_x < shown_x() && mouse.wheel != 0)
    button_y -= std::min(kNotch, kLength * row() / std::max(travel(), 1.0)) * mouse.wheel;
  active_ = active_ && mouse.held(Mouse::left);
  if (active_) button_y = mouse.screen_y - shown_y();
  button_y = std::clamp(button_y, 0.0, kLength);
  global.scroll_perc = button_y / kLength;
}

void Scroller::scroll_to(double y) {
  if (travel() <= 0) return;
  button_y = std::clamp(kLength * y / travel(), 0.0, kLength);
  global.scroll_perc = button_y / kLength;
}

void Scroller::slide(double y) { scroll_to(global.scroll_perc * travel() + y); }

void Scroller::paint_face(Canvas& canvas) {
  Control::paint_face(canvas);
  canvas.sprite(spr<"spr_scrollbutton">, active_, shown_x(), shown_y() + button_y, look());
}
