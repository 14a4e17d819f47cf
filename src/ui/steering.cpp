#include "ui/steering.h"

#include <algorithm>
#include <cmath>

#include "core/level/levelmanager.h"
#include "core/program/persistent.h"
#include "core/words/global.h"
#include "core/words/rooms.h"
#include "engine/outside/input.h"
#include "ui/scroller.h"
#include "ui/sheet.h"
#include "ui/text_field.h"

namespace {

constexpr int kWidestPanel = 6;    // cells
constexpr double kListReach = 60;  // so far from the view lies what a list has to slide in first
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

double away(const Control& control) {
  const Pinned::Shift heart = control.heart();
  return std::hypot(heart.x - mouse.x, heart.y - mouse.y);
}

// Where several overlap, that whose middle is nearest.
Control* pointed_control() {
  Control* found = nullptr;
  for (Control* control : controls_around(world.view()))
    if (is_pointed_at(*control) && (found == nullptr || away(*control) < away(*found)))
      found = control;
  return found;
}

Box on_view(const Box& area) {
  const auto [left, top] = ::on_view(area.left, area.top);
  const auto [right, bottom] = ::on_view(area.right, area.bottom);
  return {left, top, right, bottom};
}

Turnable* pointed_slider() {
  for (Control* control : controls_around(world.view()))
    if (auto* slider = dynamic_cast<Turnable*>(control); slider && is_pointed_at(*control))
      return slider;
  return nullptr;
}

// Its list slides until it stands where the pointer is.
void slide_in(double y) {
  for (Control* control : controls_around(world.view()))
    if (auto* bar = dynamic_cast<Scroller*>(control)) bar->slide(y - mouse.screen_y);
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

void Steering::point_at(const Control& control) {
  const auto [x, y] = ::on_view(control.heart().x, control.heart().y);
  point_at(x, y);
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

// He has led the pointer to where it is; else it only marks what the screen begins with.
bool Steering::has_chosen() const {
  return !places_.empty() && places_.back().top == Ref<Sheet>(uppermost()) &&
         !places_.back().begins;
}

// Once the mouse has moved on, it may come by those places again.
void Steering::follow_mouse() {
  if (mouse.pressed(Mouse::left) && pressing_ == 0) xentered_ = yentered_ = -1;
  if (mouse.screen_x == xseen_ && mouse.screen_y == yseen_) return;
  xseen_ = mouse.screen_x, yseen_ = mouse.screen_y;
  if (!leads()) places_.clear(), xled_ = yled_ = -1;
  if (xseen_ != xentered_ || yseen_ != yentered_) xentered_ = yentered_ = -1;
}

void Steering::end_step() {
  follow_mouse();
  if (pressing_ != 0 && !keys.held(pressing_)) {
    pressing_ = 0;
    input.device_button(Mouse::left, false);
  }
  if (keys.pressed(Keys::kEnter)) return enter();
  if (keys.pressed(Keys::kEscape)) return go_back();
  if (!has_keys()) return see_him_play();
  const Direction way = way_now();
  const bool chosen = keys.pressed(global.saltar) && !is_letter(global.saltar);
  if (way.x == 0 && way.y == 0 && !chosen) return keep_up();
  if (Text_field* field = Text_field::in_focus()) field->focus(false);
  if (chosen)
    press(global.saltar);
  else
    pressing_ != 0 ? drag(way) : go(way);
}

// Who runs through a level by keys has left the mouse wherever it began.
void Steering::see_him_play() {
  if (!world.in(rm_editor) && (keys.held(global.izquierda) || keys.held(global.derecha)))
    leave_mouse();
}

void Steering::leave_mouse() { xentered_ = mouse.screen_x, yentered_ = mouse.screen_y; }

// Held, a direction comes again and again.
Direction Steering::way_now() {
  bool anew = false;
  auto held = [&anew](int key) {
    if (!keys.held(key) || is_letter(key)) return 0;
    anew = anew || keys.pressed(key);
    return 1;
  };
  const Direction way{held(global.derecha) - held(global.izquierda),
                      held(global.abajo) - held(global.arriba)};
  if (way.x == 0 && way.y == 0)
    held_ = 0;
  else if (anew)
    held_ = 1;
  else if (held_ > 0)
    ++held_;
  return held_ == 1 || (held_ > kBeforeRepeat && held_ % kRepeat == 0) ? way : Direction();
}

// --- What it stands on -----------------------------------------------------------------------

Steering::Place& Steering::here() {
  const Ref<Sheet> top = uppermost();
  if (places_.empty() || places_.back().top != top) {
    if (!places_.empty()) places_.back().x = xled_, places_.back().y = yled_;
    places_.push_back({top});
  }
  return places_.back();
}

void Steering::stand_on(const Control* control) {
  Place& here = this->here();
  here.begins = false;
  here.on = control;
  here.kind = control != nullptr ? control->kind() : kNoKind;
}

void Steering::begin() {
  const Control* first = first_choice();
  if (first == nullptr) return;
  stand_on(first);
  point_at(*first);
}

void Steering::lead_from_here() {
  stand_on(pointed_control());
  point_at(mouse.screen_x, mouse.screen_y);
}

// What opens or comes up begins with its first choice, until a key leads on; what closes leads back
// to where one was. Who writes sees the pointer on his field.
void Steering::keep_up() {
  if (!leads()) {
    places_.clear();
    const bool by_enter = mouse.screen_x == xentered_ && mouse.screen_y == yentered_;
    return by_enter ? point_at(mouse.screen_x, mouse.screen_y) : void();
  }
  const Control* first = first_choice();
  if (first == nullptr) return;         // it still unfolds
  if (mouse.held(Mouse::left)) return;  // it would drag
  const auto known = std::ranges::find(places_, Ref<Sheet>(uppermost()), &Place::top);
  if (known != places_.end() && known + 1 != places_.end()) {
    places_.erase(known + 1, places_.end());
    return point_at(places_.back().x, places_.back().y);
  }
  if (const Text_field* field = Text_field::in_focus()) {
    stand_on(field);
    return point_at(*field);
  }
  Place& here = this->here();
  if (over_cells()) return;
  const Control* marked = pointed_control();
  const bool is_there = here.on && here.on->visible;
  if (!is_there && (marked == nullptr || marked->kind() != here.kind)) here.begins = true;
  if (here.begins) point_at(*first);
}

// What Enter would press: in a pause that is to go on, not to leave. Else the largest, which is
// what a screen is for; of equal ones the upper left.
const Control* Steering::first_choice() {
  auto rank = [](const Control* control) {
    const Box area = control->box();
    return std::tuple(control->comes_first, control->by_enter, !control->leads_back,
                      area.width() * area.height(), -area.top, -area.left);
  };
  std::vector<Control*> all = controls_around(world.view());
  std::erase_if(all, [top = uppermost()](const Control* control) {
    return cover_of(control->sheet.get()) != top || !control->in_sight();
  });
  const auto best = std::ranges::max_element(all, {}, rank);
  return best != all.end() ? *best : nullptr;
}

// --- Pressing --------------------------------------------------------------------------------

void Steering::press(int key) {
  const Control* marked = pointed_control();
  // Beside all buttons the key only says which is marked now.
  if (!over_cells() && marked == nullptr) return begin();
  lead_from_here();
  by_pad_ = is_from_pad(key);
  pressing_ = key;
  input.device_button(Mouse::left, true);
}

void Steering::enter() {
  const bool writes = Text_field::in_focus() != nullptr;
  const bool marks = !writes && has_keys() && leads() && pointed_control() != nullptr;
  Control* own = nullptr;  // what the screen has for Enter; it may have given way to the pointer
  for (Control* control : controls_around(world.view().grown(kListReach)))
    if (control->by_enter > (own != nullptr ? own->by_enter : Control::NOT)) own = control;
  // Whoever closes something, or builds, keeps the mouse where his hand has it.
  const bool leaves_mouse =
      !writes && (own == nullptr || !own->leads_back) && (level() == nullptr || !level()->editor);
  if (leaves_mouse) leave_mouse();
  const bool chose = marks && has_chosen();
  if (own != nullptr && (!chose || own->by_enter == Control::ANYWAY))
    own->entered();
  else if (marks)
    press(Keys::kEnter);
}

// From a field to what lies around it. While it is empty and there is nothing else than what Enter
// and Escape press, the window closes with it.
void Steering::go_back() {
  Control* back = nullptr;
  bool goes_around = false;
  for (Control* control : controls_around(world.view())) {
    if (control->leads_back) back = control;
    goes_around = goes_around || !(control->leads_back || control->by_enter != Control::NOT ||
                                   dynamic_cast<Text_field*>(control) != nullptr);
  }
  Text_field* field = Text_field::in_focus();
  const bool stays = field != nullptr && (goes_around || !field->new_texto.empty());
  if (field != nullptr) field->focus(false);
  if (stays)
    stand_on(field), point_at(*field);
  else if (back != nullptr)
    back->mouse_press();
}

// --- Going -----------------------------------------------------------------------------------

void Steering::drag(Direction way) {
  point_at(mouse.screen_x + kCell * way.x, mouse.screen_y + kCell * way.y);
}

void Steering::go(Direction way) {
  if (Turnable* slider = way.x != 0 ? pointed_slider() : nullptr) return slider->turn(way.x);
  Goal next = next_control(way);
  if (over_cells())
    if (const Goal cell = next_cell(way); cell.far < next.far) next = cell;
  if (!next.in_sight) return slide_in(next.y);
  if (std::isfinite(next.far)) {
    stand_on(next.control);
    point_at(next.x, next.y);
  } else if (!over_cells() && pointed_control() == nullptr) {
    begin();
  }
}

Steering::Goal Steering::next_control(Direction way) {
  const Control* marked = pointed_control();
  const Box here = marked != nullptr
                       ? on_view(marked->face())
                       : Box{mouse.screen_x, mouse.screen_y, mouse.screen_x, mouse.screen_y};
  Goal next;
  for (const Control* control : controls_around(world.view().grown(kListReach))) {
    if (control == marked) continue;
    const Box there = on_view(control->face());
    const double x = there.xcentre(), y = there.ycentre();
    const bool outside = x < 0 || x > World::kViewWidth || y < 0 || y > World::kViewHeight;
    if (outside && control->in_sight()) continue;
    const double far = distance(here, there, way);
    if (far < next.far) next = {far, x, y, control->in_sight(), control};
  }
  return next;
}

// The next of the level's cells that no panel covers.
Steering::Goal Steering::next_cell(Direction way) {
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
