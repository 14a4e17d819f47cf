#pragma once
#include "core/words/kinds.h"
#include "core/words/roles.h"
#include "engine/world/kind_registry.h"

// Leaves where others turn into what follows: a nightshirt.
class Fleeing : public Role {
 public:
  virtual void flee() = 0;
};

// An enemy that stands still when the castle's shears are touched. They arm the alarms.
class Enemy_dead_castle : public Kind<Enemy_dead_castle, Instance> {
 public:
  enum Timer { STRUGGLES, FALLS };

  void create() override;
  void alarm0() override;  // struggles
  void alarm1() override;  // falls
  void step() override;
  void draw(Canvas& canvas) override;

  int direct = 1;
  bool modo_lava = false;  // sinks in lava

 protected:
  struct Drop {
    double gravity = 0.2, cap = 2, lava_cap = 1;
    double lost_depth = 64, lost_below_room = 0;  // px where it is gone
  };
  virtual Drop drop() const { return {}; }
  virtual void enter_lava();
};
