#pragma once
#include "core/parents/physicsparent.h"

// What the hero throws along the floor: it falls as other things do, ends at walls, and where it
// lands it goes on as its type says.
class Thrown : public Physicsparent {
 public:
  void step() override;
  void collide_walls() override;
  void apply_vertical_physics() override;
  virtual void burst() = 0;

  double prevhspeed = 0;  // before it met a wall

 protected:
  struct Flight {
    double fastest_fall;
    double lava, poison;  // how far over their surface its lower edge already ends in them
  };
  virtual Flight flight() const = 0;
  virtual void land() = 0;                     // it touches a floor
  virtual bool is_put_out() { return false; }  // by anything else than a wall
  virtual void drown() { remove(*this); }      // in lava or poison
  bool starts_in_wall() const;

 private:
  bool meet_liquid();  // whether that ended it
};
