#pragma once
#include "enemies/walkers/winged.h"

// Runs after the hero, a little faster in each frame, and past him when he jumps over it. It hops
// off whatever throws it back.
class Digwen_chase : public Kind<Digwen_chase, Enemyparent, Winged> {
 public:
  void create() override;
  void removed() override;  // its wings fall
  void alarm10() override;  // begins the chase
  void step() override;

  void stomped(Instance& hitter) override;  // costs its wings first

 protected:
  const Gear& gear() const override;
  Corpse corpse() const override;

 private:
  void chase();
  void spring_back();
  bool wades() const;

  bool charge = false;  // chases
};
