#include "enemies/walkers/quelo_red.h"

#include "core/parents/flight.h"
#include "core/parents/surroundings.h"
#include "core/words/styles.h"
#include "engine/world/reals.h"

namespace {

constexpr double kPelkAnimation = 0.15;

constexpr auto kCeilings = families<Solid, Solidphy, Bullezorb_base, Onewaygate_bottom>;

}  // namespace

const Quelo_red::Looks& Quelo_red::looks() const {
  static constexpr Looks kLooks = {kSmall, styled<"quelo_red">, styled<"shell_red">,
                                   spr<"spr_KAVRA_quelo_red_fly">,
                                   spr<"spr_KAVRA_quelo_red_wakeup">};
  return kLooks;
}

const Quelo_red::Looks& Quelo_red_b::looks() const {
  static constexpr Looks kLooks = {kBig, styled<"quelo_red_b">, styled<"shell_red_b">,
                                   spr<"spr_KAVRA_quelo_red_b_fly">,
                                   spr<"spr_KAVRA_quelo_red_b_wakeup">};
  return kLooks;
}

void Quelo_red::create() {
  Tailorbird::create();
  if (global.apariencia == PELK) frame_speed = kPelkAnimation;
}

void Quelo_red::alarm10() {
  if (wake) return;
  if (!wings) {
    Tailorbird::alarm10();
  } else if (!paracaidas) {
    start_hovering();
  }
  if (global.apariencia == KAVRA && (wings || paracaidas)) sprite = looks().flying;
}

void Quelo_red::step() {
  get_up();
  if (!wings || paracaidas) {
    Tailorbird::step();
    if (gone()) return;
    turn_at_ledge();
  }
  flap();
  if (wings && !paracaidas) return hover(families<Solidtop>, kCeilings);
  if (paracaidas) hang_on_parachute();
}

void Quelo_red::lose_wings() {
  if (global.apariencia == KAVRA) sprite = looks().walking[KAVRA];
}

void Quelo_red::collide_walls() {
  if (turn_at(kSolidsAndCarried) && wings) hspeed = 0;
}
