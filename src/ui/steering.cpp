#include "ui/steering.h"

#include <algorithm>
#include <cmath>

#include "core/level/levelmanager.h"
#include "core/program/persistent.h"
#include "core/words/global.h"
#include "engine/outside/input.h"
#include "ui/sheet.h"
#include "ui/text_field.h"

namespace {

constexpr double kLeast = 4;    // px: what is nearer lies in no direction
constexpr double kAside = 2.5;  // so much farther counts what lies aside
constexpr double kCell = 16;
constexpr int kWidestPanel = 6;  // cells
// What a list has to slide in first: how far from the view it is looked for, and by how many of the
// wheel's notches it comes.
constexpr double kListReach = 60;
constexpr int kNotches = 4;
constexpr int kBeforeRepeat = 16, kRepeat = 4;  // frames for which a direction is held

bool is_from_pad(int key) {
  const auto* controller = first<Persistent>();
  return controller != nullptr && controller->pads_hold(key);
}

// Into a field one writes with the keyboard: there its keys are letters.
bool is_letter(int key) { return Text_field::in_focus() != nullptr && !is_from_pad(key); }

std::vector<Control*> controls_around(const Box& area) {
  std::vector<Control*> found;
  for (Instance* thing : world.around(area)) {
    auto* control = dynamic_cast<Control*>(thing);
    if (control != nullptr && thing->visible && !control->is_new() && control->takes_presses() &&
        in_reach(control->sheet.get()))
      found.push_back(control);
  }
  return found;
}

bool is_pointed_at(const Control& control) {
  return control.box().touches({mouse.x, mouse.y, mouse.x, mouse.y});
}

bool is_on_control() {
  return std::ranges::any_of(controls_around(world.view()),
                             [](const Control* control) { return is_pointed_at(*control); });
}

Turnable* pointed_slider() {
  for (Control* control : controls_around(world.view()))
    if (auto* slider = dynamic_cast<Turnable*>(control); slider && is_pointed_at(*control))
      return slider;
  return nullptr;
}

bool is_desk(double x, double y) {
  std::vector<Instance*> found;
  world.touching_all(::kind<Instance>, {x, y, x, y}, nullptr, found);
  return std::ranges::any_of(found, [](const Instance* thing) {
    return thing->visible && dynamic_cast<const Pinned*>(thing) != nullptr;
  });
}

}  // namespace

void Steering::point_at(double view_x, double view_y) {
  xled_ = std::clamp(view_x, 0.0, World::kViewWidth - 1.0);
  yled_ = std::clamp(view_y, 0.0, World::kViewHeight - 1.0);
  input.device_mouse(xled_, yled_);
}

bool Steering::leads() const { return mouse.screen_x == xled_ && mouse.screen_y == yled_; }

bool Steering::over_cells() const {
  return over_level == Lent::cells && open_layer() == Layer::desk;
}

bool Steering::has_keys() const {
  const Levelmanager* manager = level();
  return manager == nullptr || over_level != Lent::nothing ||
         (open_layer() != Layer::desk && !manager->editor_water);
}

// --- A frame ---------------------------------------------------------------------------------

void Steering::end_step() {
  if (pressing_ != 0 && !keys.held(pressing_)) {
    pressing_ = 0;
    input.device_button(Mouse::left, false);
  }
  if (keys.pressed(Keys::kEnter)) return enter();
  if (keys.pressed(Keys::kEscape)) return go_back();
  if (!has_keys()) return;
  const Way way = way_now();
  const bool chosen = keys.pressed(global.saltar) && !is_letter(global.saltar);
  if (way.x == 0 && way.y == 0 && !chosen) return;
  if (Text_field* field = Text_field::in_focus()) field->focus(false);
  if (chosen)
    press(global.saltar);
  else
    pressing_ != 0 ? drag(way) : go(way);
}

// Held, a direction comes again and again.
Steering::Way Steering::way_now() {
  bool anew = false;
  auto held = [&anew](int key) {
    if (!keys.held(key) || is_letter(key)) return 0;
    anew = anew || keys.pressed(key);
    return 1;
  };
  const Way way{held(global.derecha) - held(global.izquierda),
                held(global.abajo) - held(global.arriba)};
  if (way.x == 0 && way.y == 0)
    held_ = 0;
  else if (anew)
    held_ = 1;
  else if (held_ > 0)
    ++held_;
  return held_ == 1 || (held_ > kBeforeRepeat && held_ % kRepeat == 0) ? way : Way();
}

// --- Pressing --------------------------------------------------------------------------------

void Steering::press(int key) {
  // Beside all buttons the key only says which is marked now.
  if (!over_cells() && !is_on_control()) return go_to_nearest();
  by_pad_ = is_from_pad(key);
  pressing_ = key;
  input.device_button(Mouse::left, true);
}

void Steering::enter() {
  const Text_field* field = Text_field::in_focus();
  Control* own = nullptr;
  bool marked = false;
  for (Control* control : controls_around(world.view())) {
    if (control->by_enter > (own != nullptr ? own->by_enter : Control::NOT)) own = control;
    marked = marked || (field == nullptr && has_keys() && leads() && is_pointed_at(*control));
  }
  if (own != nullptr && (!marked || own->by_enter == Control::ANYWAY))
    own->entered();
  else if (marked)
    press(Keys::kEnter);
  if (Text_field* still = Text_field::in_focus(); still != nullptr && still == field)
    still->focus(false);
}

void Steering::go_back() {
  if (Text_field* field = Text_field::in_focus()) return field->focus(false);
  for (Control* control : controls_around(world.view()))
    if (control->leads_back) return control->mouse_press();
}

// --- Going -----------------------------------------------------------------------------------

void Steering::drag(Way way) {
  point_at(mouse.screen_x + kCell * way.x, mouse.screen_y + kCell * way.y);
}

void Steering::go(Way way) {
  if (Turnable* slider = way.x != 0 ? pointed_slider() : nullptr) return slider->turn(way.x);
  Goal next = next_control(way);
  if (over_cells())
    if (const Goal cell = next_cell(way); cell.far < next.far) next = cell;
  if (!next.in_sight) return input.device_wheel(-way.y * kNotches);
  if (std::isfinite(next.far))
    point_at(next.x, next.y);
  else if (!over_cells() && !is_on_control())
    go_to_nearest();
}

Steering::Goal Steering::next_control(Way way) {
  Goal next;
  for (Control* control : controls_around(world.view().grown(kListReach))) {
    auto [across, down] = control->heart();
    if (dynamic_cast<Turnable*>(control) != nullptr) {
      const Box area = control->box();
      across = std::clamp<double>(mouse.x, area.left + 1, area.right - 1);  // at its nearer end
    }
    const auto [x, y] = on_view(across, down);
    const bool outside = x < 0 || x > World::kViewWidth || y < 0 || y > World::kViewHeight;
    if (outside && control->in_sight()) continue;
    const double dx = x - mouse.screen_x, dy = y - mouse.screen_y;
    const double ahead = dx * way.x + dy * way.y, aside = std::abs(dx * way.y + dy * way.x);
    const double far = ahead + kAside * aside;
    if (ahead >= kLeast && far < next.far) next = {far, x, y, control->in_sight()};
  }
  return next;
}

// The next of the level's cells that no panel covers.
Steering::Goal Steering::next_cell(Way way) {
  const Box view = world.view();
  for (int cells = 1; cells <= kWidestPanel; ++cells) {
    const double x = (std::floor(mouse.x / kCell) + cells * way.x + 0.5) * kCell,
                 y = (std::floor(mouse.y / kCell) + cells * way.y + 0.5) * kCell;
    if (is_desk(x, y)) continue;
    if (x <= view.left || x >= view.right || y <= view.top || y >= view.bottom) break;
    const auto [shown_x, shown_y] = on_view(x, y);
    return {cells * kCell * World::kViewWidth / world.view_width, shown_x, shown_y};
  }
  return {};
}

// Where a menu has just opened the pointer may lie beyond all of its buttons. What Enter would
// press comes first: in a pause that is to go on, not to leave.
void Steering::go_to_nearest() {
  Control::ByEnter best = Control::NOT;
  double least = std::numeric_limits<double>::infinity();
  Pinned::Shift nearest;
  for (const Control* control : controls_around(world.view())) {
    const Pinned::Shift heart = control->heart();
    const double far = std::hypot(heart.x - mouse.x, heart.y - mouse.y);
    if (!control->in_sight() || control->by_enter < best) continue;
    if (control->by_enter == best && far >= least) continue;
    best = control->by_enter, least = far, nearest = on_view(heart.x, heart.y);
  }
  if (std::isfinite(least)) point_at(nearest.x, nearest.y);
}
