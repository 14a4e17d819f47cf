#pragma once
#include "hero/shots/thrown.h"

class Enemyparent;

// The snowball of the plate's form: rolls off, hops high where it first lands and shatters where it
// lands again. Whom it hits, it freezes.
class Snowball : public Kind<Snowball, Physicsparent, Thrown> {
 public:
  void create() override;
  void alarm0() override;  // the next flake of its trail
  static void contacts(Contacts<Snowball> on);

  void burst() override;

  int cont = 0;  // how often it has landed

 protected:
  Flight flight() const override { return {.fastest_fall = 3, .lava = 4, .poison = 4}; }
  void land() override;
  void drown() override { burst(); }

  void touch_enemy(Enemyparent& enemy);

 private:
  void touch_shell(Instance& shell);
  void touch_flame(Instance& flame);
  void touch_spell(Instance& spell);
  void touch_lava_bubble(Instance& bubble);
  void touch_obstacle(Instance&) { burst(); }
};
