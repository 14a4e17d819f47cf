#pragma once
#include "bosses/vorgo_fire.h"

// The young boss's spit grows as it flies to where the hero was.
class Growing_flame : public Vorgo_fire {
 public:
  void create() override;
  void draw(Canvas& canvas) override;

 protected:
  void grow(double by, double most);
};

class Vorgojr_fire : public Kind<Vorgojr_fire, Vorgo_fire, Growing_flame> {
 public:
  void create() override;
  void step() override;
};

class KAVRA_vorgojr_fire : public Kind<KAVRA_vorgojr_fire, Vorgo_fire, Growing_flame> {
 public:
  void create() override;
  void step() override;
};
