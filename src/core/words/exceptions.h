#pragma once
#include "engine/world/instance.h"

// Whom a rule of all spares. Who is proof against what stands in one table, exceptions.cpp, a row
// for each type.
enum Proof : unsigned {
  NO_PROOF = 0,

  // Of ground and liquid.
  LAVA_PROOF = 1U << 0,   // does not sink in lava and poison as other enemies do
  DEPTH_PROOF = 1U << 1,  // is not lost deep under them
  ABYSS_PROOF = 1U << 2,  // nor below the room

  // Of the hero.
  SHOE_PROOF = 1U << 3,      // not trodden on in a shoe
  SPIN_PROOF = 1U << 4,      // hurts him when he comes down spinning, where others let him bounce
  CAPE_PROOF = 1U << 5,      // turned over by the cape, where others die
  FIREBALL_PROOF = 1U << 6,  // only the fireball ends there
  BALL_PROOF = 1U << 7,      // the same with the superball
  COLD_PROOF = 1U << 8,      // and with the snowball
  SPIT_PROOF = 1U << 9,      // and with a hammer that the anteater spits back
  SWORD_PROOF = 1U << 10,    // turned over by the fan and the sword, where others die
  STAR_PROOF = 1U << 11,     // star power does nothing to it

  // Of blocks and other solids.
  BUMP_PROOF = 1U << 12,    // turned over by a block bumped below it, where others die
  BREAK_PROOF = 1U << 13,   // the same by a block or rock that breaks
  RUBBLE_PROOF = 1U << 14,  // a block that breaks below it does nothing to it
  PRESS_PROOF = 1U << 15,   // what comes down on it neither pushes nor crushes it
  CRUSH_PROOF = 1U << 16,   // lives on where something solid appears
  LAUNCH_PROOF = 1U << 17,  // not thrown up by note blocks
  WEIGHTLESS = 1U << 18,    // presses no coin switch

  PASSED_THROUGH = 1U << 19,  // other enemies do not turn back from it

  // Of what can be carried.
  GRAB_PROOF = 1U << 20,   // not picked up from beside it: it has a rule of its own
  RIDE_PROOF = 1U << 21,   // hops without lifting who stands on it
  KNOCK_PROOF = 1U << 22,  // not knocked away by a hero who walks into it

  // Of machines that move things.
  PUSH_PROOF = 1U << 23,    // not thrown aside by the sideways spring
  SPRING_PROOF = 1U << 24,  // nor up by the trampoline
  WIND_PROOF = 1U << 25,    // not lifted by the whirlwind
  CLAW_PROOF = 1U << 26,    // not caught by the claw
};
bool spares(Proof proof, KindId type);
inline bool spares(Proof proof, const Instance& thing) { return spares(proof, thing.kind()); }
