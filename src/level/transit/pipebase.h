#pragma once
#include "core/words/kinds.h"
#include "engine/world/kind_registry.h"

// What a pipe seems to stand on. Only seen.
class Pipebase : public Kind<Pipebase, Instance> {
 public:
  void create() override;
};
