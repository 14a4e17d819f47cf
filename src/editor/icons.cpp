#include "editor/icons.h"

#include <algorithm>
#include <cctype>
#include <string>
#include <utility>

#include "core/level/levelmanager.h"
#include "core/words/editing.h"
#include "core/words/pickers.h"
#include "core/words/styles.h"

namespace {

struct Icon {
  KindId kind;
  int frame;
  int frame_sunless = frame;  // at night, and where the sun never comes
};
const Icon kIcons[] = {
    // blocks and ground
    {kind<Qblock_res>, 93},
    {kind<Block_gold_res>, 63},
    {kind<Ice_res>, 16},
    {kind<Noteblock_res>, 102},
    {kind<Musicblock_res>, 140},
    {kind<Noteblock_s_res>, 216},
    {kind<Onoffblock_res>, 15},
    {kind<Onoffplatform_res>, 13},
    {kind<Onoffplatform_blue_res>, 14},
    {kind<Pblock_res>, 154},
    {kind<Pblock2_res>, 182},
    {kind<Puente_res>, 118},
    {kind<Platform_res>, 111},
    {kind<Platform_blue_res>, 112},
    {kind<Pipebase_res>, 221},
    // items
    {kind<Coin_res>, 46},
    {kind<Icecoin_res>, 150},
    {kind<Coin10_res>, 47},
    {kind<Coin30_res>, 48},
    {kind<Coin50_res>, 49},
    {kind<Pink_coin_res>, 148},
    {kind<Mushroom_res>, 96},
    {kind<Fireflower_res>, 61},
    {kind<Superflower_res>, 62},
    {kind<Cap_res>, 113},
    {kind<Frogsuit_res>, 184},
    {kind<Hen_mushroom_res>, 31},
    {kind<Star_res>, 130},
    {kind<Egg_res>, 59},
    {kind<Egg_red_res>, 60},
    {kind<Key_res>, 146},
    {kind<Pswitch_res>, 117},
    {kind<Pow_res>, 115},
    {kind<Spring_res>, 128},
    {kind<Spring_land_res>, 129},
    // enemies
    {kind<Dulm_res>, 69},
    {kind<Snib_res>, 70},
    {kind<Quelo_res>, 94},
    {kind<Quelo_b_res>, 94},
    {kind<Quelo_red_res>, 95},
    {kind<Quelo_red_b_res>, 95},
    {kind<Hubbetbeetle_res>, 35, 36},
    {kind<Hubbet_shell_res>, 87, 88},
    {kind<Spiny_res>, 127},
    {kind<Spiny_shell_res>, 89},
    {kind<Calamar_res>, 23},
    {kind<Gillig_res>, 38},
    {kind<Gillig2_res>, 39},
    {kind<Vplant_res>, 116},
    {kind<Plant_fire_res>, 110},
    {kind<Muncher_res>, 100, 101},
    {kind<Granth_res>, 132},
    {kind<Tumbrek_res>, 217},
    {kind<Digwen_res>, 97},
    {kind<Topero_res>, 98},
    {kind<Magiquelo_res>, 145},
    {kind<Hammergrun_res>, 86},
    {kind<Firegrun_res>, 222},
    {kind<Icegrun_res>, 223},
    {kind<Boomeranggrun_res>, 224},
    {kind<Sledgegrun_res>, 124},
    {kind<Brunter_res>, 212},
    {kind<Vrask_res>, 141, 142},
    {kind<Spike_res>, 151},
    {kind<Crawlum_res>, 158},
    {kind<Crawlum_angry_res>, 159},
    {kind<Espectro_res>, 28},
    {kind<Flarn_res>, 114},
    {kind<Pyrrot_res>, 25, 26},
    {kind<Pyrrot_ready_res>, 27},
    {kind<Mechaquelo_res>, 185},
    {kind<Ossel_res>, 56},
    {kind<Shell_ossel_res>, 57},
    {kind<Cralk_res>, 220},
    {kind<Rocangrejo_res>, 219},
    {kind<Vorgo_res>, 32},
    {kind<Vorgojr_res>, 33},
    {kind<Thudda_res>, 30},
    {kind<Cumbel_res>, 161},
    {kind<Clown_res>, 44},
    {kind<Clown_fire_res>, 45},
    // machines and gadgets
    {kind<Bullezorb_base_res>, 5, 6},
    {kind<Bullezorb_base_red_res>, 7},
    {kind<Zorbgiga_res>, 2, 3},
    {kind<Zorbgiga_red_res>, 4},
    {kind<Cannon_res>, 155, 156},
    {kind<Cannon_red_res>, 157},
    {kind<Mini_icicle_res>, 213},
    {kind<Mini_icicle2_res>, 214},
    {kind<Icicle_res>, 138},
    {kind<Icicle2_res>, 139},
    {kind<Torbellino_res>, 133},
    {kind<Soplon_res>, 215},
    {kind<Checkpoint_res>, 37},
    {kind<Door_res>, 54},
    {kind<Door_switch_res>, 55},
    {kind<Door_lock_res>, 147},
    {kind<Vine_res>, 149},
    {kind<Arrow_res>, 1},
    {kind<Lava_lift_res>, 168},
    {kind<Fast_lava_lift_res>, 169},
    {kind<Grinder_res>, 71},
    {kind<Bumper_res>, 34},
    {kind<Skewer_res>, 164, 165},
    {kind<Claw_res>, 163},
    {kind<Firebar_res>, 167},
    {kind<Oneway_res>, 105},
    {kind<Bouncycloud_res>, 218},
    // sounds
    {kind<Ubsi_snd_res>, 0},
    {kind<Ahh_snd_res>, 1},
    {kind<Risas_snd_res>, 2},
    {kind<Bebe_snd_res>, 3},
    {kind<Serpentina_snd_res>, 4},
    {kind<Aplausos_snd_res>, 5},
    {kind<Auh_snd_res>, 6},
    {kind<Uhh_snd_res>, 7},
    {kind<Bocina_snd_res>, 8},
    {kind<Cerdito_snd_res>, 9},
    {kind<Bombilla_snd_res>, 10},
    {kind<Error_snd_res>, 11},
    {kind<Nota_musical_snd_res>, 12},
    {kind<Remolino_snd_res>, 13},
    {kind<Fuegos_snd_res>, 14},
    {kind<Destello_snd_res>, 15},
    {kind<Golpe_gato_snd_res>, 16},
    {kind<Chisporreteo_snd_res>, 17},
    {kind<Q48_snd_res>, 18},
    {kind<Bonus_snd_res>, 20},
    {kind<Boss_snd_res>, 22},
};

// By theme, in the order of Theme::kNames: ground, underground, castle, underwater, ghost, airship,
// sky, forest, snow, desert, fall, beach. By day and by night.
struct Themed {
  KindId kind;
  std::array<std::array<int, Theme::kNames.size()>, 2> frames;
};
const Themed kThemed[] = {
    {kind<Ground>,
     {{{72, 73, 74, 76, 78, 79, 82, 81, 84, 83, 72, 72},
       {72, 73, 75, 77, 78, 80, 82, 81, 85, 83, 72, 72}}}},
    {kind<Pinchos_res>,
     {{{106, 106, 106, 107, 106, 106, 106, 106, 108, 106, 106, 106},
       {106, 106, 106, 107, 106, 106, 106, 106, 109, 106, 106, 106}}}},
    {kind<Block_res>,
     {{{64, 65, 66, 64, 65, 66, 64, 64, 67, 64, 64, 64},
       {64, 65, 66, 64, 65, 66, 64, 64, 68, 64, 64, 64}}}},
    {kind<Rock_res>,
     {{{17, 18, 19, 20, 18, 17, 17, 17, 21, 17, 17, 17},
       {17, 18, 19, 20, 18, 17, 17, 17, 22, 17, 17, 17}}}},
    {kind<Block_hidden_res>,
     {{{11, 12, 11, 8, 12, 11, 11, 10, 11, 11, 11, 11},
       {12, 12, 12, 8, 12, 12, 12, 12, 12, 12, 12, 12}}}},
    {kind<Nube_res>,
     {{{103, 174, 175, 104, 174, 103, 103, 103, 176, 103, 103, 103},
       {174, 174, 175, 174, 174, 174, 174, 174, 177, 174, 174, 174}}}},
    {kind<Donut_res>,
     {{{53, 178, 179, 53, 178, 53, 53, 53, 180, 53, 53, 53},
       {178, 178, 179, 178, 178, 178, 178, 178, 181, 178, 178, 178}}}},
    {kind<Cactorre_res>,
     {{{152, 152, 152, 152, 152, 152, 152, 152, 153, 152, 152, 152},
       {152, 152, 152, 152, 152, 152, 152, 152, 153, 152, 152, 152}}}},
    {kind<Spike_ball_res>,
     {{{209, 210, 210, 209, 210, 209, 209, 209, 211, 209, 209, 209},
       {210, 210, 210, 210, 210, 210, 210, 210, 211, 210, 210, 210}}}},
    {kind<Oneup_res>, {{{}, {123}}}},
    {kind<Angrysun_res>,
     {{{131, 131, 131, 131, 131, 131, 131, 131, 131, 131, 131, 131},
       {99, 99, 99, 99, 99, 99, 99, 99, 99, 99, 99, 99}}}},
};
constexpr int kOtherRock = 19;

// Dark rock in Orvo's sky, wood in Pelk's houses and ships.
bool has_other_rock() {
  const Theme theme = global.bg_level;
  return (global.apariencia == ORVO && (theme == "airship" || theme == "sky")) ||
         (global.apariencia == PELK && (theme == "airship" || theme == "ghost"));
}

// One type in several colours or kinds: as the palette offers it now.
struct Coloured {
  KindId kind;
  int EditSession::*memory;
  std::array<int, 4> frames;
};
const Coloured kColoured[] = {
    {kind<Tuberia_res>, &EditSession::tuberia, {134, 135, 136, 137}},
    {kind<Mushroom_platform_res>, &EditSession::mushroom_platform, {90, 91, 92}},
    {kind<Semisolid_platform1>, &EditSession::semisolid_platform, {50, 51, 52}},
    {kind<Soplete_res>, &EditSession::soplete, {166, 43}},
};

// Things of that style have no outlines: clouds and wings would be lost on the cards.
constexpr double kRim = 0.5, kRimAlpha = 0.4;
constexpr Colour kRimInk = rgb(0x5a4a78);

constexpr double kSize = 22, kBelow = 6, kRoom = 18;  // of an icon; what a picture fills at most

// Dulm_res is seen as spr_dulm_res, a sheet with a frame for each style.
void draw_own_picture(Canvas& canvas, KindId placeholder, double x, double y, const Look& look) {
  std::string name = kind_name(placeholder);
  std::ranges::transform(name, name.begin(), [](unsigned char c) { return std::tolower(c); });
  const Sprite own = sprite_named("spr_" + name);
  if (!own) return;
  draw_small(canvas, own, global.apariencia, x + kSize / 2, y + kBelow + kSize / 2, 1, look);
}

}  // namespace

int icon_of(KindId placeholder) {
  auto is_it = [placeholder](const auto& row) { return row.kind == placeholder; };
  if (auto icon = std::ranges::find_if(kIcons, is_it); icon != std::end(kIcons))
    return is_sunless() ? icon->frame_sunless : icon->frame;
  if (auto icon = std::ranges::find_if(kColoured, is_it); icon != std::end(kColoured))
    return icon->frames[static_cast<std::size_t>(editing.*icon->memory)];
  if (placeholder == kind<Rock_res> && has_other_rock()) return kOtherRock;
  auto icon = std::ranges::find_if(kThemed, is_it);
  if (icon == std::end(kThemed)) return -placeholder;
  return icon->frames[global.modo_noche][static_cast<std::size_t>(global.bg_level.number())];
}

void draw_small(Canvas& canvas, Sprite picture, double frame, double xmiddle, double ymiddle,
                double scale, Look look) {
  scale *= std::min(1.0, kRoom / std::max(picture.width(), picture.height()));
  look.xscale = look.yscale = scale;
  canvas.sprite(picture, frame, xmiddle + (picture.xorigin() - picture.width() / 2.0) * scale,
                ymiddle + (picture.yorigin() - picture.height() / 2.0) * scale, look);
}

void draw_icon(Canvas& canvas, int icon, double x, double y, const Look& look) {
  if (icon < 0) return draw_own_picture(canvas, static_cast<KindId>(-icon), x, y, look);
  const bool sounds = level() != nullptr && level()->editor_sonidos;
  const Sprite strip = sounds ? spr<"spr_sound_icons"> : in_style<"item_icons">();
  if (!sounds && global.apariencia == ORVO)
    for (auto [dx, dy] : {std::pair(-kRim, 0.0), {kRim, 0.0}, {0.0, -kRim}, {0.0, kRim}})
      canvas.silhouette(strip, icon, x + dx, y + dy,
                        {.colour = kRimInk, .alpha = kRimAlpha * look.alpha});
  canvas.sprite(strip, icon, x, y, look);
}
