#include "bosses/kavra_thudda.h"
#include "bosses/kavra_vorgo.h"
#include "bosses/kavra_vorgojr.h"
#include "bosses/orvo_vorgo.h"
#include "bosses/pelk_vorgo.h"
#include "bosses/tesk_vorgo.h"
#include "bosses/thudda.h"
#include "bosses/vorgojr.h"
#include "editor/placeable.h"

namespace {

constexpr Sprite kBigFrame = spr<"spr_grid_selected_32x32">;
constexpr int kWorn = WITH_WINGS | WITH_PARACHUTE;

const Placeable<Thudda_res> thudda_res{
    {.dress = style_sheet<"spr_thudda_res">,
     .footprint = spr<"spr_grid_selected_thudda">,
     .play = becomes_by_style(becomes<Thudda>(), becomes<Thudda>(), becomes<Thudda>(),
                              becomes<KAVRA_thudda>()),
     .order = ENEMIES,
     .most = 5,
     .takes_key = true}};
const Placeable<Vorgo_res> vorgo_res{
    {.dress = style_sheet<"spr_vorgo_res">,
     .footprint = kBigFrame,
     .play = becomes_by_style(becomes<ORVO_vorgo>(16, 16), becomes<TESK_vorgo>(16, 16),
                              becomes<PELK_vorgo>(16, 16), becomes<KAVRA_vorgo>(16, 16)),
     .order = ENEMIES,
     .most = 3,
     .counted_with = {kind<Vorgojr_res>},
     .takes_key = true}};
const Placeable<Vorgojr_res> vorgojr_res{
    {.dress = style_sheet<"spr_vorgojr_res">,
     .wings = moved(kOneWing, -1, 22),
     .parachute = moved(kParachute, -3, 16),
     .play = becomes_by_style(becomes<Vorgojr>(8), becomes<Vorgojr>(8), becomes<Vorgojr>(8),
                              becomes<KAVRA_vorgojr>(8)),
     .order = ENEMIES,
     .buttons = kWorn,
     .most = 3,
     .counted_with = {kind<Vorgo_res>},
     .takes_key = true}};

}  // namespace
