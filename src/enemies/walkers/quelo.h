#pragma once
#include <array>

#include "enemies/walkers/walker.h"

// The green turtle: walks off ledges, and with wings hops along.
class Quelo : public Kind<Quelo, Enemyparent, Walker> {
 public:
  void create() override;
  void removed() override;
  void alarm10() override;
  void step() override;
  void draw(Canvas& canvas) override;

  void stomped(Instance& hitter) override;
  void special_hit(Instance& hitter) override;  // its parachute is gone

  bool wake = false;      // gets up out of its shell
  double wings_anim = 0;  // frame of the wings

 protected:
  struct Looks {
    std::array<Sprite, 4> walking, wings, corpse;
    Sprite flying;  // Kavra
    std::array<double, 4> parachute_below;
    double corpse_below;
    double parachute_behind, wings_behind, wings_above;
    KindId lost_wings;
  };
  virtual const Looks& looks() const;
  Corpse corpse() const override;

 private:
  void get_up();
  void drop_wings(double xwings);
  double parachute_height() const;
};

class Quelo_b : public Kind<Quelo_b, Quelo> {
 protected:
  const Looks& looks() const override;
};
