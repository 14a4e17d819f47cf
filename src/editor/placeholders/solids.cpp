#include "editor/placeable.h"
#include "items/blocks/block_rock.h"
#include "items/blocks/enabledsolid.h"
#include "items/blocks/onoffblock.h"
#include "items/blocks/pswitch.h"
#include "items/blocks/theme_looks.h"
#include "level/gadgets/claw.h"
#include "level/gadgets/clouds.h"
#include "level/gadgets/spring.h"
#include "level/gadgets/spring_land.h"
#include "level/transit/pipebase.h"
#include "mounts/carried/block_pow_hold.h"

// Plain solids and devices.

namespace {

constexpr int kWorn = WITH_WINGS | WITH_PARACHUTE;
constexpr Sprite kBigFrame = spr<"spr_grid_selected_32x32">;

// --- Rock and ice -------------------------------------------------------------------------------

const Placeable<Rock_res, Parent_resource_block> rock_res{
    {.dress = dress_as_rock, .wings = kWingPair, .play = becomes<Block_rock>(), .painted = true}};
const Placeable<Ice_res, Parent_resource_block> ice_res{
    {.dress = [](Instance& placed) { placed.sprite = ice_sprite(); },
     .play = becomes<Block_ice>(),
     .painted = true}};

void dress_pipebase(Instance& placed) {
  placed.sprite = spr<"spr_pipebase_res">;
  placed.frame = pipebase_frame();
}
const Placeable<Pipebase_res> pipebase_res{
    {.dress = dress_pipebase, .footprint = kBigFrame, .play = becomes<Pipebase>(), .order = PIPES}};

// --- What switches change --------------------------------------------------------------------

const Variants kOnOff{{kind<Onoffplatform_res>, kind<Onoffplatform_blue_res>}, &EditSession::onoff};
const Variants kPblocks{{kind<Pblock_res>, kind<Pblock2_res>}, &EditSession::pblock};

const Placeable<Onoffblock_res, Parent_resource_block> onoffblock_res{
    {.dress = style_pictures<"onoffblock_on">, .play = becomes<Onoffblock>()}};

template <Name Thing, int Frame>
PlaceableRow switched(Play play, const Variants& variants) {
  return {.dress =
              [](Instance& placed) {
                style_pictures<Thing>(placed);
                placed.frame = Frame;
              },
          .play = std::move(play),
          .variants = &variants,
          .painted = true};
}
const Placeable<Onoffplatform_res, Parent_resource_block> onoffplatform_res{
    switched<"onoffplatform", 1>(becomes<Onoffplatform>(), kOnOff)};
const Placeable<Onoffplatform_blue_res, Parent_resource_block> onoffplatform_blue_res{
    switched<"onoffplatform_blue", 1>(becomes<Onoffplatform_blue>(), kOnOff)};
// The first is solid while the switch song is silent, the second while it plays.
const Placeable<Pblock_res, Parent_resource_block> pblock_res{
    switched<"pblock", 0>(becomes<Anti_pblock>(), kPblocks)};
const Placeable<Pblock2_res, Parent_resource_block> pblock2_res{
    switched<"pblock", 1>(becomes<Pblock>(), kPblocks)};

// --- Clouds ----------------------------------------------------------------------------------

const Placeable<Nube_res> nube_res{{.dress = dress_as_nube,
                                    .play = becomes<Nube>(),
                                    .unlocked = true,
                                    .spared = PlaceableRow::BY_LIGHT_THINGS,
                                    .clears = false}};

void dress_bouncycloud(Instance& placed) {
  constexpr int kFirst[] = {0, 5, 10, 12};  // of each style
  placed.sprite = spr<"spr_bouncycloud_res">;
  placed.frame = kFirst[global.apariencia] + bouncycloud_look();
}
const Placeable<Bouncycloud_res> bouncycloud_res{{.dress = dress_bouncycloud,
                                                  .footprint = spr<"spr_grid_selected_bouncycloud">,
                                                  .play = becomes<Bouncycloud>(),
                                                  .order = GADGETS}};

// --- Springs, switches and the claw ----------------------------------------------------------

const Variants kSprings{{kind<Spring_res>, kind<Spring_land_res>}, &EditSession::spring, kWorn};
PlaceableRow spring(void (*dress)(Instance&), Play play) {
  return {.dress = dress,
          .wings = kWingPair,
          .play = std::move(play),
          .order = GADGETS,
          .variants = &kSprings,
          .buttons = kWorn};
}
const Placeable<Spring_res> spring_res{spring(style_pictures<"spring">, becomes<Spring>())};
const Placeable<Spring_land_res> spring_land_res{
    spring(style_sheet<"spr_spring_land_res">, becomes<Spring_land>())};

const Placeable<Pow_res> pow_res{
    {.dress = dress_shock_block, .play = becomes<Block_pow_hold>(), .order = GADGETS}};

// Hangs upside down under a ceiling.
class Hanging_switch : public Parent_resource {
  void draw_body(Canvas& canvas) const override {
    const bool hangs = inup == HANGS;
    put(canvas, sprite, frame, 0, hangs ? kCell : 0, {.yscale = hangs ? -1.0 : 1.0});
  }
};
const Placeable<Pswitch_res, Hanging_switch> pswitch_res{{.dress =
                                                              [](Parent_resource& placed) {
                                                                style_pictures<"pswitch">(placed);
                                                                placed.inup =
                                                                    placed.hangs_from_ceiling()
                                                                        ? Parent_resource::HANGS
                                                                        : Parent_resource::STANDS;
                                                              },
                                                          .play = becomes<Pswitch>(),
                                                          .order = GADGETS}};

const Placeable<Claw_res> claw_res{{.dress = style_sheet<"spr_claw_hanging_res">,
                                    .footprint = spr<"spr_grid_selected_claw">,
                                    .play = becomes<Claw>(8, 34),
                                    .order = MACHINES}};

}  // namespace
