#pragma once
#include "enemies/walkers/tailorbird.h"

// The blue tailorbird: walks off ledges, and with wings hops along.
class Quelo : public Kind<Quelo, Enemyparent, Tailorbird> {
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
