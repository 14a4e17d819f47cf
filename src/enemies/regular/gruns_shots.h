#pragma once
#include "hero/shots/fireball.h"
#include "hero/shots/snowball.h"

class Hero;

// What the brothers throw, beside hammers. Two of them are kinds of the hero's own shots: they fly
// like those, and count among them.

class Fireball_grun : public Kind<Fireball_grun, Fireball> {
 public:
  void create() override { ignite(); }
  static void contacts(Contacts<Fireball_grun> on);

  void burst() override;

 private:
  void touch_hero(Hero& hero);
  void touch_wheel(Instance&) { burst(); }
};

class Snowball_grun : public Kind<Snowball_grun, Snowball> {
 public:
  void create() override;
  void alarm1() override { ready = true; }
  static void contacts(Contacts<Snowball_grun> on);

  void burst() override;

  bool ready = false;  // freezes enemies

 private:
  void touch_others(Enemyparent& enemy);
  void touch_shot(Thrown& shot);
  void touch_hero(Hero& hero);
  void touch_ice(Instance&) { burst(); }
};

// Flies out, turns in the air and comes back to who threw it.
class Boomerang : public Kind<Boomerang, Instance> {
 public:
  void create() override;
  void alarm0() override;  // has risen enough
  void alarm1() override;  // sinks
  void alarm2() override;  // turns
  void alarm3() override;  // flickers
  void alarm4() override { remove(*this); }
  void step() override;
  void draw(Canvas& canvas) override;
  static void contacts(Contacts<Boomerang> on);

  Ref<> parent;

 private:
  void touch_hero(Hero& hero);

  int ready = 0;  // turns back from that way: 1 or -1
  enum { RISES, LEVELS_OUT, SINKS };
  int ready2 = RISES;
  bool ready3 = false;  // flies back
  bool delio = false;   // is caught, and shrinks away
};
