#include "core/pickers.h"
#include "core/styles.h"

namespace {

using ByTheme = std::array<Sprite, Theme::kNames.size()>;
using Looks = std::array<std::array<ByTheme, 2>, 4>;  // by style, by day and by night

// spr_<STYLE>_<thing>_<theme>, without the style's name in Pelk.
template <Name Thing, Name... Themes>
constexpr ByTheme looks = {spr<joined<"spr_", Thing, "_", Themes>()>...};

// clang-format off
// The themes stand in the order of Theme::kNames:
//   ground, underground, castle, underwater, ghost, airship, sky, forest, snow, desert, fall, beach

// The colours differ in a few Orvo and Pelk themes.
template <Name Thing, Name OrvoSky, Name OrvoForest, Name OrvoWaterNight, Name OrvoShipNight, Name PelkSky>
constexpr Looks semisolid = {{
    {looks<joined<"ORVO_", Thing>(), "ground", "underground", "castle", "underwater", "ghost", "airship", OrvoSky, OrvoForest, "snow", "desert", "fall", "beach">,
     looks<joined<"ORVO_", Thing>(), "ground", "underground", "castle", OrvoWaterNight, "ghost", OrvoShipNight, OrvoSky, OrvoForest, "snow_night", "desert", "fall", "beach">},
    {looks<joined<"TESK_", Thing>(), "ground", "underground", "castle", "underwater", "ghost", "airship", "sky", "forest", "snow", "desert", "fall", "beach">,
     looks<joined<"TESK_", Thing>(), "ground", "underground", "castle", "underwater", "ghost", "airship", "sky", "forest", "snow_night", "desert", "fall", "beach_night">},
    {looks<Thing, "ground", "underground", "castle", "underwater", "ghost", "airship", PelkSky, "forest", "snow", "desert", "fall", "beach">,
     looks<Thing, "ground", "underground", "castle", "underwater", "ghost", "airship", PelkSky, "forest", "snow_night", "desert", "fall", "beach">},
    {looks<joined<"KAVRA_", Thing>(), "ground", "underground", "castle", "underwater", "ghost", "airship", "sky", "forest", "snow", "desert", "fall", "beach">,
     looks<joined<"KAVRA_", Thing>(), "ground_night", "underground", "castle", "underwater", "ghost", "airship_night", "sky", "forest", "snow_night", "desert_night", "fall_night", "beach_night">},
}};
constexpr Looks kSemisolids[] = {
    semisolid<"semisolid1", "ground", "underwater", "underwater", "airship", "ground">,
    semisolid<"semisolid2", "sky", "forest", "underwater_night", "airship_night", "sky">,
    semisolid<"semisolid3", "sky", "forest", "underwater", "airship", "sky">,
};

template <Name Thing>
constexpr Looks mushroom = {{
    {looks<joined<"ORVO_", Thing>(), "ground", "underground", "underground", "underwater", "underground", "airship", "ground", "ground", "snow", "ground", "ground", "underwater">,
     looks<joined<"ORVO_", Thing>(), "ground", "underground", "underground", "underwater", "underground", "airship", "ground", "ground", "snow_night", "ground", "ground", "underwater">},
    {looks<joined<"TESK_", Thing>(), "ground", "underground", "castle", "underwater", "underground", "airship", "ground", "ground", "snow", "ground", "ground", "underwater">,
     looks<joined<"TESK_", Thing>(), "underground", "underground", "castle", "underwater", "underground", "airship", "underground", "underground", "snow_night", "underground", "underground", "underwater">},
    {looks<Thing, "ground", "ground", "ground", "underwater", "ground", "airship", "ground", "ground", "snow", "ground", "ground", "underwater">,
     looks<Thing, "ground", "ground", "ground", "underwater", "ground", "airship", "ground", "ground", "snow_night", "ground", "ground", "underwater">},
    {looks<joined<"KAVRA_", Thing>(), "ground", "underground", "castle", "underwater", "ghost", "airship", "ground", "ground", "snow", "desert", "ground", "underwater">,
     looks<joined<"KAVRA_", Thing>(), "ground_night", "underground", "castle", "underwater_night", "ghost", "airship_night", "ground_night", "ground_night", "snow_night", "ground_night", "ground_night", "underwater_night">},
}};
constexpr Looks kMushrooms[] = {mushroom<"mushroom1">, mushroom<"mushroom2">, mushroom<"mushroom3">};
// clang-format on

Sprite now(const Looks& looks) {
  return looks[global.apariencia][global.modo_noche]
              [static_cast<std::size_t>(global.bg_level.number())];
}

constexpr Sprite kPinkCoins[] = {
    spr<"spr_pink_coins1">, spr<"spr_pink_coins2">, spr<"spr_pink_coins3">, spr<"spr_pink_coins4">,
    spr<"spr_pink_coins5">, spr<"spr_pink_coins6">, spr<"spr_pink_coins7">, spr<"spr_pink_coins8">,
    spr<"spr_pink_coins9">, spr<"spr_pink_coins10">};
constexpr int kUsualCoins = 5;

}  // namespace

Sprite semisolid_platform_sprite(int colour) { return now(kSemisolids[colour]); }
Sprite mushroom_platform_sprite(int colour) { return now(kMushrooms[colour]); }

Sprite pink_coins_sprite() {
  const int total = global.pink_coins_total;
  return kPinkCoins[(total >= 1 && total <= 10 ? total : kUsualCoins) - 1];
}
