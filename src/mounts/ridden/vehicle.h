#pragma once
#include "core/parents/physicsparent.h"

class Hero;

// Flies with the hero aboard. He drops onto it, steers it any way and jumps off when he likes; he
// stands in it as on his own feet, and whatever he carries stays in his hands.
class Vehicle : public Physicsparent {
 public:
  enum Seat { EMPTY, TAKEN, LEFT };  // left: a moment ago, nobody gets on again yet

  void removed() override;
  void step() override;
  void end_step() override;  // goes on with him

  int inpelto = EMPTY;
  int direct = 1;  // where it looks, 1 or -1

 protected:
  struct Flight {
    double rider;          // his place above its own
    double gain, fastest;  // px a frame
    int unlock;            // the alarm that lets him on again ...
    int rest;              // ... so many frames after he has jumped off
  };
  virtual const Flight& flight() const = 0;
  virtual void fly(Hero& hero) = 0;                  // by the keys
  virtual void hover() = 0;                          // with nobody aboard
  virtual void drift() = 0;                          // meets walls and floors
  virtual void greet() {}                            // he gets on
  virtual bool is_slow(const Hero& hero) const = 0;  // he jumps off under water
  virtual bool has_body() const = 0;                 // or walls stop only its rider

  void touch_hero(Hero& hero);
  // Walls and ceilings meet him before they meet it.
  bool rider_meets_wall(Hero& hero) const;
  void bump_head(const Hero& hero);
  // One frame of a speed that a pair of keys drives.
  double driven(double speed, int way) const;

 private:
  bool is_boarded_by(const Hero& hero) const;
  void carry(Hero& hero);
  void meet_spikes(Hero& hero) const;
  void stay_in_view(Hero& hero);
  void place(Hero& hero) const;
  void release(Hero* hero, int rest);
  void jump_off(Hero& hero);
  void stay_below_top(Hero& hero);
};

// In which the hero sits.
Vehicle* ridden_vehicle();
