#include "mounts/ridden/seat.h"

#include "core/parents/surroundings.h"
#include "core/words/kinds.h"
#include "engine/world/reals.h"
#include "hero/handling.h"
#include "hero/hero.h"
#include "hero/pelto_moves.h"

namespace {

// Frames in which it does not take him up again: under a low ceiling, and all the more in a shaft,
// he would fall back onto it for ever.
constexpr int kLeft = 14, kLeftUnderCeiling = 24, kLeftInShaft = 120;
constexpr double kShaft = 32;   // px from its middle to a wall
constexpr double kLow = 64;     // from its foot to a ceiling
constexpr double kDanger = 64;  // and down to what kills who falls past it
constexpr double kDeepest = 5;  // that his feet may be under its top when he comes onto it

// The balloon carries him itself.
bool floats() { return global.powerup == BALLOON && !exists<Pelto_transform2>(); }

}  // namespace

void Seat::create() { global.drovi = ride(); }

void Seat::removed() {
  global.drovi = NO_RIDE;
  auto* hero = first<Hero>();
  if (hero == nullptr) return;
  use_hands(*hero, Hero::FREE);
  hero->visible = !floats();
}

void Seat::end_step() {
  auto* hero = first<Hero>();
  if (exists<Frozenpelto>() || (hero != nullptr && floats())) return dismount();
  if (hero != nullptr) {
    follow(*hero);
    hero->visible = false;
    use_hands(*hero, Hero::RIDING);
    carry(*hero);
  } else if (Instance* stand_in = figure()) {
    follow(*stand_in);
    carry_figure(*stand_in);
  }
}

Instance* Seat::figure() {
  for (KindId type : families<Player_goal_tesk, Player_goal_pelk>)
    if (Instance* found = world.first(type)) return found;
  return nullptr;
}

void Seat::follow(const Instance& rider) {
  x = rider.x;
  y = rider.y + kHeight;
}

Instance& take_seat(Hero& hero, KindId seat) {
  end_moves(hero);
  use_hands(hero, Hero::RIDING);
  return *world.make(seat, hero.x, hero.y + Seat::kHeight);
}

void leave_seat(Instance& left) {
  const double x = left.x, y = left.y;
  const bool shaft = is_in_shaft(left, {x, y - 12, x, y - 4}, kShaft),
             low = touching_any(left, kSolids, {x, left.bottom() - kLow, x, y});
  left.alarm[Seat::WAS_LEFT] = shaft ? kLeftInShaft : low ? kLeftUnderCeiling : kLeft;
}

bool was_just_left(const Instance& seat) { return seat.alarm[Seat::WAS_LEFT] > 0; }
bool lets_him_go(const Instance& seat) { return was_just_left(seat) && !is_over_danger(seat); }

bool is_over_danger(const Instance& seat) {
  for (double y = seat.bottom(); y <= seat.bottom() + kDanger; ++y) {
    const Box middle{seat.x, y, seat.x, y}, row{seat.left(), y, seat.right(), y};
    if (touching_any(seat, families<Pinchos, Muncher>, middle) ||
        (deadly_liquid() && touching_any(seat, families<Lava_water_ossel>, middle)))
      return true;
    if (touching_any(seat, kFloors, row)) return false;
  }
  return false;
}

bool is_low_over(const Hero& hero, const Instance& seat) {
  const double short_of = hero.bottom() - seat.top() - kDeepest;  // px up onto it
  const bool leaves = more((hero.x - seat.x) * hero.hspeed, 0);
  return !is_small() && !leaves && can_stand(hero) && short_of > 0 && !can_stand(hero, short_of);
}

bool comes_onto(const Hero& hero, const Instance& seat) {
  return hero.state == Hero::AIRBORNE && hero.holding == Hero::FREE && hero.visible &&
         (comes_from_above(hero, seat) || is_low_over(hero, seat) ||
          was_just_left(seat));  // under a ceiling he may still be in it
}

bool lands_on(const Hero& hero, const Instance& seat) {
  return !lets_him_go(seat) && hero.vspeed > 0 && global.powerup != BALLOON &&
         comes_onto(hero, seat);
}
