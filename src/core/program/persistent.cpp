#include "core/program/persistent.h"

#include <cmath>
#include <string>

#include "core/program/settings.h"
#include "core/words/global.h"
#include "core/words/helpers.h"
#include "core/words/online.h"
#include "core/words/rooms.h"
#include "core/words/sound_pickers.h"
#include "engine/outside/files.h"
#include "engine/outside/platform.h"
#include "engine/picture/finer.h"
#include "engine/picture/screen.h"
#include "engine/picture/shockwave.h"
#include "engine/world/reals.h"

namespace {

constexpr int kFadeFrames = 30;
constexpr int kLogoFrames = 240;
constexpr int kShockFrames = 60;
constexpr double kShockStep = 0.03;
constexpr double kOverEverything = -1e6;
constexpr double kSmooth = 60;  // frames a second

void build_fonts() {
  constexpr std::u32string_view kDigits = U"0123456789";
  global.font_ui = Font::latin(spr<"spr_font_ui">);
  global.wdigits_ORVO = Font(spr<"spr_wdigits_ORVO">, kDigits, true);
  global.wdigits_TESK = Font(spr<"spr_wdigits_TESK">, kDigits, true);
  global.wdigits = Font(spr<"spr_wdigits">, kDigits, true);
  global.wdigits_KAVRA = Font(spr<"spr_wdigits_KAVRA">, kDigits, true);
  global.wdigits_KAVRA_points = Font(spr<"spr_wdigits_KAVRA_points">, kDigits, true);
  global.big_digits = Font(spr<"spr_big_digits">, kDigits, true);
  global.time_digits = Font(spr<"spr_time_digits">, kDigits, true);
  global.time_digits_white = Font(spr<"spr_time_digits_white">, kDigits, true);
  global.numbers_datetime = Font(spr<"spr_numbers_datetime">, U"0123456789/:", true);
}

}  // namespace

void Persistent::create() {
  persistent = true;
  depth = kOverEverything;
  modo_android = on_android();
  global = {};
  global.directorio = data_folder().string() + '/';
  read_server_settings();
  build_fonts();
  master_gain(global.audiomaster);
  make_kind<Steering>(0, 0);
  make_kind<Presses>(0, 0);
}

// --- The program's start ---------------------------------------------------------------------

void Persistent::game_start() {
  read_settings(*this);
  master_gain(global.audiomaster);
  alarm[OPENS_WINDOW] = 1;
  snd<"snd_coin">.play();
  alarm[NEXT_PICTURE] = kLogoFrames;
  has_internet();  // whoever asks later has an answer at once
}

void Persistent::alarm5() { apply_window_size(); }

void Persistent::apply_window_size() {
  s = filter + 1;
  set_window({global.gw * s, global.gh * s, fullscreen, vsync});
  screen.set_scale(s);
  screen.set_density(global.hd ? 2 : 1);
  alarm[CENTRES_WINDOW] = 1;
}

void Persistent::change_full_screen() {
  fullscreen = !fullscreen;
  apply_window_size();
  save_settings();  // the game may end unasked
}

void Persistent::alarm2() { centre_window(); }

void Persistent::alarm4() {
  if (ready)
    make_kind<Login_control>(0, 0);
  else
    world.enter(rm_intro);
  ready = true;
}

bool Persistent::save_settings() {
  if (write_settings(*this)) return true;
  toast(kToastError, "No se pudieron guardar los ajustes");
  return false;
}

void Persistent::game_end() {
  keys.release(Keys::kCtrl);
  keys.release(global.lanzar_agarrar);
  save_settings();
}

// --- From room to room -----------------------------------------------------------------------

void Persistent::room_end() {
  global.save_changes = false;
  global.sounds_level = false;
  mode = frozen;
  keep_picture();
  alarm[LEVEL_STOPS] = 1;
}

void Persistent::room_start() {
  const bool playing_library = world.in(rm_biblioteca_play), title = world.in(rm_title);
  if (!playing_library && !title) {
    if (!world.in(rm_biblioteca)) global.etiqueta1_temp = global.etiqueta2_temp = -1;
    global.condiciones = global.condiciones_clear = false;
    global.condiciones_type = global.condiciones_object = global.condiciones_count = 0;
  }
  if (!playing_library) {
    if (!world.in(rm_niveles_mundiales)) {
      online.map_consult.clear();
      online.pages_nm = Online().pages_nm;
      online.tabvalue = Online().tabvalue;
    }
    global.level_g = false;
    online.nm_play.clear();
    online.level_id.clear();
  }
  if (world.in(rm_logo)) alarm[NEXT_PICTURE] = kLogoFrames;
  if (mode == frozen) freeze_and_fade();
}

void Persistent::keep_picture() {
  back = screen.game_image().copy();
  world.covered = true;
}

void Persistent::freeze_and_fade() {
  if (mode == normal) {
    keep_picture();
    alarm[LEVEL_STOPS] = 1;  // where in a frame it will go on, so that nobody loses a part of one
  }
  done = 0;
  mode = frozen;
  alarm[DARKEST] = kFadeFrames;
}

void Persistent::alarm1() { stop_the_level(); }

// Behind the picture, until it is dark. A start card goes on before the new level.
void Persistent::stop_the_level() {
  auto is_card = [](const Instance& thing) { return thing.is<Peltostart>(); };
  world.stand_still(*this, is_card, World::Stillness::hidden);
}

void Persistent::let_the_level_go_on() {
  world.go_on(*this);
  world.wake_all();  // it may be seen from another place now
  done = 0;
  for (const Mouse::Button button : {Mouse::left, Mouse::right, Mouse::middle})
    if (mouse.pressed(button)) mouse.buttons.set(button, false);  // in the dark: nobody judged it
}

void Persistent::alarm0() {
  mode = normal;
  back.reset();
  world.covered = false;
  if (exists<Peltostart>()) return;  // the level's start card lifts the dark itself
  let_the_level_go_on();
}

// --- Every frame -----------------------------------------------------------------------------

void Persistent::begin_step() {
  read_pads();
  if (keys.pressed(Keys::kF11)) change_full_screen();
}

void Persistent::end_step() {
  finer_pictures = global.apariencia == KAVRA;
  if (less(done, 1)) done += 1.0 / kFadeFrames;
  if (shock_enabled) var_time_var += kShockStep;
}

void Persistent::start_shockwave() {
  shock_enabled = true;
  var_time_var = 0;
  alarm[SHOCK_ENDS] = kShockFrames;
}

void Persistent::alarm7() {
  shock_enabled = false;
  var_time_var = 0;
}

void Persistent::draw(Canvas& canvas) {
  if (back) draw_over_view(canvas, *back);
  draw_touch_keys(canvas);
}

void Persistent::draw_screen(Canvas& canvas) {
  const Canvas& game = screen.game_image();
  canvas.blend = Blend::opaque;
  if (shock_enabled)
    draw_shockwave(game, canvas, var_mouse_pos_x, var_mouse_pos_y, var_time_var);
  else
    canvas.image(game, 0, 0, canvas.width() / game.pixel_width());
  canvas.blend = Blend::normal;

  if (mode == frozen || less(done, 1))
    canvas.rectangle({0, 0, canvas.width() - 1, canvas.height() - 1}, kBlack,
                     mode == frozen ? done : 1 - done);
  if (showfps) {
    double rate = std::round(measured_frame_rate());
    canvas.text(global.font_ui, 2, 2, std::to_string(static_cast<int>(rate)) + " FPS",
                rate < kSmooth ? kYellow : kGreen);
  }
}
