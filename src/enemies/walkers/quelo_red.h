#pragma once
#include "enemies/walkers/tailorbird.h"

// The red tailorbird turns at ledges. With wings it hovers in place and watches the hero.
class Quelo_red : public Kind<Quelo_red, Enemyparent, Tailorbird> {
 public:
  void create() override;
  void alarm10() override;
  void step() override;
  void collide_walls() override;

 protected:
  const Looks& looks() const override;
  void lose_wings() override;
};

class Quelo_red_b : public Kind<Quelo_red_b, Quelo_red> {
 protected:
  const Looks& looks() const override;
};
