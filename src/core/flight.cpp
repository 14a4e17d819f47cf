#include "core/flight.h"

#include "core/global.h"
#include "engine/reals.h"

double swing(double speed, double away, const Swing& swing) {
  if (more(away, swing.reach)) return less(speed, -swing.most) ? -swing.most : speed - swing.change;
  if (less(away, -swing.reach)) return more(speed, swing.most) ? swing.most : speed + swing.change;
  return speed;
}

void sway(Instance& thing) { thing.hspeed = swing(thing.hspeed, thing.x - thing.xstart, kSway); }

void draw_parachute(Canvas& canvas, double x, double y, double angle) {
  canvas.sprite(spr<"spr_paracaidas">, global.apariencia, x, y, {.angle = angle});
}
