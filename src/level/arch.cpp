#include "level/arch.h"

#include "core/global.h"
#include "core/levelmanager.h"
#include "core/styles.h"

namespace {

constexpr int kJingle = 200;
constexpr double kWave = 0.15;

// The styles take turns, the themes follow one another, and after the last one it is night.
void go_on() {
  constexpr int kHeroStyles = 3;
  global.apariencia = static_cast<Style>((global.apariencia + 1) % kHeroStyles);
  const int themes = static_cast<int>(Theme::kNames.size());
  const int next = (global.bg_level.number() + 1) % themes;
  if (next == 0) global.modo_noche = !global.modo_noche;
  global.bg_level = Theme::numbered(next);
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
  hero.invincible = Pelto::FLICKERING;
  if (Levelmanager* manager = level()) {
    manager->stop_level_music();
    manager->alarm[2] = 0;  // the clock
  }
  by_style(snd<"bgm_orvo1clear">, snd<"snd_TESK_course_clear">, snd<"bgm_pelkclear">,
           snd<"snd_KAVRA_clear">)
      .play();
  alarm[0] = kJingle;
}

void Arch::alarm0() {
  reset_variables();
  go_on();
  restart();
}
