#include "editor/panels/tools.h"

#include "core/words/editing.h"
#include "core/words/global.h"
#include "core/words/helpers.h"
#include "editor/cursor.h"
#include "editor/editormanager.h"
#include "editor/panels/save_panel.h"
#include "editor/test_run.h"

namespace {

constexpr double kColumn = 352;
constexpr double kHome = 35, kRobot = 71, kEraser = 107, kDog = 143, kRocket = 179;

constexpr double kOutside = 4;  // the menu's button in other rooms
constexpr double kZoomCloseX = 364, kZoomCloseY = 4;

constexpr int kHop = 25;  // frames

constexpr double kCount = 0.15, kLaunch = 11.85;  // frames of the countdown
constexpr double kSmokeBelow = 8;
constexpr int kLift = 2;  // frames until the level is gone

bool is_thing_carried() {
  const Cursor* cursor = pointer();
  return cursor != nullptr && cursor->carries_thing();
}

void open_menu() {
  snd<"snd_abrir_menu">.play();
  make_kind<Edit_menu>(0, 0);
}

}  // namespace

void Menu_editor::create() {
  stand(RIGHT, spr<"spr_menu_editor">, kColumn, kHome);
  wakes = true;
}

void Menu_editor::press() { open_menu(); }

void Menu_editor_ext::create() {
  depth = kDeskDepth;
  sprite = spr<"spr_menu_editor">;
  wakes = true;
  place_at(kColumn, kOutside);
  disabled = editing.press_load;  // a level is being picked for the desk
}

void Menu_editor_ext::press() { open_menu(); }

// --- Saving and loading ----------------------------------------------------------------------

void Robot::create() { stand(RIGHT, spr<"spr_robot">, kColumn, kRobot); }

bool Robot::listens() const {
  return is_editing() && canpress && open_layer() != Layer::window && !exists<Panelparent>();
}

void Robot::press() {
  if (auto* open = first<Panel_save_load>()) {
    if (!open->stands_open()) return;
    snd<"snd_close_biblioteca">.play();
    open->close_panel();
    return;
  }
  snd<"snd_open_biblioteca">.play();
  make<Panel_save_load>(0, 0);
}

void Robot::paint_face(Canvas& canvas) {
  frame = effect_hover || exists<Panel_save_load>();
  Desk_button::paint_face(canvas);
}

// --- What is thrown away ---------------------------------------------------------------------

void Takes_drops::begin_step() {
  stays_ = slide().state == Slide::IN_PLACE && (is_thing_carried() || (stays_ && slide().anim > 0));
  Desk_button::begin_step();
}

Pinned::Shift Takes_drops::shift() const { return stays_ ? Shift{} : Desk_button::shift(); }

bool Takes_drops::would_take() const {
  return stays_ && is_thing_carried() && box().touches({mouse.x, mouse.y, mouse.x, mouse.y});
}

bool is_over_bin() {
  const auto* eraser = first<Erase>();
  const auto* bin = first<Card_rocket>();
  return (eraser != nullptr && eraser->would_take()) || (bin != nullptr && bin->would_take());
}

// --- The eraser ------------------------------------------------------------------------------

void Erase::create() { stand(RIGHT, spr<"spr_clean">, kColumn, kEraser); }

void Erase::press() {
  if (editing.cursor == ERASES) {
    stop_erasing();
  } else {
    select(kNoKind);
    start_erasing();
  }
}

void Erase::step() {
  Desk_button::step();
  if (editing.cursor != ERASES) {
    hops_ = 0;
    return;
  }
  if (hops_++ % kHop != 0) return;
  const bool up = hops_ / kHop % 2 == 0;
  (up ? snd<"snd_jump_erase"> : snd<"snd_jump_erase_reverse">).stop();
  (up ? snd<"snd_jump_erase_reverse"> : snd<"snd_jump_erase">).play();
}

void Erase::paint_face(Canvas& canvas) {
  const bool works = editing.cursor == ERASES;
  sprite = works ? spr<"spr_clean_selected"> : spr<"spr_clean">;
  frame = works ? hops_ / kHop % 2 == 0 : effect_hover || would_take();
  Desk_button::paint_face(canvas);
}

// --- The far view ----------------------------------------------------------------------------

void Dog::create() {
  stand(RIGHT, spr<"spr_dog">, kColumn, kDog);
  wakes = true;
}

void Dog::press() {
  if (world.room_width < 2 * World::kViewWidth)
    snd<"snd_wrong">.restart();
  else
    editor()->zoom_out();
}

void Zoomclose::create() {
  depth = kDeskDepth;
  be_cross();
  place_at(kZoomCloseX, kZoomCloseY);
}

void Zoomclose::press() {
  editor()->zoom_in();
  remove(*this);
}

// --- A new level -----------------------------------------------------------------------------

void Card_rocket::create() {
  stand(RIGHT, spr<"spr_rocket">, kColumn, kRocket);
  counts_each = true;  // it is held down
}

bool Card_rocket::listens() const { return editing.cursor == PLACES && Desk_button::listens(); }

void Card_rocket::press() {
  if (!snd<"snd_rocket_count">.playing()) snd<"snd_rocket_count">.play();
  counter_draw_ = true;
}

void Card_rocket::stop_countdown() {
  counter_draw_ = false;
  counter_anim_ = 0;
  snd<"snd_rocket_count">.stop();
}

void Card_rocket::step() {
  Desk_button::step();
  if (!counter_draw_) return;
  counter_anim_ += kCount;
  if (!mouse.held(Mouse::left) || !is_pointer_free()) {
    stop_countdown();
  } else if (at_least(counter_anim_, kLaunch)) {
    stop_countdown();
    snd<"snd_rocket_go">.play();
    make_puff(x + sprite->width() / 2.0, y + kSmokeBelow).depth = kDeskDepth - 1;
    alarm[0] = kLift;
  }
}

void Card_rocket::alarm0() {
  clear_level();
  global.save_changes = false;
}

void Card_rocket::paint_face(Canvas& canvas) {
  canvas.sprite(spr<"spr_rocket_draw">, 0, shown_x(), shown_y(), look());
  if (counter_draw_)
    canvas.sprite(spr<"spr_rocket_go">, counter_anim_ * 2, shown_x(), shown_y());
  else
    canvas.sprite(sprite, effect_hover || would_take(), shown_x(), shown_y(), look());
  if (counter_draw_)
    canvas.sprite(spr<"spr_rocket_counter">, counter_anim_, World::kViewWidth / 2,
                  World::kViewHeight / 2);
}
