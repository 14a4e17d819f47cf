#pragma once
#include "core/parents/enemyparent.h"

// A parasol: sinks, and thrusts itself up to the hero's side when it is lower than he.
class Calamar : public Kind<Calamar, Enemyparent> {
 public:
  void create() override;
  void alarm0() override;  // the thrust is over
  void alarm1() override { ready = false; }
  void step() override;
  void end_step() override;
  void draw(Canvas& canvas) override;

  void touch_hero(Hero& hero) override;
  void die(Instance& hitter) override;
  void stomped(Instance& hitter) override { die(hitter); }

  bool ready = false;  // thrusts, or rests after it
};
