#include "level/land/groundparent.h"

#include <algorithm>
#include <utility>

#include "core/words/editing.h"
#include "core/words/pickers.h"
#include "core/words/rooms.h"
#include "core/words/styles.h"
#include "editor/cursor.h"
#include "editor/desk.h"
#include "editor/editormanager.h"
#include "editor/ground.h"
#include "editor/parent_resource.h"
#include "editor/placeable.h"
#include "engine/outside/input.h"
#include "level/goals/goal.h"
#include "level/land/auto_tile.h"
#include "level/land/ground_shapes.h"
#include "level/land/models.h"

namespace {

constexpr double kGroundDepth = 5;
constexpr int kTop = 21, kLeftTop = 9, kLeftSide = 18, kRightTop = 10, kRightSide = 24;  // frames
constexpr double kHandlePace = 0.06;
constexpr int kRest = 3, kSweep = 5;  // frames

constexpr int kNarrowestCastle = 496;
constexpr int kNarrowestFar = 768, kNarrowestCastleFar = 992;

constexpr double kGoesOn = 349;  // px of the view: held over the panel there, the room grows on

constexpr double kArrowRight = 16, kArrowUp = 48;

int narrowest() {
  const bool castle = global.bg_level == "castle";
  if (editor()->zoom == Editormanager::NEAR)
    return castle ? kNarrowestCastle : Groundparent::kNarrowest;
  return castle ? kNarrowestCastleFar : kNarrowestFar;
}

int arrow_look() {
  const Theme theme = global.bg_level;
  const bool night = global.modo_noche;
  if (global.apariencia != KAVRA) return theme == "snow" ? 1 : 0;
  if (theme == "snow") return night ? 7 : 6;
  if (theme == "airship" || theme == "sky") return 5;
  if (theme == "ghost") return 4;
  if (theme == "underwater") return 3;
  if (theme == "castle") return night ? 8 : 2;
  if (theme == "underground") return 1;
  return night ? 9 : 0;
}

}  // namespace

Sprite tiles_ground_start() {
  if (global.bg_level != "airship") return tiles_ground();
  const Theme theme = std::exchange(global.bg_level, Theme("sky"));
  const Sprite clouds = tiles_ground();
  global.bg_level = theme;
  return clouds;
}

void Groundparent::create() {
  frame_speed = 0;
  depth = kGroundDepth;
  mask = spr<"spr_cell_mask">;
  xscale = size_x;
  set_place(x, y);
}

void Groundparent::set_place(double to_x, double to_y) {
  x = to_x;
  y = std::clamp<double>(to_grid(to_y), kLevelHeight - most_rows() * kCell, kLevelHeight - kCell);
  size_y = static_cast<int>((kLevelHeight - y) / kCell);
  yscale = size_y;
}

void Groundparent::play_rail_sound() { snd<"snd_rieles">.restart(); }

// --- The handle ------------------------------------------------------------------------------

Box Groundparent::handle_area() const {
  const double left = x + (edge().at_right ? (size_x - 1) * kCell : 0);
  return {left, y, left + kCell - 1, y + kCell - 1};
}

void Groundparent::mouse_press() {
  const Cursor* cursor = pointer();
  if (!is_pointer_free() || cursor == nullptr || cursor->dont_move != Cursor::LEVEL ||
      editing.cursor != PLACES || !handle_area().touches({mouse.x, mouse.y, mouse.x, mouse.y}))
    return;
  poder_girar = true;
  pulled_ = false;
  drawn_back_ = 0;
  pointer()->move_tuberia = true;
  if (is_level_at_hand()) select(kNoKind);  // a press from afar may only lead back
}

void Groundparent::step() {
  if (!is_editing()) return;
  if (poder_girar) {
    if (!mouse.held(Mouse::left))
      let_go();
    else if (!can_up && is_pointer_free())
      follow();
  }
  if (pos_cal) sweep();
}

// One cell at a time, until it lies under the pointer.
void Groundparent::follow() {
  pulled_ = pulled_ || !handle_area().touches({mouse.x, mouse.y, mouse.x, mouse.y});
  const double old_x = x, old_y = y;
  follow_across();
  if (mouse.y < y && size_y < most_rows() && !is_held_down()) set_place(x, y - kCell);
  if (mouse.y > y + kCell && size_y > 1) set_place(x, y + kCell);
  if (x == old_x && y == old_y) return;
  play_rail_sound();
  can_up = true;
  alarm[0] = kRest;
}

void Groundparent::let_go() {
  poder_girar = false;
  if (!pulled_) editor()->zoom_to_pointer();
  pos_cal = pulled_;
  alarm[1] = kSweep;
  snd<"snd_rieles">.stop();
  snd<"snd_colocar_objectos">.play();
  for (Instance* stored : world.all(::kind<Parent_save>, true))  // cut off
    if (stored->x >= world.room_width) remove(*stored);
}

// By what stays where it is placed.
bool Groundparent::is_held_down() const {
  std::vector<Instance*> found;
  world.touching_all(::kind<Parent_resource>, swept().moved(0, -kCell), this, found, true);
  return std::ranges::any_of(found, [](const Instance* thing) {
    return !thing->is<Parent_sounds>() && placeable(thing->kind())->spared == PlaceableRow::ALWAYS;
  });
}

void Groundparent::sweep() {
  std::vector<Instance*> found;
  world.touching_all(::kind<Parent_resource>, swept(), this, found, true);
  for (Instance* thing : found)
    if (placeable(thing->kind())->spared != PlaceableRow::ALWAYS) remove(*thing);
}

// --- What it looks like ----------------------------------------------------------------------

void Groundparent::end_step() { sprite = tiles_ground_start(); }

bool Groundparent::covers(int column, int row) const {
  return column >= x / kCell && column < x / kCell + size_x && row >= y / kCell;
}

// Where the level's own ground lies beside it, it has no edge.
std::vector<bool> Groundparent::land_beside() const {
  std::vector<bool> rows(static_cast<std::size_t>(size_y));
  const double left = edge().at_right ? x + size_x * kCell : x - kCell;
  const Box view = world.view();
  if (left + kCell < view.left || left > view.right) return rows;
  std::vector<Instance*> found;
  for (KindId family : {::kind<Ground>, ::kind<Modelsolid>, ::kind<Modelbgo>})
    world.touching_all(family, {left + 1, y, left + kCell - 2, kLevelHeight - 1.0}, this, found,
                       true);
  const Sprite strip = sprite;
  for (const Instance* cell : found)
    if (strip == cell->sprite && cell->x == left && cell->y >= y)
      rows[static_cast<std::size_t>((cell->y - y) / kCell)] = true;
  return rows;
}

int Groundparent::shown(int column, int row, const std::vector<bool>& beside) const {
  const Edge look = edge();
  const int last = look.at_right ? size_x - 1 : 0;
  if (column != last) return row == 0 ? kTop : kPlainGround;
  if (!beside[static_cast<std::size_t>(row)]) return row == 0 ? look.top : look.side;
  const int here = static_cast<int>(x) / kCell, top = static_cast<int>(y) / kCell;
  const int frame = auto_tile(here + column, top + row, [&](int at, int level) {
    const int below = level - top;
    return covers(at, level) ||
           (below >= 0 && below < size_y && beside[static_cast<std::size_t>(below)]);
  });
  return is_inner_ground(frame) && shape_of_ground(frame) == join::ALL ? kPlainGround : frame;
}

void Groundparent::draw(Canvas& canvas) {
  draw_sign(canvas);
  const Edge look = edge();
  const Box view = world.view();
  const std::vector<bool> beside = land_beside();
  const Colour light = night_light(sprite);
  for (int column = 0; column < size_x; ++column) {
    const double left = x + column * kCell;
    if (left > view.right || left + kCell < view.left) continue;
    for (int row = 0; row < size_y; ++row)
      canvas.sprite(sprite, shown(column, row, beside), left, y + row * kCell, {.colour = light});
  }
  if (!is_editing()) return;
  anim_ = poder_girar ? anim_ + kHandlePace : 0;
  canvas.sprite(poder_girar ? look.held : look.handle, anim_, handle_area().left, y);
}

// --- The first ground ------------------------------------------------------------------------

void Ground2::create() {
  size_x = kColumns;
  Groundparent::create();
  if (exists<Editormanager>()) make<Arrow_lock>(x, y);
}

Groundparent::Edge Ground2::edge() const {
  return {kRightTop, kRightSide, true, spr<"spr_move_lianas">, spr<"spr_move_lianas">};
}

Box Ground2::swept() const {
  Box area = box();
  area.top -= Arrow_lock::kHeight;
  return area;
}

void Ground2::draw_sign(Canvas& canvas) {
  canvas.sprite(in_style<"start_arrow">(), arrow_look(), x + kArrowRight, y - kArrowUp);
}

// --- The last ground -------------------------------------------------------------------------

void Ground3::create() {
  size_x = kColumns;
  Groundparent::create();
}

Groundparent::Edge Ground3::edge() const {
  return {kLeftTop, kLeftSide, false, spr<"spr_move_ground3">, spr<"spr_move_ground3_move">};
}

// The view ends where the room does. What a narrower room draws it back counts as the hand's way,
// or the ground would flee from the hand and cut off the level behind it.
void Ground3::follow_across() {
  const double hand = mouse.x + drawn_back_;
  const double step = hand > x + kCell && world.room_width < kWidest        ? kCell
                      : hand < x && world.room_width - kCell >= narrowest() ? -kCell
                                                                            : 0;
  const double left = world.view().left;
  x += step;
  world.room_width += step;
  drawn_back_ += left - world.view().left;
  if (step > 0 && mouse.screen_x > kGoesOn) editor()->x += step;
}

void Ground3::draw_sign(Canvas& canvas) {
  if (is_editing()) draw_goal(canvas, x, y);
}
