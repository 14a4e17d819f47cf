#include "ui/steering.h"

#include <algorithm>
#include <cmath>
#include <limits>

#include "core/words/global.h"
#include "engine/outside/input.h"
#include "ui/sheet.h"
#include "ui/text_field.h"

namespace {

constexpr double kLeast = 4;    // px: what is nearer lies in no direction
constexpr double kAside = 2.5;  // so much farther counts what lies aside
// What a list has to slide in first: how far from the view it is looked for, and by how many of the
// wheel's notches it comes.
constexpr double kListReach = 60;
constexpr int kNotches = 4;

struct Way {
  int x = 0, y = 0;
};

Way way_pressed() {
  auto pressed = [](int key) { return keys.pressed(key) ? 1 : 0; };
  return {pressed(global.derecha) - pressed(global.izquierda),
          pressed(global.abajo) - pressed(global.arriba)};
}

// How far it is that way; infinite: it lies elsewhere.
double distance(double dx, double dy, Way way) {
  const double ahead = dx * way.x + dy * way.y, aside = dx * way.y + dy * way.x;
  return ahead < kLeast ? std::numeric_limits<double>::infinity()
                        : ahead + kAside * std::abs(aside);
}

}  // namespace

void steer_pointer() {
  const Way way = way_pressed();
  const bool chosen = keys.pressed(global.saltar);
  if (way.x == 0 && way.y == 0 && !chosen) return;

  const Box view = world.view();
  const double scale = World::kViewWidth / view.width();
  double nearest = std::numeric_limits<double>::infinity(), x = 0, y = 0;
  bool in_sight = true;
  for (Instance* thing : world.around(view.grown(kListReach))) {
    const auto* control = dynamic_cast<Control*>(thing);
    if (control == nullptr) continue;
    const auto* field = dynamic_cast<Text_field*>(thing);
    if (field != nullptr && field->write) return;  // these are letters
    if (!thing->visible || control->disabled || !in_reach(control->sheet.get())) continue;
    const Box area = thing->box();
    double across = area.xcentre();
    if (auto* slider = dynamic_cast<Turnable*>(thing)) {
      if (way.x != 0 && area.touches({mouse.x, mouse.y, mouse.x, mouse.y}))
        return slider->turn(way.x);
      across = std::clamp<double>(mouse.x, area.left + 1, area.right - 1);  // at its nearer end
    }
    const double middle_x = (across - view.left) * scale,
                 middle_y = (area.ycentre() - view.top) * scale;
    const bool outside = middle_x < 0 || middle_x > World::kViewWidth || middle_y < 0 ||
                         middle_y > World::kViewHeight;
    if (outside && control->in_sight()) continue;
    const double far = distance(middle_x - mouse.screen_x, middle_y - mouse.screen_y, way);
    if (far >= nearest) continue;
    nearest = far;
    x = middle_x;
    y = middle_y;
    in_sight = control->in_sight();
  }
  if (!in_sight) return input.device_wheel(-way.y * kNotches);
  if (std::isfinite(nearest)) input.device_mouse(x, y);
  if (!chosen) return;
  input.device_button(Mouse::left, true);
  input.device_button(Mouse::left, false);
}
