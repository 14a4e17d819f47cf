#include <string_view>

#include "core/words/pickers.h"
#include "core/words/styles.h"

namespace {

using ByTheme = std::array<Sprite, Theme::kNames.size()>;
using Looks = std::array<std::array<ByTheme, 2>, 4>;  // by style, by day and by night

template <Name Start, Name... Ends>
constexpr ByTheme named = {spr<joined<Start, Ends>()>...};
// spr_<STYLE>_<thing>_<theme>, without the style's name in Pelk.
template <Name Thing, Name... Themes>
constexpr ByTheme looks = named<joined<"spr_", Thing, "_">(), Themes...>;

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

constexpr Looks kGrounds = {{
    {looks<"ORVO_tiles", "ground", "underground", "castle", "underwater", "ghost", "airship", "sky", "forest", "snow", "desert", "fall", "beach">,
     looks<"ORVO_tiles", "ground", "underground", "castle", "underwater", "ghost", "airship_night", "sky", "forest", "snow_night", "desert", "fall", "beach">},
    {looks<"TESK_tiles", "ground", "underground", "castle", "underwater", "ghost", "airship", "sky", "forest", "snow", "desert", "fall", "beach">,
     looks<"TESK_tiles", "ground_night", "underground", "castle_night", "underwater_night", "ghost", "airship_night", "sky", "forest", "snow_night", "desert_night", "fall_night", "beach_night">},
    {looks<"tiles", "ground", "underground", "castle", "underwater", "ghost", "airship", "sky", "forest", "snow", "desert", "fall", "beach">,
     looks<"tiles", "ground", "underground", "castle", "underwater_night", "ghost", "airship", "sky", "forest", "snow_night", "desert", "fall", "beach">},
    {looks<"KAVRA_tiles", "ground", "underground", "castle", "underwater", "ghost", "airship", "sky", "forest", "snow", "desert", "fall", "beach">,
     looks<"KAVRA_tiles", "ground_night", "underground", "castle", "underwater_night", "ghost", "airship_night", "sky_night", "forest_night", "snow_night", "desert_night", "fall_night", "beach_night">},
}};

constexpr Looks kBridges = {{
    {named<"spr_ORVO_puente", "", "_night", "_dark", "", "_ghost", "_dark", "", "", "_snow", "", "", "">,
     named<"spr_ORVO_puente", "", "_night", "_dark", "", "_ghost", "_dark", "", "", "_snow_night", "", "", "">},
    {named<"spr_TESK_puente", "", "_night", "_dark", "", "_night", "", "", "", "_snow", "", "", "">,
     named<"spr_TESK_puente", "_night", "_night", "_dark", "_night", "_night", "_night", "_night", "_night", "_snow_night", "_night", "_night", "_night">},
    {named<"spr_puente", "", "_night", "_night", "_night", "_night", "_night", "", "", "_snow", "", "", "">,
     named<"spr_puente", "", "_night", "_night", "_night", "_night", "_night", "", "", "_snow_night", "", "", "">},
    {looks<"KAVRA_puente", "overworld", "underground", "castle", "underwater", "underground", "airship", "overworld", "forest", "snow", "overworld", "overworld", "beach">,
     looks<"KAVRA_puente", "overworld_night", "underground", "castle", "underwater_night", "underground", "airship_night", "overworld_night", "forest_night", "snow_night", "overworld_night", "overworld_night", "beach">},
}};
// clang-format on

Sprite now(const Looks& looks) {
  return looks[global.apariencia][global.modo_noche]
              [static_cast<std::size_t>(global.bg_level.number())];
}

template <Name Thing>
constexpr std::array<std::array<Sprite, 4>, 2> by_day_and_night = {
    styled<Thing>, styled<joined<Thing, "_night">()>};
constexpr std::array<std::array<Sprite, 4>, 2> kDecorations[] = {
    by_day_and_night<"decoracion_1">, by_day_and_night<"decoracion_2">,
    by_day_and_night<"decoracion_3">, by_day_and_night<"decoracion_4">};
constexpr int kDecorationFrames[] = {0, 1, 9, 2, 7, 8, 5, 6, 4, 3, 10, 11};  // by theme

constexpr Colour kMoonlight = rgb(0xa4b0e8);
constexpr Colour kOnPaper = rgb(0x7888cc);  // on the large pale sheets that hang in Tesk

constexpr Sprite kPinkCoins[] = {
    spr<"spr_pink_coins1">, spr<"spr_pink_coins2">, spr<"spr_pink_coins3">, spr<"spr_pink_coins4">,
    spr<"spr_pink_coins5">, spr<"spr_pink_coins6">, spr<"spr_pink_coins7">, spr<"spr_pink_coins8">,
    spr<"spr_pink_coins9">, spr<"spr_pink_coins10">};
constexpr int kUsualCoins = 5;

}  // namespace

Sprite semisolid_platform_sprite(int colour) { return now(kSemisolids[colour]); }
Sprite mushroom_platform_sprite(int colour) { return now(kMushrooms[colour]); }

Sprite bridge_sprite() { return now(kBridges); }

Colour night_light(Sprite shown) {
  const std::string_view name = shown.name();
  const bool painted = name.ends_with("_night") || name.ends_with("_dark");
  if (painted || !global.modo_noche) return kWhite;
  return name.starts_with("spr_TESK_semisolid") ? kOnPaper : kMoonlight;
}

PipeLook pipe_look() {
  if (global.apariencia == TESK && is_sunless())
    return {spr<"spr_TESK_tuberia_dark">, spr<"spr_TESK_tuberia_part_dark">};
  return {in_style<"tuberia">(), in_style<"tuberia_part">()};
}
int pipebase_frame() {
  constexpr int kTeskDay = 1, kTeskNight = 2, kTeskCastle = 3, kTeskIce = 4;
  const Theme theme = global.bg_level;
  const int tesk = theme == "castle"                            ? kTeskCastle
                   : theme == "underground" || theme == "ghost" ? kTeskNight
                   : !global.modo_noche                         ? kTeskDay
                   : theme == "snow"                            ? kTeskIce
                                                                : kTeskNight;
  return by_style(0, tesk, 5, 6);
}

Sprite tiles_ground() { return now(kGrounds); }

Still decoration_look(int number) {
  if (global.apariencia == KAVRA && global.bg_level == "beach")
    return {global.modo_noche ? spr<"spr_KAVRA_decoracion_beach_night">
                              : spr<"spr_KAVRA_decoracion_beach">,
            number - 1};
  return {kDecorations[number - 1][global.modo_noche][global.apariencia],
          kDecorationFrames[global.bg_level.number()]};
}

Sprite pink_coins_sprite() {
  const int total = global.pink_coins_total;
  return kPinkCoins[(total >= 1 && total <= 10 ? total : kUsualCoins) - 1];
}
