#pragma once
#include "core/words/kinds.h"
#include "engine/world/kind_registry.h"

class Drovi2;

// The green companion's: shoots out, brings back what it meets first, and feeds him with it. It
// catches with its tip.
class Tongue : public Kind<Tongue, Instance> {
 public:
  enum Phase { STRETCHES, HOLDS, RETURNS };

  void create() override;
  void alarm0() override { ready = RETURNS; }
  void end_step() override;
  void draw(Canvas& canvas) override;
  static void contacts(Contacts<Tongue> on);

  int ready = STRETCHES;
  bool hunger = false;  // has caught something

 private:
  void taste(Instance& thing);
  void hold();
  void keep(const Instance& thing);
  void feed(Drovi2& anteater);

  double reach_ = 0;  // px that its tip is out
  double root_ = 0;   // where it leaves the mouth
  int direct_ = 1;
  Sprite foodsprite_;  // on its tip
  double foodindex_ = 0;
  double foodx_ = 0, foody_ = 0;  // of the tip from the picture's own place
  int direct_sprite_ = 1;
};
