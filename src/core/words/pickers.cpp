#include "core/words/pickers.h"

#include <span>

#include "core/words/global.h"

namespace {

// --- How the pictures are called ---------------------------------------------------------------
// bg_<STYLE>_<theme>, at night bg_<STYLE>_<theme>_night. Further images of an animation, or of the
// layers before the first, end in _2, _3 and so on. They repeat across and are as high as a level.

template <Name... Things>
constexpr std::array<Sprite, sizeof...(Things)> images = {spr<joined<"bg_", Things>()>...};

consteval Name<3> ending(std::size_t number) {
  const char text[] = {'_', static_cast<char>('0' + number), 0};
  return Name(text);
}
template <Name Thing, std::size_t... Further>
constexpr auto row_of(std::index_sequence<Further...>) {
  return images<Thing, joined<Thing, ending(Further + 2)>()...>;
}
template <Name Thing, std::size_t Count>
constexpr auto row = row_of<Thing>(std::make_index_sequence<Count - 1>());
template <Name Thing>  // there and back
constexpr auto pulse =
    images<Thing, joined<Thing, "_2">(), joined<Thing, "_3">(), joined<Thing, "_2">()>;

// --- The backdrops -----------------------------------------------------------------------------

using ByTheme = std::array<Sprite, Theme::kNames.size()>;

// clang-format off
// By style, by day and by night. The themes stand in the order of Theme::kNames:
//   ground, underground, castle, underwater, ghost, airship,
//   sky, forest, snow, desert, fall, beach
constexpr ByTheme kBackdrops[4][2] = {
    {images<"ORVO_ground", "ORVO_underground", "ORVO_underground", "ORVO_underwater", "ORVO_underground", "ORVO_sky",
            "ORVO_sky", "ORVO_forest", "ORVO_snow", "ORVO_desert", "ORVO_fall", "ORVO_beach">,
     images<"ORVO_night", "ORVO_night", "ORVO_night", "ORVO_underwater_night", "ORVO_ghost_night", "ORVO_night",
            "ORVO_night", "ORVO_night", "ORVO_snow_night", "ORVO_night", "ORVO_night", "ORVO_night">},
    {images<"TESK_ground", "TESK_underground", "TESK_castle", "TESK_underwater", "ORVO_underground", "TESK_sky",
            "TESK_sky", "TESK_forest", "TESK_snow", "TESK_desert", "TESK_fall", "TESK_beach">,
     images<"TESK_night", "TESK_night", "TESK_night", "TESK_underwater_night", "ORVO_ghost_night", "TESK_night",
            "TESK_night", "TESK_night", "TESK_snow_night", "TESK_night", "TESK_night", "TESK_night">},
    {images<"PELK_ground", "PELK_underground", "PELK_castle", "PELK_underwater", "PELK_ghost", "PELK_airship",
            "PELK_sky", "PELK_forest", "PELK_snow", "PELK_desert", "PELK_fall", "PELK_beach">,
     images<"PELK_night", "PELK_night", "PELK_night", "PELK_underwater_night", "PELK_ghost_night", "PELK_airship_night",
            "PELK_night", "PELK_night", "PELK_night", "PELK_night", "PELK_night", "PELK_night">},
    {images<"KAVRA_ground", "KAVRA_underground", "KAVRA_castle", "KAVRA_underwater", "KAVRA_ghost", "KAVRA_sky",
            "KAVRA_sky", "KAVRA_forest", "KAVRA_snow", "KAVRA_desert", "KAVRA_fall", "KAVRA_beach">,
     images<"KAVRA_ground_night", "KAVRA_underground_night", "KAVRA_castle_night", "KAVRA_underwater_night", "KAVRA_ghost_night", "KAVRA_airship_night",
            "KAVRA_sky_night", "KAVRA_forest_night", "KAVRA_snow_night", "KAVRA_desert_night", "KAVRA_fall_night", "KAVRA_beach_night">},
};
// clang-format on

// --- What moves in them ------------------------------------------------------------------------

struct Scene {
  Style style;
  bool night;
  std::optional<Theme> theme;  // none: any that has no row above
  std::span<const Sprite> images;
};

constexpr Scene kAnimations[] = {
    {ORVO, true, Theme("ghost"), {}},
    {ORVO, true, Theme("snow"), row<"ORVO_snow_night", 2>},
    {ORVO, true, Theme("underwater"), row<"ORVO_underwater_night", 2>},
    {ORVO, true, {}, row<"ORVO_night", 2>},
    {TESK, true, Theme("ghost"), {}},
    {TESK, true, Theme("underwater"), {}},
    {TESK, true, Theme("snow"), row<"TESK_snow_night", 2>},
    {TESK, true, Theme("airship"), pulse<"TESK_airship_night">},
    {TESK, true, {}, row<"TESK_night", 2>},
    {PELK, false, Theme("underground"), row<"PELK_underground", 4>},
    {PELK, false, Theme("underwater"), row<"PELK_underwater", 4>},
    {PELK, false, Theme("ghost"), pulse<"PELK_ghost">},
    {PELK, true, Theme("ghost"), {}},
    {PELK, true, Theme("airship"), pulse<"PELK_airship_night">},
    {PELK, true, Theme("underwater"), row<"PELK_underwater_night", 4>},
    {PELK, true, {}, row<"PELK_night", 4>},
};

// Scenes of several layers, the farthest first.
constexpr Scene kLayered[] = {
    {KAVRA, false, Theme("ground"), row<"KAVRA_ground", 7>},
    {KAVRA, false, Theme("castle"), row<"KAVRA_castle", 3>},
    {KAVRA, false, Theme("ghost"), row<"KAVRA_ghost", 2>},
    {KAVRA, false, Theme("airship"), row<"KAVRA_sky", 7>},
    {KAVRA, false, Theme("sky"), row<"KAVRA_sky", 7>},
    {KAVRA, false, Theme("forest"), row<"KAVRA_forest", 7>},
    {KAVRA, false, Theme("desert"), row<"KAVRA_desert", 5>},
    {KAVRA, false, Theme("snow"), row<"KAVRA_snow", 6>},
    {KAVRA, true, Theme("snow"), row<"KAVRA_snow_night", 5>},
    {KAVRA, false, Theme("beach"), row<"KAVRA_beach", 6>},
};

// --- What tells them apart --------------------------------------------------------------------

struct Landmarks {
  Theme theme;
  bool night;
  std::array<Sprite, 4> looks;  // by style
};
template <Name Place>
constexpr std::array<Sprite, 4> everywhere = {spr<joined<"bg_ORVO_night_", Place>()>,
                                              spr<joined<"bg_TESK_night_", Place>()>,
                                              spr<joined<"bg_PELK_night_", Place>()>};
constexpr Sprite kFloatingIslands = spr<"bg_KAVRA_day_sky">;
constexpr Landmarks kLandmarks[] = {
    {"castle", false, {spr<"bg_ORVO_day_castle">}},
    {"ghost", false, {spr<"bg_ORVO_day_ghost">, spr<"bg_TESK_day_ghost">}},
    {"airship",
     false,
     {spr<"bg_ORVO_day_airship">, spr<"bg_TESK_day_airship">, Sprite(), kFloatingIslands}},
    {"sky", false, {Sprite(), Sprite(), Sprite(), kFloatingIslands}},
    {"ground", true, everywhere<"ground">},
    {"underground", true, everywhere<"underground">},
    {"castle", true, everywhere<"castle">},
    {"ghost", true, {Sprite(), spr<"bg_TESK_night_ghost">}},
    {"airship", true, {spr<"bg_ORVO_night_airship">}},
    {"sky", true, everywhere<"sky">},
    {"forest", true, everywhere<"forest">},
    {"snow", true, {Sprite(), Sprite(), spr<"bg_PELK_night_snow">}},
    {"desert", true, everywhere<"desert">},
    {"fall", true, everywhere<"fall">},
    {"beach", true, everywhere<"beach">},
};

std::span<const Sprite> images_of(std::span<const Scene> scenes) {
  for (const Scene& scene : scenes)
    if (scene.style == global.apariencia && scene.night == global.modo_noche &&
        scene.theme.value_or(global.bg_level) == global.bg_level)
      return scene.images;
  return {};
}

}  // namespace

bool is_sunless() {
  const Theme theme = global.bg_level;
  return global.modo_noche || theme == "castle" || theme == "ghost" || theme == "underground";
}

bool spoils_items() { return global.modo_noche && global.bg_level == "ground"; }

Sprite backdrop(Theme theme) {
  return kBackdrops[global.apariencia][global.modo_noche][static_cast<std::size_t>(theme.number())];
}

std::span<const Sprite> layered_backdrop() { return images_of(kLayered); }
std::span<const Sprite> animated_backdrop() { return images_of(kAnimations); }

Sprite landmarks() {
  for (const Landmarks& landmarks : kLandmarks)
    if (landmarks.theme == global.bg_level && landmarks.night == global.modo_noche)
      return landmarks.looks[static_cast<std::size_t>(global.apariencia)];
  return {};
}
