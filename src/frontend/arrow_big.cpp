#include "frontend/arrow_big.h"

#include "core/words/rooms.h"
#include "core/words/styles.h"
#include "engine/world/world.h"

namespace {

constexpr double kDepth = 4;  // before the usual signpost

}  // namespace

void Arrow_big::create() {
  const bool title = world.in(rm_title);
  depth = title ? 0 : kDepth;
  frame_speed = 0;
  sprite = title ? spr<"spr_ORVO_arrow_big">
                 : by_style(spr<"spr_ORVO_arrow_big">, spr<"spr_TESK_arrow_big">,
                            spr<"spr_arrow_big">, spr<"spr_arrow_big">);
}

void Arrow_big::step() { frame = global.bg_level == "snow"; }
