#include "editor/panels/time_panel.h"

#include <algorithm>

#include "core/level/levelmanager.h"
#include "core/words/global.h"
#include "core/words/helpers.h"
#include "editor/panels/button_ok.h"

namespace {

constexpr int kStep = 10;
constexpr int kEvery = 6;  // frames

constexpr double kArrowsLeft = 106, kMoreTop = 57, kLessTop = 130, kOkLeft = 73, kOkTop = 157;
constexpr double kWatchLeft = 99, kWatchTop = 73, kDigitsLeft = 100, kDigitsTop = 112;
constexpr double kPace = 0.15;

}  // namespace

void Time::create() {
  Panelparent::create();
  sprite = spr<"spr_time">;
}

void Time::lay_out() {
  add<Button_time>(kArrowsLeft, kMoreTop);
  add<Button_time>(kArrowsLeft, kLessTop).way = -1;
  add<Button_ok>(kOkLeft, kOkTop);
}

void Time::paint(Canvas& canvas) {
  Panelparent::paint(canvas);
  if (!stands_open()) return;
  canvas.sprite(spr<"spr_cronometro">, anim_ += kPace, kWatchLeft, kWatchTop);
  canvas.text(global.big_digits, kDigitsLeft, kDigitsTop, string_add_zeros(level()->leveltime, 3));
}

void Button_time::create() {
  sprite = spr<"spr_button_time">;
  counts_each = true;
}

void Button_time::press() {
  change();
  alarm[0] = kEvery;
}

void Button_time::alarm0() { press(); }

void Button_time::step() {
  Control::step();
  if (!mouse.held(Mouse::left)) alarm[0] = 0;
}

void Button_time::change() {
  int& time = level()->leveltime;
  const int wanted =
      std::clamp(time + way * kStep, Levelmanager::kLeastTime, Levelmanager::kMostTime);
  const Sound sound = way > 0 ? snd<"snd_timeup"> : snd<"snd_timedown">;
  if (wanted != time && !sound.playing()) sound.play();
  time = wanted;
}

void Button_time::paint_face(Canvas& canvas) {
  frame = way < 0;
  Control::paint_face(canvas);
}
