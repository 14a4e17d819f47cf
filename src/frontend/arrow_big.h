#pragma once
#include "core/words/kinds.h"
#include "engine/world/kind_registry.h"

// The signpost at the start of a level that moves on by itself.
class Arrow_big : public Kind<Arrow_big, Instance> {
 public:
  void create() override;
  void step() override;
};
