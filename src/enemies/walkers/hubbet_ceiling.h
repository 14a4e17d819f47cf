#pragma once
#include "core/parents/enemyparent.h"

// The shell of a spiny or a beetle that drops from its ceiling on who passes below. Where it lands
// it slides off after him.
class Hubbet_ceiling : public Kind<Hubbet_ceiling, Enemyparent> {
 public:
  void create() override;
  void alarm10() override { hspeed = 0; }  // the claw has let it go
  void step() override;
  void draw(Canvas& canvas) override;

  void die(Instance& hitter) override;
  void stomped(Instance& hitter) override;
  void apply_vertical_physics() override;
  void ride_platforms() override {}

 private:
  void slide_off();
};
