#include "editor/placeholders/turning.h"

#include <algorithm>
#include <cmath>

#include "editor/placeable.h"
#include "engine/outside/input.h"
#include "engine/world/reals.h"

namespace {

constexpr int kGateWays = 4;
constexpr double kStep = 10;   // degrees in a frame
constexpr double kButton = 6;  // px from its middle

// --- One-way gates ---------------------------------------------------------------------------

Instance* build_gate(const Parent_resource& placed) {
  constexpr KindId kGates[kGateWays] = {kind<Onewaygate_right>, kind<Onewaygate_top>,
                                        kind<Onewaygate_left>, kind<Onewaygate_bottom>};
  return world.make(kGates[std::clamp(placed.direct_t, 1, kGateWays) - 1], placed.x, placed.y);
}
const Placeable<Oneway_res, Turning> oneway_res{{.dress = style_sheet<"spr_oneway_res">,
                                                 .play = build_gate,
                                                 .unlocked = true,
                                                 .spared = PlaceableRow::BY_LIGHT_THINGS,
                                                 .clears = false}};

}  // namespace

void Turning::create() {
  direct_t = 1;
  Parent_resource::create();
}

void Turning::press() {
  if (std::abs(mouse.x - x) >= kButton || std::abs(mouse.y - y) >= kButton) return grab();
  if (poder_girar_) return;
  snd<"snd_change_arrow">.play();
  direct_t = direct_t % directions() + 1;
  from_ = rotacion;
  poder_girar_ = true;
  pop.swell();
}

void Turning::end_step() {
  Parent_resource::end_step();
  if (!poder_girar_) return;
  const double there = from_ + 360.0 / directions();
  poder_girar_ = less(rotacion, there);
  rotacion = poder_girar_ ? rotacion + kStep : there;
}

void Turning::draw_body(Canvas& canvas) const {
  Parent_resource::draw_body(canvas);
  if (!drag.held()) put(canvas, spr<"spr_button_change_32x32">, 0, 0, 0, {.angle = rotacion});
}
