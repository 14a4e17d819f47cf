#include "hazards/cannonball.h"

#include <algorithm>
#include <cmath>

#include "core/parents/surroundings.h"
#include "core/remains/enemy_dead.h"
#include "core/words/pickers.h"
#include "core/words/styles.h"

namespace {

constexpr int kClear = 15;  // frames
constexpr double kInFront = -5;
constexpr int kRed = 2;  // frame of its pictures
constexpr double kDrop = 0.1;

// It comes out of a mouth that is smaller than it.
constexpr double kInMouth = 0.4, kGrowsWithin = 8;  // of its size; px

Enemy_dead& leave_ball(const Instance& ball) {
  auto& corpse = make<Enemy_dead>(ball.x, ball.y);
  corpse.sprite = ball.sprite;
  corpse.frame = ball.frame;
  return corpse;
}

}  // namespace

void Cannonball::create() {
  hardness = HARD;
  direct = 1;
  sprite = in_style<"cannonball">();
  frame = is_sunless();
  frame_speed = 0;
  alarm[0] = kClear;
}

void Cannonball_red::create() {
  Cannonball::create();
  frame = kRed;
}

void Cannonball::alarm0() { depth = kInFront; }

void Cannonball::draw(Canvas& canvas) {
  const double way = std::min(1.0, std::hypot(x - xstart, y - ystart) / kGrowsWithin),
               size = std::lerp(kInMouth, 1.0, way);
  canvas.sprite(sprite, frame, x, y, {.xscale = size, .yscale = size});
}

void Cannonball::stomped(Instance&) {
  auto& corpse = leave_ball(*this);
  corpse.alarm[Enemy_dead::POPS_UP] = 0;
  corpse.vspeed = kDrop;
  remove(*this);
}

void Cannonball::die(Instance& hitter) {
  leave_ball(*this).hspeed = away_from(hitter, *this);
  remove(*this);
}
