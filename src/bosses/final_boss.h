#pragma once
#include "bosses/bossparent.h"

class Vorgo_fire;

// The brute at the end of a castle, who carries his stove on his back. He bears no stomps, only
// what wears him down; but a rider may tread on him. How he moves and attacks differs by style.
class Final_boss : public Bossparent {
 public:
  void step() override;
  void collide_walls() override;
  void apply_vertical_physics() override;
  void touch_block(Blockparent& block) override;
  void die(Instance& hitter) override;

 protected:
  static constexpr double kLoops = 1e9;

  void begin();
  void touch_hero(Pelto& hero) override;

  virtual void walk() = 0;  // chooses his speed, before he meets walls
  virtual void land() {}
  virtual void bump_head() {}
  virtual void meet_wall();
  virtual Fall air() const;

  // Up to a hero on his right; else to and fro around where he began. Busy, he stands.
  void pace(bool busy);
  // A picture from its start, unless it shows already; it stops at that frame.
  void show(Sprite look, double speed, double last = kLoops);
  void stand_still();                     // and keeps his speed for later
  void jump(double speed);                // a mere hop where the ceiling is low
  double leap_speed(double least) const;  // the further they are apart, the faster
  bool hero_is_behind() const;
  bool airborne() const { return airborne_; }
  Vorgo_fire& breathe(double ahead, double below);  // from there

 private:
  void bear_rider(Pelto& hero);
  void shove(Pelto& hero) const;
  void cry_out();  // his key is free

  bool airborne_ = true;  // until he first stands
};
