#include "editor/placeable.h"
#include "enemies/regular/brunter.h"
#include "enemies/regular/hammergrun.h"
#include "enemies/regular/sledgegrun.h"

// The brothers with their trades, the heavy one, and the one that charges.

namespace {

constexpr double kMiddle = 8;  // of a cell
constexpr int kWorn = WITH_WINGS | WITH_PARACHUTE;

const Variants kBrothers{
    {kind<Hammergrun_res>, kind<Firegrun_res>, kind<Icegrun_res>, kind<Boomeranggrun_res>},
    &EditSession::brothers,
    WITH_WINGS};

template <Name Sheet, class Live>
PlaceableRow brother() {
  return {.dress = style_sheet<Sheet>,
          .wings = moved(kOneWing, 1, 22),
          .parachute = moved(kParachute, -3, 16),
          .play = becomes<Live>(kMiddle),
          .order = ENEMIES,
          .variants = &kBrothers,
          .buttons = WITH_WINGS};
}
const Placeable<Hammergrun_res> hammergrun_res{brother<"spr_hammergrun_res", Hammergrun>()};
const Placeable<Firegrun_res> firegrun_res{brother<"spr_firegrun_res", Firegrun>()};
const Placeable<Icegrun_res> icegrun_res{brother<"spr_icegrun_res", Icegrun>()};
const Placeable<Boomeranggrun_res> boomeranggrun_res{
    brother<"spr_boomeranggrun_res", Boomeranggrun>()};

const Placeable<Sledgegrun_res> sledgegrun_res{
    {.dress = style_sheet<"spr_sledgegrun_res">,
     .footprint = spr<"spr_grid_selected_16x32">,
     .wings = moved(kOneWing, -3, 28),
     .parachute = moved(kParachute, 0, 27),
     .play = becomes<Sledgegrun>(kMiddle),
     .order = ENEMIES,
     .buttons = kWorn | WITH_MUSHROOM,
     .shrinks = {.kind = kind<Hammergrun_res>, .sheds = false}}};

// In Kavra the heavy brother takes its place.
const Placeable<Brunter_res> brunter_res{
    {.dress = style_sheet<"spr_brunter_res">,
     .footprint = spr<"spr_grid_selected_thudda">,
     .wings = moved(kOneWing, -2, 24),
     .parachute = moved(kParachute, -3, 16),
     .play = becomes_by_style(becomes<Brunter>(), becomes<Brunter>(), becomes<Brunter>(),
                              becomes<Sledgegrun>()),
     .order = ENEMIES}};

}  // namespace
