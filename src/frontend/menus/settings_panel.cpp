#include "frontend/menus/settings_panel.h"

#include <algorithm>
#include <cmath>
#include <string>

#include "core/program/persistent.h"
#include "core/words/global.h"
#include "core/words/rooms.h"
#include "editor/panels/load_window.h"
#include "engine/outside/input.h"
#include "engine/picture/screen.h"

namespace {

constexpr double kOverMenus = kWindowDepth - 10;

constexpr double kLeft = 13, kRight = 226, kTileStep = 29;
constexpr int kTiles = 5;  // the last one is kept for later
constexpr double kSliderX = 227, kSliderY = 157, kPercentX = 322, kPercentY = 150;
constexpr double kFirst = 34, kSecond = 84, kThird = 132, kBelowLabel = 17, kLast = 184;
constexpr double kVolumeStep = 0.05;
constexpr double kLabelX = 25, kLabelY = 1;

Persistent& controller() { return *first<Persistent>(); }

template <class Tile>
void add_row(Sheet& panel, double y) {
  for (int i = 0; i < kTiles; ++i) {
    auto& tile = panel.add<Tile>(kRight + kTileStep * i, y);
    tile.value = i;
    tile.disabled = i == kTiles - 1;
  }
}

}  // namespace

void Settings_panel::create() {
  depth = kOverMenus;
  add<St_slider>(kSliderX, kSliderY);
  add<Btn_settings_hd>(kLeft, kFirst + kBelowLabel);
  add<Button_settings_idioma>(kLeft, kSecond + kBelowLabel);
  add<Selecting_fps>(kLeft, kLast);
  add<Button_creditos>(kLeft + 34, kLast);
  if (!controller().modo_android) add<Selecting_full_screen>(kLeft + 126, kLast);
  add_row<Selecting_player>(*this, kFirst + kBelowLabel);
  if (controller().modo_android) {
    add<Button_settings_vexa>(kLeft, kThird + kBelowLabel);
    add<Button_settings_controls>(kRight, kSecond + kBelowLabel);
  } else {
    add<Button_settings_estrella>(kLeft, kThird + kBelowLabel);
    add_row<Window_select>(*this, kSecond + kBelowLabel);
  }
  add<Button_settings_close>(243, kLast);
}

void Settings_panel::paint(Canvas& canvas) {
  const bool touch = controller().modo_android;
  const struct {
    double x, y;
    const char* text;
  } kLabels[] = {{kLeft, kFirst, "Graficos"},
                 {kLeft, kSecond, "Idioma"},
                 {kLeft, kThird, touch ? "Controles VEXA" : "Efectos (Estrella, POW)"},
                 {kRight, kFirst, "Personaje"},
                 {kRight, kSecond, touch ? "Controles Tactiles" : "Ventana"},
                 {kRight, kThird, "Sonidos"}};
  canvas.rectangle({0, 0, World::kViewWidth, World::kViewHeight}, kBlack);  // at its round corners
  canvas.stretched(spr<"spr_settings_panel">, 0, 0, 0, World::kViewWidth, World::kViewHeight);
  canvas.sprite(spr<"spr_settings_icon">, 0, 6, 7);
  canvas.text(global.font_ui, 24, 7, "AJUSTES");
  for (const auto& [x, y, text] : kLabels)
    canvas.text(global.font_ui, x, y, text, Button_parent::kInkRed);
}

void Button_settings_close::create() {
  sprite = spr<"spr_bt_parent">;
  leads_back = true;
  by_enter = ELSE;
}

void Button_settings_close::press() {
  snd<"snd_aceptar">.play();
  remove_all<Settings_panel>();
  controller().save_settings();
}

void Button_creditos::create() {
  sprite = spr<"spr_bt_creditos">;
  text = "Créditos";
  posy = 2;
}

void Button_creditos::press() {
  snd<"snd_aceptar">.play();
  controller().save_settings();
  leave_desk([] { world.enter(rm_credito); });
}

// --- Switches --------------------------------------------------------------------------------

Settings_toggle::Settings_toggle() { sprite = spr<"spr_settings_toggle">; }

void Settings_toggle::press() {
  snd<"snd_aceptar">.restart();
  bool& value = setting().value;
  value = !value;
  changed();
}

void Settings_toggle::paint_face(Canvas& canvas) {
  const Setting shown = setting();
  frame = !shown.value;
  Control::paint_face(canvas);
  canvas.text(global.font_ui, shown_x() + kLabelX, shown_y() + kLabelY,
              shown.value ? shown.on : shown.off,
              disabled ? Button_parent::kInkGrey : Button_parent::kInkRed);
}

Settings_toggle::Setting Btn_settings_hd::setting() const {
  return {global.hd, "Detallados", "Default"};
}
void Btn_settings_hd::changed() {
  global.hd ? controller().apply_window_size() : screen.set_density(1);
}

Settings_toggle::Setting Button_settings_estrella::setting() const { return {global.effect_star}; }

Settings_toggle::Setting Button_settings_vexa::setting() const { return {global.vexa_style}; }
void Button_settings_vexa::changed() {
  if (!global.vexa_style) global.key_br = false;
}

Settings_toggle::Setting Button_settings_controls::setting() const {
  return {global.controles_tactiles};
}

Settings_toggle::Setting Button_settings_idioma::setting() const {
  static bool only = true;
  return {only, "Español"};
}

void Selecting_fps::create() {
  sprite = spr<"spr_selecting_fps">;
  frame = controller().showfps;
}

void Selecting_fps::press() {
  snd<"snd_aceptar">.play();
  controller().showfps = !controller().showfps;
  frame = controller().showfps;
}

void Selecting_full_screen::create() { sprite = spr<"spr_selecting_full_screen">; }

void Selecting_full_screen::step() {
  Control::step();
  frame = controller().fullscreen;  // a key changes it, too
}

void Selecting_full_screen::press() {
  snd<"snd_aceptar">.play();
  controller().change_full_screen();
}

// --- Tiles -----------------------------------------------------------------------------------

Settings_tile::Settings_tile() { sprite = spr<"spr_settings_tile">; }

void Settings_tile::press() {
  snd<"snd_aceptar">.play();
  choose();
}

void Settings_tile::paint_face(Canvas& canvas) {
  enum { PLAIN, CHOSEN, GREY };
  frame = disabled ? GREY : chosen() ? CHOSEN : PLAIN;
  Control::paint_face(canvas);
  canvas.sprite(sign(), value, shown_x(), shown_y(), look());
}

// A size that the window can't have stands for the first.
bool Window_select::chosen() const {
  const bool known = global.w_scale > 1 && global.w_scale < kTiles;
  return value == (known ? global.w_scale - 1 : 0);
}

void Window_select::choose() {
  global.w_scale = controller().filter = value + 1;
  controller().apply_window_size();
}

bool Selecting_player::chosen() const { return value == global.jugador; }
void Selecting_player::choose() { global.jugador = value; }

// --- The volume ------------------------------------------------------------------------------

void St_slider::create() {
  sprite = spr<"spr_slider">;
  counts_each = true;
}

double St_slider::knob_x() const { return shown_x() + sprite->width() * global.audiomaster; }

void St_slider::step() {
  Control::step();
  const double reach = spr<"spr_st_slider">.width() / 2.0;
  if (mouse.pressed(Mouse::left) && listens() &&
      std::hypot(mouse.screen_x - knob_x(), mouse.screen_y - shown_y()) <= reach)
    grabbed_ = true;
  grabbed_ = grabbed_ && mouse.held(Mouse::left);
  if (grabbed_) apply_volume((mouse.screen_x - shown_x()) / sprite->width());
}

void St_slider::turn(int way) {
  apply_volume(global.audiomaster + way * kVolumeStep);
  snd<"snd_settings_move">.restart();  // that loud it is now
}

void St_slider::apply_volume(double volume) {
  global.audiomaster = std::clamp(volume, 0.0, 1.0);
  master_gain(global.audiomaster);
}

void St_slider::paint_face(Canvas& canvas) {
  canvas.sprite(sprite, 0, shown_x(), shown_y());
  const double filled = sprite->width() * global.audiomaster;
  canvas.part(sprite, 1, {0, 0, filled - 1, sprite->height() - 1.0}, shown_x(),
              shown_y() - sprite->yorigin());
  canvas.sprite(spr<"spr_st_slider">, grabbed_, knob_x(), shown_y() + 1);
  const long percent = std::lround(global.audiomaster * 100);
  canvas.text(global.font_ui, kPercentX, kPercentY, std::to_string(percent) + "%",
              Button_parent::kInkRed);
}
