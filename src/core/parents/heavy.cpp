#include "core/parents/heavy.h"

#include "core/parents/enemyparent.h"
#include "core/parents/surroundings.h"
#include "core/words/exceptions.h"
#include "core/words/helpers.h"
#include "core/words/sound_pickers.h"
#include "engine/world/reals.h"
#include "hero/handling.h"
#include "hero/hero.h"

namespace {

constexpr double kFriction = 0.1, kAirFriction = 0.015;
constexpr double kDiveDepth = 16;  // px under the surface
constexpr double kFeet = 4;        // px above its bottom that no wall is sought
constexpr double kDeepest = 16;    // px under its top that the hero hangs on it, not in it

constexpr double kPushWithin = 2, kCrushWithin = 1;  // px under the top of what it comes down on
constexpr double kFloorInset = 4;

bool is_pressed(const Physicsparent& thing) {
  if (thing.is<Enemyparent_held>()) return true;
  if (spares(PRESS_PROOF, thing) || (!thing.visible && !thing.is<Powerupparent>())) return false;
  if (!thing.is<Enemyparent>()) return true;
  int hardness = static_cast<const Enemyparent&>(thing).hardness;
  return hardness < INVULNERABLE && hardness != HARDER;
}

constexpr auto kWalls = families<Solid, Physicssolid, Solidphy, Granth, Bullezorb_base>;

}  // namespace

// --- Falling and standing --------------------------------------------------------------------

double Heavy::waterline() const { return y - kDiveDepth; }

void Heavy::step() {
  hspeed = approach(hspeed, 0, stands() ? kFriction : kAirFriction);
  swimming = is_swum(waterline(), 0);
  collide_walls();
  apply_vertical_physics();
}

// What stands on it ends at the same column, so the next one is tested.
void Heavy::collide_walls() {
  slip_out();
  const double edge = hspeed > 0 ? right() + 1 : left() - 1;
  const Box ahead{edge, top() - load(), edge, bottom() - kFeet};
  if (!runs_into(*this, kWalls, ahead)) return;
  hspeed = 0;
  leave_walls(*this, Squeezed::stays);
}

Physicsparent::Fall Heavy::air() const { return swimming ? Fall{0.02, 1} : Fall{0.2, 4}; }

void Heavy::apply_vertical_physics() {
  fall(air());
  stand_level();
  if (is_lost()) return leave_level();
  ride_platforms();
}

// --- Its top ---------------------------------------------------------------------------------

void Heavy::put_top() { mytop_.make(*this, x, y); }
void Heavy::removed() { mytop_.remove(); }
void Heavy::end_step() { mytop_.follow(x, y); }

void Heavy::let_hero_out() {
  auto* hero = touching<Hero>(box());
  if (hero == nullptr || hero->inclown == Hero::CLAWED || less(hero->y + kDeepest, y)) return;
  auto has_room = [&](double way) {  // all the way out
    Box path = column_beside(hero->box(), way);
    (way > 0 ? path.right : path.left) += way > 0 ? right() - hero->left() : left() - hero->right();
    return !touching<Solid>(path) && !world.touching(gate_against(way), path, Exactly::box, this);
  };
  const double near = more(hero->x, box().xcentre()) ? 1 : -1;
  for (double way : {near, -near})
    if (has_room(way)) {
      hero->x += way;
      return;
    }
}

// --- What it comes down on -------------------------------------------------------------------

bool Heavy::comes_down_on(const Instance& thing, double within) const {
  return vspeed > 0 && less(bottom() - vspeed, thing.top() + within);
}

bool Heavy::crushes(const Instance& thing) const {
  Box box = thing.box();
  double floor = box.bottom + vspeed;
  return comes_down_on(thing, kCrushWithin) &&
         touching_any(*this, kFloors,
                      {box.left + kFloorInset, floor, box.right - kFloorInset, floor});
}

void Heavy::press(Physicsparent& thing) {
  if (!is_pressed(thing)) return;
  bool crushed = crushes(thing);
  if (comes_down_on(thing, kPushWithin)) thing.y += vspeed;
  if (!crushed) return;
  if (thing.is<Powerupparent>()) {
    make_puff(thing.x, thing.y);
    return remove(thing);
  }
  if (thing.is<Enemyparent>() && static_cast<Enemyparent&>(thing).goes_off()) return;
  sound_kick().restart();
  thing.die(*this);
}

void Heavy::press_hero(Hero& hero) {
  bool crushed =
      comes_down_on(hero, kCrushWithin) && (hero.state < Hero::AIRBORNE || crushes(hero));
  if (hero.state >= Hero::AIRBORNE && comes_down_on(hero, kPushWithin)) hero.y += vspeed;
  if (crushed) die_at(hero, hero.y);
}
