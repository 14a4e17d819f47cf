#pragma once
#include "core/parents/enemyparent.h"

// A spray bottle in the air that turns to the hero and blows fog at him, now and then.
class Soplon : public Kind<Soplon, Enemyparent> {
 public:
  void create() override;
  void animation_end() override;
  void step() override;
  void draw(Canvas& canvas) override;

  void die(Instance& hitter) override;
  void stomped(Instance&) override { break_up(); }
  void touch_block(Blockparent& block) override;

 private:
  void bob();
  void blow();
  void breathe_out();  // Kavra: draws breath first
  void break_up();
  void vanish();

  int csoplon = 1;     // frames until the next puff
  int timer = 0;       // of its bobbing
  int blowtime = 200;  // blows up to that, and rests above
  bool dead = false;   // Kavra: breaks up
};
