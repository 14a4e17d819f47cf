#pragma once
#include "core/kinds.h"
#include "core/solids.h"

// Holds the hero who starts in the air, until he leaves it.
class Platform_help : public Kind<Platform_help, Solidtop> {
 public:
  void create() override;
  void end_step() override;
  void draw(Canvas& canvas) override;
};
