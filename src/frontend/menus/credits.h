#pragma once
#include "core/words/kinds.h"
#include "engine/world/kind_registry.h"

// Who and what the game is made of rolls by, and then comes the title.
class Cre_control : public Kind<Cre_control, Instance> {
 public:
  void create() override;
  void step() override;
  void draw(Canvas& canvas) override;

 private:
  enum { appearing, rolling, fading, over } ready_ = appearing;
  double alpha_ = 0;
  double yy_ = 0;  // how far it has rolled
  int index_ = 0;  // frames since it began
};

// A press anywhere leaves.
class Ccred : public Kind<Ccred, Instance> {
 public:
  void create() override;
  void step() override;  // so does Enter
  void mouse_press() override;
  void draw(Canvas&) override {}
};
