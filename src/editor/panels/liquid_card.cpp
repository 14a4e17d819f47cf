/*
 * Lets the player set how high the level's liquid stands, how high it may rise and how fast. A
 * press on the card makes a sheet over the level that carries two draggable lines; both read and
 * write the level directly, so neither keeps a row of its own. Rows grow downwards, and each line
 * stops at the other so that water_limit stays at or above water_level on the screen. Holding the
 * limit's knob still opens a window whose buttons write the speed to global.
 */
#include "editor/panels/liquid_card.h"

#include <algorithm>

#include "core/level/levelmanager.h"
#include "core/parents/surroundings.h"
#include "core/words/editing.h"
#include "core/words/global.h"
#include "editor/cursor.h"
#include "editor/drag.h"
#include "editor/editormanager.h"
#include "editor/icon_names.h"
#include "engine/outside/input.h"
#include "engine/world/reals.h"
#include "level/land/lava_water.h"

namespace {

constexpr double kCardLeft = 32, kCardTop = 60;
constexpr double kPace = 0.15;

constexpr double kHighest = 32;  // row
constexpr double kLabelLeft = 8, kLabelTop = 8, kCloseLeft = 356, kCloseTop = 8;
constexpr double kKnobLeft = 242, kLimitKnobLeft = 222;
constexpr int kWindowAfter = 30;

// The order is that of the card's sprite, four frames to each: LAVA is 2, so it is painted with
// frames 8 to 11.
enum Filling { WATER, POISON, LAVA, DRY };
Filling liquid_of_theme() {
  if (!swimming_water() && !deadly_liquid()) return DRY;
  // Reached only when there is some liquid, so a castle without any stays DRY.
  if (global.bg_level == "castle") return LAVA;
  return deadly_liquid() ? POISON : WATER;
}

double lowest() { return world.room_height - kCell; }

}  // namespace

// --- The card --------------------------------------------------------------------------------

void Card_bout::create() {
  Desk_button::create();
  panel = LEFT;
  sprite = spr<"spr_card_bout">;
  place_at(kCardLeft, kCardTop);
}

bool Card_bout::listens() const {
  return liquid_of_theme() != DRY && !level()->editor_sonidos &&
         editor()->zoom == Editormanager::NEAR && Desk_button::listens();
}

void Card_bout::press() {
  snd<"snd_panel_open">.play();
  make<Water_level_control>(0, 0);
}

void Card_bout::paint_face(Canvas& canvas) {
  constexpr int kFrames = 4;  // of each
  // Counted in paints, not steps: at 0.15 each, a frame lasts about seven paints, and leaving the
  // card goes back to its first frame.
  beat_ = effect_hover ? beat_ + kPace : 0;
  canvas.sprite(sprite, liquid_of_theme() * kFrames + static_cast<int>(beat_) % kFrames, shown_x(),
                shown_y(), look());
}

// --- The liquid's lines ----------------------------------------------------------------------

void Water_level_control::create() {
  depth = kPanelDepth;
  // Stays set while the sheet lives; removed() clears it and brings the side panels back, so what
  // is changed here has to be undone there.
  level()->editor_water = true;
  pointer()->hide_side_panels();
  add<Bt_close_water>(kCloseLeft, kCloseTop);
  add<Water_move>(kKnobLeft, 0);
  add<Water_move_limit>(kLimitKnobLeft, 0);
}

void Water_level_control::removed() {
  Sheet::removed();
  if (Levelmanager* manager = level()) manager->editor_water = false;
  if (Cursor* cursor = pointer()) cursor->show_side_panels();
}

void Water_level_control::paint(Canvas& canvas) {
  canvas.stretched(spr<"spr_sounds_veil">, 0, 0, 0, World::kViewWidth, World::kViewHeight);
  canvas.sprite(spr<"spr_minitabs">,
                liquid_of_theme() == LAVA ? icon::LAVA_LABEL : icon::WATER_LABEL, kLabelLeft,
                kLabelTop);
}

void Bt_close_water::press() {
  snd<"snd_panel_close">.play();
  remove(*sheet);
}

void Water_handle::begin_step() {
  // The line is a row of the level, the knob a place on the screen, so the view's top is taken off
  // anew each frame.
  y_pos = line() - world.view().top;
  Control::begin_step();
}

void Water_handle::press() {
  snd<"snd_drag">.play();
  drag = true;
  still_ = 0;
  pointer()->carry(*this);
}

void Water_handle::step() {
  Control::step();
  if (!drag) return;
  if (!mouse.held(Mouse::left)) {
    drag = false;
    snd<"snd_colocar_objectos">.play();
    return;
  }
  // Compared after move_to(), which may hold the row back: a pull against the other line makes no
  // sound and counts as holding still.
  const double before = line();
  move_to(std::clamp(to_grid(mouse.y), kHighest, lowest()));
  if (line() != before) {
    snd<"snd_rieles">.restart();
    // A full count ends the wait: once the line has moved, held_still() can't come before the next
    // press. Without a move it comes once, on the 30th still step.
    still_ = kWindowAfter;
  } else if (still_ < kWindowAfter && ++still_ == kWindowAfter) {
    held_still();
  }
}

// From one side of the view to the other, through the knob.
void Water_handle::paint_line(Canvas& canvas, Sprite dashes) {
  for (double left = 0; left < World::kViewWidth; left += dashes.width())
    canvas.sprite(dashes, 0, left, shown_y());
  canvas.sprite(sprite, drag, shown_x(), shown_y());
}

void Water_move::create() { sprite = spr<"spr_water_move">; }
double Water_move::line() const { return level()->water_level; }

void Water_move::press() {
  // Fixed for the whole drag. If move_to() asked anew, a level pulled up to the limit would catch
  // it and carry it along.
  with_limit_ = level()->water_level == level()->water_limit;
  Water_handle::press();
}

void Water_move::move_to(double row) {
  // The larger row is the lower one. With the level at 160 and the limit at 96, a pull to 64 stops
  // at 96; had both begun at 96, both would go to 64.
  level()->water_level = with_limit_ ? row : std::max(row, level()->water_limit);
  if (with_limit_) level()->water_limit = row;
}

void Water_move::paint_face(Canvas& canvas) { paint_line(canvas, spr<"spr_water_draw">); }

void Water_move_limit::create() { sprite = spr<"spr_water_move_limit">; }
double Water_move_limit::line() const { return level()->water_limit; }
void Water_move_limit::move_to(double row) {
  // With the level at 160, a pull to 200 leaves the limit at 160; the lines then coincide, and the
  // next press on the level's knob moves both.
  level()->water_limit = std::min(row, level()->water_level);
}
void Water_move_limit::held_still() { make<Ventana_water>(0, 0).show(*this); }
void Water_move_limit::paint_face(Canvas& canvas) {
  paint_line(canvas, spr<"spr_water_limit_draw">);
}

// --- Its speed -------------------------------------------------------------------------------

void Ventana_water::show(Instance& handle) {
  sprite = spr<"spr_windows_3">;
  open_over(handle);
}

void Ventana_water::lay_out() {
  constexpr int kLast = std::size(Lava_water::kSpeeds) - 1;
  for (int i = 0; i <= kLast; ++i) {
    // Places run against the index: the first speed gets place kLast, the last one place 0.
    auto& button = add_button<Button_speed_water>(kLast - i);
    button.index = i;
    button.chosen = button.comes_first = same(Lava_water::kSpeeds[i], global.water_speed);
  }
}

void Button_speed_water::press() {
  snd<"snd_miniwindow_seleccionar">.play();
  global.water_speed = Lava_water::kSpeeds[index];
}

void Button_speed_water::paint_sign(Canvas& canvas, double left, double top) {
  canvas.sprite(spr<"spr_button_speed_water">, index, left, top, look());
}
