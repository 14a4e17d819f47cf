#pragma once
#include "core/parents/powerupparent.h"

// An extra life. At night on the ground it is a jar gone bad, which chases the hero.
class Oneup : public Kind<Oneup, Powerupparent> {
 public:
  void create() override;
  void alarm10() override;
  void alarm11() override;  // charges, when it was thrown
  void step() override;
  void draw(Canvas& canvas) override;

  void collide_walls() override;
  void touch_block(Blockparent& block) override;
  void touch_hero(Hero& hero) override;

  bool rotten = false;
  bool charge = false;  // chases him
  int delay = 0;        // frames until it may leap at a wall again
  bool ready = false;   // it throbs: growing tall, else wide
  double xscale2 = 1, yscale2 = 1;

 private:
  void chase();
  void throb();
  void poison(Hero& hero);
};
