#include "enemies/walkers/quelo.h"

#include "core/parents/surroundings.h"
#include "core/words/styles.h"
#include "engine/world/reals.h"

namespace {

constexpr double kHop = -4.125, kSwimmingHop = -2.062;
constexpr double kDrop = 0.5;     // its speed when it has lost its wings
constexpr double kWaterLine = 8;  // px below its place

}  // namespace

const Quelo::Looks& Quelo::looks() const {
  static constexpr Looks kLooks = {kSmall, styled<"quelo">, styled<"shell">,
                                   spr<"spr_KAVRA_quelo_fly">, spr<"spr_KAVRA_quelo_wakeup">};
  return kLooks;
}

const Quelo::Looks& Quelo_b::looks() const {
  static constexpr Looks kLooks = {kBig, styled<"quelo_b">, styled<"shell_b">,
                                   spr<"spr_KAVRA_quelo_b_fly">, spr<"spr_KAVRA_quelo_b_wakeup">};
  return kLooks;
}

void Quelo::alarm10() {
  if (hspeed != 0 || wake) return;
  Tailorbird::alarm10();
  if (global.apariencia == KAVRA && paracaidas) sprite = looks().flying;
}

void Quelo::step() {
  get_up();
  swimming = is_swum(y + kWaterLine, 0);
  if (!move()) return;
  flap();
  if (wings && !paracaidas && stands() && exists<Pelto>() && !ceiling_above(*this, kHeadroom))
    vspeed = swimming ? kSwimmingHop : kHop;
  if (paracaidas) hang_on_parachute();
  // Poison has to reach a little higher than lava.
  if (global.bg_level == "castle" || is_in_lava(*this)) sink();
}

void Quelo::lose_wings() { vspeed = kDrop; }
