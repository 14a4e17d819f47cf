#include "core/remains/paracaidas_go.h"

#include "core/words/global.h"
#include "engine/world/reals.h"

namespace {
constexpr double kShrink = 0.1, kSmallest = 0.2;
}

void Paracaidas_go::create() {
  sprite = spr<"spr_paracaidas">;
  frame = global.apariencia;
  frame_speed = 0;
}

void Paracaidas_go::step() {
  if (!more(anim, kSmallest)) return remove(*this);
  anim -= kShrink;
}

void Paracaidas_go::draw(Canvas& canvas) {
  canvas.sprite(sprite, frame, x, y, {.xscale = anim, .yscale = anim});
}
