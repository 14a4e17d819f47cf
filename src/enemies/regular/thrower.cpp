#include "enemies/regular/thrower.h"

#include <cmath>

#include "core/parents/surroundings.h"
#include "engine/world/reals.h"

namespace {

constexpr double kWalk = 0.4, kSwimmingWalk = 0.2, kSlowWalk = 0.3;
constexpr double kDrift = -0.5;  // on his parachute, at first
constexpr double kReach = 16, kSlowing = 0.08;
constexpr int kWithoutWings = 2;  // frames until he sets off again
constexpr double kKavraAnimation = 0.5;

bool is_frame(double frame, double cue) {
  return at_least(frame, cue) && less(frame, cue + kKavraAnimation);
}

}  // namespace

void Thrower::alarm10() {
  if (hspeed != 0) return;
  const double speed = slow_theme() ? kSlowWalk : kWalk;
  hspeed = paracaidas ? kDrift : speed * side_of_hero(*this);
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
  if (!turn_at(kSolidsAndCarried)) return;
  prev_hspeed = hspeed;
  // Where he began may lie behind that wall, as when he came off a block: he begins anew here.
  const double way = sign(hspeed);
  if (less((xstart - x) * way, 0)) xstart = x + kReach * way;
}

int Thrower::aim() const {
  const auto* hero = world.first(::kind<Pelto>);
  if (hero == nullptr) return direct;
  return same(hero->x, x) ? 0 : less(hero->x, x) ? -1 : 1;
}

void Thrower::stomped(Instance& hitter) {
  if (!wings) return die(hitter);
  drop_wings(x + 9 * direct);
  wings = false;
  alarm[SETS_OFF] = kWithoutWings;
}

void Thrower::show(Sprite animation) {
  sprite = animation;
  frame = 0;
  frame_speed = kKavraAnimation;
}

void Thrower::animation_cues(const Cues& cues, bool in_air) {
  if (sprite == cues.throwing) {
    if (is_frame(frame, cues.lets_go)) alarm[cues.let_go] = 1;
    return;
  }
  if (sprite != cues.jumping) return;
  if (is_frame(frame, cues.takes_off)) {
    alarm[cues.take_off] = 1;
  } else if (in_air) {
    if (at_least(frame, cues.airborne) && frame_speed != 0) {
      frame = cues.airborne;
      frame_speed = 0;
    }
  } else if (more(frame, cues.takes_off + kKavraAnimation) && at_most(frame, cues.airborne)) {
    frame = cues.lands;
    frame_speed = kKavraAnimation;
  }
}
