#pragma once
#include "enemies/walkers/jerboa.h"

// The green jerboa: walks off ledges, and with wings hops along.
class Quelo : public Kind<Quelo, Enemyparent, Jerboa> {
 public:
  void alarm10() override;
  void step() override;

 protected:
  const Looks& looks() const override;
  void lose_wings() override;
};

class Quelo_b : public Kind<Quelo_b, Quelo> {
 protected:
  const Looks& looks() const override;
};
