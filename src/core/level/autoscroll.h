#pragma once
#include "core/words/kinds.h"
#include "engine/world/kind_registry.h"

class Hero;

// Carries the camera of a level that scrolls by itself, and the hero with it. He dies when a wall
// holds him back or he falls behind below.
class Autoscroll : public Kind<Autoscroll, Instance> {
 public:
  void create() override;
  void alarm0() override;  // sets off
  void step() override;

  double velocidad = 0.6;  // px a frame

 private:
  void carry(Hero& hero);
};
