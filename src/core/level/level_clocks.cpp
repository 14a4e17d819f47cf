#include <algorithm>
#include <cmath>

#include "core/level/levelmanager.h"
#include "core/parents/surroundings.h"
#include "core/words/global.h"
#include "core/words/helpers.h"
#include "core/words/sound_pickers.h"
#include "engine/world/reals.h"
#include "hero/handling.h"
#include "hero/pelto.h"
#include "hero/transform.h"

namespace {

// Timer.
constexpr int kFirstUnit = 50, kUnit = 60;
constexpr int kHurryUpAt = 101;
constexpr double kTimeupSign = 192;  // right of the view's left edge

// Run meter.
constexpr int kFull = 6, kFlash = 7, kSpent = 5;
constexpr int kMeterStep = 8, kKavraMeterStep = 6;
constexpr int kMeterRest = 15, kStaysFull = 300, kFullCheck = 100, kFlashEvery = 7;
constexpr double kRun = 2.1, kKavraRun = 1.5, kKavraAir = 1.8;  // px a frame

constexpr double kJolts[] = {-8, 1, 7, -4, 1, 3, -2, 2, -1, 1};  // add up to none
constexpr int kJoltFrames = 2;

enum Condition { UNHURT, OFF_THE_GROUND, IN_WATER, NO_COINS };

enum Ground { RUNNING, RUNNING_OR_STANDING };

// Whether he is fast enough for the run meter. The star makes him faster.
bool is_fast(const Pelto& hero, Ground ground) {
  const double speed = std::abs(hero.hspeed) - count<Invincibility>();
  const bool grounded =
      ground == RUNNING ? hero.state == Pelto::MOVING : hero.state < Pelto::AIRBORNE;
  if (hero.stompstyle && hero.canfly && more(speed, kRun)) return true;
  if (global.apariencia != KAVRA) return grounded && more(speed, kRun);
  return (grounded && more(speed, kKavraRun)) ||
         (hero.state == Pelto::AIRBORNE && more(speed, kKavraAir));
}

bool is_slow(const Pelto& hero) {
  const double speed = std::abs(hero.hspeed) - count<Invincibility>();
  if (hero.stompstyle && hero.canfly && at_most(speed, kRun)) return true;
  return !hero.skidnow && hero.state < Pelto::AIRBORNE &&
         at_most(speed, global.apariencia == KAVRA ? kKavraRun : kRun);
}

}  // namespace

// --- Timer -----------------------------------------------------------------------------------

void Levelmanager::start_timer() {
  if (leveltime == 0) return;
  if (global.timer == 0) global.timer = leveltime;
  alarm[TIMER] = kFirstUnit;
  temp_ready = true;
}

void Levelmanager::alarm2() {
  if (!exists<Pelto>()) {
    alarm[TIMER] = kFirstUnit;
    return;
  }
  if (global.timer <= 0 || editor) return;
  --global.timer;
  alarm[TIMER] = kUnit;
  if (global.timer == kHurryUpAt) alarm[HURRY_UP] = kUnit;
  if (global.timer == 0) alarm[TIME_UP] = kUnit;
}

void Levelmanager::alarm3() { sound_hurryup().tune(*this); }

void Levelmanager::alarm4() {
  auto* hero = first<Pelto>();
  if (hero == nullptr) {
    alarm[TIME_UP] = 1;
    return;
  }
  global.timer = 0;
  alarm[COIN_SWITCH] = 1;
  const Box view = world.view();
  make_kind<Timeup>(view.left + kTimeupSign, view.top);
  die_at(*hero, hero->y);
}

// --- Run meter -------------------------------------------------------------------------------

void Levelmanager::alarm7() {
  const auto* hero = first<Pelto>();
  if (hero != nullptr && is_fast(*hero, RUNNING)) {
    pmeter = std::min(pmeter + 1, kFull);
  } else if (pmeter > 0 && (hero == nullptr || slowdown == 2)) {
    --pmeter;
  }
  if (hero != nullptr) slowdown = (slowdown + 1) % 3;

  if (pmeter < kFull) {
    alarm[RUN_METER] = global.apariencia == KAVRA ? kKavraMeterStep : kMeterStep;
    return;
  }
  alarm[RUN_METER_FULL] = kStaysFull;
  alarm[RUN_METER_FLASH] = kFlashEvery;
}

void Levelmanager::alarm8() {
  if (pmeter <= kSpent) return;
  const auto* hero = first<Pelto>();
  if (hero != nullptr && is_fast(*hero, RUNNING_OR_STANDING))
    alarm[RUN_METER_FULL] = kFullCheck;
  else
    spend_run_meter();
}

void Levelmanager::alarm9() {
  const auto* hero = first<Pelto>();
  if (hero != nullptr && is_slow(*hero)) {
    spend_run_meter();
  } else if (pmeter > kSpent) {
    pmeter = pmeter == kFull ? kFlash : kFull;
    alarm[RUN_METER_FLASH] = kFlashEvery;
  }
}

void Levelmanager::spend_run_meter() {
  pmeter = kSpent;
  alarm[RUN_METER] = kMeterRest;
}

// --- Screen shake ----------------------------------------------------------------------------

void Levelmanager::alarm11() {
  if (!editor && dead_vorgo) sound_granth().restart();
  dead_vorgo = false;
  if (!editor) {
    y += kJolts[shake_time] * shake_long;
    if (++shake_time < static_cast<int>(std::size(kJolts))) {
      alarm[SHAKE] = kJoltFrames;
      return;
    }
  }
  shake_time = 0;
  shake_long = 1;
}

// --- What the level asks for -----------------------------------------------------------------

// Staying in the water can only be asked where the hero starts in it.
void Levelmanager::check_water_condition() {
  if (global.condiciones_count != IN_WATER || exists<Condiciones>()) return;
  const Instance* start = world.first(::kind<Arrow_lock>);
  const Instance* liquid = world.first(::kind<Lava_water>);
  if (swimming_water() && (start == nullptr || liquid == nullptr || liquid->y <= start->y)) return;
  global.condiciones_count = UNHURT;
  if (global.condiciones && editor) toast(kToastError, "Aquí no se empieza en el agua");
}

void Levelmanager::check_condition() {
  if (!global.condiciones) return;
  const auto* hero = first<Pelto>();
  // Fresh out of a pipe he has felt neither ground nor water yet.
  if (hero != nullptr && !hero->canjump) hero = nullptr;
  const bool is_off = hero != nullptr && hero->state >= Pelto::AIRBORNE;
  // He may still jump for some frames in which he already falls.
  const bool stands = hero != nullptr && !is_off && hero->statedelay == 0;
  switch (global.condiciones_count) {
    case UNHURT: {
      const auto* change = first<Pelto_transform2>();
      if (exists<Deadpelto>() || (change != nullptr && change->powerdown == 1)) lose_condition();
      break;
    }
    case OFF_THE_GROUND:
      if (is_off) jump_condicion = true;
      if (jump_condicion && stands && hero->inclown == Pelto::ON_FOOT && global.condiciones_clear)
        break_condition();
      break;
    case IN_WATER:
      if (swimming_water() && hero != nullptr && !hero->isswim) break_condition();
      break;
    case NO_COINS:
      if (global.coins > 0 && !exists<Player_goal_parent>() && global.condiciones_clear)
        break_condition();
      break;
  }
}
