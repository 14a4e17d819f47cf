#pragma once
#include "core/parents/physicsparent.h"

// What is left of a dead enemy: pops up, may spin, and falls out of the view. Whoever kills makes
// one and sets its fields; a speed upwards lasts only if the alarm POPS_UP is switched off.
class Enemy_dead : public Kind<Enemy_dead, Instance> {
 public:
  enum Timer { POPS_UP };

  void create() override;
  void removed() override;
  void alarm0() override;  // is launched
  void step() override;
  void draw(Canvas& canvas) override;

  bool girar = false;    // spins while it moves sideways
  bool rot_max = false;  // very fast
  double rot_speed = 2;  // in liquids
  bool swimming = false;
  bool modo_lava = false;  // in lava or poison
  int direct = 1;
  int direct_y = 1;  // -1: upside down, and falls slowly
  double scale = 1;
  bool dead_boss = false;  // its impact shakes the ground

 private:
  bool wades() const { return swimming || modo_lava; }
  void meet_liquid();
  void spin();
  void fall();
};

// The usual death: a spinning corpse that flies away from the hitter. With the victim's `dead_h` it
// drops straight down, behind a puff.
Enemy_dead& leave_corpse(const Physicsparent& victim, const Instance& hitter, double x, double y);

struct Corpse {
  Sprite sprite;
  double frame = 0;
  int direct = 1;
  double below = 8;  // px under the victim's place
};
Corpse sheet_corpse(Sprite sheet, int direct = 1, double below = 8);  // has a frame for each style
Enemy_dead& leave_corpse(const Physicsparent& victim, const Instance& hitter, const Corpse& look);
