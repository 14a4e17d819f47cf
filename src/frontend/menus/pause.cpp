#include "frontend/menus/pause.h"

#include "core/level/checkpoint.h"
#include "core/level/levelmanager.h"
#include "core/program/persistent.h"
#include "core/words/global.h"
#include "core/words/helpers.h"
#include "core/words/online.h"
#include "core/words/rooms.h"
#include "frontend/menus/home_menu.h"
#include "frontend/online/hearts.h"
#include "levelfiles/level_file.h"
#include "ui/pointer.h"

namespace {

constexpr double kPanel = 239;  // its left edge
constexpr double kButtonX = 255, kButtonStep = 26;
constexpr double kFirstOnline = 105, kFirstInLibrary = 81, kFirstVerifying = 94;
constexpr double kHeartsX = 311, kHeartsY = 71;
constexpr double kSettingsX = 352, kSettingsY = 183;
constexpr int kBeforePress = 15, kPressed = 6;  // frames

constexpr int kNameWidth = 205, kNameLetters = 40;

std::string level_shown() {
  if (!online.is_played()) return add3points(global.levelbiblioteca, kNameWidth, kNameLetters);
  return add3points(online.level_name + kLevelEnding, kNameWidth, kNameLetters);
}

}  // namespace

void Menu_pausa::create() {
  depth = kWindowDepth;
  freeze();
  snd<"snd_pausa">.play();

  double y = online.is_played()   ? kFirstOnline
             : online.verpub != 0 ? kFirstVerifying
                                  : kFirstInLibrary;
  for (auto does : {Pausa_button::RESUME, Pausa_button::RESTART, Pausa_button::QUIT}) {
    if (does == Pausa_button::RESTART && online.verpub != 0) continue;
    add<Pausa_button>(kButtonX, y).show(does);
    y += kButtonStep;
  }
  add_hearts(*this, kHeartsX, kHeartsY);
  add<Settings_button>(kSettingsX, kSettingsY);
  make<Pointer>(0, 0);
}

void Menu_pausa::removed() {
  remove_all<Pointer>();
  Sheet::removed();
}

void Menu_pausa::paint(Canvas& canvas) {
  const bool from_server = online.is_played();
  canvas.stretched(spr<"spr_expand_bg">, 1, 0, 0, World::kViewWidth, World::kViewHeight);
  canvas.stretched(spr<"spr_menu_pausa">, 0, kPanel, 0, World::kViewWidth - kPanel,
                   World::kViewHeight);
  canvas.sprite(spr<"spr_pausa_names">, 0, 1, 1);  // over the counters
  canvas.sprite(spr<"spr_pausa_text">, 0,
                (kPanel + World::kViewWidth - spr<"spr_pausa_text">.width()) / 2, 9);
  canvas.sprite(spr<"spr_pausa_icons">, from_server, 8, 9);
  canvas.sprite(spr<"spr_pausa_icons">, 2, 14, 63);
  for (double y : {22, 56, 76}) canvas.stretched(spr<"spr_pausa_line">, 0, 7, y, 224, 1);
  canvas.text(global.font_ui, 25, 8, from_server ? "Niveles Mundiales" : "Biblioteca");
  canvas.text(global.font_ui, 16, 32, level_shown());
}

void Menu_pausa::resume() {
  remove(*this);
  silence_.lift();
  offer_touch_keys(true);
}

void Menu_pausa::restart_level() {
  remove(*this);
  forget_checkpoint();
  restart();
}

void Menu_pausa::quit_level() {
  const Room& list = level_list();
  online.ms_check = 0;
  init_globals();
  world.enter(list);
}

// --- Its buttons -----------------------------------------------------------------------------

void Pausa_button::create() {
  sprite = spr<"spr_bt_parent">;
  wait(kBeforePress);
}

void Pausa_button::show(Does what) {
  constexpr const char* kLabels[] = {"Continuar", "Volver a empezar", "Salir"};
  does_ = what;
  text = kLabels[what];
  leads_back = what == RESUME;
  if (what == RESUME) by_enter = ELSE;
}

// By an alarm, as after a press: the level stopped before its steps and goes on with them.
void Pausa_button::entered() {
  if (!hearts_wait()) alarm[1] = 1;
}

bool Pausa_button::listens() const {
  return alarm[1] < 0 && !hearts_wait() && Button_parent::listens();
}

void Pausa_button::press() {
  constexpr Sound kSounds[] = {snd<"snd_pausa">, snd<"snd_volver_a_empezar">,
                               snd<"snd_salir_del_nivel">};
  kSounds[does_].play();
  frame = 1;
  c_button = kWhite;
  alarm[1] = kPressed;
}

void Pausa_button::alarm1() {
  constexpr void (Menu_pausa::*kActions[])() = {&Menu_pausa::resume, &Menu_pausa::restart_level,
                                                &Menu_pausa::quit_level};
  const auto act = kActions[does_];
  if (auto* menu = first<Menu_pausa>()) (menu->*act)();
}
