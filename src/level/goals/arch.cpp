#include "level/goals/arch.h"

#include <algorithm>

#include "core/level/levelmanager.h"
#include "core/parents/enemyparent.h"
#include "core/words/global.h"
#include "core/words/helpers.h"
#include "core/words/styles.h"

namespace {

constexpr int kBeforeTally = 50, kBetweenHops = 40;
constexpr double kSlower = 0.3, kHop = -2.5;
constexpr double kWave = 0.15, kCheer = 0.5;
constexpr int kUnits = 5, kWorth = 50;  // of time in a frame; points for each

// The styles take turns, the themes follow one another, and after the last one it is night. The
// last one's style stays for the first, so that the next round shows each theme in another.
void go_on() {
  constexpr int kHeroStyles = 3;
  const int themes = static_cast<int>(Theme::kNames.size());
  const int next = (global.bg_level.number() + 1) % themes;
  if (next == 0)
    global.modo_noche = !global.modo_noche;
  else
    global.apariencia = static_cast<Style>((global.apariencia + 1) % kHeroStyles);
  global.bg_level = Theme::numbered(next);
  if (global.powerup != SMALL) global.powerup = BIG;  // other forms belong to their style
}

}  // namespace

void Arch::create() {
  sprite = in_style<"arch">();
  frame_speed = kWave;
  depth = 20;
}

void Arch::passed(Pelto& hero) {
  if (!open) return;
  open = false;
  frame_speed = kCheer;
  hero.disablecontrols = Pelto::IGNORED;
  hero.hspeed *= kSlower;
  each<Enemyparent>([](Enemyparent& enemy) {
    make_puff(enemy.x, enemy.y);
    remove(enemy);
  });
  if (Levelmanager* manager = level()) {
    manager->stop_level_music();
    manager->alarm[Levelmanager::TIMER] = 0;
    manager->alarm[Levelmanager::TIME_UP] = 0;
  }
  const Sound jingle = by_style(snd<"bgm_orvo1clear">, snd<"snd_TESK_course_clear">,
                                snd<"bgm_pelkclear">, snd<"snd_KAVRA_clear">);
  jingle.play();
  alarm[0] = jingle.frames();
  alarm[1] = kBeforeTally;
  alarm[2] = kBetweenHops;
}

void Arch::alarm2() {
  auto* hero = first<Pelto>();
  if (hero != nullptr && hero->state != Pelto::AIRBORNE) hero->vspeed = kHop;
  alarm[2] = kBetweenHops;
}

void Arch::alarm1() {
  const int units = std::min(global.timer, kUnits);
  global.timer -= units;
  global.score += units * kWorth;
  if (global.timer == 0) return void(snd<"snd_countend">.play());
  if (!snd<"snd_count">.playing()) snd<"snd_count">.play();
  alarm[1] = 1;
}

void Arch::alarm0() {
  if (end_test_run()) return;
  global.timer = global.keys = global.onoffblock = 0;
  global.checkpointroom = nullptr;
  go_on();
  world.restart_room();
}
