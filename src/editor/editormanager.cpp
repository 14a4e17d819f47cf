#include "editor/editormanager.h"

#include <algorithm>

#include "core/level/levelmanager.h"
#include "core/parents/surroundings.h"
#include "core/words/editing.h"
#include "core/words/global.h"
#include "editor/cursor.h"
#include "editor/panel_sizes.h"
#include "editor/parent_resource.h"
#include "editor/pelto_editor.h"
#include "editor/player_trail.h"
#include "engine/outside/input.h"
#include "engine/outside/platform.h"
#include "engine/world/reals.h"
#include "levelfiles/unsaved.h"
#include "ui/sheet.h"
#include "ui/steering.h"

namespace {

constexpr double kScroll = 4, kFastScroll = 12;
constexpr double kNotch = 48;              // px for each of the wheel's
constexpr double kSides = 80, kEnds = 48;  // that near to the view's edge something pushes it on

constexpr double kPlayButton = 40;  // takes the corner below the left panel

constexpr double kFarWidth = 2 * World::kViewWidth;
constexpr double kShape = double(World::kViewHeight) / World::kViewWidth;
constexpr double kZoomStep = 16, kLastSteps = 8, kNearlyFar = 704;

constexpr double kAwakeAround = 32;
constexpr double kAwakeSolids = 64;  // beyond those, to hold what stands or hangs there

// 1, -1 or 0: both keys together do nothing.
int way(int back, int forth) { return keys.held(forth) - keys.held(back); }

void set_view(double width) {
  world.view_width = width;
  world.view_height = width * kShape;
}

}  // namespace

bool is_editing() {
  const Levelmanager* manager = level();
  return manager != nullptr && manager->editor;
}

bool keys_move_mark() {
  const auto* mark = first<Pelto_editor>();
  if (mark == nullptr || mark->rests || steering().over_level != Lent::nothing) return false;
  return (is_pointer_free() || (is_editing() && level()->editor_water)) && !exists<Ventana_water>();
}

bool is_pointer_free() {
  const Editormanager* manager = editor();
  return manager != nullptr && is_editing() && open_layer() == Layer::desk;
}

bool is_level_at_hand() { return is_pointer_free() && editor()->zoom == Editormanager::NEAR; }

void Editormanager::create() { world.follow = this; }

void Editormanager::game_end() { keep_unsaved_now(); }

void Editormanager::begin_step() {
  animate_zoom();
  stay_in_view();
}

// --- The view --------------------------------------------------------------------------------

void Editormanager::step() {
  const bool edited = is_editing() && exists<Pelto_editor>();
  world.follow = edited ? static_cast<Instance*>(this) : level();
  if (!edited) return;
  level()->x = x;
  level()->y = y;
  level()->fallow_pelto = true;
  scroll();
  if (keys.pressed(Keys::kSpace) && !on_android()) zoom == FAR ? zoom_in() : zoom_out();
  const Cursor* cursor = pointer();
  // The goal can be pulled from there, too: it tells by itself when it was not.
  if (mouse.pressed(Mouse::left) && cursor != nullptr && !cursor->move_tuberia) zoom_to_pointer();
  if (global.instance_deactivate) cull();
}

void Editormanager::zoom_to_pointer() {
  const Cursor* cursor = pointer();
  if (zoom != FAR || !is_pointer_free() || cursor == nullptr || cursor->dont_move == Cursor::DESK)
    return;
  x = mouse.x;
  y = mouse.y;
  zoom_in();
}

// They move the hero's mark and the pointer with it, until the one for jumping takes the pointer
// from there. The one for the spin jump, or the mouse, gives them back; so does the one for running
// while it is held. A hand that erases or paints keeps the pointer: it would do so all the way.
void Editormanager::end_step() {
  Steering& hand = steering();
  const auto* mark = first<Pelto_editor>();
  if (mark == nullptr || !is_editing() || keys.pressed(global.saltar_spin) || !hand.leads())
    points_ = false;
  const bool takes = keys.pressed(global.saltar);
  const bool works = mouse.held(Mouse::left) || mouse.held(Mouse::right);
  if (mark != nullptr && keys_move_mark() && !works && (takes || (hand.leads() && !points_))) {
    const auto [shown_x, shown_y] = on_view(mark->x + kCell / 2.0, mark->y + kCell / 2.0);
    hand.point_at(shown_x, shown_y);
    points_ = points_ || takes;
  }
  hand.over_level = points_ && !keys.held(global.lanzar_agarrar) ? Lent::cells : Lent::nothing;
}

// It goes with the hero's mark, which the keys move too, and where something is carried to its
// edge.
void Editormanager::scroll() {
  const Box view = world.view();
  const Cursor* cursor = pointer();
  hspeed = vspeed = 0;
  if (cursor != nullptr && cursor->move_view) {
    hspeed = kScroll * ((mouse.x > view.right - kSides) - (mouse.x < view.left + kSides));
    vspeed = kScroll * ((mouse.y > view.bottom - kEnds) - (mouse.y < view.top + kEnds));
  }
  if (is_pointer_free()) scroll_by_wheel();
  if (dropped_) scroll_to_dropped();
  if (!keys_move_mark()) return;
  const auto& mark = *first<Pelto_editor>();
  const double speed = keys.held(global.lanzar_agarrar) ? kFastScroll : kScroll;
  const int across = way(global.izquierda, global.derecha), down = way(global.arriba, global.abajo);
  // Across, the mark first walks to the middle; up and down, to the edge.
  if (across > 0 ? mark.x > view.left + kSides : across < 0 && mark.x < view.right - kSides)
    hspeed = across * speed;
  if (down > 0 ? mark.y > view.bottom - kEnds : down < 0 && mark.y < view.top + kEnds)
    vspeed = down * speed;
}

void Editormanager::keep_in_sight(const Instance& dropped) {
  if (world.view().touches(dropped.box())) dropped_ = dropped;
}

// Where the level ends, the panel stays away instead.
void Editormanager::scroll_to_dropped() {
  const Box view = world.view(), body = dropped_->box();
  Cursor& desk = *pointer();
  // The play button never stays away. Below its place there is more of the level, or ground.
  const bool in_corner =
      view.left <= 0 && body.left < kPlayButton && view.bottom + 1 < world.room_height;
  const struct {
    Slide& panel;
    double covered;  // px, until a cell of it is free
    bool at_end;
    Speed& speed;
    int way;
  } panels[] = {
      {desk.left, view.left + kLeftCovered + kCell - 1 - body.right, view.left <= 0, hspeed, -1},
      {desk.right, body.left + kCell - (view.right + 1 - kRightCovered),
       view.right + 1 >= world.room_width, hspeed, 1},
      {desk.top, view.top + kTopCovered + kCell - 1 - body.bottom, view.top <= 0, vspeed, -1},
      {desk.creator, in_corner ? body.top + kCell - (view.bottom + 1 - kPlayButton) : 0, false,
       vspeed, 1}};
  bool goes_on = false;
  for (const auto& side : panels) {
    if (side.covered <= 0 || side.panel.state != Slide::IN_PLACE) continue;
    if (side.at_end) {
      side.panel.hide();
    } else {
      side.speed = side.way * std::min(side.covered, kFastScroll);
      goes_on = true;
    }
  }
  if (!goes_on) dropped_ = {};
}

// Turned, it leads along the level; held down, it pulls the level with the pointer.
void Editormanager::scroll_by_wheel() {
  const double scale = world.view_width / World::kViewWidth;
  x -= kNotch * mouse.wheel * scale;
  const Cursor* cursor = pointer();
  if (cursor != nullptr && cursor->strokes(Mouse::middle) && !mouse.pressed(Mouse::middle)) {
    x -= (mouse.screen_x - xhand_) * scale;
    y -= (mouse.screen_y - yhand_) * scale;
  }
  xhand_ = mouse.screen_x;
  yhand_ = mouse.screen_y;
}

void Editormanager::stay_in_view() {
  const Box view = world.view();
  const bool far = zoom == FAR;
  auto hold = [](Place& place, Speed& speed, double least, double most) {
    if (place < least) speed = std::max<double>(speed, 0);
    if (place > most) speed = std::min<double>(speed, 0);
    place = std::clamp<double>(place, least, most);
  };
  if (zoom != NEAR && !far) return;
  const double xmiddle = view.left + world.view_width / 2,
               ymiddle = view.top + world.view_height / 2;
  const double across = far ? world.view_width / 2 - kSides : 0;
  const double down = far ? world.view_height / 2 - kEnds : 0;
  hold(x, hspeed, xmiddle - across, xmiddle + across);
  hold(y, vspeed, ymiddle - down, ymiddle + down);
}

bool can_be_seen(double mark_x) {
  return mark_x >= kLeftCovered && mark_x + kCell <= world.room_width - kRightCovered;
}

void Editormanager::show_mark() {
  const auto* mark = first<Pelto_editor>();
  if (mark == nullptr) return;
  const Box view = world.view();
  const bool across = mark->x >= view.left + kLeftCovered &&
                      mark->x + kCell <= view.right + 1 - kRightCovered,
             down = mark->y >= view.top + kTopCovered && mark->y + kCell <= view.bottom + 1;
  if (across && down) return;
  for (Instance* seen : {static_cast<Instance*>(this), static_cast<Instance*>(level())}) {
    seen->x = mark->x;
    seen->y = mark->y;
  }
}

void Editormanager::zoom_out() {
  Cursor* cursor = pointer();
  if (!is_level_at_hand() || cursor == nullptr || cursor->holds() || world.room_width < kFarWidth)
    return;
  zoom = GOES_FAR;
  editing.play_lock = true;
  cursor->hide_side_panels();
}

void Editormanager::zoom_in() {
  if (zoom == FAR && is_pointer_free()) zoom = COMES_NEAR;
}

void Editormanager::animate_zoom() {
  const double width = world.view_width;
  if (zoom == GOES_FAR) {
    set_view(std::min(width + (width < kNearlyFar ? kZoomStep : kLastSteps), kFarWidth));
    if (world.view_width < kFarWidth) return;
    zoom = FAR;
    make_kind<Zoomclose>(0, 0);
  } else if (zoom == COMES_NEAR) {
    remove_all<Zoomclose>();
    set_view(std::max<double>(width - kZoomStep, World::kViewWidth));
    if (world.view_width > World::kViewWidth) return;
    zoom = NEAR;
    editing.play_lock = false;
    if (Cursor* cursor = pointer()) cursor->show_side_panels();
  }
}

// --- What sleeps -----------------------------------------------------------------------------

// In every frame, once the view has moved: however far that was, nothing comes into it asleep.
void Editormanager::cull() {
  const Box awake = world.view().grown(kAwakeAround), solids = awake.grown(kAwakeSolids);
  world.wake_area(solids);
  each<Parent_save>([&](Parent_save& thing) {
    const auto* placed = dynamic_cast<const Parent_resource*>(&thing);
    const bool busy = placed != nullptr && (placed->drag.held() || placed->pos_cal);
    const bool solid = thing.is<Ground>() || thing.is<Parent_resource_block>();
    if (!thing.exception && !busy && !thing.box().touches(solid ? solids : awake))
      world.sleep(thing);
  });
}

// --- The trail -------------------------------------------------------------------------------

void Editormanager::alarm1() {
  if (!is_editing()) alarm[NEXT_GHOST] = leave_ghost();
}
