#pragma once
#include "core/words/solids.h"

// Ground covered in spikes. The hero's own walls, floors and ceilings know that it hurts.
class Pinchos : public Kind<Pinchos, Solid> {
 public:
  void create() override;
  void removed() override;
  void alarm0() override;  // its row is complete: ends of it go on beyond the room
  void draw(Canvas& canvas) override;

  Ref<Solid> mysolid;
};
Sprite spikes_sprite();  // by style, theme and time of day
