#pragma once
#include "core/words/kinds.h"
#include "engine/world/kind_registry.h"

class Pelto;

// A picture that is laid over the hero while he does something: it hides him, goes with him and is
// drawn in his place.
class Stand_in : public Instance {
 public:
  void removed() override;  // he shows again
  void step() override;
  void animation_end() override { remove(*this); }
  void draw(Canvas& canvas) override;

 protected:
  void begin(Sprite look, double speed);
  virtual bool lasts(const Pelto& hero) const = 0;
  virtual void follow(Pelto& hero);
};
