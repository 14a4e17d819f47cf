#include "core/words/contents.h"

#include <algorithm>
#include <array>
#include <iterator>

#include "core/words/kinds.h"
#include "core/words/pickers.h"
#include "core/words/styles.h"

class Dulm_shoe;
class Dulm_shoe_red;

namespace {

using Images = std::array<Sprite, 4>;  // in the order of `Style`, as all that follows
struct Made : std::array<KindId, 4> {
  Made(KindId in_all) : array{in_all, in_all, in_all, in_all} {}
  Made(KindId orvo, KindId tesk, KindId pelk, KindId kavra) : array{orvo, tesk, pelk, kavra} {}
};
using Codes = std::array<int, 4>;
constexpr int kUnknown = -1;

template <Name Orvo, Name Tesk, Name Pelk, Name Kavra>
constexpr Images images = {spr<Orvo>, spr<Tesk>, spr<Pelk>, spr<Kavra>};
template <Name Sheet>
constexpr Images sheet = {spr<Sheet>, spr<Sheet>, spr<Sheet>, spr<Sheet>};
struct None {};
template <class T>
KindId maker() {
  if constexpr (std::is_same_v<T, None>)
    return kNoKind;
  else
    return kind<T>;
}
template <class Orvo, class Tesk = Orvo, class Pelk = Tesk, class Kavra = Pelk>
Made made() {
  return {maker<Orvo>(), maker<Tesk>(), maker<Pelk>(), maker<Kavra>()};
}

constexpr Sprite kMega = spr<"spr_ORVO_megamushroom">,
                 kMegaPlaced = spr<"spr_ORVO_megamushroom_res">;
constexpr Sprite kSuperflower = spr<"spr_ORVO_superflower">;
constexpr Sprite kHen = spr<"spr_ORVO_hen_mushroom">, kCostume = spr<"spr_ORVO_kest">;
constexpr Sprite kFrogsuit = spr<"spr_frogsuit">, kHammersuit = spr<"spr_hammersuit">;
constexpr Sprite kLeaf = spr<"spr_leaf">, kLeafPlaced = spr<"spr_TESK_leaf_res">;
constexpr Sprite kFeather = spr<"spr_cap">, kFeatherPlaced = spr<"spr_cap_res">;
constexpr Sprite kBalloon = spr<"spr_pballon">;
constexpr Sprite kPropeller = spr<"spr_KAVRA_propellershroom">,
                 kAcorn = spr<"spr_KAVRA_superacorn">;
constexpr Sprite kPenguin = spr<"spr_KAVRA_penguin_suit">;

// --- What is the same in every style ---------------------------------------------------------

struct Thing {
  int code;
  Made made;      // none: whoever holds it makes it
  Images image;   // of the live thing
  Images placed;  // of its placeholder
};
const Thing kThings[] = {
    {BIG, kind<Mushroom>, styled<"mushroom">, styled<"mushroom">},
    {FIRE, kind<Fireflower>, styled<"fireflower">, styled<"fireflower_res">},
    {COIN, kNoKind, styled<"coin">, styled<"coin">},
    {ONEUP, kind<Oneup>, styled<"1up">, styled<"1up">},
    {STAR, kind<Star>, styled<"star">, sheet<"spr_star_res">},
    {KEY, kind<Key_appear>, styled<"key">, styled<"key">},
    {PINK_COIN, kind<Pink_coin>, styled<"pink_coin">, styled<"pink_coin">},
    {SPRING, kind<Spring>, styled<"spring">, styled<"spring">},
    {SIDEWAYS_SPRING, kind<Spring_land>, styled<"spring_land">, sheet<"spr_spring_land_res">},
    {COIN_SWITCH, kind<Pswitch>, styled<"pswitch">, styled<"pswitch">},
    {SHOCK_BLOCK, kind<Block_pow_hold>,
     images<"spr_ORVO_pow", "spr_TESK_pow", "spr_block_pow", "spr_KAVRA_pow">,
     images<"spr_ORVO_pow", "spr_TESK_pow", "spr_block_pow", "spr_KAVRA_pow">},
    {VINE, kNoKind, styled<"vine">, styled<"vine_green">},
    {GOOSE, kind<Clown>, styled<"clown">, styled<"clown">},
    {RED_GOOSE, kind<Clown_fire>, styled<"clown_fire">, styled<"clown_fire">},
    {GREEN_EGG, made<Dulm_shoe, Dulm_shoe, Egg>(),
     images<"spr_ORVO_dulm_shoe", "spr_TESK_dulm_shoe", "spr_egg", "spr_KAVRA_egg">,
     images<"spr_ORVO_shoe_res", "spr_shoe_res", "spr_egg", "spr_KAVRA_egg">},
    {RED_EGG, made<Dulm_shoe_red, Dulm_shoe_red, Egg_red>(),
     images<"spr_ORVO_dulm_shoe_red", "spr_TESK_dulm_shoe_red", "spr_egg_red", "spr_KAVRA_egg_red">,
     images<"spr_ORVO_shoe_red_res", "spr_shoe_red_res", "spr_egg_red", "spr_KAVRA_egg_red">},
    {EMPTY_BEETLE_SHELL, kind<Shell_empty>,
     images<"spr_ORVO_shell_empty", "spr_TESK_shell_empty", "spr_shell_hubbet_empty",
            "spr_KAVRA_shell_hubbet_empty">,
     sheet<"spr_hubbet_shell_res">},
    {EMPTY_SPINY_SHELL, kind<Spiny_empty>,
     images<"spr_ORVO_shell_empty_spiny", "spr_TESK_shell_spiny_empty", "spr_shell_spiny_empty",
            "spr_KAVRA_shell_spiny_empty">,
     sheet<"spr_spiny_shell_res">},
    {SAUCE_BOAT, kind<Shell_ossel>, styled<"shell_ossel">, sheet<"spr_shell_ossel_res">},
    {BLUE_TAILORBIRD, kind<Quelo>, styled<"quelo">, sheet<"spr_quelo_res">},
    {RED_TAILORBIRD, kind<Quelo_red>, styled<"quelo_red">, sheet<"spr_quelo_red_res">},
    {SPINY, kind<Spiny>, styled<"spiny">, sheet<"spr_spiny_res">},
    {BEETLE, kind<Hubbetbeetle>, styled<"hubbetbeetle">, sheet<"spr_hubbetbeetle_res">},
    {FISH, kind<Gillig>, styled<"gillig">, sheet<"spr_gillig_res">},
    {SECOND_FISH, kind<Gillig2>, styled<"gillig2">, sheet<"spr_gillig2_res">},
    {SCISSORS, kind<Pibbet>,
     images<"spr_ORVO_dulm", "spr_TESK_dulm", "spr_pibbet", "spr_KAVRA_dulm">,
     sheet<"spr_dulm_res">},
    {SMALL_SCISSORS, kind<Pibbet2>,
     images<"spr_ORVO_dulm2", "spr_TESK_dulm2", "spr_pibbet2", "spr_KAVRA_snib">,
     sheet<"spr_snib_res">},
    {COOKER, kind<Pyrrot>, styled<"pyrrot">, sheet<"spr_pyrrot_res">},
    {HOT_COOKER, kind<Pyrrot_ready>, styled<"pyrrot_ready">, sheet<"spr_pyrrot_ready_res">},
    {HAMMER_THROWER, kind<Hammergrun>, styled<"hammergrun">, sheet<"spr_hammergrun_res">},
    {HEAVY_HAMMER_THROWER, kind<Sledgegrun>, styled<"sledgegrun">, sheet<"spr_sledgegrun_res">},
    {NIGHTSHIRT, kind<Espectro>, styled<"espectro">,
     images<"spr_ORVO_espectro_res", "spr_TESK_espectro_res", "spr_espectro_res",
            "spr_KAVRA_espectro_overworld_res">},
    {MUNCHER, kind<Muncher>, styled<"muncher">, sheet<"spr_muncher_res">},
    {BOBBLE, kind<Digwen_chase>, styled<"digwen">, sheet<"spr_digwen_res">},
    {PIPE_BITER, kind<Jumpvorfid>, styled<"vplant">, sheet<"spr_vplant_res">},
    {PIPE_SPITTER, kind<Plant_fire>, styled<"vplant_fire_up">, sheet<"spr_plant_fire_res">},
    {MILK_JUG, kind<Ossel>, styled<"ossel">, sheet<"spr_ossel_res">},
    {COAL, kind<Flarn>, styled<"flarn">, sheet<"spr_flarn_res">},
    {STRETCHED_NIGHTSHIRT, kNoKind, sheet<"spr_espectro_stretch">,
     sheet<"spr_espectro_stretch_res">},
};

// Other pictures of the same things, by theme, at night, with wings or stretched out.
struct Variant {
  int code;
  Images image;
};
constexpr Variant kVariants[] = {
    {ONEUP, sheet<"spr_rotten_b">},
    {EMPTY_BEETLE_SHELL, {spr<"spr_ORVO_shell_empty_night">, spr<"spr_TESK_shell_empty_night">}},
    {BEETLE, {spr<"spr_ORVO_hubbetbeetle_night">, spr<"spr_TESK_hubbetbeetle_night">}},
    {BEETLE, sheet<"spr_hubbet_wings_res">},
    {SPINY, sheet<"spr_spiny_wings_res">},
    {MUNCHER, sheet<"spr_muncher_night_res">},
    {NIGHTSHIRT, {Sprite(), Sprite(), Sprite(), spr<"spr_KAVRA_espectro_ghost_res">}},
    {NIGHTSHIRT, sheet<"spr_espectro_stretch_res">},
};

// --- What differs by style: the hero's forms and what gives them -----------------------------

struct Powerup {
  int code;
  Images image;
  Made made;
};
constexpr auto& kFlower = styled<"fireflower">;
constexpr auto& kPlain = styled<"mushroom">;
const Made kFliers = made<Megamushroom, Cap, Cap, Propellershroom>();
const Made kSuits = made<Hen_mushroom, Frogsuit, Pballon, Superarcon>();
const Made kOtherSuits = made<Hen_mushroom, Hammersuit, Pballon, Penguin_suit>();
const Powerup kPowerups[] = {
    {SUPERBALL,
     {kSuperflower, kFlower[1], kFlower[2], kFlower[3]},
     made<Superflower, Fireflower>()},
    {CAPE, {kMega, kFeather, kFeather, kFeather}, kFliers},
    {GIANT, {kMega, kLeaf, kFeather, kPropeller}, kFliers},
    {LEAF, {kMega, kLeaf, kLeaf, kLeaf}, kFliers},
    {PROPELLER, {kMega, kLeaf, kFeather, kPropeller}, kFliers},
    {COSTUME, {kCostume, kFrogsuit, kBalloon, kAcorn}, made<Kest, Frogsuit, Pballon, Superarcon>()},
    {HEN, {kHen, kPlain[1], kBalloon, kAcorn}, kSuits},
    {FROG, {kHen, kFrogsuit, kBalloon, kAcorn}, kSuits},
    {ACORN, {kHen, kFrogsuit, kBalloon, kAcorn}, kSuits},
    {BALLOON, {kHen, kFrogsuit, kBalloon, kPenguin}, kSuits},
    {HAMMER, {kHen, kHammersuit, kBalloon, kPenguin}, kOtherSuits},
    {PENGUIN, {kHen, kHammersuit, kBalloon, kPenguin}, kOtherSuits},
};

// Their pictures are also read while another style is shown.
struct Item {
  Sprite image;
  Codes code;
  Made made;
};
const Made kNothing = made<None>();
const Item kItems[] = {
    {kSuperflower, {SUPERBALL, -1, -1, -1}, made<Superflower, None, None, None>()},
    {kMega, {GIANT, -1, -1, -1}, kFliers},
    {kHen, {HEN, BIG, BIG, BIG}, made<Hen_mushroom, None, None, None>()},
    {kCostume, {COSTUME, -1, -1, -1}, made<Kest, None, None, None>()},
    {kFrogsuit, {-1, FROG, -1, -1}, made<None, Frogsuit, None, None>()},
    {kHammersuit, {HEN, HAMMER, BALLOON, PENGUIN}, made<None, Hammersuit, None, None>()},
    {kLeaf, {-1, LEAF, CAPE, PROPELLER}, kFliers},
    {kFeather, {-1, -1, CAPE, PROPELLER}, kFliers},
    {kBalloon, {HEN, FROG, BALLOON, ACORN}, made<None, None, Pballon, None>()},
    {kPropeller, {-1, -1, -1, PROPELLER}, made<None, None, None, Propellershroom>()},
    {kAcorn, {HEN, FROG, BALLOON, ACORN}, kSuits},
    {kPenguin, {-1, -1, -1, PENGUIN}, made<None, None, None, Penguin_suit>()},
    {kMegaPlaced, {-1, LEAF, CAPE, PROPELLER}, kNothing},
    {kFeatherPlaced, {-1, CAPE, -1, -1}, kNothing},
};

struct Placed {
  Sprite image;
  Codes code;
};
constexpr Placed kPlaced[] = {
    {spr<"spr_ORVO_superflower_res">, {SUPERBALL, FIRE, FIRE, FIRE}},
    {kMegaPlaced, {GIANT, CAPE, CAPE, CAPE}},
    {kLeafPlaced, {-1, LEAF, CAPE, CAPE}},
    {kFeatherPlaced, {-1, CAPE, CAPE, CAPE}},
    {spr<"spr_KAVRA_girocap_res">, {-1, -1, -1, PROPELLER}},
    {spr<"spr_ORVO_kest_res">, {COSTUME, -1, -1, -1}},
    {kFrogsuit, {HEN, FROG, -1, -1}},
    {spr<"spr_pballon_res">, {-1, -1, BALLOON, -1}},
    {spr<"spr_KAVRA_superacorn_res">, {-1, -1, -1, ACORN}},
    {kHen, {HEN, BIG, BIG, BIG}},
    {spr<"spr_TESK_hammersuit_res">, {-1, HAMMER, -1, -1}},
    {spr<"spr_KAVRA_penguin_suit_res">, {-1, -1, -1, PENGUIN}},
};

constexpr Codes kStartForms[] = {
    {SMALL, SMALL, SMALL, SMALL},      {BIG, BIG, BIG, BIG},
    {FIRE, FIRE, FIRE, FIRE},          {GIANT, LEAF, CAPE, PROPELLER},
    {HEN, FROG, BALLOON, ACORN},       {HEN, HAMMER, BALLOON, PENGUIN},
    {SUPERBALL, FROG, BALLOON, ACORN}, {COSTUME, HAMMER, BALLOON, PENGUIN},
};

// The room that large placeholders take in the editor; all others take one cell.
struct Footprint {
  KindId kind;
  Sprite image;
};
const Footprint kFootprints[] = {
    {kind<Coin10_res>, spr<"spr_grid_selected_32x32">},
    {kind<Granth_res>, spr<"spr_grid_selected_32x32">},
    {kind<Tuberia_res>, spr<"spr_grid_selected_thudda">},
    {kind<Thudda_res>, spr<"spr_grid_selected_thudda">},
    {kind<Oneway_res>, spr<"spr_grid_selected_thudda">},
    {kind<Checkpoint_res>, spr<"spr_grid_selected_thudda">},
    {kind<Clown_res>, spr<"spr_grid_selected_thudda">},
    {kind<Clown_fire_res>, spr<"spr_grid_selected_thudda">},
    {kind<Arrow_res>, spr<"spr_grid_selected_thudda">},
    {kind<Grinder_res>, spr<"spr_grid_selected_48x48">},
    {kind<Bumper_res>, spr<"spr_grid_selected_48x48">},
    {kind<Bullezorb_base_res>, spr<"spr_grid_selected_door">},
    {kind<Zorbgiga_res>, spr<"spr_grid_selected_zorbgiga">},
    {kind<Lava_lift_res>, spr<"spr_grid_selected_lift">},
    {kind<Fast_lava_lift_res>, spr<"spr_grid_selected_lift">},
    {kind<Icicle_res>, spr<"spr_grid_selected_icicle">},
    {kind<Icicle2_res>, spr<"spr_grid_selected_icicle">},
};

template <class Rows, class Matches>
auto find(const Rows& rows, Matches matches) {
  auto row = std::find_if(std::begin(rows), std::end(rows), matches);
  return row == std::end(rows) ? nullptr : &*row;
}
template <class Rows>
auto with_code(const Rows& rows, int code) {
  return find(rows, [code](const auto& row) { return row.code == code; });
}
template <class Rows>
auto with_image(const Rows& rows, Sprite image) {
  return find(rows, [image](const auto& row) { return row.image == image; });
}

// The thing that looks so in this style, alive or as a placeholder.
const Thing* shown_as(Images Thing::*images, Sprite image) {
  auto style = static_cast<std::size_t>(global.apariencia);
  if (const Variant* variant =
          find(kVariants, [=](auto& row) { return row.image[style] == image; }))
    return with_code(kThings, variant->code);
  return find(kThings, [=](auto& row) { return (row.*images)[style] == image; });
}

Instance* make_if_any(KindId kind, double x, double y) {
  return kind == kNoKind ? nullptr : world.make(kind, x, y);
}

}  // namespace

Sprite constant_get_sprite(int code) {
  if (code == ONEUP && spoils_items()) return spr<"spr_rotten_b">;
  if (code == EMPTY_BEETLE_SHELL && global.apariencia <= TESK && is_sunless())
    return by_style(spr<"spr_ORVO_shell_empty_night">, spr<"spr_TESK_shell_empty_night">, {}, {});
  if (const Powerup* item = with_code(kPowerups, code)) return item->image[global.apariencia];
  const Thing* thing = with_code(kThings, code);
  return thing ? thing->image[global.apariencia] : Sprite();
}

KindId constant_get_kind(int code) {
  if (const Powerup* item = with_code(kPowerups, code)) return item->made[global.apariencia];
  const Thing* thing = with_code(kThings, code);
  return thing ? thing->made[global.apariencia] : kNoKind;
}

Instance* constant_make_object(double x, double y, int code) {
  return make_if_any(constant_get_kind(code), x, y);
}

Instance* sprite_make_object(double x, double y, Sprite image) {
  if (!image) return nullptr;
  if (const Item* item = with_image(kItems, image))
    return make_if_any(item->made[global.apariencia], x, y);
  const Thing* thing = shown_as(&Thing::image, image);
  if (thing == nullptr || (thing->code == RED_EGG && global.apariencia == KAVRA)) return nullptr;
  return make_if_any(thing->made[global.apariencia], x, y);
}

int sprite_get_constant(Sprite image) {
  if (!image) return kUnknown;
  if (const Item* item = with_image(kItems, image)) return item->code[global.apariencia];
  const Thing* thing = shown_as(&Thing::image, image);
  return thing ? thing->code : kUnknown;
}

int sprite_get_constant_res(Sprite image) {
  if (!image) return kUnknown;
  if (const Placed* item = with_image(kPlaced, image)) return item->code[global.apariencia];
  const Thing* thing = shown_as(&Thing::placed, image);
  return thing ? thing->code : kUnknown;
}

Sprite resources_get_sprite(KindId placeholder) {
  const Footprint* large =
      find(kFootprints, [=](const Footprint& row) { return row.kind == placeholder; });
  return large ? large->image : spr<"spr_grid_selected_16x16">;
}

int editor_powerup_value(int choice) {
  if (choice < 0 || choice >= static_cast<int>(std::size(kStartForms))) return kUnknown;
  return kStartForms[choice][global.apariencia];
}
