#pragma once
#include "core/words/kinds.h"
#include "core/words/roles.h"
#include "engine/world/kind_registry.h"

class Hero;

// Stands in for the hero on his way through a pipe or a door: shows him with all that he carries,
// wears and rides, and becomes him again at the end.
class Passenger : public Instance, public Carrier {
 public:
  void draw(Canvas& canvas) override;

  void take_place_of(Hero& hero);
  void follow(const Passenger& other);  // takes over what that one has

  // The level is shown from there, after a dark moment in which all waits.
  static void move_view(double x, double y, double scrolled_to);

  bool helmet = false;

 protected:
  // How he and what he rides lie to his place, in px below it.
  struct Seat {
    double himself, mount, saddle;  // the last: he on the anteater
    double giant_in_shoe;           // how far he sits higher
    double reach;                   // what he carries is that far before him
    double costume_hands;
  };
  virtual Seat seat() const = 0;

  void become_hero();

 private:
  void draw_riding(Canvas& canvas, const Seat& seat, KindId mount) const;
  void draw_item(Canvas& canvas, const Seat& seat) const;
  void draw_cape(Canvas& canvas, double dx, double dy) const;
};
