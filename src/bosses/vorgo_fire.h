#pragma once
#include "core/words/kinds.h"
#include "core/words/roles.h"
#include "engine/world/kind_registry.h"

class Hero;

// What the great boss breathes. It flies through everything, and only a helmet, a shield or
// whatever puts out flames stops it.
class Vorgo_fire : public Kind<Vorgo_fire, Instance>, public Struck {
 public:
  enum Course { LEVEL, DIPS, RISES };

  void create() override;
  void step() override;
  void outside_view() override { remove(*this); }
  void draw(Canvas& canvas) override;
  static void contacts(Contacts<Vorgo_fire> on);

  void vanish();  // in a puff
  void struck(Hero&) override { vanish(); }

  int direct = -1;
  int decender = LEVEL;  // a Course, until it flies level

 protected:
  void fly_at_hero(double speed);  // at where he is now; without one at the middle of the view

 private:
  void touch_star(Instance&) { vanish(); }
  void touch_armour(Instance&);
  void touch_left_shield(Instance& shield);
  void touch_right_shield(Instance& shield);
  void touch_hero(Hero& hero);
};

// A flame thrown up. The last of five comes down again as a rain of them.
class Vorgofire_up : public Kind<Vorgofire_up, Vorgo_fire> {
 public:
  void create() override;
  void step() override;
  void outside_view() override {}

  void start_fire_rain();

  bool last = false;
  double pos = 0;  // where the rain begins
};
