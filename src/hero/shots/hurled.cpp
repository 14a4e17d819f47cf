#include "hero/shots/hurled.h"

#include "core/parents/surroundings.h"
#include "core/remains/enemy_dead.h"
#include "engine/world/reals.h"

namespace {

constexpr double kDepth = 14;  // px under a surface where it flies as in water
constexpr double kLost = 32;   // px beside or below the view; from above it comes back

}  // namespace

bool Hurled::swims() const { return is_swum(y, kDepth); }

void Hurled::launch() { launch(is_slowed(y, kDepth) ? arcs().water : arcs().air); }

void Hurled::launch(const Arc& arc) {
  frame_speed = 0;
  vspeed = -arc.rise;
  gravity = arc.gravity;
}

void Hurled::step() {
  const Arc& arc = swims() ? arcs().water : arcs().air;
  angle -= arc.spin * sign(hspeed);
  if (more(vspeed, arc.fastest)) {
    vspeed = arc.fastest;
    gravity = 0;
  }
  Box view = world.view();
  if (less(x, view.left - kLost) || more(x, view.right + kLost) || more(y, view.bottom + kLost))
    remove(*this);
}

void Hurled::draw(Canvas& canvas) {
  canvas.sprite(sprite, frame, nearest(x), y, {.xscale = double(direct), .angle = angle});
}

void Hurled::die(Instance& hitter) { fall_away(*this, hitter); }

void fall_away(Instance& thrown, Instance& hitter) {
  auto& corpse = make<Enemy_dead>(thrown.x, thrown.y);
  corpse.sprite = thrown.sprite;
  corpse.frame = thrown.frame;
  corpse.angle = thrown.angle;
  corpse.girar = true;
  corpse.hspeed = away_from(hitter, thrown);
  remove(thrown);
}
