#pragma once
#include "core/words/kinds.h"
#include "engine/picture/sprite.h"

class Hero;
struct Anteater;

// What the companion can do with each thing that his tongue reaches, and how he spits it out.

struct Bite {
  enum Catch { NEVER, STRETCHING, ALWAYS };  // or only while the tongue shoots out

  KindId family;
  Catch caught;
  KindId (*mouth)(const Instance& eaten) = nullptr;  // what he will spit; none: he swallows it
  Sprite look = {};                                  // of that; none: as it looked when caught
};
const Bite& bite_of(const Instance& thing);

// From where he is, the way the hero looks: gently while the hero crouches, far if not.
void spit_out(const Anteater& mouthful, const Instance& anteater, const Hero& hero);
// Flames or saucers: one straight on, or with it one that rises and one that sinks.
void spit_fan(KindId shot, const Instance& anteater, const Hero& hero);
