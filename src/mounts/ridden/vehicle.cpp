#include "mounts/ridden/vehicle.h"

#include <algorithm>

#include "core/level/levelmanager.h"
#include "core/parents/surroundings.h"
#include "engine/world/reals.h"
#include "hero/handling.h"
#include "hero/pelto_moves.h"

namespace {

constexpr int kThrownOut = 40;  // frames in which he does not get on again
constexpr double kViewEdge = 16;
constexpr double kBehindHero = 0, kOverHero = -12;  // depths

constexpr double kJump = -3.75, kSpinJump = -3, kWaterJump = -2;

// The balloon has no room, and ice no hands.
bool throws_him_out() { return global.powerup == BALLOON || exists<Frozenpelto>(); }

}  // namespace

// --- He gets on ------------------------------------------------------------------------------

bool Vehicle::is_boarded_by(const Hero& hero) const {
  const auto* shell = dynamic_cast<const Mount*>(world.first(::kind<Tobbel_ossel>));
  return inpelto == EMPTY && hero.inclown == Hero::ON_FOOT && !(shell && shell->gran_golpe) &&
         hero.state == Hero::AIRBORNE && more(hero.vspeed, 0) && global.powerup != BALLOON &&
         comes_from_above(hero, *this);
}

void Vehicle::touch_hero(Hero& hero) {
  if (!is_boarded_by(hero)) return;
  inpelto = TAKEN;
  be_caught(hero, Hero::SEATED);
  greet();
}

// --- He flies --------------------------------------------------------------------------------

void Vehicle::step() {
  if (changing_form()) return;
  auto* hero = first<Hero>();
  if (inpelto == TAKEN && throws_him_out()) release(hero, kThrownOut);
  if (inpelto == TAKEN && hero == nullptr) inpelto = EMPTY;
  depth = inpelto == TAKEN ? kOverHero : kBehindHero;
  if (inpelto != TAKEN) {
    hover();
  } else {
    stay_in_view(*hero);
    if (hero->gone()) return;
    carry(*hero);
    meet_spikes(*hero);
    if (hero->gone()) return;
    fly(*hero);
    stay_below_top(*hero);
  }
  drift();
}

void Vehicle::place(Hero& hero) const { be_put(hero, x, y - flight().rider, direct); }

void Vehicle::carry(Hero& hero) {
  be_held(hero);
  place(hero);
}

// Those beside him he meets as on foot.
void Vehicle::meet_spikes(Hero& hero) const {
  const Box his = hero.box(), over{his.left, his.top - 1, his.right, his.top};
  if (!hero.helmet && touching_any(hero, families<Pinchos, Muncher>, over))
    hero.take_hit();
  else if (!has_body())
    tread_on_spikes(hero);
}

bool Vehicle::rider_meets_wall(Hero& hero) const {
  hero.hspeed = hspeed;
  const bool meets = runs_into(hero, kSolids);
  hero.hspeed = 0;
  return meets;
}

void Vehicle::bump_head(const Hero& hero) {
  constexpr auto kCeilings =
      families<Solid, Physicssolid, Solidphy, Bullezorb_base, Onewaygate_bottom>;
  const Box head = hero.box();
  // A wall that he flies along is none.
  Instance* ceiling = touching_any(
      hero, kCeilings, {head.left + kCorner, head.top - 1, head.right - kCorner, head.top});
  if (ceiling == nullptr) return;
  ::wobble(ceiling);
  vspeed = 0;
}

double Vehicle::driven(double speed, int way) const {
  if (way == 0) return approach(speed, 0, flight().gain);
  return std::clamp(speed + way * flight().gain, -flight().fastest, flight().fastest);
}

// The view's edge takes it along. Where a wall is in the way it crushes who sits in it, as it does
// on foot.
void Vehicle::stay_in_view(Hero& hero) {
  const double left = world.view().left + kViewEdge,
               right = world.view().left + World::kViewWidth - kViewEdge;
  const double inside = std::clamp<double>(x, left, right);
  const int way = sign(inside - x);
  if (way == 0) return;
  auto held = [way](const Instance& thing) {
    return is_held_back(thing, way, column_beside(thing.box(), way));
  };
  if (held(hero) || (has_body() && held(*this))) {
    if (exists<Autoscroll>()) die_at(hero, hero.y);
    return;
  }
  x = inside;
  if (hspeed * way < 0) hspeed = 0;
}

void Vehicle::stay_below_top(Hero& hero) {
  if (!less(hero.y, highest_flight())) return;
  if (has_body()) {
    keep_below(*this, highest_flight() + flight().rider);
  } else {
    keep_below(hero, highest_flight());
    y = hero.y + flight().rider;
  }
  vspeed = std::max<double>(vspeed, 0);
}

// --- He gets off -----------------------------------------------------------------------------

void Vehicle::release(Hero* hero, int rest) {
  inpelto = LEFT;
  hspeed = 0;
  alarm[flight().unlock] = rest;
  if (hero) be_let_go(*hero);
}

// After his own step, for which the same key would be another jump.
void Vehicle::jump_off(Hero& hero) {
  const bool spin_key = keys.pressed(global.saltar_spin);
  const bool spins = spin_key && global.apariencia >= PELK && !keys.pressed(global.saltar);
  if (!spin_key && !keys.pressed(global.saltar)) return;
  release(&hero, flight().rest);
  leap_off(hero, is_slow(hero) ? kWaterJump : spins ? kSpinJump : kJump, spins);
}

void Vehicle::removed() {
  auto* hero = first<Hero>();
  if (inpelto == TAKEN && hero) be_let_go(*hero);
}

// --- After all have moved --------------------------------------------------------------------

void Vehicle::end_step() {
  if (changing_form()) {  // it waits with him
    x = xprevious;
    y = yprevious;
    return;
  }
  auto* hero = first<Hero>();
  if (inpelto != TAKEN || hero == nullptr) return;
  place(*hero);
  jump_off(*hero);
}

Vehicle* ridden_vehicle() {
  for (KindId family : families<Clown, Cloud_cumbel>)
    for (Instance* thing : world.all(family))
      if (auto* vehicle = static_cast<Vehicle*>(thing); vehicle->inpelto == Vehicle::TAKEN)
        return vehicle;
  return nullptr;
}
