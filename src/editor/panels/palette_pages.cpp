/*
 * Lists what the palette offers, page by page, and answers which category a thing belongs to and
 * whether it can be placed. The pages only point to fixed tables, and nothing here changes while
 * the game runs. A thing's position in its table is its place on the ring, so moving an entry
 * moves its card.
 */
#include "editor/panels/palette_pages.h"

#include <algorithm>

#include "core/words/helpers.h"
#include "editor/placeable.h"

namespace {

// Takes up a place on the ring, so the things after it keep theirs.
constexpr Offered kUnknown{kNoKind};  // stands for what is not on offer

const Offered kGround[] = {
    {kind<Ground>},
    kUnknown,
    kUnknown,
    {kind<Tuberia_res>},
    {kind<Pinchos_res>},
    {kind<Mushroom_platform_res>},
    {kind<Semisolid_platform1>},
    {kind<Puente_res>},
};
const Offered kBlocks[] = {
    {kind<Block_res>}, {kind<Qblock_res>},    {kind<Rock_res>}, {kind<Block_hidden_res>},
    {kind<Donut_res>}, {kind<Noteblock_res>}, {kind<Nube_res>}, {kind<Ice_res>},
};
const Offered kItems[] = {
    {kind<Coin_res>},       {kind<Coin10_res>}, {kind<Pink_coin_res>}, {kind<Mushroom_res>},
    {kind<Fireflower_res>}, {kind<Cap_res>},    {kind<Frogsuit_res>},  {kind<Star_res>},
    {kind<Oneup_res>},      {kind<Egg_res>},
};
const Offered kWalkers[] = {
    {kind<Dulm_res>},  {kind<Quelo_res>},   {kind<Hubbetbeetle_res>}, kUnknown,
    {kind<Spiny_res>}, {kind<Calamar_res>}, {kind<Gillig_res>},
};
const Offered kBiters[] = {
    {kind<Vplant_res>}, {kind<Muncher_res>},    {kind<Granth_res>}, {kind<Digwen_res>},
    {kind<Topero_res>}, {kind<Hammergrun_res>}, {kind<Vrask_res>},  {kind<Spike_res>},
};
const Offered kHaunters[] = {
    {kind<Crawlum_res>},   {kind<Espectro_res>}, {kind<Flarn_res>},
    {kind<Pyrrot_res>},    {kind<Ossel_res>},    kUnknown,
    {kind<Magiquelo_res>}, {kind<Cactorre_res>},
};
const Offered kBosses[] = {
    {kind<Vorgo_res>},    {kind<Vorgojr_res>}, {kind<Thudda_res>}, {kind<Mechaquelo_res>},
    {kind<Angrysun_res>}, {kind<Cumbel_res>},  {kind<Clown_res>},
};
// Four things for a ring of seven: the palette draws the other three places bare.
const Offered kHeavies[] = {
    {kind<Cralk_res>}, {kind<Brunter_res>}, {kind<Rocangrejo_res>}, {kind<Sledgegrun_res>}};
// Nothing but unknowns: the ring is full all the same, and the palette writes its notice above it.
constexpr Offered kStrangers[] = {kUnknown, kUnknown, kUnknown, kUnknown,
                                  kUnknown, kUnknown, kUnknown};
const Offered kShooters[] = {
    {kind<Soplete_res>},     {kind<Bullezorb_base_res>}, {kind<Zorbgiga_res>},   {kind<Cannon_res>},
    {kind<Mini_icicle_res>}, {kind<Torbellino_res>},     {kind<Checkpoint_res>},
};
const Offered kWays[] = {
    {kind<Key_res>}, {kind<Door_res>},   {kind<Pblock_res>}, {kind<Pswitch_res>},
    {kind<Pow_res>}, {kind<Spring_res>}, {kind<Vine_res>},   {kind<Arrow_res>},
};
const Offered kLifts[] = {
    {kind<Platform_res>}, {kind<Lava_lift_res>}, kUnknown,         {kind<Grinder_res>},
    {kind<Bumper_res>},   {kind<Skewer_res>},    {kind<Claw_res>},
};
const Offered kSwitches[] = {
    {kind<Onoffblock_res>},
    {kind<Onoffplatform_res>},
    kUnknown,
    {kind<Firebar_res>},
    {kind<Oneway_res>},
    kUnknown,
    kUnknown,
};
const Offered kClouds[] = {{kind<Bouncycloud_res>}, {kind<Pipebase_res>}};

// The number of places has to be at least the length of the table and one of the rings that the
// palette knows: 7, 8 or 10. Keep kPages in step with this list: an entry too many doesn't
// compile, while one too few leaves a page with no places. Pages of one category stand side by
// side, so the chapter sound comes only at its borders.
constexpr Page kAll[kPages] = {
    {LAND_AND_BLOCKS, 8, kGround},
    {LAND_AND_BLOCKS, 8, kBlocks},
    {THINGS_TO_TAKE, 10, kItems},
    {FOES, 7, kWalkers},
    {FOES, 8, kBiters},
    {FOES, 8, kHaunters},
    {FOES, 7, kBosses},
    {FOES, 7, kHeavies},
    {FOES, 7, kStrangers},
    {DEVICES, 7, kShooters},
    {DEVICES, 8, kWays},
    {DEVICES, 7, kLifts},
    {DEVICES, 7, kSwitches},
    {DEVICES, 7, kClouds},
};

bool is_family_of(KindId offered, KindId placeholder) {
  // Two kNoKind are equal but make no family; otherwise a search for kNoKind would end at the
  // first unknown.
  if (offered == placeholder) return offered != kNoKind;
  const PlaceableRow* row = placeable(offered);
  // Not the offered kind itself, so it may still be one of the variants listed in that kind's row.
  return row != nullptr && row->variants != nullptr &&
         std::ranges::count(row->variants->kinds, placeholder) > 0;
}

}  // namespace

// The number must be from 0 to kPages - 1; the palette clamps the wheel and stops its arrows to
// stay within that.
const Page& palette_page(int number) { return kAll[number]; }

Category category_of(KindId placeholder) {
  for (const Page& page : kAll)
    for (const Offered& thing : page.things)
      if (is_family_of(thing.kind, placeholder)) return page.category;
  // What no page offers, kNoKind included, counts as land and blocks, so the caller always gets a
  // category.
  return LAND_AND_BLOCKS;
}

// More than a question: a no also plays a sound and may put up a toast, so ask it only in answer
// to the player.
bool can_place(KindId placeholder) {
  if (placeable(placeholder) != nullptr) return true;
  refuse_card("Esto todavía no se puede colocar");
  return false;
}

void refuse_card(const char* why) {
  snd<"snd_wrong">.restart();
  // Whichever toast is up stays, even one about something else; only the sound repeats.
  if (!exists<Toast>()) toast(kToastError, why);
}
