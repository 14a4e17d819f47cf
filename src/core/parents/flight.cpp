#include "core/parents/flight.h"

#include <algorithm>

#include "core/parents/surroundings.h"
#include "core/remains/wings_dead.h"
#include "core/words/styles.h"
#include "engine/world/reals.h"

double swing(double speed, double away, const Swing& swing) {
  if (more(away, swing.reach)) return less(speed, -swing.most) ? -swing.most : speed - swing.change;
  if (less(away, -swing.reach)) return more(speed, swing.most) ? swing.most : speed + swing.change;
  return speed;
}

double hover(double speed, double away, const Swing& swing) {
  const double most = swing.most + swing.change;
  return ::swing(std::clamp(speed, -most, most), away, swing);
}

void hover_between(Instance& thing, const Swing& swing, Families floors, Families ceilings) {
  constexpr double kBounce = 0.4;
  thing.vspeed = ::hover(thing.vspeed, thing.y - thing.ystart, swing);
  const Box body = thing.box();
  const Box above{body.left + 1, body.top + thing.vspeed - 1, body.right - 1, body.top - 1};
  if (thing.vspeed < 0 && touching_any(thing, ceilings, above))
    thing.vspeed = kBounce;
  else if (thing.vspeed > 0 && floor_below(thing, floors))
    thing.vspeed = -kBounce;
}

void sway(Instance& thing) { thing.hspeed = swing(thing.hspeed, thing.x - thing.xstart, kSway); }

void draw_parachute(Canvas& canvas, double x, double y, double angle) {
  canvas.sprite(spr<"spr_paracaidas">, global.apariencia, nearest(x), y, {.angle = angle});
}

void draw_enemy_wings(Canvas& canvas, Sprite wings, double frame, double x, double y, int direct) {
  canvas.sprite(wings, frame, nearest(x), y, {.xscale = double(direct)});
}

Sprite item_wings() {
  return by_style(spr<"spr_ORVO_wings_16x16">, spr<"spr_TESK_wings2">, spr<"spr_wings_items">,
                  spr<"spr_KAVRA_wings_items">);
}

double wing_beat() { return by_style(0.12, 0.5); }

void draw_wings(Canvas& canvas, const Instance& thing, Sprite wings, double frame) {
  // The first two share theirs with the enemies, whose middle they are hung on.
  canvas.sprite(wings, frame, nearest(thing.x) + by_style(8, 8, 0, 0), thing.y);
}

void drop_wings(double xmiddle, double y) {
  auto& right = make<Wings_dead>(xmiddle + 9, y + 8);
  auto& left = make<Wings_dead>(xmiddle - 11, y + 8);
  left.sprite = spr<"spr_wings_dead2">;
  right.direct = left.direct = -1;
}
