#include "hero/shots/thrown.h"

#include "core/parents/surroundings.h"
#include "core/words/global.h"
#include "core/words/helpers.h"
#include "engine/world/reals.h"

namespace {

constexpr double kGravity = 0.2;  // in water, too
constexpr double kWaterline = 4;  // how far over a surface its lower edge breaks it
constexpr double kSplashHeight = 24;

}  // namespace

bool Thrown::starts_in_wall() const { return touching_any(*this, kSolidWalls, box()); }

void Thrown::step() {
  prevhspeed = hspeed;
  bool hero_dies = exists<Deadpelto>();
  if (hero_dies) {
    hspeed = vspeed = gravity = 0;
  } else {
    collide_walls();
    apply_vertical_physics();
    if (gone()) return;
  }
  if (is_put_out() || !same(hspeed, prevhspeed)) return burst();
  if (::outside_view(*this)) return remove(*this);
  if (!hero_dies && stands()) land();
}

// Turning back is what ends it. Enemies and shells are no walls: it has to touch them.
void Thrown::collide_walls() {
  if (runs_into(*this, kSolids)) hspeed = -hspeed;
}

void Thrown::apply_vertical_physics() {
  fall({kGravity, flight().fastest_fall});
  if (!stands() && meet_liquid()) return;
  if (has_fallen_out(*this)) remove(*this);
}

bool Thrown::meet_liquid() {
  const Instance* surface = liquid();
  if (surface == nullptr) return false;
  double edge = bottom();
  if (swimming_water()) {
    double next = edge + vspeed + gravity;
    bool crosses = below_surface(edge, -kWaterline) != below_surface(next, -kWaterline);
    if (crosses && global.apariencia != ORVO) make_kind<Splash_agua>(x, surface->y - kSplashHeight);
    return false;
  }
  double early = global.bg_level == "castle" ? flight().lava : flight().poison;
  if (!deadly_liquid() || less(edge + early, surface->y)) return false;
  splash(x);
  drown();
  return true;
}
