#include "editor/cursor.h"

#include <algorithm>
#include <cmath>

#include "core/level/levelmanager.h"
#include "core/words/contents.h"
#include "core/words/helpers.h"
#include "editor/editormanager.h"
#include "editor/icons.h"
#include "editor/panel_sizes.h"
#include "editor/parent_resource.h"
#include "editor/placeable.h"
#include "engine/outside/input.h"
#include "engine/outside/platform.h"
#include "ui/foldout.h"
#include "ui/pinned.h"
#include "ui/presses.h"
#include "ui/sheet.h"

namespace {

// Where a panel gives way to a hand that carries or erases beneath it, from the view's corner.
constexpr double kRightEdge = World::kViewWidth - kRightPanel, kTopEdge = kTopPanel + 2,
                 kBelowTop = kTopPanel - 2;
constexpr double kCreatorRight = 44, kCreatorTop = 180, kCreatorBack = 61;
// How far they slide, and how fast.
constexpr double kRightWay = kRightPanel - 2, kLeftWay = kLeftPanel, kTopWay = kTopPanel,
                 kCreatorWay = 84, kCreatorAside = 60;
constexpr double kRightStep = 5.5, kLeftStep = 9, kTopStep = 6.8, kCreatorStep = 12;

constexpr double kContentCard = 24;

constexpr double kRoomEdge = 2;  // nothing is placed on the last pixels

}  // namespace

void select(KindId kind) { editing.select_resource = kind; }

void start_erasing() { editing.cursor = ERASES; }

void stop_erasing() {
  if (editing.cursor == ERASES) editing.cursor = PLACES;
  editing.fast_clean = false;
}

// --- What it is over -------------------------------------------------------------------------

Box Cursor::cell() const {
  const double left = to_grid(x), top = to_grid(y);
  return {left, top, left + kCell - 1, top + kCell - 1};
}

// Whatever keeps its place on the view.
bool Cursor::is_over_desk() const {
  std::vector<Instance*> found;
  world.touching_all(::kind<Instance>, {x, y, x, y}, this, found);
  return std::ranges::any_of(found, [](const Instance* thing) {
    return thing->visible && dynamic_cast<const Pinned*>(thing) != nullptr;
  });
}

void Cursor::look_below() {
  dont_move = is_over_desk() ? DESK : at<Pelto_editor>(x, y) ? MARKER : LEVEL;
  find_front();
}

void Cursor::find_front() {
  const Levelmanager* manager = level();
  const bool sounds = manager != nullptr && manager->editor_sonidos;
  std::vector<Instance*> found;
  world.touching_all(::kind<Parent_resource>, {x, y, x, y}, this, found);
  std::erase_if(found,
                [sounds](const Instance* thing) { return thing->is<Parent_sounds>() != sounds; });
  const auto front = std::ranges::min_element(
      found, {}, [](const Instance* thing) { return std::pair(thing->depth, ~thing->id()); });
  under_ = front == found.end() ? nullptr : static_cast<Parent_resource*>(*front);
}

void Cursor::begin_step() {
  Pointer::begin_step();
  look_below();
  follow_strokes();
  slide();
}

// Sounds are placed beside an open panel too.
bool Cursor::works_on_level() const {
  const bool sounds = is_editing() && level()->editor_sonidos && open_layer() == Layer::panel &&
                      editing.cursor == PLACES && placeable(editing.select_resource) != nullptr;
  return (is_pointer_free() || sounds) && editor()->zoom == Editormanager::NEAR;
}

// They end when something opens, and when the level is tried.
void Cursor::follow_strokes() {
  const bool pulls = is_pointer_free(), places = works_on_level(), erases = pulls && places;
  const std::array works{places, erases, pulls};
  for (const Mouse::Button button : {Mouse::left, Mouse::right, Mouse::middle}) {
    const bool begins = dont_move == LEVEL || (dont_move == MARKER && button == Mouse::middle);
    strokes_[button] =
        works[button] && mouse.held(button) && (mouse.pressed(button) ? begins : strokes_[button]);
  }
}

// A press beside an open panel, that nothing else takes, closes it and does no more.
void Cursor::close_panel() {
  auto* panel = dynamic_cast<Foldout*>(uppermost());
  const bool presses = mouse.pressed(Mouse::left) || mouse.pressed(Mouse::right);
  if (panel == nullptr || !presses || strokes(Mouse::left) || pointed_at() != nullptr ||
      panel->box().touches({x, y, x, y}))
    return;
  panel->close_sound().play();
  panel->close_panel();
}

// --- What it carries -------------------------------------------------------------------------

void Cursor::carry(Instance& thing) {
  carried_ = thing;
  editing.cursor = CARRIES;
}

bool Cursor::carries_thing() const { return carried_ && carried_->is<Parent_resource>(); }

void Cursor::step() {
  if (!mouse.held(Mouse::left)) {
    carried_ = {};
    editing.resource_create = false;
    move_tuberia = move_view = false;
  }
  if (editing.cursor == CARRIES && !carried_) editing.cursor = PLACES;  // or it is gone
  if (!is_editing()) {
    stop_erasing();
    return;
  }
  close_panel();
  erase_with_right_button();
  erase_on();
  place_or_paint();
}

// However it began, erasing ends with the right button, and when something opens.
void Cursor::erase_with_right_button() {
  if (!works_on_level() || mouse.released(Mouse::right)) {
    stop_erasing();
  } else if (strokes(Mouse::right) && editing.cursor == PLACES && !move_tuberia && !on_android()) {
    start_erasing();
    editing.fast_clean = true;
  }
}

// --- Placing ---------------------------------------------------------------------------------

void Cursor::place_or_paint() {
  const bool can = strokes(Mouse::left) && editing.cursor == PLACES && dont_move != DESK &&
                   insideview() && !move_tuberia;
  const bool begins = mouse.pressed(Mouse::left);
  // Else the press was for what lies there: it is picked up, pulled or turned.
  if (begins) paints_ = can && (under() == nullptr || placeable(under()->kind())->painted);
  const PlaceableRow* row = placeable(editing.select_resource);
  if (row != nullptr && can && paints_) {
    if (begins) place_selected();
    if (!begins && row->painted && mouse.held(Mouse::left)) paint_on();
  }
  xstroke_ = x;
  ystroke_ = y;
}

// Every cell between the last frame's and this one's, however fast the hand is, but none that the
// desk covers.
template <class Work>
void Cursor::along_stroke(Work work) {
  const double dx = x - xstroke_, dy = y - ystroke_;
  const int steps = 1 + static_cast<int>(2 * std::max(std::abs(dx), std::abs(dy)) / kCell);
  const double xhand = x, yhand = y;
  for (int step = 1; step <= steps; ++step) {
    x = xstroke_ + dx * step / steps;
    y = ystroke_ + dy * step / steps;
    look_below();
    if (dont_move != DESK) work();
  }
  x = xhand;
  y = yhand;
  look_below();
}

void Cursor::paint_on() {
  along_stroke([this] { place_selected(); });
}

void Cursor::erase_on() {
  const Mouse::Button button = strokes(Mouse::right) ? Mouse::right : Mouse::left;
  if (editing.cursor != ERASES || !strokes(button) || editing.resource_create) return;
  if (mouse.pressed(button)) xstroke_ = x, ystroke_ = y;
  along_stroke([this] {
    if (under_) under_->erase();
  });
}

// Sounds take no room from things, but are placed only where nothing lies.
bool Cursor::is_free(const Box& area) const {
  if (touching<Groundparent>(area) || touching<Arrow_lock>(area)) return false;
  const bool sounds = is_family(editing.select_resource, ::kind<Parent_sounds>);
  std::vector<Instance*> found;
  world.touching_all(::kind<Parent_resource>, area, this, found, true);
  return std::ranges::none_of(
      found, [sounds](const Instance* thing) { return sounds || !thing->is<Parent_sounds>(); });
}

// It hangs down from the pointer's cell, or stands in it where a floor is in the way. What lies
// over others anyhow needs that cell only.
std::optional<double> Cursor::free_height() const {
  const KindId kind = editing.select_resource;
  if (is_full(kind) || x <= 0 || x >= world.room_width - kRoomEdge || y <= 0 ||
      y >= world.room_height - kRoomEdge || !is_free(cell()))
    return {};
  const Box at = cell(), body = footprint_of(kind);
  if (!placeable(kind)->clears) {
    const Box lies = body.moved(at.left, at.top);
    if (touching<Groundparent>(lies) || touching<Arrow_lock>(lies)) return {};
    return at.top;
  }
  for (double top : {at.top, to_grid(at.bottom - body.bottom)})
    if (top >= 0 && is_free(body.moved(at.left, top))) return top;
  return {};
}

std::optional<Cursor::Landing> Cursor::landing() const {
  if (placeable(editing.select_resource) == nullptr || editing.cursor != PLACES ||
      dont_move != LEVEL || under() != nullptr || !works_on_level())
    return {};
  const std::optional<double> top = free_height();
  const Box at = cell();
  return Landing{footprint_of(editing.select_resource).moved(at.left, top.value_or(at.top)),
                 top.has_value()};
}

void Cursor::place_selected() {
  const std::optional<double> top = free_height();
  if (!top) return;
  editing.resource_create = true;
  Instance* made = world.make(editing.select_resource, cell().left, *top);
  if (made == nullptr) return;
  if (!made->sprite->picture().drawn) {  // nobody has drawn it yet
    world.drop(*made);
    toast(kToastError, "Esto todavía no se puede colocar");
    return;
  }
  snd<"snd_pelto_add">.restart();
  static_cast<Parent_resource*>(made)->placed();
}

// --- The desk's panels -----------------------------------------------------------------------

void Slide::step(double way, double step) {
  if (state == GOES && (anim = std::min(anim + step, way)) == way) state = OUT;
  if (state == COMES && (anim = std::max(anim - step, 0.0)) == 0) state = IN_PLACE;
}

void Slide::give_way(bool away, bool back, double way, double step) {
  if (state != IN_PLACE) return;
  if (away) anim = std::min(anim + step, way);
  if (back) anim = std::max(anim - step, 0.0);
}

void Cursor::hide_side_panels() {
  for (Slide* part : {&right, &left, &top, &creator}) part->hide();
}

void Cursor::show_side_panels() {
  for (Slide* part : {&right, &left, &top, &creator}) part->show();
}

void Cursor::slide() {
  right.step(kRightWay, kRightStep);
  left.step(kLeftWay, kLeftStep);
  top.step(kTopWay, kTopStep);
  creator.step(kCreatorWay, kCreatorStep);
  if (!is_editing()) return;
  const Box view = world.view();
  const double px = x - view.left, py = y - view.top;
  const bool carries = move();
  const bool erases = editing.cursor == ERASES && (strokes(Mouse::left) || strokes(Mouse::right));
  const bool works = carries || erases;
  right.give_way(carries && px > kRightEdge && py > kBelowTop, !carries || px < kRightEdge,
                 kRightWay, kRightStep);
  left.give_way(works && px < kLeftPanel && py > kBelowTop, !works || px > kLeftPanel, kLeftWay,
                kLeftStep);
  top.give_way(works && py < kTopEdge, !works || py > kTopEdge, kTopWay, kTopStep);
  creator.give_way(works && px < kCreatorRight && py > kCreatorTop, !works || px > kCreatorBack,
                   erases ? kCreatorWay : kCreatorAside, kCreatorStep);
}

// What lies in a block is seen on a card over it, or below where a panel is in the way.
void Cursor::show_content(Canvas& canvas) const {
  const Parent_resource* thing = under();
  if (thing == nullptr || dont_move != LEVEL || editing.cursor == CARRIES || !is_pointer_free())
    return;
  const Sprite content = thing->content();
  if (!content) return;
  const double scale = canvas.width() / World::kViewWidth;
  const Box body = thing->box();
  const auto [x, top] = on_view(body.xcentre(), body.top);
  const double away = kContentCard / 2, bottom = on_view(body.xcentre(), body.bottom).y;
  const double y = top - kContentCard > kTopEdge ? top - away : bottom + away;
  canvas.sprite(spr<"spr_window_button">, 0, (x - away) * scale, (y - away) * scale,
                {.xscale = scale, .yscale = scale});
  draw_small(canvas, content, 0, x * scale, y * scale, scale);
}

void Cursor::draw_screen(Canvas& canvas) {
  show_content(canvas);
  const bool erases = editing.cursor == ERASES;
  const bool pressed = erases ? editing.fast_clean || mouse.held(Mouse::left) : move();
  show(canvas, erases ? spr<"spr_cursor_eraser"> : spr<"spr_cursor">, pressed);
}
