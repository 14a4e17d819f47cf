/*
 * Builds the column at the left of the desk: cards that fold out panels, and two switches below
 * them. The cards here read the setting they show afresh from global or the level at every paint,
 * so nothing has to tell them of a change. A press closes the card's own panel if it stands open;
 * if there is none, it closes the others and makes its own. The switches have no panel and flip
 * their flag at once.
 */
#include "editor/panels/panel_left.h"

#include "core/level/levelmanager.h"
#include "core/parents/surroundings.h"
#include "core/words/editing.h"
#include "core/words/global.h"
#include "core/words/helpers.h"
#include "core/words/styles.h"
#include "editor/cursor.h"
#include "editor/editormanager.h"

namespace {

constexpr double kColumn = 3;
// The cards stand 23 apart, from 37 to 129; one put in between would have to move those below it.
constexpr double kStyle = 37, kTheme = 60, kSpeed = 83, kTime = 106, kCondition = 129;
constexpr double kToggles = 159, kMusic = 5, kTrail = 29;

// On a card.
constexpr double kScrollLeft = 31, kScrollTop = 2, kDigitsLeft = 20, kDigitsTop = 6;
constexpr double kConditionLeft = 25, kConditionTop = 2;

// Panels of these families are closed before another opens. press() casts each of them to
// Foldout&, which throws if it isn't one, so only Foldouts belong here.
constexpr auto kPanels = families<Panelparent, Panel_save_load>;

}  // namespace

void Panel_left::create() {
  stand(LEFT, spr<"spr_panel_left">, 0, 0);
  make<Logo_game>(0, 0);
  make<Card_bg>(0, 0);
  make_kind<Card_bout>(0, 0);
  make<Card_autoavance>(0, 0);
  make<Panel_time>(0, 0);
  make<Card_condiciones>(0, 0);
  make<Button_sdog>(0, 0);
  make<Button_trail>(0, 0);
}

// --- The cards -------------------------------------------------------------------------------

Foldout* Panelsparent::panel() const { return dynamic_cast<Foldout*>(world.first(opens())); }
// A panel that is closing still exists, but its card no longer counts as active.
bool Panelsparent::active() const { return panel() != nullptr && !panel()->closing(); }

bool Panelsparent::can_hover() const { return is_pointer_free(); }

// Only a window shuts the card off; with another layer open it can still take the press that
// closes its panel.
bool Panelsparent::listens() const { return is_editing() && open_layer() != Layer::window; }

void Panelsparent::press() {
  if (Foldout* open = panel()) {
    // Until the panel stands open a press does nothing: it neither closes it nor makes a second
    // one.
    if (!open->stands_open()) return;
    snd<"snd_panel_close">.play();
    open->close_panel();
    return;
  }
  for (KindId family : kPanels)
    for (Instance* other : world.all(family)) dynamic_cast<Foldout&>(*other).close_panel();
  snd<"snd_panel_open">.play();
  // opens() names the kind to make, and panel() later finds the new panel by that same kind.
  world.make(opens(), 0, 0);
}

void Panelsparent::paint_face(Canvas& canvas) {
  // active() serves as the frame: 0 at rest, 1 while the panel is out.
  canvas.sprite(sprite, active(), shown_x(), shown_y(), look());
  paint_sign(canvas);
}

void Logo_game::create() { stand(LEFT, spr<"spr_cartels_bg">, kColumn, kStyle); }

void Logo_game::paint_sign(Canvas& canvas) {
  canvas.sprite(spr<"spr_logo_game">, global.apariencia, shown_x(), shown_y(), look());
}

void Card_bg::create() { stand(LEFT, spr<"spr_card_background">, kColumn, kTheme); }

void Card_bg::paint_sign(Canvas& canvas) {
  // Two settings choose the picture: the style picks the sprite, the level's background the frame.
  canvas.sprite(in_style<"card_bg">(), global.bg_level.number(), shown_x(), shown_y(), look());
}

void Card_autoavance::create() { stand(LEFT, spr<"spr_card_background">, kColumn, kSpeed); }

void Card_autoavance::paint_sign(Canvas& canvas) {
  canvas.sprite(spr<"spr_card_autoavance">, global.autoavance, shown_x(), shown_y(), look());
  canvas.sprite(spr<"spr_custom_scroll">, 0, shown_x() + kScrollLeft, shown_y() + kScrollTop);
}

void Panel_time::create() { stand(LEFT, spr<"spr_panel_time">, kColumn, kTime); }

void Panel_time::paint_sign(Canvas& canvas) {
  canvas.text(active() ? global.time_digits_white : global.time_digits, shown_x() + kDigitsLeft,
              shown_y() + kDigitsTop, string_add_zeros(level()->leveltime, 3));
}

void Card_condiciones::create() { stand(LEFT, spr<"spr_card_condiciones">, kColumn, kCondition); }

void Card_condiciones::paint_sign(Canvas& canvas) {
  if (global.condiciones)
    canvas.sprite(spr<"spr_cond_iconspanel">, global.condiciones_count, shown_x() + kConditionLeft,
                  shown_y() + kConditionTop, look());
}

// --- The switches ----------------------------------------------------------------------------

void Button_sdog::create() { stand(LEFT, spr<"spr_button_sdog">, kMusic, kToggles); }

// Replaces Desk_button::listens() without calling it, so these two tests alone decide.
bool Button_sdog::listens() const { return is_editing() && open_layer() != Layer::window; }

void Button_sdog::press() {
  // Flipped first, so the sound tells the new state. Button_trail uses the same two sounds the
  // other way round.
  global.sounds_level = !global.sounds_level;
  (global.sounds_level ? snd<"snd_colocar_objectos"> : snd<"snd_add_trayectory">).play();
}

void Button_sdog::paint_face(Canvas& canvas) {
  // The flag is the frame, 0 or 1, and is set before Desk_button paints.
  frame = global.sounds_level;
  Desk_button::paint_face(canvas);
}

void Button_trail::create() { stand(LEFT, spr<"spr_button_trail">, kTrail, kToggles); }

bool Button_trail::listens() const { return is_editing() && open_layer() != Layer::window; }

void Button_trail::press() {
  // This flag is kept in editing, that of the other switch in global.
  editing.player_trail = !editing.player_trail;
  (editing.player_trail ? snd<"snd_add_trayectory"> : snd<"snd_colocar_objectos">).play();
}

void Button_trail::paint_face(Canvas& canvas) {
  frame = editing.player_trail;
  Desk_button::paint_face(canvas);
}
