#pragma once
#include "core/parents/blockparent.h"

// The on/off switch: a bump changes the state of the whole level, and all of them show it.
class Onoffblock : public Kind<Onoffblock, Blockparent> {
 public:
  enum Timer { MAY_SWITCH = 4 };

  void create() override;
  void removed() override;
  void alarm4() override { enable = false; }
  void step() override;
  void draw(Canvas& canvas) override;

  void release_contents() override;

  bool enable = false;  // just switched: the same hit does not switch again
};
