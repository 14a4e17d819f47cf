#pragma once
#include "hero/pelto_moves.h"
#include "hero/peltou.h"

// What the modern hero's moves share. Each part of his land physics keeps its numbers beside it.

inline bool in_propeller_flight(const Pelto& hero) {
  return hero.helice_fly >= Pelto::PROPELLER_RISES && hero.helice_fly <= Pelto::PROPELLER_DIVES;
}
inline bool in_vehicle(const Pelto& hero) { return hero.inclown != Pelto::ON_FOOT; }
// Star power asks for more speed.
inline int stars() { return count<Invincibility>(); }

// The jump grows by what came before it: counts this one, and says so.
void chain_jump(PeltoU& hero, double speed_needed);

// In this order.
void pound_ground(PeltoU& hero);
void slide_on_belly(PeltoU& hero);
void use_propeller(PeltoU& hero);
void spin_in_air(PeltoU& hero);
void fall(PeltoU& hero);         // and slides down walls
void boost_acorn(PeltoU& hero);  // up, before he glides
