#pragma once
#include "core/kinds.h"
#include "engine/kind_registry.h"

// Carries the camera of a level that scrolls by itself, and the hero with it.
class Autoscroll : public Kind<Autoscroll, Instance> {
 public:
  double velocidad = 0.6;  // px a frame
};
