#include "core/parents/surroundings.h"
#include "editor/placeable.h"
#include "enemies/regular/calamar.h"
#include "enemies/regular/cralk.h"
#include "enemies/regular/digwen_chase.h"
#include "enemies/regular/gillig.h"
#include "enemies/regular/magiquelo.h"
#include "enemies/regular/ossel.h"
#include "enemies/regular/rocangrejo.h"
#include "enemies/regular/topero.h"
#include "enemies/walkers/crawlum.h"
#include "enemies/walkers/hubbetbeetle.h"
#include "enemies/walkers/mechaquelo.h"
#include "enemies/walkers/pibbet.h"
#include "enemies/walkers/pyrrot.h"
#include "enemies/walkers/quelo.h"
#include "enemies/walkers/quelo_red.h"
#include "enemies/walkers/spiny.h"
#include "mounts/carried/shell_empty.h"
#include "mounts/ridden/shell_ossel.h"

// Walking, hopping and swimming enemies.

namespace {

constexpr int kWorn = WITH_WINGS | WITH_PARACHUTE, kAll = kWorn | WITH_KEY;
constexpr double kMiddle = 8;  // of a cell: where most of them have their own place
constexpr Sprite kBigFrame = spr<"spr_grid_selected_32x32">;
constexpr Worn_picture kOnBack = moved(kOneWing, -1, 25);  // where the walkers wear it

const Variants kDulms{{kind<Dulm_res>, kind<Snib_res>}, &EditSession::dulm, kAll};
const Variants kQuelos{{kind<Quelo_res>, kind<Quelo_red_res>}, &EditSession::quelo, kAll};
const Variants kBigQuelos{{kind<Quelo_b_res>, kind<Quelo_red_b_res>}, &EditSession::quelo, kAll};
const Variants kCrawlums{
    {kind<Crawlum_res>, kind<Crawlum_angry_res>}, &EditSession::crawlum, kWorn};
const Variants kPyrrots{{kind<Pyrrot_res>, kind<Pyrrot_ready_res>}, nullptr, kWorn};
const Variants kGilligs{{kind<Gillig_res>, kind<Gillig2_res>}, &EditSession::gillig, WITH_WINGS};

// --- Scissors --------------------------------------------------------------------------------

template <Name Sheet>
void dress_dulm(Parent_resource& placed) {
  style_sheet<Sheet>(placed);
  placed.w_sprite = global.apariencia == KAVRA ? kOnBack : kWingPair;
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

// --- Tailorbirds ---------------------------------------------------------------------------------

template <Name Sheet>
PlaceableRow small_quelo(Play play, KindId big) {
  return {.dress = style_sheet<Sheet>,
          .wings = kOnBack,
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
          .parachute = moved(kParachute, 2, 28),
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

// --- Beetles and spinies, and their empty shells ---------------------------------------------

const Variants kBeetles{
    {kind<Hubbetbeetle_res>, kind<Hubbet_shell_res>}, nullptr, WITH_PARACHUTE, Variants::NO_CARD};
const Variants kSpinies{
    {kind<Spiny_res>, kind<Spiny_shell_res>}, nullptr, WITH_PARACHUTE, Variants::NO_CARD};

// A sheet whose frames are Orvo's and Tesk's by day and where it is dark, then Pelk's and Kavra's.
void show_in_light(Instance& placed, Sprite sheet) {
  constexpr int kFrames[] = {0, 2, 4, 5};
  placed.sprite = sheet;
  placed.frame = kFrames[global.apariencia] + (global.apariencia <= TESK && is_sunless());
}

// Walks upside down under a ceiling, unless wings or a parachute keep it off.
class Ceiling_placeholder : public Parent_resource {
  void draw_body(Canvas& canvas) const override {
    const bool hangs = inup == HANGS;
    put(canvas, sprite, frame, 0, hangs ? sprite->height() : 0, {.yscale = hangs ? -1.0 : 1.0});
  }
};
void hang(Parent_resource& placed) {
  const bool hangs = !placed.wings && !placed.paracaidas && placed.hangs_from_ceiling();
  placed.inup = hangs ? Parent_resource::HANGS : Parent_resource::STANDS;
}

const Placeable<Hubbetbeetle_res, Ceiling_placeholder> hubbetbeetle_res{
    {.dress =
         [](Parent_resource& placed) {
           show_in_light(placed,
                         placed.wings ? spr<"spr_hubbet_wings_res"> : spr<"spr_hubbetbeetle_res">);
           hang(placed);
         },
     .wings = kOnBack,
     .play = becomes<Hubbetbeetle>(kMiddle),
     .order = ENEMIES,
     .variants = &kBeetles,
     .buttons = kWorn | WITH_MUSHROOM,
     .grows = {kind<Hubbetbeetle_b_res>, -kCell, -kCell}}};
const Placeable<Hubbetbeetle_b_res, Ceiling_placeholder> hubbetbeetle_b_res{
    {.dress =
         [](Parent_resource& placed) {
           show_in_light(placed, spr<"spr_hubbetbeetle_b_res">);
           hang(placed);
         },
     .footprint = kBigFrame,
     .wings = moved(kBigWing, 8, -4),
     .parachute = moved(kParachute, 8, 8),
     .play = becomes<Hubbetbeetle_b>(kCell, kCell),
     .order = ENEMIES,
     .buttons = kWorn | WITH_MUSHROOM,
     .shrinks = {kind<Hubbetbeetle_res>, kCell, kCell}}};
const Placeable<Spiny_res, Ceiling_placeholder> spiny_res{
    {.dress =
         [](Parent_resource& placed) {
           placed.wings ? style_sheet<"spr_spiny_wings_res">(placed)
                        : style_sheet<"spr_spiny_res">(placed);
           hang(placed);
         },
     .wings = kOnBack,
     .play = becomes<Spiny>(kMiddle),
     .order = ENEMIES,
     .variants = &kSpinies,
     .buttons = kWorn}};

constexpr int kSunlessShell = 4;  // frames: one for each style, then the dark ones

void dress_beetle_shell(Instance& placed) {
  placed.sprite = spr<"spr_hubbet_shell_res">;
  placed.frame = global.apariencia + (is_sunless() ? kSunlessShell : 0);
}
template <class Live>
PlaceableRow empty_shell(void (*dress)(Instance&), const Variants& variants) {
  return {.dress = dress,
          .play = becomes<Live>(kMiddle),
          .order = ENEMIES,
          .variants = &variants,
          .buttons = WITH_PARACHUTE};
}
const Placeable<Hubbet_shell_res> hubbet_shell_res{
    empty_shell<Shell_empty>(dress_beetle_shell, kBeetles)};
const Placeable<Spiny_shell_res> spiny_shell_res{
    empty_shell<Spiny_empty>(style_sheet<"spr_spiny_shell_res">, kSpinies)};

// --- Of china --------------------------------------------------------------------------------

const Variants kOssels{
    {kind<Ossel_res>, kind<Shell_ossel_res>}, nullptr, WITH_PARACHUTE, Variants::NO_CARD};
const Placeable<Ossel_res> ossel_res{{.dress = style_sheet<"spr_ossel_res">,
                                      .wings = moved(kOneWing, -1, 25),
                                      .parachute = moved(kParachute, 3, 16),
                                      .play = becomes<Ossel>(kMiddle),
                                      .order = ENEMIES,
                                      .variants = &kOssels,
                                      .buttons = kWorn}};
const Placeable<Shell_ossel_res> shell_ossel_res{
    empty_shell<Shell_ossel>(style_sheet<"spr_shell_ossel_res">, kOssels)};
const Placeable<Cralk_res> cralk_res{{.dress = style_sheet<"spr_cralk_res">,
                                      .play = becomes_bare<Cralk>(kMiddle, 0),
                                      .order = ENEMIES,
                                      .buttons = WITH_MUSHROOM,
                                      .grows = {kind<Cralk_b_res>, -kCell, -kCell}}};
const Placeable<Cralk_b_res> cralk_b_res{{.dress = style_sheet<"spr_cralk_b_res">,
                                          .footprint = kBigFrame,
                                          .play = becomes_bare<Cralk_b>(kCell, kCell),
                                          .order = ENEMIES,
                                          .buttons = WITH_MUSHROOM,
                                          .shrinks = {kind<Cralk_res>, kCell, kCell}}};

// --- Trains, cookers and clocks --------------------------------------------------------------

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
    enemy<"spr_crawlum_res">(becomes<Crawlum>(kMiddle), &kCrawlums, kWorn)};
Instance* build_angry_crawlum(const Parent_resource& placed) {
  auto& live = static_cast<Crawlum&>(*becomes<Crawlum>(kMiddle)(placed));
  live.be_angry();
  return &live;
}
const Placeable<Crawlum_angry_res> crawlum_angry_res{
    enemy<"spr_crawlum_angry_res">(build_angry_crawlum, &kCrawlums, kWorn)};

PlaceableRow pyrrot(void (*dress)(Instance&), Play play) {
  return {.dress = dress,
          .wings = kOnBack,
          .play = std::move(play),
          .order = ENEMIES,
          .variants = &kPyrrots,
          .buttons = kWorn};
}
void dress_pyrrot(Instance& placed) { show_in_light(placed, spr<"spr_pyrrot_res">); }
const Placeable<Pyrrot_res> pyrrot_res{pyrrot(dress_pyrrot, becomes<Pyrrot>(kMiddle))};
const Placeable<Pyrrot_ready_res> pyrrot_ready_res{
    pyrrot(style_sheet<"spr_pyrrot_ready_res">, becomes<Pyrrot_ready>(kMiddle))};
const Placeable<Mechaquelo_res> mechaquelo_res{
    enemy<"spr_mechaquelo_res">(becomes<Mechaquelo>(kMiddle))};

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
const Placeable<Gillig_res> gillig_res{fish<"spr_gillig_res">(becomes<Gillig>(kMiddle))};
const Placeable<Gillig2_res> gillig2_res{fish<"spr_gillig2_res">(becomes<Gillig2>(kMiddle))};

const Placeable<Digwen_res> digwen_res{
    enemy<"spr_digwen_res">(becomes<Digwen_chase>(kMiddle), nullptr, kWorn)};
const Placeable<Calamar_res> calamar_res{enemy<"spr_calamar_res">(becomes<Calamar>(kMiddle))};
const Placeable<Magiquelo_res> magiquelo_res{
    enemy<"spr_magiquelo_res">(becomes<Magiquelo>(kMiddle))};
const Placeable<Topero_res> topero_res{enemy<"spr_topero_res">(becomes<Topero>(kMiddle))};
const Placeable<Rocangrejo_res> rocangrejo_res{
    enemy<"spr_rocangrejo_res">(becomes<Rocangrejo>(kMiddle))};

}  // namespace
