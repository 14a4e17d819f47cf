#include "core/words/pickers.h"
#include "editor/placeable.h"
#include "items/blocks/icecoin.h"
#include "items/blocks/theme_looks.h"
#include "items/pickups/coin.h"
#include "items/pickups/flier.h"
#include "items/pickups/flower.h"
#include "items/pickups/hopper.h"
#include "items/pickups/key.h"
#include "items/pickups/megamushroom.h"
#include "items/pickups/mushroom.h"
#include "items/pickups/oneup.h"
#include "items/pickups/pink_coin.h"
#include "items/pickups/suit.h"

// Coins and what the hero collects.

namespace {

constexpr int kWorn = WITH_WINGS | WITH_PARACHUTE;
constexpr Sprite kBigFrame = spr<"spr_grid_selected_32x32">;

// --- Coins -----------------------------------------------------------------------------------

const Variants kCoins{{kind<Coin_res>, kind<Icecoin_res>}, &EditSession::icecoin};
const Variants kBigCoins{{kind<Coin10_res>, kind<Coin30_res>, kind<Coin50_res>},
                         &EditSession::coin10,
                         0,
                         Variants::ALL_CARDS};

const Placeable<Coin_res> coin_res{
    {.dress = [](Instance& placed) { placed.sprite = coin_sprite(); },
     .wings = behind(kWingPair),
     .play = becomes<Coin>(),
     .variants = &kCoins,
     .buttons = kWorn}};
const Placeable<Icecoin_res> icecoin_res{
    {.dress = [](Instance& placed) { placed.sprite = ice_coin_sprite(); },
     .play = becomes<Icecoin>(),
     .variants = &kCoins}};

template <class Live, int Worth>
PlaceableRow big_coin() {
  return {.dress = [](Instance& placed) { placed.sprite = coin_sprite(Worth); },
          .footprint = kBigFrame,
          .play = becomes<Live>(),
          .variants = &kBigCoins};
}
const Placeable<Coin10_res> coin10_res{big_coin<Coin10, 10>()};
const Placeable<Coin30_res> coin30_res{big_coin<Coin30, 30>()};
const Placeable<Coin50_res> coin50_res{big_coin<Coin50, 50>()};

const Placeable<Pink_coin_res> pink_coin_res{{.dress = style_pictures<"pink_coin">,
                                              .play = becomes<Pink_coin>(),
                                              .most = 5,
                                              .all_are_read = true}};
const Placeable<Key_res> key_res{
    {.dress = style_pictures<"key">, .play = becomes<Key>(), .order = GADGETS}};

// --- What makes him larger, or more of him ---------------------------------------------------

PlaceableRow item(void (*dress)(Instance&), Play play) {
  return {.dress = dress,
          .wings = behind(kWingPair),
          .play = std::move(play),
          .order = ITEMS,
          .buttons = kWorn};
}
void dress_oneup(Instance& placed) {
  if (spoils_items())
    style_sheet<"spr_rotten_b">(placed);
  else
    style_pictures<"1up">(placed);
}
const Placeable<Oneup_res> oneup_res{item(dress_oneup, becomes<Oneup>())};
const Placeable<Mushroom_res> mushroom_res{item(style_pictures<"mushroom">, becomes<Mushroom>())};
const Placeable<Star_res> star_res{item(style_sheet<"spr_star_res">, becomes<Star>())};

// --- His forms -------------------------------------------------------------------------------

template <Name Orvo, Name Tesk, Name Pelk, Name Kavra>
void dress_powerup(Parent_resource& placed) {
  placed.sprite = by_style(spr<Orvo>, spr<Tesk>, spr<Pelk>, spr<Kavra>);
  placed.frame = placed.progresivo;
}

const Variants kFlowers{
    {kind<Fireflower_res>, kind<Superflower_res>}, nullptr, WITH_WINGS, Variants::NO_CARD};
const Variants kSuits{{kind<Frogsuit_res>, kind<Hen_mushroom_res>},
                      &EditSession::hen_mushroom,
                      kWorn | WITH_MUSHROOM};

PlaceableRow powerup(void (*dress)(Parent_resource&), Play play, const Variants* variants) {
  return {.dress = dress,
          .wings = behind(kWingPair),
          .play = std::move(play),
          .order = ITEMS,
          .variants = variants,
          .buttons = kWorn | WITH_MUSHROOM};
}

// Only Orvo has two flowers.
class Flower : public Parent_resource {
  Properties properties() const override {
    Properties shown = Parent_resource::properties();
    if (global.apariencia != ORVO) shown.icons.clear();
    return shown;
  }
};
const Placeable<Fireflower_res, Flower> fireflower_res{
    powerup(dress_powerup<"spr_ORVO_fireflower_res", "spr_TESK_fireflower_res",
                          "spr_fireflower_res", "spr_KAVRA_fireflower_res">,
            becomes<Fireflower>(), &kFlowers)};
const Placeable<Superflower_res, Flower> superflower_res{
    powerup(dress_powerup<"spr_ORVO_superflower_res", "spr_TESK_fireflower_res",
                          "spr_fireflower_res", "spr_KAVRA_fireflower_res">,
            becomes_by_style(becomes<Superflower>(), becomes<Fireflower>(), becomes<Fireflower>(),
                             becomes<Fireflower>()),
            &kFlowers)};

const Placeable<Frogsuit_res> frogsuit_res{
    powerup(dress_powerup<"spr_ORVO_kest_res", "spr_frogsuit", "spr_pballon_res",
                          "spr_KAVRA_superacorn_res">,
            becomes_by_style(becomes<Kest>(), becomes<Frogsuit>(), becomes<Pballon>(),
                             becomes<Superarcon>()),
            &kSuits)};
const Placeable<Hen_mushroom_res> hen_mushroom_res{
    powerup(dress_powerup<"spr_ORVO_hen_mushroom", "spr_TESK_hammersuit_res", "spr_pballon_res",
                          "spr_KAVRA_penguin_suit_res">,
            becomes_by_style(becomes<Hen_mushroom>(), becomes<Hammersuit>(), becomes<Pballon>(),
                             becomes<Penguin_suit>()),
            &kSuits)};

void dress_cap(Parent_resource& placed) {
  dress_powerup<"spr_ORVO_megamushroom_res", "spr_TESK_leaf_res", "spr_cap_res",
                "spr_KAVRA_girocap_res">(placed);
  const bool giant = global.apariencia == ORVO;
  placed.frame_around(giant ? spr<"spr_grid_selected_thudda"> : spr<"spr_grid_selected_16x16">);
  placed.w_sprite = behind(giant ? kLargePair : kWingPair);
  placed.p_sprite = giant ? moved(kParachute, -8, 32) : kParachute;
}
const Placeable<Cap_res> cap_res{
    powerup(dress_cap,
            becomes_by_style(becomes<Megamushroom>(), becomes<Cap>(), becomes<Cap>(),
                             becomes<Propellershroom>()),
            nullptr)};

}  // namespace
