#pragma once
#include "core/words/solids.h"

// Rock and ice: cannot be bumped, only broken.
class Rockparent : public Kind<Rockparent, Solid> {
 public:
  void alarm0() override;  // breaks
  void step() override;

  void shatter() { alarm[0] = 1; }  // breaks in the next frame
  void knock_rider();               // strikes the enemy that stands on it

  Sprite shard;
  bool wings = false;  // levels may store them; they do nothing
};
