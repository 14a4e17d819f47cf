#pragma once
#include "core/parents/physicsparent.h"
#include "core/words/roles.h"

class Hero;

// A drop of the fire rain: burns for a while where it lands.
class Vorgo_fire_down : public Kind<Vorgo_fire_down, Physicsparent>, public Struck {
 public:
  void create() override;
  void alarm0() override { vanish(); }
  void step() override;
  static void contacts(Contacts<Vorgo_fire_down> on);
  void touch_block(Blockparent& block) override;  // one bumped from below puts it out

  void vanish();
  void struck(Hero&) override { vanish(); }

  bool destruir = false;  // has landed

 private:
  void touch_armour(Instance&) { vanish(); }
  void touch_hero(Hero& hero);
};
