#include "core/remains/stomped.h"

#include "engine/world/reals.h"

namespace {
constexpr int kFramesShown = 30;
}

void Stomped::create() {
  frame_speed = 0;
  alarm[0] = kFramesShown;
}

void Stomped::draw(Canvas& canvas) {
  canvas.sprite(sprite, frame, nearest(x), y, {.xscale = double(direct)});
}
