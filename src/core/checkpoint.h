#pragma once
#include <array>

#include "core/global.h"
#include "core/kinds.h"
#include "engine/kind_registry.h"

// The flag midway through a level. The hero's first touch makes it the place where he starts again
// and keeps the pink coins taken so far.
class Checkpoint : public Kind<Checkpoint, Instance> {
 public:
  void create() override;

  double rotacion = 0;                         // degrees
  int sprout = -1;                             // content code of its gift; 0 none
  Sprite my_sprite;                            // of the gift
  int pink_coins = 0;                          // taken when it was claimed
  std::array<Session::Place, 10> pink_coin{};  // every one taken so far goes to the first free slot
};
