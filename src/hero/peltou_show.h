#pragma once
#include "hero/modern_poses.h"
#include "hero/pelto_show.h"
#include "hero/peltou_moves.h"

// How the modern hero's end step shows him. A pose that his form has no picture for keeps the
// present one.

inline constexpr double kUsual = 0.5;  // speed of most pictures

inline bool shows(const PeltoU& hero, Sprite pose) { return pose && hero.sprite == pose; }

inline void begin(PeltoU& hero, Sprite pose, double frame = 0) {
  show(hero, pose);
  hero.frame = frame;
}
// From its start, unless it is showing.
inline void enter(PeltoU& hero, Sprite pose, double speed) {
  if (pose && hero.sprite != pose && !changing_form()) hero.frame = 0;
  show(hero, pose, speed);
}
// So far, or to its end if it is shorter.
inline bool reached(const PeltoU& hero, double frame) {
  return at_least(hero.frame, std::min<double>(frame, hero.sprite->frames() - 1));
}
inline void play_until(PeltoU& hero, double frame, double speed) {
  if (reached(hero, frame))
    show_still(hero, {}, std::min<double>(frame, hero.sprite->frames() - 1));
  else
    hero.frame_speed = speed;
}
// Then another follows.
inline void play_into(PeltoU& hero, double frame, double speed, Sprite next) {
  hero.frame_speed = speed;
  if (reached(hero, frame)) begin(hero, next);
}

// In his towels, spread.
inline bool glides(const PeltoU& hero) {
  return global.powerup == ACORN && jump_held() && falls(hero) && !hero.stompstyle &&
         hero.airspin == 0 && hero.walljump == 0;
}

bool air_spin_ends(PeltoU& hero);    // counts it
bool propeller_poses(PeltoU& hero);  // with free hands or full ones; false: he does not fly
void glide_off(PeltoU& hero);        // he spreads his towels
void end_pound(PeltoU& hero);        // gives him his controls back
void pose_with_free_hands(PeltoU& hero);
