#include "frontend/menus/title.h"

#include "core/level/levelmanager.h"
#include "core/program/persistent.h"
#include "core/words/global.h"
#include "core/words/online.h"
#include "core/words/pickers.h"
#include "core/words/rooms.h"
#include "core/words/sound_pickers.h"
#include "core/words/styles.h"
#include "core/words/texts.h"
#include "editor/panels/load_window.h"
#include "engine/outside/input.h"
#include "engine/outside/platform.h"
#include "engine/world/reals.h"
#include "frontend/menus/home_menu.h"
#include "frontend/menus/key_hints.h"
#include "frontend/transitions.h"
#include "hero/handling.h"
#include "hero/hero.h"
#include "levelfiles/load_biblioteca.h"
#include "levels/own_levels.h"
#include "ui/pointer.h"
#include "ui/sheet.h"
#include "ui/steering.h"

namespace {

constexpr double kLettersDepth = -50;               // over the level, below what can be pressed
constexpr double kCurtainDepth = kWindowDepth - 1;  // over that, too
constexpr double kDropStep = 35, kOutOfView = 196;
constexpr int kToEditor = 10;  // frames after the last letter

constexpr const char* kCredit = "Hecho entre todos";
constexpr double kCloudX = 76, kCloudY = 30;
constexpr double kSheer = 0.25, kSteps = 0.08;  // with a hero behind them, and how fast
constexpr double kHintsY = 8;  // over the letters: what stands on the floor stays in sight
constexpr int kAliasWidth = 92;
constexpr double kBarTop = 201, kBarText = 199;
constexpr double kAliasBar = 13, kCreditBar = 143, kVersionBar = 333, kVersion = 339;

constexpr double kPromptX = 137, kPromptY = 182, kBackX = 16, kBackY = 177;
constexpr double kSettingsX = 344, kSettingsY = 173;
constexpr int kBright = 180, kDark = 12;  // frames

constexpr double kEditorCard = 135, kPlayCard = 197, kCardTop = 130;
constexpr double kTilt = 3, kWidest = 20;  // degrees in each frame, and how far

constexpr double kHomeX = 112, kHomeTop = 108, kHomeStep = 33;

void furnish() {
  give_own_levels();
  lay_stored_level();
  level()->visible = false;  // its display would stand among the letters
  make<Title_controller>(0, 0);
  make<Title_oprime>(0, 0);
  make<Settings_button>(0, 0).place_at(kSettingsX, kSettingsY);
  make<Pointer>(0, 0);
}

void show_home_buttons() {
  for (int i = 0; i < 3; ++i) {
    auto& button = make<Button_home>(0, 0);
    button.show(static_cast<Button_home::Leads>(Button_home::CHALLENGE + i));
    button.place_at(kHomeX, kHomeTop + kHomeStep * i);
  }
}

void offer_cards() {
  remove_all<Button_home>();
  remove_all<Editor_screen>();
  remove_all<Play_screen>();
  make<Editor_screen>(0, 0);
  make<Play_screen>(0, 0);
}

}  // namespace

const Room rm_title{"rm_title", kLevelWidth, kLevelHeight, furnish};

// --- The letters -----------------------------------------------------------------------------

void Title_controller::create() {
  depth = kLettersDepth;
  const Box view = world.view();
  make<Curtainin>(view.xcentre(), view.ycentre()).depth = kCurtainDepth;
}

bool Title_controller::player_chooses() const {
  return ready != idle || exists<Editor_screen>() || open_layer() == Layer::window;
}

// The level is not taken from under his hand: it begins anew once he is back. Nor does the title
// go dark again and again over a level in which a hero dies who only stands there.
bool Title_controller::keeps_restart() {
  restart_due_ = player_chooses() || !played_;
  return restart_due_;
}

// Where nothing is left to go back from. In full screen there is no cross to end the game with.
void Title_controller::step() {
  if (!keys.pressed(Keys::kEscape) || player_chooses()) return;
  auto& question = make<Alert_load>(0, 0);
  question.text = "¿Quieres salir del juego?";
  question.go = close_window;
}

void Title_controller::end_step() {
  const bool chooses = player_chooses();
  played_ = played_ || (chose_ && !chooses);
  if (chooses != chose_)
    if (auto* hero = first<Hero>()) obey_keys(*hero, !chooses);
  chose_ = chooses;
  const Box view = world.view();
  const Box cloud{view.left + kCloudX, view.top + kCloudY,
                  view.left + kCloudX + spr<"spr_title_cloud">.width(),
                  view.top + kCloudY + spr<"spr_title_cloud">.height()};
  const auto* behind = first<Hero>();
  const bool hides = behind && !chooses && behind->box().touches(cloud);
  solid_ = approach(solid_, hides ? kSheer : 1, kSteps);
  bool& known = first<Persistent>()->keys_known;
  for (int key : {global.arriba, global.abajo, global.izquierda, global.derecha, global.saltar,
                  global.saltar_spin, global.lanzar_agarrar})
    played_ = played_ || keys.pressed(key);
  known = known || played_;
  steering().over_level = chooses && ready == idle ? Lent::controls : Lent::nothing;
  if (restart_due_ && !chooses && played_) restart();
  if (ready == dropping) drop_letters();
}

void Title_controller::drop_letters() {
  anim_[dropping_] += kDropStep;
  if (anim_[dropping_] <= kOutOfView) return;
  if (++dropping_ < anim_.size()) return;
  ready = dropped;
  alarm[1] = kToEditor;
}

void Title_controller::alarm1() { world.enter(rm_editor); }

void Title_controller::room_end() {
  global.coins = global.keys = global.score = global.liveleves = 0;
}

void Title_controller::draw(Canvas& canvas) {
  const Box view = world.view();
  const bool dark = is_sunless() || global.modo_noche;
  canvas.sprite(spr<"spr_title_cloud">, dark, view.left + kCloudX,
                view.top + kCloudY + anim_.back(), {.alpha = solid_});
  draw_title(canvas, dark ? spr<"spr_title_letters_dark"> : spr<"spr_title_letters">, dark,
             view.left, view.top, anim_, solid_);

  auto bar = [&](double x, bool narrow) {
    canvas.sprite(spr<"spr_title_bar">, narrow, view.left + x, view.top + kBarTop);
  };
  auto text = [&](double x, const std::string& words, Align align) {
    canvas.text(global.font_ui, view.left + x, view.top + kBarText, words, kWhite, 1, align);
  };
  const double half = spr<"spr_title_bar">.width() / 2.0;
  bar(kAliasBar, false);
  text(kAliasBar + half, fitted(online.my1, kAliasWidth), Align::centre);
  if (!exists<Button_home>()) {  // they reach down there
    bar(kCreditBar, false);
    text(World::kViewWidth / 2.0, kCredit, Align::centre);
  }
  if (!first<Persistent>()->keys_known && !player_chooses())
    draw_key_hints(canvas, view.xcentre(), view.top + kHintsY);
  bar(kVersionBar, true);
  text(kVersion, global.ver, Align::left);
}

// --- The prompt ------------------------------------------------------------------------------

void Title_oprime::create() {
  depth = kDeskDepth;
  invite();
}

void Title_oprime::invite() {
  leads_back = wakes = false;
  by_enter = ELSE;
  sprite = spr<"spr_title_oprime">;
  place_at(kPromptX, kPromptY);
  alarm1();
}

void Title_oprime::alarm0() {
  frame = 0;
  alarm[1] = kDark;
}

void Title_oprime::alarm1() {
  frame = 1;
  alarm[0] = kBright;
}

void Title_oprime::press() {
  snd<"snd_back">.play();
  if (leads_back && !exists<Button_home>()) {
    remove_all<Editor_screen>();
    remove_all<Play_screen>();
    invite();
    return;
  }
  leads_back = wakes = true;
  by_enter = NOT;
  alarm[0] = alarm[1] = 0;
  sprite = spr<"spr_back_button_white">;
  place_at(kBackX, kBackY);
  offer_cards();
}

// --- The clapperboards -----------------------------------------------------------------------

void Clapperboard::stand(Sprite board, double x) {
  depth = kDeskDepth;
  sprite = board;
  place_at(x, kCardTop);
}

bool Clapperboard::listens() const {
  const auto* editor = first<Editor_screen>();
  const auto* play = first<Play_screen>();
  return visible && (editor == nullptr || editor->at_rest()) &&
         (play == nullptr || play->at_rest()) && Control::listens();
}

void Clapperboard::step() {
  Control::step();
  if (moves_ == still) return;
  tilt_ += moves_ == opening ? kTilt : -kTilt;
  if (tilt_ >= kWidest) moves_ = closing;
  if (tilt_ > 0) return;
  moves_ = still;
  card_action();
}

void Clapperboard::paint_face(Canvas& canvas) {
  Look top = look(), board = look();
  top.angle = tilt_;
  board.angle = -tilt_;
  canvas.sprite(sprite, 0, shown_x(), shown_y(), board);
  canvas.sprite(spr<"spr_creator_top">, 0, shown_x(), shown_y(), top);
}

void Editor_screen::create() { stand(spr<"spr_editor_screen">, kEditorCard); }

void Editor_screen::card_action() {
  stop_all_sounds();
  snd<"snd_play_start_create">.play();
  snd<"snd_caidas_letras">.play();
  if (auto* title = first<Title_controller>()) title->ready = Title_controller::dropping;
  steering().over_level = Lent::nothing;
  remove_all<Title_oprime>();
  remove_all<Play_screen>();
  remove(*this);
}

void Play_screen::create() { stand(spr<"spr_play_screen">, kPlayCard); }

void Play_screen::card_action() {
  snd<"snd_play_start_create">.play();
  visible = false;
  if (auto* editor = first<Editor_screen>()) editor->visible = false;
  show_home_buttons();
}
