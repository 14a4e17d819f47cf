#pragma once
#include "core/words/kinds.h"
#include "engine/world/kind_registry.h"

// What one points with in menus.
class Pointer : public Kind<Pointer, Instance> {
 public:
  void create() override;
  void room_end() override;
  void begin_step() override;  // goes to where the mouse is
  void draw_screen(Canvas& canvas) override;

 protected:
  static void show(Canvas& canvas, Sprite picture, bool pressed);
};
