#include "editor/placeable.h"
#include "editor/placeholders/holder.h"
#include "hazards/cumbel.h"
#include "hazards/muncher.h"
#include "hazards/pinchos.h"

// What hurts whoever touches it.

namespace {

const Placeable<Pinchos_res, Parent_resource_block> pinchos_res{
    {.dress = [](Instance& placed) { placed.sprite = spikes_sprite(); },
     .play = becomes<Pinchos>(),
     .painted = true}};

// --- Munchers --------------------------------------------------------------------------------

constexpr int kButtons = WITH_WINGS | WITH_PARACHUTE | WITH_MUSHROOM;
constexpr int kSunlessBig = 4;  // frames: one for each style, then the dark ones

void dress_muncher(Instance& placed) {
  placed.sprite = is_sunless() ? spr<"spr_muncher_night_res"> : spr<"spr_muncher_res">;
  placed.frame = global.apariencia;
}
const Placeable<Muncher_res> muncher_res{{.dress = dress_muncher,
                                          .wings = kWingPair,
                                          .play = becomes<Muncher>(8),
                                          .order = ENEMIES,
                                          .buttons = kButtons,
                                          .grows = {kind<Muncher_b_res>, kCell, 0}}};

void dress_big_muncher(Instance& placed) {
  placed.sprite = spr<"spr_muncher_b_res">;
  placed.frame = global.apariencia + (is_sunless() ? kSunlessBig : 0);
}
const Placeable<Muncher_b_res> muncher_b_res{{.dress = dress_big_muncher,
                                              .footprint = spr<"spr_grid_selected_thudda">,
                                              .wings = moved(kLargePair, 0, 8),
                                              .parachute = moved(kParachute, -8, 32),
                                              .play = becomes<Muncher_b>(0, -16),
                                              .order = ENEMIES,
                                              .buttons = kButtons,
                                              .shrinks = {kind<Muncher_res>, -kCell, 0}}};

// --- The thrower on its mixer -----------------------------------------------------------------

// It throws what is dropped on it.
class Thrower : public Holder<Parent_resource> {
 protected:
  Kinds contents() const override {
    return kinds<Mushroom_res, Fireflower_res, Superflower_res, Hen_mushroom_res, Cap_res,
                 Oneup_res, Star_res, Egg_res, Egg_red_res, Hubbet_shell_res, Spiny_shell_res,
                 Coin_res, Frogsuit_res, Spring_res, Pswitch_res, Pow_res, Quelo_res, Quelo_red_res,
                 Hubbetbeetle_res, Gillig_res, Gillig2_res, Dulm_res, Snib_res, Pyrrot_res,
                 Pyrrot_ready_res, Hammergrun_res, Digwen_res, Vplant_res, Plant_fire_res,
                 Ossel_res, Flarn_res>;
  }
  double mark_below() const override { return kCell; }
  void draw_body(Canvas& canvas) const override {
    put(canvas, in_style<"cloud_cumbel">(), 0, kCell / 2.0, kCell);
    Holder::draw_body(canvas);
  }
};
Instance* build_thrower(const Parent_resource& placed) {
  auto& live = static_cast<Cumbel&>(*becomes<Cumbel>(kCell / 2.0, kCell)(placed));
  live.sprout = placed.sprout;
  return &live;
}
const Placeable<Cumbel_res, Thrower> cumbel_res{{.dress = style_sheet<"spr_cumbel_res">,
                                                 .footprint = spr<"spr_grid_selected_icicle">,
                                                 .wings = moved(kWingPair, 0, -8),
                                                 .play = build_thrower,
                                                 .order = ENEMIES,
                                                 .buttons = WITH_WINGS}};

}  // namespace
