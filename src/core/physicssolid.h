#pragma once
#include "core/physicsparent.h"

class Bossparent;
class Enemyparent;
class Enemyparent_held;
class Pelto;
class Powerupparent;

// Solids that move. What one comes down on is pushed, and crushed against a floor.
class Physicssolid : public Kind<Physicssolid, Physicsparent> {
 public:
  static void contacts(Contacts<Physicssolid> on);

  void press_carried(Enemyparent_held& carried);
  void press_boss(Bossparent& boss);
  void press_enemy(Enemyparent& enemy);
  void press_item(Powerupparent& item);
  void press_hero(Pelto& hero);
};
