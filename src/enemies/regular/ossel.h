#pragma once
#include "enemies/walkers/winged.h"

// The milk jug on legs. A stomp only breaks it for a while. In Pelk it throws a saucer now and
// then.
class Ossel : public Kind<Ossel, Enemyparent, Winged> {
 public:
  void create() override;
  void removed() override;        // its wings fall
  void alarm0() override;         // Pelk: stops and lifts a saucer
  void alarm1() override;         // goes on
  void alarm2() override;         // swings it
  void alarm10() override;        // sets off
  void animation_end() override;  // the saucer flies
  void step() override;

  void die(Instance& hitter) override;
  void stomped(Instance& hitter) override;  // costs its wings first
  void collide_walls() override;

 private:
  void walk();
};
