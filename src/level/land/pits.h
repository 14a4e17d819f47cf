#pragma once
#include <vector>

#include "engine/world/kind_registry.h"

// The dark and what waits in it, wherever no ground lies in the last row of a level without water
// or lava: whoever sees it had better not fall. Over a low floor one still sees the scenery.
class Pits : public Kind<Pits, Instance> {
 public:
  void create() override;
  void step() override;
  void draw(Canvas& canvas) override;

 private:
  void survey();

  struct Pit {
    double left, right, top;  // the dark begins no higher than the lower shore
  };
  std::vector<Pit> pits_;
  int rest_ = 0;  // frames until it looks at the land again
};
