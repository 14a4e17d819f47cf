#pragma once
#include "core/words/kinds.h"
#include "core/words/roles.h"
#include "engine/world/kind_registry.h"
#include "mounts/worn/head_heights.h"

// What the hero wears on his head. It sits where his head is in every pose of every form, also on
// the figure in his place in doors, pipes and at the goal, and rocks as he walks.
class Headwear : public Instance, public Worn {
 public:
  void create() override;
  void end_step() override;  // after he has moved
  void draw(Canvas& canvas) override;
  void knock_off() override;

  double pos_y = 21;    // px below the place of who wears it
  double rotacion = 0;  // degrees, counter-clockwise
  bool up = false;      // which way it rocks
  int direct = 1;       // where it looks, 1 or -1

 protected:
  virtual void update_sprite() = 0;
  virtual const HeadHeights& heights() const = 0;
  virtual double most_tilt() const = 0;  // as it rocks, in degrees
  virtual void settle(bool /*falls*/) { rotacion = 0; }

 private:
  void sit_on(const Hero& hero);
  void sit_on_figure(const Instance& figure);
  void tilt(const Instance& wearer, bool walks, bool falls);

  double aside_ = 0;  // px from the middle of who wears it
};

// How his head is turned, for what has a picture of each side.
bool shows_spin(const Hero& hero);
bool looks_up(const Hero& hero);
