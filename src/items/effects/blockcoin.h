#pragma once
#include "core/words/kinds.h"
#include "engine/world/kind_registry.h"

// A coin that is counted at once, jumps and is gone: what a block gives, and one knocked up by a
// block below it.
class Blockcoin : public Kind<Blockcoin, Instance> {
 public:
  void create() override;
  void alarm0() override;  // jumps
  void step() override;

  bool downwards = false;
};

class Veggiecoin : public Kind<Veggiecoin, Instance> {
 public:
  void create() override;
  void step() override;
};
