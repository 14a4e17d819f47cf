#include "mounts/ridden/seat.h"

#include "core/parents/surroundings.h"
#include "core/words/kinds.h"
#include "hero/handling.h"
#include "hero/hero.h"

namespace {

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

bool comes_onto(const Hero& hero, const Instance& seat) {
  return hero.state == Hero::AIRBORNE && hero.holding == Hero::FREE && hero.visible &&
         comes_from_above(hero, seat);
}

bool lands_on(const Hero& hero, const Instance& seat) {
  return hero.vspeed > 0 && global.powerup != BALLOON && comes_onto(hero, seat);
}
