#pragma once
#include "core/parents/physicsparent.h"

// What the bosses share. They are no enemies: only what hurts them by name does.
class Bossparent : public Kind<Bossparent, Physicsparent> {
 public:
  int hardness = 0;        // below 2: can be hurt
  int firehitpoints = 10;  // what it bears before the next hit counts as a stomp
  int hitpoints = 0;       // stomps
  int inv = 0;             // frames in which nothing hurts it after a hit by the spiny helmet
};
