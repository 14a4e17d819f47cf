#include "core/level/levelmanager.h"

#include <initializer_list>

#include "core/level/checkpoint.h"
#include "core/level/halos.h"
#include "core/level/lighting.h"
#include "core/parents/platform_parent.h"
#include "core/parents/score.h"
#include "core/program/persistent.h"
#include "core/words/rooms.h"
#include "core/words/sound_pickers.h"
#include "core/words/styles.h"
#include "engine/outside/platform.h"
#include "hero/handling.h"
#include "hero/pelto.h"

class Pits;

namespace {

constexpr double kDisplayDepth = -15;  // over the level, below menus
constexpr int kMusicWait = 2, kBarrierWait = 3, kMeterWait = 15;

constexpr double kAboveFlag = 16;
constexpr double kMenuAt = 239;  // right of the view's left edge
constexpr int kFullMeter = 6;
constexpr int kCoinsForLife = 100;
constexpr double kBesideHero = 8;

constexpr double kFrameMs = 1000.0 / 60;

// Steps of the shared frames; Kavra moves in finer ones.
constexpr double kBlocks = 0.15, kCoins = 0.1, kThird = 0.1, kKavraStep = 0.2;

bool in_shown_level() { return world.in(rm_biblioteca_play) || world.in(rm_title); }

}  // namespace

void Levelmanager::create() {
  depth = kDisplayDepth;
  world.follow = this;
  water_level = water_limit = world.room_height - kCell;
  if (global.checkpointroom != &world.room()) forget_checkpoint();  // it was another level's
  alarm[MUSIC_STARTS] = kMusicWait;
  alarm[BARRIER] = kBarrierWait;
  alarm[RUN_METER] = kMeterWait;
  make<Halos>(0, 0);
  make_kind<Pits>(0, 0);
}

void Levelmanager::room_start() {
  if (world.in(rm_editor)) make_kind<Load_level>(0, 0);
  global.drovi = NO_RIDE;
  forget_placed_tunes();
  start_timer();

  if (global.checkpointroom == &world.room() && !in_shown_level())
    each<Checkpoint>([this](const Checkpoint& flag) {
      if (flag.x != global.checkpoint_x || flag.y != global.checkpoint_y) return;
      respawn_reset();
      make_hero(flag.x, flag.y - kAboveFlag);
      x = flag.x;  // else the view's edge would drag him along
      y = flag.y;
    });
  if (!global.peltostart && !world.in(rm_editor) && !world.in(rm_title)) {
    global.peltostart = true;
    make_kind<Peltostart>(0, 0);
  }
  if (in_shown_level()) {
    replay_hurry_up();
    offer_touch_keys(true);
  }
}

void Levelmanager::begin_run() {
  for (int clock = 0; clock < Alarms::kCount; ++clock) alarm[clock] = 0;
  alarm[MUSIC_STARTS] = 1;
  alarm[BARRIER] = kBarrierWait;
  alarm[RUN_METER] = kMeterWait;
  alarm[TIMER] = 1;
  barrier = pink_coins_draw = canpause = temp_ready = true;
  banim = banim2 = banim3 = 0;
  view_move = STAYS;
  real_time = LANDINGS;
  real_time_ready = lock_lock = jump_condicion = dead_vorgo = switchon = pwarning = false;
  pmeter = slowdown = shake_time = loop_m = 0;
  shake_long = 1;
  global.ms = 0;
  global.onoffblock = 0;
  global.timer = leveltime;
  replay_hurry_up();
  offer_touch_keys(true);
}

void Levelmanager::end_run() {
  levelmusic = levelmusic_original;
  alarm[TIMER] = alarm[HURRY_UP] = alarm[TIME_UP] = 0;
  alarm[COIN_SWITCH] = 1;
  global.timer = leveltime;
  offer_touch_keys(false);
}

void Levelmanager::respawn_reset() {
  remove_all<Pelto>();
  remove_all<Autoscroll>();
}

void Levelmanager::room_end() {
  remove_all<Rainmaker>();  // and its family, all other weather
  global.timer = 0;
  if (world.in(rm_editor)) global.powerup = SMALL;
  global.condiciones = false;
  global.condiciones_type = global.condiciones_object = global.condiciones_count = 0;
  offer_touch_keys(false);
}

void Levelmanager::alarm6() { barrier = false; }

void Levelmanager::step() {
  const bool asked = keys.pressed(Keys::kEnter) || keys.pressed(Keys::kEscape);
  if (!asked || !canpause || world.in(rm_editor) || world.in(rm_title) ||
      exists<Player_goal_parent>() || exists<Superado_bg>())
    return;
  const Box view = world.view();
  if (make_kind<Menu_pausa>(view.left + kMenuAt, view.top)) offer_touch_keys(false);
}

// After all else has moved.
void Levelmanager::end_step() {
  each<Platform_parent>([](Platform_parent& lift) { lift.lift_riders(); });
  const auto* hero = first<Pelto>();
  if (temp_ready && hero != nullptr && !exists<Pelto_transform2>()) global.ms += kFrameMs;

  const bool kavra = global.apariencia == KAVRA;
  banim += kavra ? kKavraStep : kBlocks;
  banim2 += kavra ? kKavraStep : kCoins;
  banim3 += kThird;

  const bool dashes = hero != nullptr && hero->dash_atack == Pelto::STRIKING;
  snd<"snd_ORVO_kest_dash_sword">.loop_while(dashes, *this);
  sound_vorgojr_shell().loop_while(hero != nullptr && exists<Vorgojr_shell>(), *this);
  snd<"snd_pmeter">.loop_while(global.apariencia == TESK && hero != nullptr && pmeter >= kFullMeter,
                               *this);
  darken(is_dark() && !editor);
  check_water_condition();
  if (on_android() && keys.pressed(Keys::kCtrl)) global.key_br = !global.key_br;

  choose_camera_target();
  move_camera();
  parallax();
  cull();
  hold_hero_in_view();

  if (global.coins >= kCoinsForLife) {
    global.coins -= kCoinsForLife;
    const Instance& winner = hero != nullptr ? static_cast<const Instance&>(*hero) : *this;
    award_hero(winner.x - kBesideHero, winner.y, Score::kExtraLife);
    // Kavra's sounds with the points.
    by_style(snd<"snd_TESK_1up">, snd<"snd_TESK_1up">, snd<"snd_1up">, {}).restart();
  }
  if (editor) {
    jump_condicion = false;
    return;
  }
  check_condition();
  if (count<Pelto>() > 1) {
    remove(*first<Pelto>());
    return;
  }
  warn_of_switch_end();
  play_music();
}
