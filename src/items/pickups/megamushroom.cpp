#include "items/pickups/megamushroom.h"

#include "core/parents/flight.h"
#include "engine/world/reals.h"

namespace {
constexpr int kStart = 4;
constexpr double kSpeed = 1.1, kSpeedInWater = 1;
}  // namespace

void Megamushroom::create() {
  sprite = spr<"spr_ORVO_megamushroom">;
  frame_speed = 0;
  sprite_wings = spr<"spr_wings_items_big">;
  alarm[SETS_OFF] = kStart;
}

void Megamushroom::step() {
  Powerupparent::step();
  if (gone()) return;
  slow_down(floating_theme() ? kSpeedInWater : kSpeed);
  rest_in_hole();
}

void Megamushroom::draw(Canvas& canvas) {
  if (wings) canvas.sprite(sprite_wings, wings_anim, nearest(x), y);
  canvas.sprite(sprite, frame, nearest(x), y);
  if (paracaidas) draw_parachute(canvas, nearest(x), y - 16, angle);
}
