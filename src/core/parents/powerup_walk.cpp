#include <cmath>

#include "core/parents/blockparent.h"
#include "core/parents/powerupparent.h"
#include "core/parents/surroundings.h"
#include "core/words/global.h"
#include "engine/world/reals.h"

namespace {

constexpr double kWalk = 1, kWalkInWater = 0.5;
constexpr int kLookAgain = 2;  // frames
constexpr double kSlowing = 0.08;
constexpr int kLeapPause = 6;  // frames
constexpr double kThrow = -3, kThrowSlow = -1.8;

// Something in the column that the leading edge reaches `ahead` px farther on.
Instance* wall_ahead(const Instance& item, KindId wall, double ahead) {
  double edge = (item.hspeed > 0 ? item.right() : item.left()) + ahead;
  Box column{edge, item.top() + 4, edge, item.bottom() - 1};
  return world.touching(wall, column, Exactly::box, &item);
}

}  // namespace

void Powerupparent::walk_off() {
  if (wings || paracaidas) return Powerupparent::alarm10();
  Box feet{left(), bottom() - 1, right(), bottom() + 1};
  if (vspeed >= 0 && !touching_any(*this, kFloors, feet)) {
    alarm[10] = kLookAgain;
    return;
  }
  hspeed = (swimming ? kWalkInWater : kWalk) * (global.modo_noche ? away_from_hero() : 1);
}

double Powerupparent::away_from_hero() const {
  const auto* hero = world.first(::kind<Pelto>);
  return hero == nullptr || hero->x < x ? 1 : -1;
}

double Powerupparent::own_way() const { return hspeed < 0 ? -1 : 1; }

void Powerupparent::slow_down(double limit, bool exactly) {
  if (wings || !more(std::abs(hspeed), limit)) return;
  hspeed -= sign(hspeed) * kSlowing;
  if (exactly && at_most(std::abs(hspeed), limit)) hspeed = sign(hspeed) * limit;
}

void Powerupparent::rest_in_hole() {
  if (!flies() && hspeed != 0 && touching_any(*this, kSolids, column_beside(box(), -1)) &&
      touching_any(*this, kSolids, column_beside(box(), 1)))
    x -= hspeed;
}

void Powerupparent::stop_by(double friction) {
  if (!gone() && !wings && stands()) hspeed = approach(hspeed, 0, friction);
}

void Powerupparent::leap_walls(int& delay, const Leap& leap) {
  if (hspeed == 0) return;
  KindId gate = gate_against(hspeed);
  auto comes_to = [this](KindId wall) { return wall_ahead(*this, wall, 2 * hspeed) != nullptr; };
  if (std::any_of(leap.walls.begin(), leap.walls.end(), comes_to) || comes_to(gate)) {
    wobble(wall_ahead(*this, gate, sign(hspeed)));
    if (delay == 0 && stands()) {
      vspeed = leap.height;
      leap.sound.restart();
      delay = kLeapPause;
      y -= 1;
    }
  }
  double back = -sign(hspeed);
  for (KindId wall : leap.pushed_by)
    if (wall_ahead(*this, wall, hspeed)) x += back;
  if (wall_ahead(*this, gate, hspeed)) x += back;
}

void Powerupparent::hop_off(const Blockparent& block, Families ceilings, Sprite puff) {
  if (is_lifted_by(block) && !wings) {
    if (has_ceiling(ceilings)) return vanish(puff);
    vspeed = slow_theme() ? kThrowSlow : kThrow;
    if (hspeed == 0)
      hspeed = 1;
    else if (!same(x, block.x))
      hspeed = sign(x - block.x);
  } else if (block.comes_down_on(*this) && stands()) {
    vanish();
  }
}
