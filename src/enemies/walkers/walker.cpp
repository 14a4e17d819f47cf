#include "enemies/walkers/walker.h"

#include "core/level/levelmanager.h"
#include "core/parents/flight.h"
#include "core/parents/surroundings.h"
#include "core/remains/enemy_dead.h"

namespace {
constexpr int kWaitForGround = 2, kRestAfterLanding = 10;  // frames
constexpr double kHoverHeight = 32;  // px over where it has landed, if wings lift it again
}  // namespace

void Walker::alarm10() {
  if (hspeed != 0) return;
  Box feet = box();
  feet.top = feet.bottom - 1;
  feet.bottom += 1;
  if (paracaidas || vspeed < 0 || touching_any(*this, kFloors, feet))
    hspeed = walking_speed() * direct;
  else
    alarm[SETS_OFF] = kWaitForGround;
}

void Walker::hang(double xparachute, double yparachute) {
  direct = -1;
  sway(*this);
  if (!drops_parachute(xparachute, yparachute)) return;
  special_hit(*this);  // its own walking look
  hspeed = 0;
  ystart = y - kHoverHeight;
  alarm[SETS_OFF] = kRestAfterLanding;
}

void Walker::die(Instance& hitter) {
  leave_corpse(*this, hitter, corpse());
  if (playing_level()) drop_key();
  remove(*this);
}
