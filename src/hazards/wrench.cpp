#include "hazards/wrench.h"

#include <algorithm>

#include "core/words/sound_pickers.h"
#include "core/words/styles.h"
#include "engine/world/reals.h"
#include "hero/hero.h"
#include "hero/shots/hurled.h"

namespace {

constexpr double kAnimation = 0.2, kSpin = 15;
constexpr double kLift = 0.05, kMostLift = 0.5;
constexpr double kHeights[] = {0, 5, 13, 21, 29};  // px that it climbs

}  // namespace

void Wrench::create() {
  sprite = in_style<"wrench">();
  frame_speed = kAnimation;
  fade_late();
}

void Wrench::step() {
  if (height > 0) {
    const double goal = ystart - kHeights[height];
    vspeed = std::max(vspeed - kLift, -kMostLift);
    if (at_most(y + vspeed, goal)) {
      y = goal;
      vspeed = height = 0;
    }
  }
  if (global.apariencia == KAVRA) spin(kSpin);
  Missile::step();
}

void Wrench::draw(Canvas& canvas) {
  canvas.sprite(sprite, frame, nearest(x), nearest(y), {.angle = angle});
}

void Wrench::die(Instance& hitter) {
  sound_stomp().restart();
  fall_away(*this, hitter);
}

void Wrench::struck(Hero& hero) { die(hero); }
