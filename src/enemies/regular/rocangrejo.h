#pragma once
#include "core/parents/enemyparent.h"
#include "core/words/roles.h"
#include "hazards/wrench.h"

// A crab that stands still, throws a rock at the hero and hops back.
class Rocangrejo : public Kind<Rocangrejo, Enemyparent>, public Clawed {
 public:
  void create() override;
  void alarm0() override;  // swings
  void alarm1() override;  // the rock flies
  void alarm2() override;  // hops back
  void alarm10() override {}
  void animation_end() override;
  void step() override;

  void die(Instance& hitter) override;
  void stomped(Instance& hitter) override { die(hitter); }
  void apply_vertical_physics() override;

  bool trow = false;  // throws
  bool jumping = false;

 private:
  void show(Sprite look);
  void end_jump();

  bool thrown_ = false;
};

// Flies level through everything until it crumbles.
class Rorock : public Kind<Rorock, Wrench> {
 public:
  void create() override;
  void alarm1() override { burst(); }
  void step() override;
  void die(Instance&) override { burst(); }

 protected:
  bool is_lost() const override;

 private:
  void burst();
};
