#include "hero/shots/hurled.h"

#include "core/parents/surroundings.h"
#include "core/remains/enemy_dead.h"
#include "engine/world/reals.h"

namespace {

constexpr double kDepth = 14;  // px under a surface where it flies as in water
constexpr double kSpin = 15, kWaterSpin = 6;
constexpr double kLost = 32;  // px beside or below the view; from above it comes back

}  // namespace

void Hurled::launch() {
  frame_speed = 0;
  const Arc& arc = is_slowed(y, kDepth) ? arcs().water : arcs().air;
  vspeed = -arc.rise;
  gravity = arc.gravity;
}

void Hurled::step() {
  bool swims = is_swum(y, kDepth);
  angle -= (swims ? kWaterSpin : kSpin) * sign(hspeed);
  double fastest = (swims ? arcs().water : arcs().air).fastest;
  if (more(vspeed, fastest)) {
    vspeed = fastest;
    gravity = 0;
  }
  Box view = world.view();
  if (less(x, view.left - kLost) || more(x, view.right + kLost) || more(y, view.bottom + kLost))
    remove(*this);
}

void Hurled::draw(Canvas& canvas) {
  canvas.sprite(sprite, frame, nearest(x), y, {.xscale = double(direct), .angle = angle});
}

void Hurled::die(Instance& hitter) {
  auto& corpse = make<Enemy_dead>(x, y);
  corpse.sprite = sprite;
  corpse.girar = true;
  corpse.hspeed = away_from(hitter, *this);
  remove(*this);
}
