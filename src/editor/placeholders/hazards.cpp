#include "editor/placeable.h"
#include "hazards/muncher.h"
#include "hazards/pinchos.h"

// What hurts whoever touches it.

namespace {

const Placeable<Pinchos_res> pinchos_res{
    {.dress = [](Instance& placed) { placed.sprite = spikes_sprite(); },
     .play = becomes<Pinchos>(),
     .painted = true}};

// --- Munchers --------------------------------------------------------------------------------

constexpr int kButtons = WITH_WINGS | WITH_PARACHUTE | WITH_MUSHROOM;
constexpr int kSunlessBig = 4;  // frames: one for each style, then the dark ones

// Wings and parachutes stay in the editor.
template <class Live>
Play plants(double dx, double dy) {
  return [=](const Parent_resource& placed) { return &make<Live>(placed.x + dx, placed.y + dy); };
}

void dress_muncher(Instance& placed) {
  placed.sprite = is_sunless() ? spr<"spr_muncher_night_res"> : spr<"spr_muncher_res">;
  placed.frame = global.apariencia;
}
const Placeable<Muncher_res> muncher_res{{.dress = dress_muncher,
                                          .wings = kWingPair,
                                          .play = plants<Muncher>(8, 0),
                                          .order = ENEMIES,
                                          .buttons = kButtons,
                                          .grows = {kind<Muncher_b_res>, kCell, 0}}};

void dress_big_muncher(Instance& placed) {
  placed.sprite = spr<"spr_muncher_b_res">;
  placed.frame = global.apariencia + (is_sunless() ? kSunlessBig : 0);
}
const Placeable<Muncher_b_res> muncher_b_res{{.dress = dress_big_muncher,
                                              .footprint = spr<"spr_grid_selected_thudda">,
                                              .wings = {spr<"spr_wings_items_big_editor">, -16, 8},
                                              .parachute = moved(kParachute, -8, 32),
                                              .play = plants<Muncher_b>(0, -16),
                                              .order = ENEMIES,
                                              .buttons = kButtons,
                                              .shrinks = {kind<Muncher_res>, -kCell, 0}}};

}  // namespace
