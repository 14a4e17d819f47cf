#pragma once
#include "hero/shots/fireball.h"

// What the red goose's pepper mill shoots. Both fly straight on.

// A short press: it slides along the first floor or ceiling that it meets.
class Fire_clown_small : public Kind<Fire_clown_small, Fireball> {
 public:
  void step() override;

 protected:
  void land() override {}
};

// A full charge: burns its way through soft enemies and blows up at anything harder.
class Fire_clown : public Kind<Fire_clown, Fireball> {
 public:
  void create() override;
  void step() override;
  void draw(Canvas& canvas) override;
  static void contacts(Contacts<Fire_clown> on);

  void burst() override;

  int direct = 1;
  double rotacion = 0;  // degrees

 private:
  void touch_enemy(Enemyparent& enemy);
  void touch_switch(Blockparent& block);
  void touch_boss(Physicsparent& boss);

  int kills_ = 0;  // in a row, where no hero counts them
};
