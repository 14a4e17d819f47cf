#pragma once
#include <algorithm>
#include <cmath>

#include "engine/world/reals.h"
#include "hero/pelto.h"
#include "hero/pelto_moves.h"
#include "hero/poses.h"

// What the end step tells his picture by. Speeds are frames of the picture a frame of the game.
inline constexpr double kSlow = 0.15, kStroke = 0.25, kSpinJump = 0.4;

inline bool falls(const Pelto& hero) { return more(hero.vspeed, 0); }
inline bool falls_freely(const Pelto& hero) { return falls(hero) && !supported(hero); }
inline bool in_updraft(const Pelto& hero) { return hero.touching<Bortice>(body(hero)); }
inline bool goes_down(const Pelto& hero) { return falls(hero) || in_updraft(hero); }
inline bool moved(const Pelto& hero) {
  return !same(hero.x, hero.xprevious) || !same(hero.y, hero.yprevious);
}

inline double walk_speed(const Pelto& hero) { return std::min(std::abs(hero.hspeed) / 5, 0.3); }
inline double swim_speed() { return run_held() ? 0.2 : 0.1; }

// How he looks. Where a form does not take a pose he keeps the picture he has.

inline void show(Pelto& hero, Sprite pose) {
  if (pose) hero.sprite = pose;
}
inline void show(Pelto& hero, Sprite pose, double speed) {
  show(hero, pose);
  hero.frame_speed = speed;
}
inline void show_still(Pelto& hero, Sprite pose, double frame) {
  show(hero, pose, 0);
  hero.frame = frame;
}

// The throwing pose passes whatever he does meanwhile: else he would show it when he gets up.
inline void pass_throw(Pelto& hero) {
  const bool throws = global.powerup == FIRE || global.powerup == SUPERBALL ||
                      global.powerup == HAMMER || global.powerup == PENGUIN;
  hero.firing = throws ? std::max(hero.firing - 1, 0) : 0;
}

void pose_free(Pelto& hero);  // with free hands
void show_swimming_frog(Pelto& hero, bool carries);
