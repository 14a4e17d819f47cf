#pragma once
#include "core/parents/platform_parent.h"

class Lava_lift_part;

// A boat of four pieces: sets off to the right when he stands on one of them, and sinks piece by
// piece. This is its bow; the others follow.
class Lava_lift : public Kind<Lava_lift, Platform_parent, Loose_platform> {
 public:
  enum Timer { SINKS };

  void create() override;
  void alarm0() override;  // sinks
  void step() override;
  void outside_room() override { remove(*this); }
  void draw(Canvas& canvas) override;

  virtual void start_moving();

  bool ready = false;                             // is under way
  Ref<Lava_lift_part> primero, segundo, tercero;  // behind it

 protected:
  void build(Sprite look, double shown, double beat, bool fast = false);
  void set_off(double speed);

 private:
  void trim_sail();

  Sprite end_;  // of the boat, where this is one
  int end_frame_ = 0;
  double struck_ = 0;  // px that the bow's sail has come down
};

// Twice as fast, and never sinks.
class Fast_lava_lift : public Kind<Fast_lava_lift, Lava_lift> {
 public:
  void create() override;
  void start_moving() override;
};

class Lava_lift_part : public Kind<Lava_lift_part, Lava_lift> {
 public:
  void create() override {}  // the bow dresses it
  void start_moving() override;

  Ref<Lava_lift> parent;
};
