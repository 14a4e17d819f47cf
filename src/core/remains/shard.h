#pragma once
#include "core/words/kinds.h"
#include "engine/world/kind_registry.h"

// A piece of something broken. Whoever breaks it sets the sprite, the motion and which way it
// turns.
class Shard : public Kind<Shard, Instance> {
 public:
  enum Timer { ENDS };

  void create() override;
  void alarm0() override { remove(*this); }  // for those that are to last a while only
  void step() override;
  void draw(Canvas& canvas) override;

  bool dir = false;  // turns clockwise
  int direct = 1;    // mirrored with -1
};

// Four pieces fly up and apart, out of a 16 px block.
void throw_shards(const Instance& block, Sprite sprite, double frame, double speed,
                  bool from_middle = false);
