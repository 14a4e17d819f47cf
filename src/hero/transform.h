#pragma once
#include "core/kinds.h"
#include "engine/kind_registry.h"

// The moment in which the hero changes his form, while everything else waits. Who makes one sets
// these right after.
class Pelto_transform2 : public Kind<Pelto_transform2, Instance> {
 public:
  void create() override;
  void alarm0() override;

  int c_powerup = 0;      // 1: the form changes
  int small = 0;          // 2: to the small one
  Sprite sprite_powerup;  // else to that of this item's picture
  int cap = 0;            // 1 the cape flickers too, 2 and is gone at the end
  int powerdown = 0;      // 1: a loss, with the grace of a hit after it
  double m_hspeed = 0;    // how fast he moved when it began
};
