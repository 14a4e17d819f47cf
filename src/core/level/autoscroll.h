#pragma once
#include "core/words/kinds.h"
#include "engine/world/kind_registry.h"

class Hero;

// Carries the camera of a level that scrolls by itself, and the hero with it. He dies when a wall
// holds him back or he falls behind below. While he can't go along it waits for him.
class Autoscroll : public Kind<Autoscroll, Instance> {
 public:
  void create() override;
  void step() override;

  double velocidad = 0.6;  // px a frame

 private:
  enum Timer { SETS_OFF };

  void carry(Hero& hero);
};
