#include "editor/placeable.h"
#include "editor/placeholders/attachment.h"
#include "enemies/regular/chain_vrask_free.h"
#include "enemies/walkers/jumpvorfid.h"
#include "enemies/walkers/plant_fire.h"

// Pincers that bite and gas flames that spit, which names call plants; and the toaster that has
// torn itself out of its socket.

namespace {

constexpr double kMiddle = 8;  // of a cell
constexpr int kWorn = WITH_WINGS | WITH_PARACHUTE;

// --- Plants ----------------------------------------------------------------------------------

const Variants kPlants{{kind<Vplant_res>, kind<Plant_fire_res>}, &EditSession::plant, kWorn};

// What it wears comes off where it is put down, not on its way past a wall or into a block.
void dress_plant(Parent_resource& placed) {
  style_sheet<"spr_vplant_res">(placed);
  placed.inup = attachment(placed);
  if (placed.inup != Parent_resource::STANDS && !placed.drag.held())
    placed.wings = placed.paracaidas = false;
}

class Biting_plant : public Parent_resource {
  void draw_body(Canvas& canvas) const override {
    struct Pose {
      double dx, dy, yscale, angle;
    };
    constexpr Pose kPoses[] = {
        {0, 0, 1, 0}, {0, kCell, -1, 0}, {kCell, 0, 1, 270}, {0, kCell, 1, 90}};
    const Pose& pose = kPoses[inup];
    put(canvas, sprite, frame, pose.dx, pose.dy, {.yscale = pose.yscale, .angle = pose.angle});
  }
};
Instance* build_biting_plant(const Parent_resource& placed) {
  auto& live = static_cast<Jumpvorfid&>(*becomes<Jumpvorfid>(kMiddle)(placed));
  live.attach(placed.inup);
  return &live;
}
const Placeable<Vplant_res, Biting_plant> vplant_res{{.dress = dress_plant,
                                                      .wings = kWingPair,
                                                      .play = build_biting_plant,
                                                      .order = ENEMIES,
                                                      .variants = &kPlants,
                                                      .buttons = kWorn}};
const Placeable<Plant_fire_res> plant_fire_res{{.dress = style_sheet<"spr_plant_fire_res">,
                                                .wings = moved(kWingPair, -1, 0),
                                                .parachute = moved(kParachute, 0, 14),
                                                .play = becomes<Plant_fire>(kMiddle),
                                                .order = ENEMIES,
                                                .variants = &kPlants,
                                                .buttons = kWorn}};

// --- The toaster -----------------------------------------------------------------------------

template <Name Day, Name Dark>
void dress_toaster(Instance& placed) {
  placed.sprite = is_sunless() ? spr<Dark> : spr<Day>;
  placed.frame = global.apariencia;
}
const Placeable<Vrask_res> vrask_res{
    {.dress = dress_toaster<"spr_chainvrask_res", "spr_chainvrask_night_res">,
     .play = becomes_bare<Chain_vrask_free>(kMiddle, kMiddle),
     .order = ENEMIES,
     .buttons = WITH_MUSHROOM,
     .grows = {kind<Vrask_b_res>, 0, -kCell}}};
const Placeable<Vrask_b_res> vrask_b_res{
    {.dress = dress_toaster<"spr_chainvrask_b_res", "spr_chainvrask_night_b_res">,
     .footprint = spr<"spr_grid_selected_32x32">,
     .play = becomes_bare<Chain_vrask_free_b>(kCell, kCell),
     .order = ENEMIES,
     .buttons = WITH_MUSHROOM,
     .shrinks = {kind<Vrask_res>, 0, kCell, false}}};

}  // namespace
