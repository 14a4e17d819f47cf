#include "frontend/online/cleared.h"

#include <algorithm>
#include <array>
#include <cmath>
#include <numbers>

#include "core/level/checkpoint.h"
#include "core/program/persistent.h"
#include "core/words/helpers.h"
#include "core/words/online.h"
#include "core/words/rooms.h"
#include "core/words/sound_pickers.h"
#include "core/words/texts.h"
#include "engine/outside/platform.h"
#include "frontend/online/hearts.h"
#include "frontend/online/proofs.h"
#include "frontend/online/upload.h"
#include "levelfiles/level_file.h"
#include "ui/pointer.h"

namespace {

// Frames.
constexpr int kCovers = 52, kCheers = 86, kBeforeNext = 120;
constexpr int kBeforePress = 15, kPressed = 6;

// The patches of the quilt come one after another from the upper left.
constexpr int kPatch = 24, kColumns = World::kViewWidth / kPatch,
              kRows = World::kViewHeight / kPatch;
constexpr double kPatchGrows = 12, kBetween = (kCovers - kPatchGrows) / (kColumns + kRows - 2);

constexpr double kMiddle = World::kViewWidth / 2.0;
// The letters of the cheer leap up one after another.
constexpr double kLetters[] = {-108.7, -91, -64.7, -38.4, -13.1, 12.1, 38.5, 64.8, 91.1, 108.8};
constexpr double kLettersY = 90, kLetterLeaps = 16, kBetweenLetters = 2.2, kLeap = 0.5;
constexpr double kPanelX = 40, kPanelY = 24;

constexpr double kNameY = 34, kTagsX = 60, kTagsY = 54, kTagStep = 130;
constexpr double kClockX = 60, kTimeX = 78, kTimeY = 80, kBadgeX = 290, kBadgeY = 92;
constexpr double kBadgePace = 0.2, kHeartsY = 128, kButtonsY = 162, kAgainX = 72, kQuitX = 200;
constexpr int kNameWidth = 270, kTagWidth = 108;

std::string level_shown() {
  const std::string& file = global.levelbiblioteca;
  return online.is_played() ? online.level_name : file.substr(0, file.rfind(kLevelEnding));
}

}  // namespace

void Superado_bg::enter(Phase phase) {
  phase_ = phase;
  began_ = world.clock();
}

void Superado_bg::create() {
  depth = kWindowDepth;
  sprite = spr<"spr_superado_texto">;  // so that it is unpacked in time
  timer = std::lround(global.ms + online.ms_check);
  if (has_internet()) report_to_stage(*this, "victorias", {{"tiempo", std::to_string(timer)}});
  online.complete_CR = true;
  snd<"snd_course_clear">.tune(*this);
  forget_checkpoint();
  global.peltostart = false;
  remove_all<Invincibility>();
  offer_touch_keys(false);
  enter(COVERS);
  alarm[0] = kCovers;
}

// Nobody sees the level and its displays any more.
void Superado_bg::alarm0() {
  global.powerup = SMALL;
  global.onoffblock = global.coins = global.keys = global.timer = global.score = 0;
  remove_all<Rainmaker>();
  freeze();
  enter(CHEERS);
  alarm[1] = kCheers;
}

void Superado_bg::alarm1() {
  if (!exists<Pointer>()) make<Pointer>(0, 0);
  if (online.verpub == 0) {
    enter(SHOWS);
    add_hearts(*this, kMiddle, kHeartsY);
    add<Button_superado>(kAgainX, kButtonsY).show(Button_superado::RESTART);
    add<Button_superado>(kQuitX, kButtonsY).show(Button_superado::QUIT);
    return;
  }
  const auto* flag = static_cast<const Checkpoint*>(world.first(::kind<Checkpoint>, true));
  const bool again = online.verpub == 1 && flag != nullptr;
  if (again) flag->become_start();
  online.verpub = again ? 2 : 0;
  enter(WAITS);
  if (again) return void(alarm[2] = kBeforeNext);
  remember_cleared(global.levelbiblioteca);
  make<Upload>(0, 0);
}

void Superado_bg::alarm2() { play_again(); }

// --- The ways out ----------------------------------------------------------------------------

void Superado_bg::play_again() {
  remove(*this);
  restart();
}

void Superado_bg::leave() {
  const Room& list = level_list();
  global.apariencia = PELK;
  init_globals();
  world.enter(list);
}

void Button_superado::create() {
  sprite = spr<"spr_bt_parent">;
  wait(kBeforePress);
}

void Button_superado::show(Type what) {
  type_ = what;
  text = what == RESTART ? "Volver a empezar" : "Salir";
  comes_first = leads_back = what == QUIT;
}

bool Button_superado::listens() const {
  return frame == 0 && !hearts_wait() && Button_parent::listens();
}

void Button_superado::press() {
  (type_ == RESTART ? snd<"snd_volver_a_empezar"> : snd<"snd_salir_del_nivel">).play();
  frame = 1;
  c_button = kWhite;
  alarm[0] = kPressed;
}

void Button_superado::alarm0() {
  auto& screen = *first<Superado_bg>();
  type_ == RESTART ? screen.play_again() : screen.leave();
}

// --- The picture -----------------------------------------------------------------------------

void Superado_bg::paint(Canvas& canvas) {
  paint_quilt(canvas);
  if (phase_ == CHEERS) paint_cheer(canvas);
  if (phase_ == SHOWS) paint_summary(canvas);
  if (phase_ == WAITS && !exists<Upload>()) paint_upload(canvas, "Espera unos instantes...", true);
}

void Superado_bg::paint_cheer(Canvas& canvas) const {
  for (std::size_t i = 0; i < std::size(kLetters); ++i) {
    const double since = static_cast<double>(age()) - static_cast<double>(i) * kBetweenLetters;
    const double way = std::clamp(since / kLetterLeaps, 0.0, 1.0);
    const double size = way * (1 + kLeap * std::sin(way * std::numbers::pi));
    if (size > 0)
      canvas.sprite(spr<"spr_superado_texto">, static_cast<double>(i), kMiddle + kLetters[i],
                    kLettersY, {.xscale = size, .yscale = size});
  }
}

void Superado_bg::paint_quilt(Canvas& canvas) const {
  for (int row = 0; row < kRows; ++row)
    for (int column = 0; column < kColumns; ++column) {
      const double since = static_cast<double>(age()) - (row + column) * kBetween;
      const double size = phase_ == COVERS ? std::clamp(since / kPatchGrows, 0.0, 1.0) : 1;
      if (size > 0)
        canvas.sprite(spr<"spr_superado_bg">, row * 3 + column, (column + 0.5) * kPatch,
                      (row + 0.5) * kPatch, {.xscale = size, .yscale = size});
    }
}

void Superado_bg::paint_summary(Canvas& canvas) const {
  const Font& font = global.font_ui;
  canvas.sprite(spr<"spr_superado_panel">, 0, kPanelX, kPanelY);
  canvas.text(font, kMiddle, kNameY, fitted(level_shown(), kNameWidth), kWhite, 1, Align::centre);
  double x = kTagsX;
  for (const std::string& tag : {online.tag1_pub, online.tag2_pub}) {
    canvas.sprite(spr<"spr_superado_icons">, 0, x, kTagsY);
    canvas.text(font, x + 18, kTagsY, fitted(tag, kTagWidth));
    x += kTagStep;
  }
  canvas.sprite(spr<"spr_superado_icons">, 1, kClockX, kTimeY);
  canvas.text(font, kTimeX, kTimeY, time_text(timer));
  const bool is_first = online.nrecord == 0;
  if (is_first || static_cast<double>(timer) < online.nrecord)
    canvas.sprite(is_first ? spr<"spr_superado_first"> : spr<"spr_superado_record">,
                  static_cast<double>(age()) * kBadgePace, kBadgeX, kBadgeY);
}
