#include "editor/icons.h"

#include <algorithm>
#include <cctype>
#include <string>
#include <utility>
#include <vector>

#include "core/level/levelmanager.h"
#include "core/words/editing.h"
#include "core/words/pickers.h"
#include "core/words/styles.h"
#include "editor/icon_names.h"

namespace {

using enum icon::Icon;
using enum icon::SoundIcon;

struct Shown {
  KindId kind;
  int frame;
  int frame_sunless = frame;  // at night, and where the sun never comes
};
const Shown kIcons[] = {
    // blocks and ground
    {kind<Qblock_res>, QBLOCK},
    {kind<Block_gold_res>, BLOCK_GOLD},
    {kind<Ice_res>, ICE},
    {kind<Noteblock_res>, NOTEBLOCK},
    {kind<Musicblock_res>, MUSICBLOCK},
    {kind<Noteblock_s_res>, NOTEBLOCK_S},
    {kind<Onoffblock_res>, ONOFFBLOCK},
    {kind<Onoffplatform_res>, ONOFFPLATFORM},
    {kind<Onoffplatform_blue_res>, ONOFFPLATFORM_BLUE},
    {kind<Pblock_res>, PBLOCK},
    {kind<Pblock2_res>, PBLOCK2},
    {kind<Puente_res>, PUENTE},
    {kind<Platform_res>, PLATFORM},
    {kind<Platform_blue_res>, PLATFORM_BLUE},
    {kind<Pipebase_res>, PIPEBASE},
    // items
    {kind<Coin_res>, COIN},
    {kind<Icecoin_res>, ICECOIN},
    {kind<Coin10_res>, COIN10},
    {kind<Coin30_res>, COIN30},
    {kind<Coin50_res>, COIN50},
    {kind<Pink_coin_res>, PINK_COIN},
    {kind<Mushroom_res>, MUSHROOM},
    {kind<Fireflower_res>, FIREFLOWER},
    {kind<Superflower_res>, SUPERFLOWER},
    {kind<Cap_res>, CAP},
    {kind<Frogsuit_res>, FROGSUIT},
    {kind<Hen_mushroom_res>, HEN_MUSHROOM},
    {kind<Star_res>, STAR},
    {kind<Egg_res>, EGG},
    {kind<Egg_red_res>, EGG_RED},
    {kind<Key_res>, KEY},
    {kind<Pswitch_res>, PSWITCH},
    {kind<Pow_res>, POW},
    {kind<Spring_res>, SPRING},
    {kind<Spring_land_res>, SPRING_LAND},
    // enemies
    {kind<Dulm_res>, DULM},
    {kind<Snib_res>, SNIB},
    {kind<Quelo_res>, QUELO},
    {kind<Quelo_b_res>, QUELO},
    {kind<Quelo_red_res>, QUELO_RED},
    {kind<Quelo_red_b_res>, QUELO_RED},
    {kind<Hubbetbeetle_res>, HUBBETBEETLE, HUBBETBEETLE_NIGHT},
    {kind<Hubbet_shell_res>, HUBBET_SHELL, HUBBET_SHELL_NIGHT},
    {kind<Spiny_res>, SPINY},
    {kind<Spiny_shell_res>, SPINY_SHELL},
    {kind<Calamar_res>, CALAMAR},
    {kind<Gillig_res>, GILLIG},
    {kind<Gillig2_res>, GILLIG2},
    {kind<Vplant_res>, VPLANT},
    {kind<Plant_fire_res>, PLANT_FIRE},
    {kind<Muncher_res>, MUNCHER, MUNCHER_NIGHT},
    {kind<Granth_res>, GRANTH},
    {kind<Tumbrek_res>, TUMBREK},
    {kind<Digwen_res>, DIGWEN},
    {kind<Topero_res>, TOPERO},
    {kind<Magiquelo_res>, MAGIQUELO},
    {kind<Hammergrun_res>, HAMMERGRUN},
    {kind<Firegrun_res>, FIREGRUN},
    {kind<Icegrun_res>, ICEGRUN},
    {kind<Boomeranggrun_res>, BOOMERANGGRUN},
    {kind<Sledgegrun_res>, SLEDGEGRUN},
    {kind<Brunter_res>, BRUNTER},
    {kind<Vrask_res>, VRASK, VRASK_NIGHT},
    {kind<Spike_res>, SPIKE},
    {kind<Crawlum_res>, CRAWLUM},
    {kind<Crawlum_angry_res>, CRAWLUM_ANGRY},
    {kind<Espectro_res>, ESPECTRO},
    {kind<Flarn_res>, FLARN},
    {kind<Pyrrot_res>, PYRROT, PYRROT_NIGHT},
    {kind<Pyrrot_ready_res>, PYRROT_READY},
    {kind<Mechaquelo_res>, MECHAQUELO},
    {kind<Ossel_res>, OSSEL},
    {kind<Shell_ossel_res>, SHELL_OSSEL},
    {kind<Cralk_res>, CRALK},
    {kind<Rocangrejo_res>, ROCANGREJO},
    {kind<Vorgo_res>, VORGO},
    {kind<Vorgojr_res>, VORGOJR},
    {kind<Thudda_res>, THUDDA},
    {kind<Cumbel_res>, CUMBEL},
    {kind<Clown_res>, CLOWN},
    {kind<Clown_fire_res>, CLOWN_FIRE},
    // machines and gadgets
    {kind<Bullezorb_base_res>, BULLEZORB_BASE, BULLEZORB_BASE_NIGHT},
    {kind<Bullezorb_base_red_res>, BULLEZORB_BASE_RED},
    {kind<Zorbgiga_res>, ZORBGIGA, ZORBGIGA_NIGHT},
    {kind<Zorbgiga_red_res>, ZORBGIGA_RED},
    {kind<Cannon_res>, CANNON, CANNON_NIGHT},
    {kind<Cannon_red_res>, CANNON_RED},
    {kind<Mini_icicle_res>, MINI_ICICLE},
    {kind<Mini_icicle2_res>, MINI_ICICLE2},
    {kind<Icicle_res>, ICICLE},
    {kind<Icicle2_res>, ICICLE2},
    {kind<Torbellino_res>, TORBELLINO},
    {kind<Soplon_res>, SOPLON},
    {kind<Checkpoint_res>, CHECKPOINT},
    {kind<Door_res>, DOOR},
    {kind<Door_switch_res>, DOOR_SWITCH},
    {kind<Door_lock_res>, DOOR_LOCK},
    {kind<Vine_res>, VINE},
    {kind<Arrow_res>, ARROW},
    {kind<Lava_lift_res>, LAVA_LIFT},
    {kind<Fast_lava_lift_res>, FAST_LAVA_LIFT},
    {kind<Grinder_res>, GRINDER},
    {kind<Bumper_res>, BUMPER},
    {kind<Skewer_res>, SKEWER, SKEWER_NIGHT},
    {kind<Claw_res>, CLAW},
    {kind<Firebar_res>, FIREBAR},
    {kind<Oneway_res>, ONEWAY},
    {kind<Bouncycloud_res>, BOUNCYCLOUD},
    // sounds
    {kind<Ubsi_snd_res>, UBSI},
    {kind<Ahh_snd_res>, AHH},
    {kind<Risas_snd_res>, RISAS},
    {kind<Bebe_snd_res>, BEBE},
    {kind<Serpentina_snd_res>, SERPENTINA},
    {kind<Aplausos_snd_res>, APLAUSOS},
    {kind<Auh_snd_res>, AUH},
    {kind<Uhh_snd_res>, UHH},
    {kind<Bocina_snd_res>, BOCINA},
    {kind<Cerdito_snd_res>, CERDITO},
    {kind<Bombilla_snd_res>, BOMBILLA},
    {kind<Error_snd_res>, ERROR},
    {kind<Nota_musical_snd_res>, NOTA_MUSICAL},
    {kind<Remolino_snd_res>, REMOLINO},
    {kind<Fuegos_snd_res>, FUEGOS},
    {kind<Destello_snd_res>, DESTELLO},
    {kind<Golpe_gato_snd_res>, GOLPE_GATO},
    {kind<Chisporreteo_snd_res>, CHISPORRETEO},
    {kind<Q48_snd_res>, Q48},
    {kind<Bonus_snd_res>, BONUS},
    {kind<Boss_snd_res>, BOSS},
};

// By theme, by day and by night. A theme without a row of its own shows the usual one.
struct DayAndNight {
  int day, night = day;
};
struct InTheme {
  Theme theme;
  DayAndNight icon;
};
struct Themed {
  KindId kind;
  DayAndNight usual;
  std::vector<InTheme> exceptions = {};
};
const Themed kThemed[] = {
    {kind<Ground>,
     {LAND_GROUND},
     {{"underground", LAND_UNDERGROUND},
      {"castle", LAND_CASTLE, LAND_CASTLE_NIGHT},
      {"underwater", LAND_UNDERWATER, LAND_UNDERWATER_NIGHT},
      {"ghost", LAND_GHOST},
      {"airship", LAND_AIRSHIP, LAND_AIRSHIP_NIGHT},
      {"sky", LAND_SKY},
      {"forest", LAND_FOREST},
      {"snow", LAND_SNOW, LAND_SNOW_NIGHT},
      {"desert", LAND_DESERT}}},
    {kind<Pinchos_res>,
     {PINCHOS},
     {{"underwater", PINCHOS_UNDERWATER}, {"snow", PINCHOS_SNOW, PINCHOS_ICE}}},
    {kind<Block_res>,
     {BLOCK},
     {{"underground", BLOCK_UNDERGROUND},
      {"castle", BLOCK_CASTLE},
      {"ghost", BLOCK_UNDERGROUND},
      {"airship", BLOCK_CASTLE},
      {"snow", BLOCK_SNOW, BLOCK_SNOW_NIGHT}}},
    {kind<Rock_res>,
     {ROCK},
     {{"underground", ROCK_UNDERGROUND},
      {"castle", ROCK_CASTLE},
      {"underwater", ROCK_UNDERWATER},
      {"ghost", ROCK_UNDERGROUND},
      {"snow", ROCK_SNOW, ROCK_SNOW_NIGHT}}},
    {kind<Block_hidden_res>,
     {BLOCK_HIDDEN, BLOCK_HIDDEN_DARK},
     {{"underground", BLOCK_HIDDEN_DARK},
      {"underwater", BLOCK_HIDDEN_UNDERWATER},
      {"ghost", BLOCK_HIDDEN_DARK},
      {"forest", BLOCK_HIDDEN_FOREST, BLOCK_HIDDEN_DARK}}},
    {kind<Nube_res>,
     {NUBE, NUBE_DARK},
     {{"underground", NUBE_DARK},
      {"castle", NUBE_CASTLE},
      {"underwater", NUBE_UNDERWATER, NUBE_DARK},
      {"ghost", NUBE_DARK},
      {"snow", NUBE_SNOW, NUBE_SNOW_NIGHT}}},
    {kind<Donut_res>,
     {DONUT, DONUT_DARK},
     {{"underground", DONUT_DARK},
      {"castle", DONUT_CASTLE},
      {"ghost", DONUT_DARK},
      {"snow", DONUT_SNOW, DONUT_SNOW_NIGHT}}},
    {kind<Cactorre_res>, {CACTORRE}, {{"snow", CACTORRE_SNOW}}},
    {kind<Spike_ball_res>,
     {SPIKE_BALL, SPIKE_BALL_DARK},
     {{"underground", SPIKE_BALL_DARK},
      {"castle", SPIKE_BALL_DARK},
      {"ghost", SPIKE_BALL_DARK},
      {"snow", SNOW_BALL}}},
    {kind<Oneup_res>, {ONEUP}, {{"ground", ONEUP, ONEUP_ROTTEN}}},
    {kind<Angrysun_res>, {ANGRYSUN, HAPPYMOON}},
};
constexpr int kOtherRock = ROCK_CASTLE;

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
    {kind<Tuberia_res>, &EditSession::tuberia, {TUBERIA, TUBERIA_2, TUBERIA_3, TUBERIA_4}},
    {kind<Mushroom_platform_res>,
     &EditSession::mushroom_platform,
     {MUSHROOM_PLATFORM, MUSHROOM_PLATFORM_2, MUSHROOM_PLATFORM_3}},
    {kind<Semisolid_platform1>,
     &EditSession::semisolid_platform,
     {SEMISOLID_PLATFORM, SEMISOLID_PLATFORM_2, SEMISOLID_PLATFORM_3}},
    {kind<Soplete_res>, &EditSession::soplete, {SOPLETE, SOPLETE_INVERTED}},
};

// Things of that style have no outlines: clouds and wings would be lost on the cards.
constexpr double kRim = 0.5, kRimAlpha = 0.4;
constexpr Colour kRimInk = rgb(0x5a4a78);

constexpr double kSize = 22, kBelow = 6, kRoom = 18;  // of an icon; what a picture fills at most

// Platforms are made of what the theme is made of.
Sprite platform_shown(int icon) {
  if (icon >= SEMISOLID_PLATFORM && icon <= SEMISOLID_PLATFORM_3)
    return semisolid_platform_sprite(icon - SEMISOLID_PLATFORM);
  if (icon >= MUSHROOM_PLATFORM && icon <= MUSHROOM_PLATFORM_3)
    return mushroom_platform_sprite(icon - MUSHROOM_PLATFORM);
  return icon == PUENTE ? bridge_sprite() : Sprite();
}

// One cell of it: half of its left end and half of its right one.
void draw_platform(Canvas& canvas, Sprite strip, double x, double y, Look look) {
  constexpr int kLeftEnd = 0, kRightEnd = 2;
  const double half = strip.width() / 2.0, height = strip.height();
  x += kSize / 2 - half;
  y += kBelow + (kSize - height) / 2;
  if (look.colour == kWhite) look.colour = night_light(strip);
  canvas.part(strip, kLeftEnd, {0, 0, half, height}, x, y, look);
  canvas.part(strip, kRightEnd, {half, 0, 2 * half, height}, x + half, y, look);
}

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
  const auto own = std::ranges::find(icon->exceptions, global.bg_level, &InTheme::theme);
  const DayAndNight& shown = own != icon->exceptions.end() ? own->icon : icon->usual;
  return global.modo_noche ? shown.night : shown.day;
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
  if (const Sprite platform = sounds ? Sprite() : platform_shown(icon))
    return draw_platform(canvas, platform, x, y, look);
  const Sprite strip = sounds ? spr<"spr_sound_icons"> : in_style<"item_icons">();
  if (!sounds && global.apariencia == ORVO)
    for (auto [dx, dy] : {std::pair(-kRim, 0.0), {kRim, 0.0}, {0.0, -kRim}, {0.0, kRim}})
      canvas.silhouette(strip, icon, x + dx, y + dy,
                        {.colour = kRimInk, .alpha = kRimAlpha * look.alpha});
  canvas.sprite(strip, icon, x, y, look);
}
