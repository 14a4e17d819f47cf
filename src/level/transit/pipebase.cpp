#include "level/transit/pipebase.h"

#include "core/words/pickers.h"

void Pipebase::create() {
  constexpr double kDepth = 4;  // before the ground
  depth = kDepth;
  sprite = spr<"spr_pipebase">;
  frame = pipebase_frame();
  frame_speed = 0;
}
