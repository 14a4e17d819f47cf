#pragma once
#include "level/gadgets/onewaygate.h"

class Enemyparent;

// The crouching costume's shield: a one-way gate that goes with him and knocks out what flies into
// it.
template <class Gate>
class Shield : public Gate {
 public:
  void create() override;
  void step() override;
  void end_step() override {}
  void draw(Canvas&) override {}
  void wobble() override;

  template <class Self>
  static void contacts(Contacts<Self> on) {
    on.template touch<Wrench>(&Shield::touch_thrown);
    on.template touch<Cannonball>(&Shield::touch_enemy);
    on.template touch<Gigazorb>(&Shield::touch_enemy);
    on.template touch<Bulletbull_red>(&Shield::touch_enemy);
    on.template touch<Bulletzorb>(&Shield::touch_enemy);
    on.template touch<Cumbel>(&Shield::touch_enemy);
  }

 private:
  void touch_thrown(Instance& thing);
  void touch_enemy(Enemyparent& enemy);
};

// Stops what moves to the right.
class Shield_left : public Kind<Shield_left, Onewaygate_left, Shield<Onewaygate_left>> {};
// Stops what moves to the left.
class Shield_right : public Kind<Shield_right, Onewaygate_right, Shield<Onewaygate_right>> {};
