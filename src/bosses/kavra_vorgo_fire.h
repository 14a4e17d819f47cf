#pragma once
#include "bosses/vorgo_fire.h"

// Kavra's flames are slow, and fly wherever they are sent.
class Slow_flame : public Vorgo_fire {
 public:
  void create() override;
  void draw(Canvas& canvas) override;

  void fly(double degrees);
};

// His breath: aims at where the hero is as it leaves him.
class KAVRA_vorgo_fire : public Kind<KAVRA_vorgo_fire, Vorgo_fire, Slow_flame> {
 public:
  void create() override;
};

// One of a fan of five.
class KAVRA_vorgo_fire_up : public Kind<KAVRA_vorgo_fire_up, Vorgo_fire, Slow_flame> {};
