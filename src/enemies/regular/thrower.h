#pragma once
#include "enemies/walkers/winged.h"

// What the brothers have alike: they pace about the place where they began, face the hero, and
// stand still to throw.
class Thrower : public Winged {
 public:
  void alarm10() override;  // sets off towards the hero
  void collide_walls() override;
  void stomped(Instance& hitter) override;  // costs his wings first

  enum { NO_THROW, WINDS_UP, HAS_THROWN };
  int trow = NO_THROW;

 protected:
  void pace();  // turns back at the ends of his walk
  void slow_down();
  void stand_still();  // and remembers how he walked
  void walk_on() { hspeed = prev_hspeed; }

  // In Kavra his pictures tell when he lets go, takes off and has landed: frames, and the alarms
  // that go off in the next one.
  struct Cues {
    Sprite throwing, jumping;
    double lets_go, takes_off, airborne, lands;
    int let_go, take_off;
  };
  void show(Sprite animation);
  void animation_cues(const Cues& cues, bool in_air);
  int aim() const;  // the way to the hero; 0 when he is right here

  double prev_hspeed = 0;
};
