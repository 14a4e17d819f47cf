#include "ui/presses.h"

#include <cmath>
#include <utility>
#include <vector>

#include "core/words/global.h"
#include "engine/outside/text_dialog.h"
#include "ui/control.h"
#include "ui/sheet.h"
#include "ui/steering.h"

namespace {
constexpr double kTremble = 8;  // px of the view by which a hand moves between the two
constexpr int kPause = 90;      // frames without a press, after which a hand is done with deleting
}  // namespace

const Control* pointed_at() {
  const Box point{mouse.x, mouse.y, mouse.x, mouse.y};
  std::vector<Instance*> found;  // the oldest first
  world.touching_all(::kind<Instance>, point, nullptr, found);
  const Control* front = nullptr;
  for (const Instance* thing : found) {
    const auto* control = dynamic_cast<const Control*>(thing);
    if (control != nullptr && control->visible && control->takes_presses() &&
        (control->listens() || in_reach(control->sheet.get())) &&
        world.touching(control->kind(), point, Exactly::shape, nullptr) == control &&
        (front == nullptr || control->depth <= front->depth))
      front = control;
  }
  return front;
}

Presses::Met Presses::met_by(const Control* control) {
  if (control != nullptr) return {control->kind(), control->x_pos, control->y_pos};
  if (const Sheet* sheet = uppermost()) return {sheet->kind()};
  return {.x = world.view_width};
}

// The keys lead to what opens by themselves: that is no other place, until one leads them on.
bool Presses::is_same_place() const {
  if (steering().leads()) return !led_on_;
  return std::hypot(mouse.screen_x - x_, mouse.screen_y - y_) <= kTremble;
}

void Presses::begin_step() {
  led_on_ = led_on_ || keys.held(global.izquierda) || keys.held(global.derecha) ||
            keys.held(global.arriba) || keys.held(global.abajo);
  if (std::exchange(asks_, text_dialog.open())) remember({});
  for (const Mouse::Button button : {Mouse::left, Mouse::right, Mouse::middle})
    if (mouse.pressed(button)) judge(button);
}

void Presses::judge(Mouse::Button button) {
  const Control* control = pointed_at();
  const Met met = met_by(control);
  const bool missed = missed_ && !missed_->closing();  // it did nothing
  const bool undoes = met == met_ && took_ && !control->counts_each;
  const bool again = is_same_place() && (undoes || (met != met_ && !missed));
  const bool goes_on = deletes_ && met != met_;
  if (again && world.clock() - counted_at_ < (goes_on ? kPause : kDoubleClick)) {
    if (goes_on) counted_at_ = world.clock();
    return mouse.buttons.set(button, false);
  }
  remember(met);
  missed_ = control == nullptr ? uppermost() : nullptr;
  took_ = control != nullptr && control->listens();
  deletes_ = control != nullptr && control->deletes;
}

void Presses::remember(const Met& met) {
  missed_ = {};
  took_ = deletes_ = false;
  met_ = met;
  counted_at_ = world.clock();
  x_ = mouse.screen_x;
  y_ = mouse.screen_y;
  led_on_ = false;
}
