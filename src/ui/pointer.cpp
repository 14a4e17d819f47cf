#include "ui/pointer.h"

#include "engine/outside/input.h"
#include "engine/outside/platform.h"

namespace {
constexpr double kOverEverything = -2e6;  // over the controller, which shows the room
}  // namespace

void Pointer::create() {
  depth = kOverEverything;
  visible = !on_android();
  show_pointer(false);  // the system's
}

void Pointer::room_end() { show_pointer(true); }

void Pointer::begin_step() {
  x = mouse.x;
  y = mouse.y;
}

void Pointer::draw_screen(Canvas& canvas) { show(canvas, spr<"spr_cursor">, false); }

void Pointer::show(Canvas& canvas, Sprite picture, bool pressed) {
  const double scale = canvas.width() / World::kViewWidth;
  canvas.sprite(picture, pressed, (mouse.screen_x - 1) * scale, (mouse.screen_y - 1) * scale,
                {.xscale = scale, .yscale = scale});
}
