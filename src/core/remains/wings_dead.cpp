#include "core/remains/wings_dead.h"

#include <algorithm>

#include "core/parents/surroundings.h"
#include "core/words/global.h"
#include "engine/world/reals.h"

namespace {

constexpr double kGravity = 0.15, kCap = 1.8, kSlowCap = 0.8;
constexpr double kTurn = 5, kOpen = 90, kClosed = 50;  // degrees
constexpr double kLostBelowRoom = 8;
enum Flap { OPENING, CLOSING, BEATING };

}  // namespace

void Wings_dead::create() {
  sprite = spr<"spr_wings_deads">;
  frame = global.apariencia;
  frame_speed = 0;
  gravity = kGravity;
}

void Wings_dead::step() {
  double side = sprite == spr<"spr_wings_deads"> ? -1 : 1;
  double open = angle * side;
  open += vol == CLOSING ? -kTurn : kTurn;
  if (vol != CLOSING && at_least(open, kOpen)) vol = CLOSING;
  if (vol == CLOSING && at_most(open, kClosed)) vol = BEATING;
  angle = open * side;

  if (vspeed <= 0) return;
  vspeed = std::min<double>(vspeed, slow_theme() ? kSlowCap : kCap);
  if (more(y, world.room_height + kLostBelowRoom)) remove(*this);
}

void Wings_dead::draw(Canvas& canvas) {
  canvas.sprite(sprite, frame, nearest(x), y,
                {.xscale = size * direct, .yscale = size, .angle = angle});
}
