#pragma once
#include "bosses/bossparent.h"

class Enemyparent;

// The young boss in his kettle: nothing hurts him there, and he whirls at the hero. He looks out
// again where the hero is near.
class Vorgojr_shell : public Kind<Vorgojr_shell, Bossparent> {
 public:
  enum Timer { HALT = 0, LOOK_OUT, CHARGE = 10 };

  void create() override;
  void alarm0() override;
  void alarm1() override;
  void alarm10() override { charge = true; }
  void step() override;
  void end_step() override;
  void animation_end() override;
  static void contacts(Contacts<Vorgojr_shell> on);

  void collide_walls() override;
  void touch_block(Blockparent& block) override;
  void die(Instance& hitter) override;

  bool charge = false;

 private:
  void come_out();
  void touch_enemy(Enemyparent& enemy);
  void touch_thrown(Physicsparent& thing);
};
