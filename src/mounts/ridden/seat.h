#pragma once
#include "core/words/global.h"
#include "core/words/roles.h"
#include "engine/world/kind_registry.h"

class Hero;

// What the hero sits on or in. It hides him and draws him itself, in any of his forms; he keeps his
// own steps and jumps, and it goes where he goes.
class Seat : public Instance, public Mount {
 public:
  static constexpr double kHeight = 16;  // its place below his

  void create() override;
  void removed() override;   // his hands are free, and he is seen again
  void end_step() override;  // after he has moved

 protected:
  virtual Ride ride() const = 0;
  virtual void carry(Hero& hero) = 0;               // what it does under him, and its pose
  virtual void carry_figure(Instance& figure) = 0;  // the same at the goal
  static Instance* figure();                        // who stands there in his place

 private:
  void follow(const Instance& rider);
};

// He gets on: from now on it carries him.
Instance& take_seat(Hero& hero, KindId seat);

// Whether he comes onto it from above, with free hands; and falling, as most seats want it.
bool comes_onto(const Hero& hero, const Instance& seat);
bool lands_on(const Hero& hero, const Instance& seat);
