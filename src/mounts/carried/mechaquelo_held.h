#pragma once
#include "mounts/carried/pibbet_hold.h"

// The wind-up walker with its clockwork stopped. It shakes until that runs again.
class Mechaquelo_held : public Kind<Mechaquelo_held, Pibbet_hold> {
 public:
  void create() override;
  void alarm4() override;  // the next of its movements
  void alarm5() override;  // walks on
  void animation_end() override;
  void draw(Canvas& canvas) override;

  void die(Instance& hitter) override;

 private:
  void shake_in_hand();  // Kavra

  bool leans_ = false;
};
