#pragma once
#include "core/parents/surroundings.h"
#include "core/words/global.h"
#include "core/words/roles.h"
#include "hero/hero.h"

// What the hero's moves on land, in water and on vines share.

// Keys. He runs with the run key or the touch keys' latch for it; his special moves want the key.
inline bool run_key_held() { return keys.held(global.lanzar_agarrar); }
inline bool run_held() { return global.key_br || run_key_held(); }
inline bool jump_held() { return keys.held(global.saltar); }
inline bool spin_held() { return keys.held(global.saltar_spin); }
// 1 or -1 while one direction alone is held.
inline int direction_held() { return keys.held(global.derecha) - keys.held(global.izquierda); }
inline int climb_held() { return keys.held(global.abajo) - keys.held(global.arriba); }

// Surroundings.
inline bool night_snow() { return global.bg_level == "snow" && global.modo_noche; }
inline bool riding() { return global.drovi != NO_RIDE; }
inline bool is_small() { return global.powerup == SMALL || global.powerup == COSTUME; }
inline bool changing_form() { return exists<Pelto_transform2>(); }
// The sauce boat, a sliding penguin or a running frog who carries something.
bool walks_on_liquid(const Pelto& hero);
// The row of pixels under his feet.
inline Box under_feet(const Hero& hero) {
  Box box = hero.box();
  return {box.left, box.bottom + 1, box.right, box.bottom + 1};
}
// The first of a family in an area, by its exact shape unless told otherwise.
inline Instance* find(const Hero& hero, KindId kind, const Box& area,
                      Exactly exactly = Exactly::shape) {
  return world.touching(kind, area, exactly, &hero);
}
// The part of him that meets geese and updrafts.
inline Box body(const Hero& hero) {
  Box box = hero.box();
  return {box.left, box.top + 4, box.right, box.bottom - 1};
}
// What holds him there: its top is at his feet. He may also be beside a wall or half-way through a
// platform, and neither holds him.
Instance* floor_under(const Hero& hero, Families floors, const Box& area);
bool supported(const Hero& hero);                 // something solid right below
double highest_flight();                          // his place where he can just be seen
void keep_below(Instance& thing, double height);  // what stands higher stays there
inline constexpr double kCorner = 3;              // px at either side of him
// A floor or ceiling, which `find_within` looks for between two columns. One that only a corner of
// him meets is none: he slips past.
template <class Find>
Instance* across(const Hero& hero, Find find_within) {
  Box box = hero.box();
  if (Instance* middle = find_within(box.left + kCorner, box.right - kCorner)) return middle;
  Instance* corner = find_within(box.left, box.left + kCorner);
  return corner && find_within(box.right - kCorner, box.right) ? corner : nullptr;
}

// Rows at both ends of his box that walls and floors may cut into.
inline constexpr double kHead = 4, kFeet = 5;
bool has_room_at(const Hero& hero, double x);  // for his middle, at his height

// The parts of his step, in this order. Walls and ceilings may end his life.
void squeeze(Pelto& hero);      // by a solid that appears
void feel_ground(Pelto& hero);  // ice and moving platforms
void land(Pelto& hero);
void meet_walls(Pelto& hero);
void knock_head(Pelto& hero);

// Half a pixel through such solids, by the direction keys: out to where there is room.
void crawl(Instance& squeezed);

inline void halt(Hero& hero) { hero.hspeed = hero.vspeed = hero.gravity = 0; }

// He touched ground in this step or still stands there: chooses between standing and moving, and
// lets spikes below hurt him, which may end his life.
void stand(Pelto& hero);
void tread_on_spikes(Hero& hero);  // they hurt only him who stands on nothing else

// On land.
bool find_ground(Pelto& hero);  // whether he is on some; he keeps his footing a little longer
bool may_jump(const Pelto& hero);
double jump_impulse(const Pelto& hero);  // by how fast he runs
void take_off(Pelto& hero, double impulse, Sound sound);
void end_rise(Pelto& hero);                          // when the key is let go
void gain_speed(Pelto& hero, int way, double turn);  // `turn`: that much more while he goes back
void lose_speed(Pelto& hero);
void obey_limit(Pelto& hero);

// Off an enemy's back: free of the ground, then up where nothing is in the way.
void leave_for_bounce(Pelto& hero);
void bounce_up(Pelto& hero);

void grab_vine(Pelto& hero);

bool is_over_water(const Hero& hero);  // so that he swims no longer

template <class Mount>
void dismount_all() {
  for (Instance* mount : world.all(kind<Mount>))
    if (auto* worn = dynamic_cast<Worn*>(mount)) worn->dismount();
}
template <class Item>
void knock_off_all() {
  for (Instance* item : world.all(kind<Item>))
    if (auto* worn = dynamic_cast<Worn*>(item)) worn->knock_off();
}
void get_off(Hero& hero);  // whatever he rides

Sprite standing_mask();  // of his form
// What his form and posture ask for; where that has no room he crouches, or stays as he was.
void take_shape(Pelto& hero);

// The costume's moves, on land and in water.
void costume_moves(Pelto& hero);
void costume_tools(Pelto& hero);  // bomb and bow
void let_arrow_go(Pelto& hero);
// The cape's take-off and flight.
void cape_moves(Pelto& hero);
