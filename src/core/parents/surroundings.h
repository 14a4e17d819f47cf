#pragma once
#include <array>
#include <span>

#include "core/words/kinds.h"
#include "engine/world/world.h"

// What lies around a thing: liquids, floors, walls and ceilings. All that falls, walks, is carried
// or rolls finds its way with these; a type adds only the numbers and lists that are its own.

// --- Lists of types and pictures -------------------------------------------------------------

// Floor, wall and ceiling to whatever moves by itself.
inline constexpr auto kSolids = families<Solid, Physicssolid, Solidphy, Bullezorb_base>;
// The same with what can be carried, at which most who walk turn back.
inline constexpr auto kSolidsAndCarried =
    families<Solid, Physicssolid, Solidphy, Bullezorb_base, Enemyparent_held>;
// The first without the tops that carried things have.
inline constexpr auto kSolidWalls = families<Solid, Physicssolid, Bullezorb_base>;
inline constexpr auto kFloors = families<Solidtop, Physicssolid>;

bool is_one_of(const Instance& thing, Kinds types);
bool is_of_any(const Instance& thing, Families families);
bool shows_one_of(const Instance& thing, std::span<const Sprite> pictures);
// The first of any of the families that lies in an area.
Instance* touching_any(const Instance& asker, Families families, const Box& area,
                       Exactly exactly = Exactly::box);

// --- Liquid and air --------------------------------------------------------------------------

const Instance* liquid();                     // its y is the surface; none in most levels
bool night_sky();                             // its air is thin
bool floating_theme();                        // all of it is water or that thin air
bool slow_theme();                            // the same, and the airship's night, too
bool swimming_water();                        // the liquid of a day forest or a beach
bool deadly_liquid();                         // lava, or the poison of a night forest
bool below_surface(double y, double by = 0);  // deeper than `by` pixels
bool above_surface(double y, double by);      // more than `by` pixels over it

// Whether a thing whose measured height is y falls slowly.
inline bool is_swum(double y, double depth) {
  return slow_theme() || (swimming_water() && below_surface(y, depth));
}
bool is_slowed(double y, double depth);  // the same for what the sea does not hold back
bool is_afloat(const Instance& thing);   // in any liquid, as enemies and bosses count it
// What floats no deeper than that goes down with a sinking surface.
void sink_with_surface(Instance& thing, double depth);
// The same for what lies on floors: it stays on one that the liquid leaves dry. Most things float
// with their place that high over the surface.
inline constexpr double kOverSurface = -20;
void float_down(Instance& thing, double depth = kOverSurface);
void splash(double x);  // where something meets the surface; Orvo shows nothing
// Lava or poison takes hold of a thing once its lower edge reaches it, and lets go of it once that
// is well over the surface.
bool is_in_lava(const Instance& thing);
bool is_out_of_lava(const Instance& thing);
void sink_in(const Instance& thing, bool& is_in);  // with a splash
// Most of what floats does this in each frame after its fall: it goes down with the surface until
// that leaves it dry. Lava and poison hold whatever is in them, water only what swims.
void go_with_tide(Instance& thing, bool& is_in, bool swims, double depth = kOverSurface);

// Whether one thing comes down on another, as the hero on an enemy: its feet are less than
// `deepest` px below where the other's top was before this frame.
bool comes_from_above(const Instance& upper, const Instance& lower, double deepest = 5);
bool comes_from_above(const Instance& upper, double top, double deepest);  // below another top

bool has_fallen_out(const Instance& thing);  // through the bottom of the room

// --- Floors ----------------------------------------------------------------------------------

// The floor of that family that its feet are in, no deeper than `reach`. A platform that it only
// walks past, as one can from below and from the sides, is none.
Instance* floor_within(const Instance& thing, KindId family, const Box& feet, double reach);
// A floor of that family right under a thing that is not already inside it.
Instance* floor_below(const Instance& thing, KindId family);
Instance* floor_below(const Instance& thing, Families floors = kFloors);
Box under_toes(const Box& box, double way);               // where who walks that way feels for one
bool ceiling_above(const Instance& thing, int rows = 1);  // a solid in the rows over its box
// As many for who leaps off by himself: he stands up to a pixel deep in his floor.
inline constexpr int kHeadroom = 2;
void put_on(Instance& thing, double top);  // its box ends in the row `top`
// Whether it can be lifted onto that floor: one that can be passed takes nobody into a ceiling.
bool fits_on(const Instance& thing, const Instance& floor);

// 1 or -1: where a hitter sends a thing, by its own motion or else by the side it stands on. 0 when
// it stands still right over it.
double away_from(const Instance& hitter, const Instance& thing);

// -1 while the hero is to the left of it, or nowhere; else 1.
int side_of_hero(const Instance& thing);

// Of two that overlap, one goes to the right: the one further right, else the newer.
bool parts_to_the_right(const Instance& one, const Instance& other);
// Turns from another that it overlaps. With a wall at its back it would turn to and fro in every
// frame: it goes on past the other.
void part_from(Instance& thing, const Instance& other);

// --- Walls -----------------------------------------------------------------------------------

void wobble(Instance* gate);  // a one-way gate swings; harmless on none

// The gate that stops what moves that way.
constexpr KindId gate_against(double hspeed) {
  return hspeed > 0 ? kind<Onewaygate_left> : kind<Onewaygate_right>;
}

// What stands in the room's last row goes on below it: nobody passes there unseen.
Box above_bottom(Box area);
Box column_beside(const Box& box, double way);  // where that side of it meets walls
Box inner_rows(const Instance& thing);          // but a head in a ceiling and soles on a floor
// Whether a thing runs into one of these or into a gate, which then swings. What is taller or wider
// than its box tells where it meets them.
bool runs_into(const Instance& thing, Families walls);
bool runs_into(const Instance& thing, Families walls, const Box& ahead);

// Whether walls keep a thing that goes that way from going along with its lift.
bool is_held_back(const Instance& thing, double way, const Box& area);
void go_along(Instance& thing, const Instance& lift);  // one frame sideways, up to a wall

// Out of the solids that the sides of its box are in. One that is squeezed between two goes
// nowhere, or wherever the last one pushes it.
enum class Squeezed { stays, yields };
void leave_walls(Instance& thing, Squeezed squeezed);

// Out of the wall at one side while the other is free: never through it.
void ease_out(Instance& thing);
bool is_wedged(const Instance& thing);  // in walls at both sides
bool is_buried(const Instance& thing);  // in one from head to feet
bool find_room(Instance& thing);        // goes to the nearest free place; says whether one is near

// One pixel at a time while `inside` holds; the rest of a very long way is left to the next frames.
template <class Inside>
void step_out(Instance& thing, double dx, double dy, Inside inside) {
  constexpr int kMostSteps = 512;
  for (int step = 0; step < kMostSteps && inside(); ++step) {
    thing.x += dx;
    thing.y += dy;
  }
}
