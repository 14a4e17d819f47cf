#pragma once
#include "core/parents/physicsparent.h"

class Pelto;

// Solids that move. What one comes down on is pushed, and crushed against a floor.
class Physicssolid : public Kind<Physicssolid, Physicsparent> {
 public:
  static void contacts(Contacts<Physicssolid> on);

 private:
  void press(Physicsparent& thing);  // an enemy, a boss, an item
  void press_hero(Pelto& hero);
  bool comes_down_on(const Instance& thing, double within) const;
  bool crushes(const Instance& thing) const;
};
