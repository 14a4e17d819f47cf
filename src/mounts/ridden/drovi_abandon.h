#pragma once
#include "core/parents/physicsparent.h"
#include "mounts/ridden/anteater.h"

// The companion without his rider, who can jump onto his back again.
class Loose_anteater : public Physicsparent, public Anteater {
 public:
  void step() override;

  int direct = 1;          // where he looks, 1 or -1
  bool modo_lava = false;  // has fallen into lava or poison

 protected:
  void carry_off(Hero& hero, double height);

 private:
  void meet_liquid();
};

// Left behind, or just hatched: he waits, hopping from foot to foot.
class Drovi_abandon : public Kind<Drovi_abandon, Physicsparent, Loose_anteater> {
 public:
  enum Timer { LOOKS_UP, LOOKS_AHEAD, HOPS };

  void create() override;
  void alarm0() override { frame = 1; }
  void alarm1() override;
  void alarm2() override;
  void step() override;
  void draw(Canvas& canvas) override;
  static void contacts(Contacts<Drovi_abandon> on);

  void apply_vertical_physics() override;

 private:
  void watch();
  void touch_hero(Hero& hero);
};

// The hero was hit on his back: he runs in panic.
class Drovi_runaway : public Kind<Drovi_runaway, Physicsparent, Loose_anteater> {
 public:
  void create() override;
  void alarm0() override { ready = true; }
  void step() override;
  void draw(Canvas& canvas) override;
  static void contacts(Contacts<Drovi_runaway> on);

  void collide_walls() override { turn_at(kSolidWalls); }

  bool ready = false;  // calm enough to be mounted

 private:
  void touch_hero(Hero& hero);
};
class Drovi_runaway_red : public Kind<Drovi_runaway_red, Drovi_runaway> {
 public:
  void create() override;
};
