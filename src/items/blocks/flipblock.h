#pragma once
#include "core/parents/blockparent.h"

// The plain brick. In style Pelk a bump sets it spinning, and nothing stands on it meanwhile.
class Flipblock : public Kind<Flipblock, Blockparent> {
 public:
  void create() override;
  void alarm1() override;
  void step() override;

  void crush_overlapping();

  // While the switch song plays, bricks are coins and coins are bricks.
  bool convertirse = true;  // false: a coin that turns back when the song ends
};

class Flipblock_anim : public Kind<Flipblock_anim, Instance> {
 public:
  void create() override;
  void step() override;
  void animation_end() override;

  int flips = 8;  // turns still to go
  bool convertirse = true;
};
