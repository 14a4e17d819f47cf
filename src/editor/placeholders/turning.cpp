#include "editor/placeholders/turning.h"

#include <algorithm>
#include <cmath>

#include "editor/placeable.h"
#include "engine/outside/input.h"
#include "engine/world/reals.h"
#include "hazards/skewer.h"

namespace {

constexpr int kGateWays = 4;
constexpr double kStep = 10;  // degrees in a frame

// --- One-way gates ---------------------------------------------------------------------------

Instance* build_gate(const Parent_resource& placed) {
  const KindId kGates[kGateWays] = {kind<Onewaygate_right>, kind<Onewaygate_top>,
                                    kind<Onewaygate_left>, kind<Onewaygate_bottom>};
  return world.make(kGates[std::clamp(placed.direct_t, 1, kGateWays) - 1], placed.x, placed.y);
}
const Placeable<Oneway_res, Turning> oneway_res{{.dress = style_sheet<"spr_oneway_res">,
                                                 .play = build_gate,
                                                 .unlocked = true,
                                                 .spared = PlaceableRow::BY_LIGHT_THINGS,
                                                 .clears = false}};

// --- Skewers ---------------------------------------------------------------------------------

class Press : public Turning {
  const Button& button() const override { return kStrikes; }
};
void dress_skewer(Instance& placed) {
  placed.sprite = spr<"spr_skewer_res">;
  placed.frame = skewer_look();
}
Instance* build_placed_skewer(const Parent_resource& placed) {
  return &build_skewer(placed.x, placed.y, placed.direct_t);
}
const Placeable<Skewer_res, Press> skewer_res{{.dress = dress_skewer,
                                               .footprint = spr<"spr_grid_selected_zorbgiga">,
                                               .play = build_placed_skewer}};

}  // namespace

bool is_on_button(const Parent_resource& placed, double middle, double reach) {
  return !placed.just_placed() && std::abs(mouse.x - placed.x - middle) < reach &&
         std::abs(mouse.y - placed.y - middle) < reach;
}

void Turning::create() {
  direct_t = 1;
  Parent_resource::create();
}

void Turning::press() {
  if (!is_on_button(*this, 0, button().reach)) return grab();
  if (turns_) return;
  snd<"snd_change_arrow">.play();
  direct_t = direct_t % directions() + 1;
  from_ = rotacion;
  turns_ = true;
  pop.swell();
}

void Turning::end_step() {
  Parent_resource::end_step();
  if (!turns_) return;
  if (less(rotacion, there()))
    rotacion += kStep;
  else
    settle();
}

double Turning::there() const { return from_ + 360.0 / directions(); }

void Turning::settle() {
  if (turns_) rotacion = there();
  turns_ = false;
}

// Still turning, it plays as it will stand.
void Turning::build_for_play() {
  settle();
  Parent_resource::build_for_play();
}

void Turning::draw_body(Canvas& canvas) const {
  Parent_resource::draw_body(canvas);
  if (!drag.held()) put(canvas, button().picture, button().frame, 0, 0, {.angle = rotacion});
}
