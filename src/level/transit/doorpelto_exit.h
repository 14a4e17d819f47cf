#pragma once
#include "core/words/kinds.h"
#include "core/words/roles.h"
#include "engine/world/kind_registry.h"

// The hero in the doorway that he comes out of. Becomes him after a moment.
class Doorpelto_exit : public Kind<Doorpelto_exit, Instance>, public Carrier {
 public:
  void create() override;
  void alarm0() override;
  void draw(Canvas& canvas) override;

  bool helmet = false;
  double my_y = 0;   // the height at which it carries something
  double yview = 0;  // the height that the camera aims at

 private:
  void draw_riding(Canvas& canvas, KindId mount, Sprite pose, double up);
  void draw_item(Canvas& canvas);
};
