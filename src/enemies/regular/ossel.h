#pragma once
#include "enemies/walkers/winged.h"

// The skeleton tailorbird. A stomp only makes it fall apart for a while. In Pelk it throws a bone
// now and then.
class Ossel : public Kind<Ossel, Enemyparent, Winged> {
 public:
  void create() override;
  void removed() override;        // its wings fall
  void alarm0() override;         // Pelk: stops and lifts a bone
  void alarm1() override;         // goes on
  void alarm2() override;         // swings it
  void alarm10() override;        // sets off
  void animation_end() override;  // the bone flies
  void step() override;

  void die(Instance& hitter) override;
  void stomped(Instance& hitter) override;  // costs its wings first
  void collide_walls() override;

 private:
  void walk();
};
