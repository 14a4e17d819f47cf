#pragma once
#include "hero/blows/stand_in.h"

class Blockparent;
class Enemyparent;
class Holdparent;

// The costume draws his bow. Let go before it has played, no arrow flies.
class Kest_arrow_anim : public Kind<Kest_arrow_anim, Instance, Stand_in> {
 public:
  void create() override;
  void removed() override;
  void animation_end() override;

  bool ready_arrow = false;

 protected:
  bool lasts(const Pelto& hero) const override;
};

// Flies in an arc and glances off all that is hard.
class Kest_arrow : public Kind<Kest_arrow, Instance> {
 public:
  enum Aim { UP = 1, LEVEL, DOWN };

  void create() override;
  void alarm0() override;  // leaves the string
  void alarm1() override { ready = true; }
  void step() override;
  void draw(Canvas& canvas) override;
  static void contacts(Contacts<Kest_arrow> on);

  void glance_off();  // and falls away
  void spark_out();   // it has hit

  int direct = 1;      // 1 flies to the right, -1 to the left
  int type = LEVEL;    // an Aim
  bool ready = false;  // has lost its first force
  bool swimming = false;

 private:
  void touch_bomb(Holdparent& bomb);
  void touch_carried(Holdparent& carried);
  void touch_enemy(Enemyparent& enemy);
  void touch_block(Blockparent& block);
  void touch_shock_block(Instance& block);
  void touch_solid(Instance&) { glance_off(); }
  void touch_top(Instance& top);
  void touch_gate_above(Instance&);
  void touch_left_gate(Instance&);
  void touch_right_gate(Instance&);
};
