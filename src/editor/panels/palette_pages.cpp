#include "editor/panels/palette_pages.h"

#include <algorithm>

#include "core/words/helpers.h"
#include "editor/placeable.h"

namespace {

template <class T>
constexpr Offered offer{kind<T>};
constexpr Offered unknown(int icon) { return {kNoKind, icon}; }

constexpr Offered kGround[] = {
    offer<Ground>,
    unknown(195),
    unknown(195),
    offer<Tuberia_res>,
    offer<Pinchos_res>,
    offer<Mushroom_platform_res>,
    offer<Semisolid_platform1>,
    offer<Puente_res>,
};
constexpr Offered kBlocks[] = {
    offer<Block_res>, offer<Qblock_res>,    offer<Rock_res>, offer<Block_hidden_res>,
    offer<Donut_res>, offer<Noteblock_res>, offer<Nube_res>, offer<Ice_res>,
};
constexpr Offered kItems[] = {
    offer<Coin_res>,       offer<Coin10_res>, offer<Pink_coin_res>, offer<Mushroom_res>,
    offer<Fireflower_res>, offer<Cap_res>,    offer<Frogsuit_res>,  offer<Star_res>,
    offer<Oneup_res>,      offer<Egg_res>,
};
constexpr Offered kWalkers[] = {
    offer<Dulm_res>,  offer<Quelo_res>,   offer<Hubbetbeetle_res>, unknown(125),
    offer<Spiny_res>, offer<Calamar_res>, offer<Gillig_res>,
};
constexpr Offered kBiters[] = {
    offer<Vplant_res>, offer<Muncher_res>,    offer<Granth_res>, offer<Digwen_res>,
    offer<Topero_res>, offer<Hammergrun_res>, offer<Vrask_res>,  offer<Spike_res>,
};
constexpr Offered kHaunters[] = {
    offer<Crawlum_res>, offer<Espectro_res>, offer<Flarn_res>,     offer<Pyrrot_res>,
    offer<Ossel_res>,   unknown(58),         offer<Magiquelo_res>, offer<Cactorre_res>,
};
constexpr Offered kBosses[] = {
    offer<Vorgo_res>,    offer<Vorgojr_res>, offer<Thudda_res>, offer<Mechaquelo_res>,
    offer<Angrysun_res>, offer<Cumbel_res>,  offer<Clown_res>,
};
constexpr Offered kHeavies[] = {offer<Cralk_res>, offer<Brunter_res>, offer<Rocangrejo_res>,
                                offer<Sledgegrun_res>};
constexpr Offered kStrangers[] = {unknown(188), unknown(189), unknown(194), unknown(190),
                                  unknown(193), unknown(192), unknown(191)};
constexpr Offered kShooters[] = {
    offer<Soplete_res>,     offer<Bullezorb_base_res>, offer<Zorbgiga_res>,   offer<Cannon_res>,
    offer<Mini_icicle_res>, offer<Torbellino_res>,     offer<Checkpoint_res>,
};
constexpr Offered kWays[] = {
    offer<Key_res>, offer<Door_res>,   offer<Pblock_res>, offer<Pswitch_res>,
    offer<Pow_res>, offer<Spring_res>, offer<Vine_res>,   offer<Arrow_res>,
};
constexpr Offered kLifts[] = {
    offer<Platform_res>, offer<Lava_lift_res>, unknown(170),    offer<Grinder_res>,
    offer<Bumper_res>,   offer<Skewer_res>,    offer<Claw_res>,
};
constexpr Offered kSwitches[] = {
    offer<Onoffblock_res>, offer<Onoffplatform_res>, unknown(171),
    offer<Firebar_res>,    offer<Oneway_res>,        unknown(42),
    unknown(173),
};
constexpr Offered kClouds[] = {offer<Bouncycloud_res>, offer<Pipebase_res>};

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
  if (offered == placeholder) return offered != kNoKind;
  const PlaceableRow* row = placeable(offered);
  return row != nullptr && row->variants != nullptr &&
         std::ranges::count(row->variants->kinds, placeholder) > 0;
}

}  // namespace

const Page& palette_page(int number) { return kAll[number]; }

Category category_of(KindId placeholder) {
  for (const Page& page : kAll)
    for (const Offered& thing : page.things)
      if (is_family_of(thing.kind, placeholder)) return page.category;
  return LAND_AND_BLOCKS;
}

bool can_place(KindId placeholder) {
  if (placeable(placeholder) != nullptr) return true;
  snd<"snd_wrong">.restart();
  toast(kToastError, "Esto todavía no se puede colocar");
  return false;
}
