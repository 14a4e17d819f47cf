#pragma once
#include "core/parents/enemyparent.h"

class Block_pow_hold;

// A spiked wheel: runs down all that it meets, breaks blocks and turns at walls.
class Tumbrek : public Kind<Tumbrek, Enemyparent> {
 public:
  void create() override;
  void alarm10() override;  // sets off
  void step() override;
  void draw(Canvas& canvas) override;
  static void contacts(Contacts<Tumbrek> on);

  void die(Instance& hitter) override;
  void separate() override;
  void collide_walls() override;

  enum { ROLLS_LEFT = 2, ROLLS_RIGHT };
  int direct_t = ROLLS_LEFT;

 private:
  void strike(Blockparent& block);
  void turn_back();
  void touch_enemy(Enemyparent& enemy);
  void touch_other(Physicsparent& thing);  // carried enemies and spiked balls
  void touch_shock_block(Block_pow_hold& block);
};
