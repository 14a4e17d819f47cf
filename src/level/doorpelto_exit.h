#pragma once
#include "core/kinds.h"
#include "core/roles.h"
#include "engine/kind_registry.h"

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
