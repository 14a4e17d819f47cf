#pragma once
#include "core/parents/physicsparent.h"

class Enemyparent;

// A flame that the dinosaur breathes: straight on, through everything solid and everyone soft. One
// of three rises and one sinks; who breathes them arms the alarms.
class Drovifire : public Kind<Drovifire, Physicsparent> {
 public:
  enum Timer { AWAY, RISE, DIP };

  void create() override;
  void alarm0() override;  // leaves the mouth behind
  void alarm1() override { vspeed = -0.5; }
  void alarm2() override { vspeed = 0.5; }
  void step() override;
  void end_step() override;
  void draw(Canvas& canvas) override;
  static void contacts(Contacts<Drovifire> on);

  void die(Instance& hitter) override;  // goes out in a puff

 private:
  void touch_enemy(Enemyparent& enemy);
  void touch_carried(Physicsparent& carried);
  void touch_thudda(Instance& boss);
};
