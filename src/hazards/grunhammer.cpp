#include "hazards/grunhammer.h"

#include <algorithm>

#include "core/parents/surroundings.h"
#include "core/words/styles.h"
#include "hero/hero.h"

namespace {

constexpr double kSinks = 1;

}  // namespace

const Hurled::Arcs& Grunhammer::arcs() const {
  static constexpr Arcs kArcs{.air = {3, 0.125, 4, 15}, .water = {2, 0.05, 4, 6}};
  static constexpr Arcs kOrvo{.air = {3, 0.125, 4, 25}, .water = {2, 0.05, 4, 8}};
  return global.apariencia == ORVO ? kOrvo : kArcs;
}

void Grunhammer::create() {
  sprite = by_style(spr<"spr_ORVO_hammer">, spr<"spr_TESK_hammergrun_hammer">, spr<"spr_hammer">,
                    spr<"spr_KAVRA_hammer">);
  launch(swims() ? arcs().water : arcs().air);
}

void Grunhammer::step() {
  gravity = (swims() || modo_lava ? arcs().water : arcs().air).gravity;
  sink();
  Hurled::step();
}

void Grunhammer::sink() {
  sink_in(*this, modo_lava);
  if (modo_lava) vspeed = std::min<double>(vspeed, kSinks);
}

void Grunhammer::contacts(Contacts<Grunhammer> on) {
  on.touch<Pelto>(&Grunhammer::touch_hero);
  on.touch<Invincibility>(&Grunhammer::die);
}

void Grunhammer::touch_hero(Hero& hero) { hero.take_hit(); }

void Grunhammer::struck(Hero& hero) { die(hero); }
