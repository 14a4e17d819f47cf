#include "enemies/regular/cactorre.h"

#include <algorithm>
#include <cmath>

#include "core/level/levelmanager.h"
#include "core/parents/piled.h"
#include "core/remains/enemy_dead.h"
#include "core/words/styles.h"
#include "engine/world/chance.h"
#include "engine/world/reals.h"
#include "mounts/carried/snow_ball.h"

namespace {

constexpr double kPiece = 16;  // px from one to the next
constexpr double kFeel = 8;    // px under or over it, where the next one is looked for
constexpr int kSetOff = 2, kFirstSway = 10, kSway = 12;  // frames
constexpr double kWalk = -0.2;
constexpr double kTilt = 6, kTurn = 0.6;  // degrees
constexpr double kShin = 8;               // px of its height that touch no wall

constexpr double kSinkGravity = 0.02, kSink = 0.03;

constexpr double kFlight = 1;  // of its corpse, at most
constexpr double kSnowToss = -2;

}  // namespace

void Cactorre::create() {
  stomp = SPIKED;
  sprite = global.bg_level == "snow" ? in_style<"cactorre_snow">() : in_style<"cactorre">();
  frame_speed = 0;
  slipped_ = std::lround(y / kPiece) % 2 != 0;
  alarm[SETS_OFF] = kSetOff;
}

void Cactorre::alarm10() {
  if (hspeed == 0) hspeed = kWalk;
}

// --- The tower -------------------------------------------------------------------------------

void Cactorre::step() {
  if (!stands_on_piece()) walk();
  if (gone()) return;
  rock();
  meet_liquid();
}

bool Cactorre::stands_on_piece() {
  if (!mebelow) {
    auto* below = at<Cactorre>(x, bottom() + kFeel);
    if (below == nullptr || below->is_head() || rests_on(below, *this)) return false;
    mebelow = *below;
    carrier = *below;
    gravity = vspeed = 0;
    alarm[0] = kFirstSway;
  }
  x = mebelow->x;
  y = mebelow->y - kPiece;
  hspeed = mebelow->hspeed;  // so that it does not lag behind
  direct = mebelow->direct;
  return true;
}

void Cactorre::walk() {
  offset_ = offsetnext_ = 0;
  alarm[0] = 0;
  Enemyparent::step();
  if (!gone()) turn_at_ledge();
}

double Cactorre::tower_top() const {
  double top = this->top();
  while (at<Cactorre>(x, top - kFeel)) top -= kPiece;
  return top;
}

void Cactorre::collide_walls() {
  Box ahead = column_beside(box(), hspeed);
  ahead.top = tower_top();
  ahead.bottom = bottom() - kShin;
  if (!runs_into(*this, kSolidWalls, ahead)) return;
  hspeed = -hspeed;
  leave_walls(*this, Squeezed::stays);
}

// --- How it moves ----------------------------------------------------------------------------

void Cactorre::rock() {
  if (!exists<Pelto>()) return;
  const double way = up ? 1 : -1;
  tilt_ += kTurn * way;
  if (at_least(tilt_ * way, kTilt)) up = !up;
}

void Cactorre::alarm0() {
  if (mebelow && exists<Pelto>()) offsetxscale_ = -mebelow->offsetxscale_;
  const int sides[] = {offsetxscale_, 0, -offsetxscale_, 0};
  offset_ = sides[offsetnext_];
  offsetnext_ = (offsetnext_ + 1) % 4;
  alarm[0] = kSway;
}

void Cactorre::draw(Canvas& canvas) {
  canvas.sprite(sprite, frame, nearest(x + offset_), nearest(y),
                {.xscale = double(turned()), .angle = tilt_});
}

// --- What ends it ----------------------------------------------------------------------------

void Cactorre::meet_liquid() {
  sink_in(*this, modo_lava);
  if (modo_lava || swimming) float_down(*this);
  if (!modo_lava) return;
  hspeed = 0;
  gravity = kSinkGravity;
  vspeed = std::min<double>(vspeed, kSink);
}

void Cactorre::die(Instance& hitter) {
  auto& corpse = leave_corpse(*this, hitter,
                              {.sprite = sprite, .frame = frame, .direct = turned(), .below = 0});
  if (!dead_h) corpse.hspeed = chance.real(-kFlight, kFlight);
  remove(*this);
}

void Cactorre::special_hit(Instance& hitter) {
  if (is_head()) return;
  if (Cactorre* below = mebelow.even_asleep()) below->special_hit(hitter);
  die(hitter);
}

void Cactorre::removed() {
  if (!playing_level() || !is_head()) return;
  if (global.bg_level == "snow") make<Snow_ball>(x, y - kPiece / 2).vspeed = kSnowToss;
  if (Cactorre* below = mebelow.even_asleep()) below->special_hit(*this);
}
