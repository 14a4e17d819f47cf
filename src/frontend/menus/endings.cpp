#include "frontend/menus/endings.h"

#include <utility>

#include "core/program/persistent.h"
#include "core/words/editing.h"
#include "core/words/global.h"
#include "core/words/rooms.h"

namespace {

constexpr int kMourning = 360;  // frames
constexpr double kGameOverPace = 0.4, kLastLetter = 18;

constexpr double kSignX = 192, kSignPace = 0.5, kSignHangs = 31, kSignFall = 1;
constexpr int kSignRests = 60;

constexpr double kBackX = 4, kBackY = 185;

void furnish_game_over() { make<Game_over>(kScreenWidth / 2.0, kScreenHeight / 2.0); }

}  // namespace

const Room rm_gameover{"rm_gameover", kScreenWidth, kScreenHeight, furnish_game_over};

void Game_over::create() {
  snd<"snd_gameover">.tune(*this);
  global.apariencia = PELK;
  offer_touch_keys(false);
  sprite = spr<"spr_game_over">;
  frame_speed = kGameOverPace;
  alarm[0] = kMourning;
}

void Game_over::animation_end() {
  frame = kLastLetter;
  frame_speed = 0;
}

void Game_over::alarm0() {
  init_globals();
  world.enter(rm_biblioteca);
}

// --- The sign --------------------------------------------------------------------------------

void Timeup::create() {
  offer_touch_keys(false);
  depth = kDeskDepth;
  sprite = spr<"spr_timeup">;
  frame_speed = kSignPace;
}

void Timeup::animation_end() {
  if (frame_speed == 0) return;
  frame = kSignHangs;
  frame_speed = 0;
  alarm[0] = kSignRests;
}

void Timeup::alarm0() { gravity = kSignFall; }

void Timeup::outside_view() {
  if (gravity > 0) remove(*this);
}

void Timeup::draw(Canvas& canvas) { canvas.sprite(sprite, frame, world.view().left + kSignX, y); }

// --- The way back ----------------------------------------------------------------------------

void Button_back::create() {
  depth = kDeskDepth;
  sprite = spr<"spr_back_button_white">;
  wakes = leads_back = true;
  place_at(kBackX, kBackY);
}

void Button_back::press() {
  if (std::exchange(editing.press_load, false)) {  // he picks no level for the desk after all
    snd<"snd_back">.play();
    return world.enter(rm_editor);
  }
  const bool browser = world.in(rm_niveles_mundiales);
  browser ? snd<"snd_back">.play() : snd<"snd_inventory">.play();
  init_globals();
  world.enter(browser ? rm_mundo_niveles : rm_title);
}
