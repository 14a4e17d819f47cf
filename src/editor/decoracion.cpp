#include "editor/decoracion.h"

#include "core/words/pickers.h"
#include "editor/cursor.h"
#include "editor/editormanager.h"
#include "level/land/ground.h"

namespace {
constexpr double kDepth = 6;  // behind the ground
}

void Decoracion_parent::create() {
  mask = number() == kWideDecoration ? spr<"spr_wide_mask"> : spr<"spr_cell_mask">;
  depth = kDepth;
  pop.shrink();
}

void Decoracion_parent::begin_step() { pop.step(); }

void Decoracion_parent::dress() {
  Still look = decoration_look(number());
  sprite = look.sprite;
  frame = look.frame;
}

void Decoracion_parent::end_step() {
  if (!is_editing()) return;
  dress();
  if (!is_handle_held() && !box().touches({0, 0, world.room_width - 1, world.room_height - 1}))
    remove(*this);
}

void Decoracion_parent::draw(Canvas& canvas) {
  if (is_editing()) canvas.sprite(sprite, frame, x, y, {.xscale = pop.scale, .yscale = pop.scale});
}

void Decoracion_parent::record(Record& file) {
  file("sprite", sprite);
  file.note("index", frame);
}

void Decoracion_parent::build_for_play() { build_decoration(x, y, decoration_look(number())); }
