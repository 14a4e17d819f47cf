#pragma once
#include "core/words/kinds.h"
#include "core/words/solids.h"

class Hero;

// Holds the hero who starts in the air, until he leaves it.
class Platform_help : public Kind<Platform_help, Solidtop> {
 public:
  void create() override;
  void end_step() override;
  void draw(Canvas& canvas) override;
};

void help_to_stand(const Hero& hero);  // with one, where he would fall into nothing
