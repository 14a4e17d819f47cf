#include "core/parents/surroundings.h"
#include "editor/placeable.h"
#include "enemies/walkers/pibbet.h"
#include "enemies/walkers/quelo.h"
#include "enemies/walkers/quelo_red.h"
#include "mounts/shell_empty.h"

// Walking, hopping and swimming enemies.

namespace {

constexpr int kWorn = WITH_WINGS | WITH_PARACHUTE, kAll = kWorn | WITH_KEY;
constexpr double kMiddle = 8;  // of a cell: where most of them have their own place
constexpr Sprite kBigFrame = spr<"spr_grid_selected_32x32">;

const Variants kDulms{{kind<Dulm_res>, kind<Snib_res>}, &EditSession::dulm, kAll};
const Variants kQuelos{{kind<Quelo_res>, kind<Quelo_red_res>}, &EditSession::quelo, kAll};
const Variants kBigQuelos{{kind<Quelo_b_res>, kind<Quelo_red_b_res>}, &EditSession::quelo, kAll};
const Variants kCrawlums{
    {kind<Crawlum_res>, kind<Crawlum_angry_res>}, &EditSession::crawlum, kWorn};
const Variants kPyrrots{{kind<Pyrrot_res>, kind<Pyrrot_ready_res>}, nullptr, kWorn};
const Variants kGilligs{{kind<Gillig_res>, kind<Gillig2_res>}, &EditSession::gillig, WITH_WINGS};

// --- Round walkers ---------------------------------------------------------------------------

template <Name Sheet>
void dress_dulm(Parent_resource& placed) {
  style_sheet<Sheet>(placed);
  placed.w_sprite = global.apariencia == KAVRA ? moved(kOneWing, -1, 25) : kWingPair;
}
template <Name Sheet, class Live>
PlaceableRow dulm() {
  return {.dress = dress_dulm<Sheet>,
          .play = becomes<Live>(kMiddle),
          .order = ENEMIES,
          .variants = &kDulms,
          .buttons = kWorn,
          .takes_key = true};
}
const Placeable<Dulm_res> dulm_res{dulm<"spr_dulm_res", Pibbet>()};
const Placeable<Snib_res> snib_res{dulm<"spr_snib_res", Pibbet2>()};

// --- Turtles ---------------------------------------------------------------------------------

template <Name Sheet>
PlaceableRow small_quelo(Play play, KindId big) {
  return {.dress = style_sheet<Sheet>,
          .wings = moved(kOneWing, -1, 25),
          .parachute = moved(kParachute, -3, 16),
          .play = std::move(play),
          .order = ENEMIES,
          .variants = &kQuelos,
          .buttons = kWorn | WITH_MUSHROOM,
          .grows = {big, -kCell, -kCell},
          .takes_key = true};
}
template <Name Sheet>
PlaceableRow big_quelo(Play play, KindId small) {
  return {.dress = style_sheet<Sheet>,
          .footprint = kBigFrame,
          .wings = moved(kBigWing, 8, 0),
          .parachute = moved(kParachute, 2, 18),
          .play = std::move(play),
          .order = ENEMIES,
          .variants = &kBigQuelos,
          .buttons = kWorn | WITH_MUSHROOM,
          .shrinks = {small, kCell, kCell},
          .takes_key = true};
}
const Placeable<Quelo_res> quelo_res{
    small_quelo<"spr_quelo_res">(becomes<Quelo>(kMiddle), kind<Quelo_b_res>)};
const Placeable<Quelo_red_res> quelo_red_res{
    small_quelo<"spr_quelo_red_res">(becomes<Quelo_red>(kMiddle), kind<Quelo_red_b_res>)};
const Placeable<Quelo_b_res> quelo_b_res{
    big_quelo<"spr_quelo_b_res">(becomes<Quelo_b>(kCell, kCell), kind<Quelo_res>)};
const Placeable<Quelo_red_b_res> quelo_red_b_res{
    big_quelo<"spr_quelo_red_b_res">(becomes<Quelo_red_b>(kCell, kCell), kind<Quelo_red_res>)};

// --- Empty shells ----------------------------------------------------------------------------

constexpr int kSunlessShell = 4;  // frames: one for each style, then the dark ones

void dress_beetle_shell(Instance& placed) {
  placed.sprite = spr<"spr_hubbet_shell_res">;
  placed.frame = global.apariencia + (is_sunless() ? kSunlessShell : 0);
}
const Placeable<Hubbet_shell_res> hubbet_shell_res{
    {.dress = dress_beetle_shell, .play = becomes<Shell_empty>(kMiddle), .order = ENEMIES}};
const Placeable<Spiny_shell_res> spiny_shell_res{{.dress = style_sheet<"spr_spiny_shell_res">,
                                                  .play = becomes<Spiny_empty>(kMiddle),
                                                  .order = ENEMIES}};

// --- Caterpillars and bombs ------------------------------------------------------------------

template <Name Sheet>
PlaceableRow enemy(Play play, const Variants* variants = nullptr, int buttons = 0) {
  return {.dress = style_sheet<Sheet>,
          .wings = moved(kOneWing, -1, 20),
          .play = std::move(play),
          .order = ENEMIES,
          .variants = variants,
          .buttons = buttons};
}
const Placeable<Crawlum_res> crawlum_res{
    enemy<"spr_crawlum_res">(will_become<Crawlum>(kMiddle), &kCrawlums, kWorn)};
const Placeable<Crawlum_angry_res> crawlum_angry_res{
    enemy<"spr_crawlum_angry_res">(will_become<Crawlum>(kMiddle), &kCrawlums, kWorn)};

void dress_pyrrot(Instance& placed) {
  constexpr int kFrames[] = {0, 2, 4, 5};
  placed.sprite = spr<"spr_pyrrot_res">;
  placed.frame = kFrames[global.apariencia] + (global.apariencia <= TESK && is_sunless());
}
const Placeable<Pyrrot_res> pyrrot_res{{.dress = dress_pyrrot,
                                        .wings = moved(kOneWing, -1, 20),
                                        .play = will_become<Pyrrot>(kMiddle),
                                        .order = ENEMIES,
                                        .variants = &kPyrrots,
                                        .buttons = kWorn}};
const Placeable<Pyrrot_ready_res> pyrrot_ready_res{
    enemy<"spr_pyrrot_ready_res">(will_become<Pyrrot_ready>(kMiddle), &kPyrrots, kWorn)};
const Placeable<Mechaquelo_res> mechaquelo_res{
    enemy<"spr_mechaquelo_res">(will_become<Mechaquelo>(kMiddle))};

// --- Swimmers, diggers and the spell caster --------------------------------------------------

// A fish swims where its cell lies in water.
template <Name Sheet>
void dress_fish(Parent_resource& placed) {
  style_sheet<Sheet>(placed);
  const Instance* surface = liquid();
  placed.modo_water = (swimming_water() && surface != nullptr && placed.y >= surface->y + kCell) ||
                      (global.bg_level == "castle" && global.modo_noche);
}
template <Name Sheet>
PlaceableRow fish(Play play) {
  return {.dress = dress_fish<Sheet>,
          .wings = moved(kOneWing, -1, 20),
          .play = std::move(play),
          .order = ENEMIES,
          .variants = &kGilligs,
          .buttons = kWorn};
}
const Placeable<Gillig_res> gillig_res{fish<"spr_gillig_res">(will_become<Gillig>(kMiddle))};
const Placeable<Gillig2_res> gillig2_res{fish<"spr_gillig2_res">(will_become<Gillig2>(kMiddle))};

const Placeable<Digwen_res> digwen_res{
    enemy<"spr_digwen_res">(will_become<Digwen_chase>(kMiddle), nullptr, kWorn)};
const Placeable<Calamar_res> calamar_res{enemy<"spr_calamar_res">(will_become<Calamar>(kMiddle))};
const Placeable<Magiquelo_res> magiquelo_res{
    enemy<"spr_magiquelo_res">(will_become<Magiquelo>(kMiddle))};
const Placeable<Topero_res> topero_res{enemy<"spr_topero_res">(will_become<Topero>(kMiddle))};

}  // namespace
