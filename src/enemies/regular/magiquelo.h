#pragma once
#include "core/parents/enemyparent.h"

// A spell caster. Vanishes, comes out of the air somewhere in the view, casts a spell at the hero
// and vanishes again. Only while she stands there she can be reached.
class Magiquelo : public Kind<Magiquelo, Enemyparent> {
 public:
  void create() override;
  void alarm0() override;  // casts
  void alarm1() override { ready = PRESENT; }
  void alarm2() override;  // looks for a place
  void alarm3() override;  // Kavra: raises her wand
  void alarm10() override {}
  void animation_end() override;
  void step() override;

  void die(Instance& hitter) override;
  void stomped(Instance& hitter) override { die(hitter); }

  enum { PRESENT, BUSY, ARRIVES };
  int ready = PRESENT;

 private:
  void show(Sprite look, double speed);
  void stand();
  void puff_behind();
  void vanish();
  void leave_hat();
  void appear();
  bool finds_place();

  Ref<> hat_;  // where she was
};
