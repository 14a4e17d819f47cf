#pragma once
#include "core/words/kinds.h"
#include "editor/drag.h"
#include "engine/world/kind_registry.h"

// Stands where the hero will start, as he will start: in his form, with or without the star.
class Pelto_editor : public Kind<Pelto_editor, Instance> {
 public:
  void create() override;
  void begin_step() override;  // stays inside the room
  void alarm0() override;      // one frame of a drag, and the drop after the last
  void mouse_press() override;
  void step() override;
  void end_step() override;
  void draw(Canvas& canvas) override;

  void open_properties();
  void start_with_star();

  int direct = 1;      // where he looks, 1 or -1
  bool rests = false;  // until the keys are let go that were held in the run
  Drag drag;

 private:
  void walk();
  void flash();

  double blink_ = 1, blink_step_ = -0.1;  // of the star's colour over him
  int colour_ = 0;
};
