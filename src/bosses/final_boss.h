#pragma once
#include "bosses/bossparent.h"

class Vorgo_fire;

// The kitchen stove has got up, and waits at the end of a castle. He bears no stomps, only what
// wears him down; but a rider may tread on him. How he moves and attacks differs by style.
class Final_boss : public Bossparent {
 public:
  void step() override;
  void collide_walls() override;
  void apply_vertical_physics() override;
  void touch_block(Blockparent& block) override;
  void die(Instance& hitter) override;

 protected:
  void begin();
  void touch_hero(Hero& hero) override;

  virtual void walk() = 0;  // chooses his speed, before he meets walls
  virtual void land() {}
  virtual void bump_head() {}
  virtual void meet_wall();
  virtual Fall air() const;

  // Up to a hero on his right; else to and fro around where he began. Busy, he stands.
  void pace(bool busy);
  void stand_still();                     // and keeps his speed for later
  double leap_speed(double least) const;  // the further they are apart, the faster
  bool hero_is_behind() const;
  Vorgo_fire& breathe(double ahead, double below);  // from there

 private:
  void bear_rider(Hero& hero);
  void shove(Hero& hero) const;
  void cry_out();  // his key is free
};
