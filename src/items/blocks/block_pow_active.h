#pragma once
#include "items/effects/effects.h"

// The shock of a burst block: one frame later it strikes all that stands in view.
class Block_pow_active : public Effect<Block_pow_active> {
 public:
  void create() override;
  void alarm0() override;  // strikes
};
