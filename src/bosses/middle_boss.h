#pragma once
#include "bosses/bossparent.h"

class Enemy_dead;

// A ram that lives in a drum: it bears three stomps, and after each it is quicker.
class Middle_boss : public Bossparent {
 public:
  void stomped(Instance& hitter) override;
  virtual void finish_defeat() = 0;  // only its corpse is left

  double increment = 1;  // what its speeds are multiplied by: 1, 1.5 and 2

 protected:
  void begin();
  Build build() const override { return {.refill = 10}; }
  virtual void wince() = 0;                    // a stomp that it survives
  virtual void give_up(Instance& hitter) = 0;  // the last one
  // Its key is free, and it lies there; flung, it slides the way that it looks.
  Enemy_dead& become_corpse(Sprite look, int facing, bool flung);
  void drop_plans();  // all timers but those of its wounds
  double jump(double height, double less_in_water) const;
};
