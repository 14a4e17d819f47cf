#include "core/words/sound_pickers.h"

#include <iterator>

#include "core/words/kinds.h"
#include "core/words/styles.h"

namespace {

template <Name Orvo, Name Tesk, Name Pelk, Name Kavra>
Sound pick() {
  return by_style(snd<Orvo>, snd<Tesk>, snd<Pelk>, snd<Kavra>);
}

struct Tune {
  Sound day, night;
};
template <Name Day, Name Night = Day>
constexpr Tune tune = {snd<joined<"bgm_", Day>()>, snd<joined<"bgm_", Night, "_night">()>};

// By theme, in the order of Theme::kNames, and style.
constexpr Tune kLevelMusic[][4] = {
    {tune<"ORVO_ground">, tune<"TESK_ground">, tune<"ground">, tune<"KAVRA_ground">},
    {tune<"ORVO_underground">, tune<"TESK_underground">, tune<"underground">,
     tune<"KAVRA_underground">},
    {tune<"ORVO_castle">, tune<"TESK_castle">, tune<"castle">, tune<"KAVRA_castle">},
    {tune<"ORVO_underwater">, tune<"TESK_underwater">, tune<"underwater">,
     tune<"KAVRA_underwater">},
    {tune<"ORVO_ghost">, tune<"TESK_ghost">, tune<"ghost">, tune<"KAVRA_ghost">},
    {tune<"ORVO_airship">, tune<"TESK_airship">, tune<"airship">, tune<"KAVRA_airship">},
    {tune<"ORVO_sky">, tune<"TESK_sky">, tune<"sky">, tune<"KAVRA_sky">},
    {tune<"ORVO_forest">, tune<"TESK_ground">, tune<"forest">, tune<"KAVRA_forest">},
    {tune<"ORVO_snow">, tune<"TESK_snow">, tune<"snow">, tune<"KAVRA_snow">},
    {tune<"ORVO_desert">, tune<"TESK_ground">, tune<"desert">, tune<"KAVRA_desert">},
    {tune<"ORVO_ground">, tune<"TESK_ground">, tune<"ground">, tune<"KAVRA_fall", "KAVRA_ground">},
    {tune<"ORVO_ground">, tune<"TESK_beach", "TESK_ground">, tune<"ground">,
     tune<"KAVRA_beach", "KAVRA_ground">},
};
static_assert(std::size(kLevelMusic) == Theme::kNames.size());

}  // namespace

Sound level_music(Theme theme) {
  const Tune& tune = kLevelMusic[theme.number()][global.apariencia];
  return global.modo_noche ? tune.night : tune.day;
}

Sound editor_music() {
  return pick<"bgm_ORVO_editor", "bgm_TESK_editor", "bgm_editor", "bgm_KAVRA_editor">();
}

Sound music_kest() {
  Theme theme = global.bg_level;
  if (theme == "underground" || theme == "ghost") return snd<"snd_ORVO_kestblade_underground">;
  if (theme == "castle" || theme == "airship") return snd<"snd_ORVO_kestblade_castle">;
  return snd<"snd_ORVO_kestblade">;
}

Sound sound_skid() {
  return pick<"snd_ORVO_skid", "snd_ORVO_skid", "snd_skid", "snd_KAVRA_skid">();
}
Sound sound_bump() {
  return pick<"snd_ORVO_bump", "snd_ORVO_bump", "snd_bump", "snd_KAVRA_bump">();
}
Sound sound_stomp() {
  return pick<"snd_ORVO_stomp", "snd_ORVO_stomp", "snd_stomp", "snd_KAVRA_stomp">();
}
Sound sound_swim() {
  return pick<"snd_ORVO_stomp", "snd_ORVO_stomp", "snd_swim", "snd_KAVRA_swim">();
}
Sound sound_powerup() {
  return pick<"snd_TESK_powerup", "snd_TESK_powerup", "snd_powerup", "snd_KAVRA_powerup">();
}
Sound sound_door_open() {
  return pick<"snd_ORVO_door_open", "snd_ORVO_door_open", "snd_door_open", "snd_KAVRA_door_open">();
}
Sound sound_door_close() {
  return pick<"snd_ORVO_door_close", "snd_ORVO_door_close", "snd_door_close",
              "snd_KAVRA_door_close">();
}
Sound sound_getcheckpoint() {
  return pick<"snd_ORVO_checkpoint", "snd_ORVO_checkpoint", "snd_checkpoint",
              "snd_KAVRA_checkpoint">();
}
Sound sound_spring() {
  return pick<"snd_ORVO_spring", "snd_ORVO_spring", "snd_spring", "snd_KAVRA_spring">();
}
Sound sound_kick() {
  return pick<"snd_ORVO_kick", "snd_TESK_kick", "snd_kick", "snd_KAVRA_kick">();
}
Sound sound_tread() {
  const Sound classic = exists<Tobbel_ossel>() ? snd<"snd_TESK_kick"> : snd<"snd_step_enemy">;
  return by_style(classic, classic, snd<"snd_kick">, snd<"snd_kick">);
}
Sound sound_granth() {
  return pick<"snd_ORVO_granth", "snd_ORVO_granth", "snd_granth", "snd_KAVRA_granth">();
}
Sound sound_coin() {
  return pick<"snd_ORVO_coin", "snd_ORVO_coin", "snd_coin", "snd_KAVRA_coin">();
}
Sound sound_break() { return pick<"snd_ORVO_break", "snd_ORVO_break", "snd_break", "snd_break">(); }
Sound sound_switchsong() {
  return pick<"snd_ORVO_switchsong", "snd_ORVO_switchsong", "snd_switchsong",
              "snd_KAVRA_switchsong">();
}
Sound sound_starsong() {
  return pick<"snd_ORVO_starsong", "snd_TESK_starsong", "snd_starsong", "snd_KAVRA_starsong">();
}
Sound sound_hurryup() {
  return pick<"snd_ORVO_hurryup", "snd_ORVO_hurryup", "snd_hurryup", "snd_KAVRA_hurryup">();
}
Sound sound_switchalert() {
  return pick<"snd_switchalert", "snd_switchalert", "snd_switchalert", "snd_KAVRA_switchalert">();
}
Sound sound_sprout() {
  return pick<"snd_ORVO_sprout", "snd_ORVO_sprout", "snd_sprout", "snd_sprout">();
}
Sound sound_explode() {
  return pick<"snd_TESK_explode", "snd_TESK_explode", "snd_explode", "snd_KAVRA_explode">();
}
Sound sound_clown_fire_charge() {
  return pick<"snd_TESK_clown_fire_charge", "snd_TESK_clown_fire_charge", "snd_clown_fire_charge",
              "snd_KAVRA_clown_charge_start">();
}
Sound sound_clown_damage() {
  return pick<"snd_TESK_clown_damage", "snd_TESK_clown_damage", "snd_clown_damage",
              "snd_clown_damage">();
}
Sound sound_oneway() {
  return pick<"snd_ORVO_oneway", "snd_ORVO_oneway", "snd_oneway", "snd_KAVRA_oneway">();
}
Sound sound_vorgojr_shell() {
  return pick<"snd_vorgojr_shell", "snd_vorgojr_shell", "snd_vorgojr_shell",
              "snd_KAVRA_vorgojr_shell">();
}

// Some also depend on the hero's form.

Sound sound_dead() {
  if (global.apariencia == ORVO && global.powerup == COSTUME) return snd<"snd_ORVO_dead_kest">;
  return pick<"snd_ORVO_dead", "snd_TESK_dead", "snd_dead", "snd_KAVRA_dead">();
}

Sound KAVRA_sound_dead(int death) {
  return death == DIED_IN_LAVA     ? snd<"snd_KAVRA_dead_lava">
         : death == DIED_IN_POISON ? snd<"snd_KAVRA_dead_veneno">
                                   : snd<"snd_KAVRA_dead">;
}

Sound sound_jump() {
  if (global.apariencia != ORVO)
    return pick<"snd_ORVO_smalljump", "snd_TESK_jump", "snd_jump", "snd_KAVRA_jump">();
  switch (global.powerup) {
    case BIG:
    case FIRE:
      return snd<"snd_ORVO_bigjump">;
    case SUPERBALL:
      return snd<"snd_ORVO_superball_jump">;
    case GIANT:
      return snd<"snd_ORVO_mega_jump">;
    case HEN:
      return snd<"snd_ORVO_hen_jump">;
    case COSTUME:
      return snd<"snd_ORVO_kest_jump">;
    default:
      return snd<"snd_ORVO_smalljump">;
  }
}

Sound sound_spinjump() {
  return by_style<Sound>({}, {}, snd<"snd_spin">, snd<"snd_KAVRA_spinjump">);
}

Sound sound_fireball() {
  if (global.apariencia == ORVO && global.powerup == SUPERBALL) return snd<"snd_ORVO_superball">;
  return pick<"snd_ORVO_fireball", "snd_TESK_fireball", "snd_fireball", "snd_KAVRA_fireball">();
}

Sound sound_pipes() {
  return pick<"snd_ORVO_powerdown", "snd_ORVO_powerdown", "snd_powerdown", "snd_KAVRA_powerdown">();
}

Sound sound_powerdown() {
  if (global.apariencia == TESK && global.powerup == FROG) return snd<"snd_TESK_frog_powerdown">;
  return sound_pipes();
}

Sound sound_letsgo() {
  constexpr Sound kVoices[] = {snd<"snd_letsgo">, snd<"snd_letsgo_brask">, snd<"snd_letsgo_quib">,
                               snd<"snd_letsgo_lirra">};
  return kVoices[global.apariencia == KAVRA ? PELTO : global.jugador];
}
