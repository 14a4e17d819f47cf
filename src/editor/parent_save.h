#pragma once
#include "core/words/kinds.h"
#include "engine/world/kind_registry.h"

// All that a level stores: placeholders, ground and decorations.
class Parent_save : public Kind<Parent_save, Instance> {
 public:
  Parent_save() { frame_speed = 0; }

  bool exception = false;  // stays awake while it is far from the view
};
