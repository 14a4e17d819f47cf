#include "enemies/regular/thrower.h"

#include <cmath>

#include "core/parents/surroundings.h"
#include "engine/world/reals.h"
#include "hero/pelto.h"

namespace {

constexpr double kWalk = 0.4, kSwimmingWalk = 0.2, kSlowWalk = 0.3;
constexpr double kDrift = -0.5;  // on his parachute, at first
constexpr double kReach = 16, kSlowing = 0.08;
constexpr auto kWalls = families<Solid, Physicssolid, Solidphy, Bullezorb_base, Enemyparent_held>;

}  // namespace

void Thrower::alarm10() {
  if (hspeed != 0) return;
  const auto* hero = first<Pelto>();
  const double speed = slow_theme() ? kSlowWalk : kWalk;
  hspeed = paracaidas ? kDrift : hero == nullptr || less(hero->x, x) ? -speed : speed;
}

void Thrower::pace() {
  const double speed = swimming ? kSwimmingWalk : kWalk;
  if (hspeed <= 0 && at_most(x, xstart - kReach))
    hspeed = speed;
  else if (hspeed >= 0 && at_least(x, xstart + kReach))
    hspeed = -speed;
}

void Thrower::slow_down() {
  const double most = floating_theme() ? kSlowWalk : kWalk;
  if (more(std::abs(hspeed), most)) hspeed = approach(hspeed, most * sign(hspeed), kSlowing);
}

void Thrower::stand_still() {
  if (hspeed != 0) prev_hspeed = hspeed;
  hspeed = 0;
}

void Thrower::collide_walls() {
  slip_out();
  if (!runs_into(*this, kWalls)) return;
  prev_hspeed = hspeed = -hspeed;
  leave_walls(*this, Squeezed::stays);
}

int Thrower::way_to_hero() const {
  const auto* hero = first<Pelto>();
  return hero == nullptr ? direct : static_cast<int>(sign(nearest((hero->x - x) / kTolerance)));
}
