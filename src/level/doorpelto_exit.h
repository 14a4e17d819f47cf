#pragma once
#include "core/kinds.h"
#include "engine/kind_registry.h"

// The hero in the doorway that he comes out of. Becomes him after a moment.
class Doorpelto_exit : public Kind<Doorpelto_exit, Instance> {
 public:
  void create() override;
  void alarm0() override;
  void draw(Canvas& canvas) override;

  int direct = 1;
  bool helmet = false;
  int holding = 0;    // 2: carries something
  Sprite myitem;      // which looks so
  double my_y = 0;    // and is held at this height
  double yview = 0;   // the height that the camera aims at

 private:
  void draw_riding(Canvas& canvas, KindId mount, Sprite pose, double up);
  void draw_item(Canvas& canvas);
};
