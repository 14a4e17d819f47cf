#pragma once
#include "core/parents/physicsparent.h"

class Enemyparent;

// A flame that the anteater breathes: straight on, through everything solid and everyone soft. One
// of three rises and one sinks; who breathes them arms the alarms.
class Breath : public Physicsparent {
 public:
  enum Timer { AWAY, RISE, DIP };

  void create() override;
  void alarm0() override;  // leaves the mouth behind
  void alarm1() override { vspeed = -0.5; }
  void alarm2() override { vspeed = 0.5; }
  void step() override;
  void end_step() override;
  void draw(Canvas& canvas) override;
  template <class Self>
  static void contacts(Contacts<Self> on) {
    on.template ignore<Blockparent>();
    on.template touch<Enemyparent>(&Breath::touch_enemy);
    on.template touch<Enemyparent_held>(&Breath::touch_carried);
    on.template touch<Thudda>(&Breath::touch_thudda);
  }

  void die(Instance& hitter) override;  // goes out in a puff

 private:
  void touch_enemy(Enemyparent& enemy);
  void touch_carried(Physicsparent& carried);
  void touch_thudda(Instance& boss);
};

class Drovifire : public Kind<Drovifire, Physicsparent, Breath> {};
// From a fish that leapt out of poison.
class Drovifire_purple : public Kind<Drovifire_purple, Drovifire> {
 public:
  void create() override;
};
// The only one: of the red anteater, or spat back at who threw it.
class Drovifire_one : public Kind<Drovifire_one, Physicsparent, Breath> {};
