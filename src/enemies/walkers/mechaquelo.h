#pragma once
#include "core/parents/enemyparent.h"

// A clock on legs that turns towards the hero again and again. A stomp stops it for a
// while.
class Mechaquelo : public Kind<Mechaquelo, Enemyparent> {
 public:
  void create() override;
  void alarm0() override;   // turns towards him
  void alarm10() override;  // sets off
  void step() override;

  void die(Instance& hitter) override;
  void stomped(Instance& hitter) override;

 private:
  void aim();
};

void fall_to_pieces(Instance& clock, int direct);
