#include "editor/decoracion.h"

#include "core/level/levelmanager.h"
#include "core/words/pickers.h"
#include "engine/world/reals.h"
#include "level/land/ground.h"

namespace {
constexpr double kPop = 0.2, kSmallest = 0.8;
}

void Decoracion_parent::create() {
  mask = number() == kWideDecoration ? spr<"spr_wide_mask"> : spr<"spr_cell_mask">;
}

void Decoracion_parent::begin_step() {
  if (expand3 == 1) {
    scale -= kPop;
    if (less(scale, kSmallest)) expand3 = 2;
  } else if (expand3 == 2) {
    scale += kPop;
    if (more(scale, 1)) scale = 1, expand3 = 0;
  }
}

void Decoracion_parent::end_step() {
  if (playing_level()) return;
  Still look = decoration_look(number());
  sprite = look.sprite;
  frame = look.frame;
  if (!box().touches({0, 0, world.room_width - 1, world.room_height - 1})) remove(*this);
}

void Decoracion_parent::draw(Canvas& canvas) {
  canvas.sprite(sprite, frame, x, y, {.xscale = scale, .yscale = scale});
}

void Decoracion_parent::build_for_play() {
  build_decoration(x, y, {sprite, static_cast<int>(frame)});
}
