#pragma once
#include "core/words/solids.h"
#include "level/transit/pipe_shape.h"

class Hero;

// A pipe. One of a pair takes the hero in when he presses towards its mouth, and lets him out of
// the other.
class Tuberia : public Kind<Tuberia, Solid> {
 public:
  void create() override;
  void step() override;
  void draw(Canvas& canvas) override;

  void lay(const PipeShape& shape);
  void join(Tuberia& other);
  void add_plant();  // pincers that snap from its mouth

 private:
  bool takes_in(const Hero& hero) const;

  PipeShape shape_;
  Ref<Tuberia> partner_;
};
