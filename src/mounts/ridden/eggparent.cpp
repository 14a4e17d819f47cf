#include "mounts/ridden/eggparent.h"

#include "core/parents/aloft.h"
#include "engine/world/reals.h"

namespace {

constexpr double kDrift = 0.6;
constexpr int kRestsAfterLanding = 10;  // frames

}  // namespace

void Eggparent::drift(int way) { hspeed = kDrift * way; }

void Eggparent::hang() {
  direct = -1;
  sway(*this);
  if (!drops_parachute(nearest(box().xcentre()), y)) return;
  hspeed = 0;
  alarm[SETS_OFF] = kRestsAfterLanding;
}
