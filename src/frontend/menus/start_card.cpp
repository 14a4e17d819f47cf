#include "frontend/menus/start_card.h"

#include <cmath>

#include "core/level/levelmanager.h"
#include "core/program/persistent.h"
#include "core/words/global.h"
#include "core/words/online.h"
#include "core/words/sound_pickers.h"
#include "core/words/texts.h"
#include "engine/outside/input.h"
#include "hero/poses.h"
#include "ui/button_parent.h"

namespace {

constexpr int kDark = 30, kShown = 200, kShownVerifying = 260;  // frames
constexpr double kHeroX = 192, kBesideLives = 176, kHeroY = 100, kModernY = 124;
constexpr double kLands = 83, kModernLands = 109;
constexpr double kFloor = 145;
constexpr int kNameWidth = 320;
constexpr double kJump = -5.1, kFall = 0.3;
constexpr int kStands = 100, kSpeaks = 25;  // frames after he has landed
constexpr double kModernPace = 0.5, kLastFrame = 31;
constexpr std::size_t kEnding = 4;  // letters of a level file's name

std::string level_shown() {
  if (online.is_played()) return online.level_name;
  const std::string& file = global.levelbiblioteca;
  return file.size() > kEnding ? file.substr(0, file.size() - kEnding) : "";
}

}  // namespace

void Peltostart::create() {
  depth = kWindowDepth;
  visible = false;
  alarm[IS_SEEN] = kDark;
  alarm[LEVEL_BEGINS] = online.verpub != 0 ? kShownVerifying : kShown;
}

void Peltostart::alarm0() {
  visible = true;
  const Box view = world.view();
  make<Peltostart_m>(view.left + (global.lives == 0 ? kHeroX : kBesideLives),
                     view.top + (global.apariencia == KAVRA ? kModernY : kHeroY));
}

void Peltostart::alarm1() {
  first<Persistent>()->let_the_level_go_on();
  if (Levelmanager* manager = level()) manager->replay_hurry_up();
  offer_touch_keys(true);
  remove(*this);
}

void Peltostart::removed() {
  remove_all<Peltostart_m>();
  if (Levelmanager* manager = level()) manager->canpause = true;
}

void Peltostart::draw(Canvas& canvas) {
  const Box view = world.view();
  canvas.rectangle(view, kBlack);
  canvas.stretched(spr<"spr_peltostart">, 0, view.left + 20, view.top + 16, 344, 49);
  canvas.text(global.font_ui, view.xcentre(), view.top + 28, fitted(level_shown(), kNameWidth),
              Button_parent::kInkRed, 1, Align::centre);
  canvas.sprite(spr<"spr_peltostart_floor">, 0, view.xcentre(), view.top + kFloor);
  if (online.verpub != 0)
    canvas.text(
        global.font_ui, view.xcentre(), view.top + 162,
        online.verpub == 1 ? "¡Superalo desde el principio!" : "¡Superalo desde el checkpoint!",
        kWhite, 1, Align::centre);
}

// --- The hero --------------------------------------------------------------------------------

void Peltostart_m::create() {
  depth = kWindowDepth - 1;
  const bool modern = global.apariencia == KAVRA;
  sprite = s_down_ = s_idle_ = spr<"spr_KAVRA_peltojump_start">;
  if (!modern) {
    sprite = peltojump();
    s_down_ = peltodrop();
    s_idle_ = peltoidle();
  }
  frame_speed = modern ? kModernPace : 0;
  lands_at_ = modern ? kModernLands : kLands;
  vspeed = kJump;
  sound_jump().play();
}

void Peltostart_m::step() {
  if (keys.pressed(Keys::kSpace)) alarm0();
}

void Peltostart_m::end_step() {
  if (vspeed < 0) {
    gravity = kFall;
    return;
  }
  const double floor = world.view().top + lands_at_;
  if (y < floor) {
    sprite = s_down_;
    return;
  }
  gravity = 0;
  vspeed = 0;
  y = floor;
  sprite = s_idle_;
  if (landed_) return;
  landed_ = true;
  alarm[0] = kStands;
  alarm[1] = kSpeaks;
}

void Peltostart_m::animation_end() {
  if (global.apariencia != KAVRA) return;
  frame = kLastFrame;
  frame_speed = 0;
}

void Peltostart_m::alarm0() {
  if (auto* card = first<Peltostart>()) card->alarm[Peltostart::LEVEL_BEGINS] = 1;
}

void Peltostart_m::alarm1() { sound_letsgo().play(); }

void Peltostart_m::draw(Canvas& canvas) {
  const double size = global.apariencia == KAVRA ? 1 : 2;
  canvas.sprite(sprite, frame, std::round(x), y, {.xscale = size, .yscale = size});
}
