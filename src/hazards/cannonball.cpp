#include "hazards/cannonball.h"

#include "core/parents/surroundings.h"
#include "core/remains/enemy_dead.h"
#include "core/words/pickers.h"
#include "core/words/styles.h"

namespace {

constexpr int kClear = 15;  // frames
constexpr double kInFront = -5;
constexpr int kRed = 2;  // frame of its pictures
constexpr double kDrop = 0.1;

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

void Cannonball::draw(Canvas& canvas) { canvas.sprite(sprite, frame, x, y); }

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
