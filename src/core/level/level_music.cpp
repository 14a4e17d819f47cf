#include <algorithm>
#include <array>

#include "core/level/levelmanager.h"
#include "core/words/sound_pickers.h"
#include "core/words/styles.h"
#include "hero/invincibility.h"
#include "hero/transform.h"

namespace {

constexpr int kHurryUp = 100;  // units of the timer
constexpr double kHurriedPitch = 1.1;
constexpr double kDucked = 0.2;  // gain while a placed voice speaks

constexpr int kLevelPriority = 1, kStarPriority = 99;
constexpr int kReturn = 2;                          // frames until the level's music plays again
constexpr int kWarnAfter = 100, kWarnBefore = 120;  // frames left of the coin switch's time

// Orvo plays them in two ways.
Sound bonus_song(int form) {
  if (global.apariencia == ORVO && form == COSTUME) return snd<"snd_ORVO_bonus_kest">;
  return by_style(snd<"snd_ORVO_bonus">, snd<"snd_TESK_bonus">, snd<"snd_PELK_bonus">,
                  snd<"snd_KAVRA_bonus">);
}
Sound boss_song(int form) {
  if (global.apariencia == ORVO && form == COSTUME) return snd<"snd_ORVO_boss_kest">;
  return by_style(snd<"snd_ORVO_boss">, snd<"snd_TESK_boss">, snd<"snd_PELK_boss">,
                  snd<"snd_KAVRA_boss">);
}

// A goal and a death have the last word.
bool attempt_is_over() {
  return exists<Player_goal_parent>() || exists<Superado_bg>() || exists<Deadpelto>();
}

}  // namespace

// --- The level's own music -------------------------------------------------------------------

std::array<Sound, 3> Levelmanager::songs() const {
  return {levelmusic, sound_starsong(), sound_switchsong()};
}

void Levelmanager::stop_level_music() {
  for (Sound song : songs()) song.stop();
  sound_hurryup().stop();
}

void Levelmanager::stop_for_goal() {
  stop_level_music();
  for (Clock clock : {TIMER, HURRY_UP, TIME_UP}) alarm[clock] = 0;
}

void Levelmanager::alarm0() {
  if (!editor && !attempt_is_over() && !levelmusic.playing() && is_level_music_due())
    levelmusic.song(*this, kLevelPriority);
}

void Levelmanager::alarm1() { levelmusic.stop(); }

// Else the star's or the coin switch's plays in its place.
bool Levelmanager::is_level_music_due() const {
  return !switchon && !sound_starsong().playing() && !sound_switchsong().playing();
}

// --- The coin switch -------------------------------------------------------------------------

void Levelmanager::pswitch_on() {
  if (attempt_is_over()) return;  // something fell on it
  if (switchon) {
    pswitch_music.rewind();
    return;
  }
  switchon = true;
  alarm[MUSIC_STOPS] = 1;
  pswitch_music = sound_switchsong().song(*this);
  sound_starsong().stop();
}

void Levelmanager::warn_of_switch_end() {
  if (pwarning || attempt_is_over()) return;
  if (alarm[COIN_SWITCH] <= kWarnAfter || alarm[COIN_SWITCH] >= kWarnBefore) return;
  sound_switchalert().tune(*this);
  pwarning = true;
}

void Levelmanager::alarm10() {
  if (!switchon) return;
  switchon = pwarning = false;
  pswitch_music.stop();
  if (attempt_is_over()) return;
  Instance* star = world.first(::kind<Invincibility>);
  if (star != nullptr && !editor && star->alarm[Invincibility::END] > 0) {
    star->alarm[Invincibility::SPARKLE] = 2;
    sound_starsong().song(*star, kStarPriority);
  } else {
    alarm[MUSIC_STARTS] = kReturn;
  }
}

// --- Little time left ------------------------------------------------------------------------

void Levelmanager::replay_hurry_up() {
  if (global.timer <= 0 || global.timer > kHurryUp) return;
  sound_hurryup().stop();
  sound_hurryup().tune(*this);
}

// What plays is silent during the cue, then goes on, faster.
void Levelmanager::play_music() {
  const auto all = songs();
  if (sound_hurryup().playing()) {
    auto playing = std::find_if(all.begin(), all.end(), [](Sound song) { return song.playing(); });
    if (playing != all.end()) playing->pause();
  } else {
    const bool hurried = leveltime > 0 && global.timer <= kHurryUp;
    for (Sound song : all) song.pitch(hurried ? kHurriedPitch : 1);
    auto paused = std::find_if(all.begin(), all.end(), [](Sound song) { return song.paused(); });
    if (paused != all.end()) paused->resume();
    change_music();
  }
  const bool spoken = snd<"snd_es_ahh">.playing() || snd<"snd_es_ubsi">.playing();
  for (Sound song : songs()) song.gain(spoken ? kDucked : 1);
  if (global.sounds_level) levelmusic.gain(0);
}

// --- Other tunes in its place ----------------------------------------------------------------

void Levelmanager::forget_placed_tunes() {
  global.q48_music = global.boss_music = global.bonus_music = false;
  global.vorgo_obj = global.bonus_obj = {};
}

// Of all who have a tune of their own, the first that is in force.
Sound Levelmanager::song_in_force() const {
  const auto* change = first<Pelto_transform2>();
  const int form = change != nullptr ? change->coming_form() : global.powerup;
  if (global.boss_music) return boss_song(form);
  if (global.bonus_music) return bonus_song(form);
  if (global.q48_music) return snd<"snd_q48">;
  if (form == SUPERBALL) return snd<"snd_music_superflower">;
  if (form == COSTUME) return music_kest();
  return levelmusic_original;
}

void Levelmanager::change_music() {
  if (attempt_is_over()) return;
  // These two end when what has set them off is left behind.
  if (!global.vorgo_obj) global.boss_music = false;
  if (!global.bonus_obj) global.bonus_music = false;
  const Sound song = song_in_force();
  if (song == levelmusic) return;
  levelmusic.stop();
  levelmusic = song;
  if (is_level_music_due()) levelmusic.song(*this, kLevelPriority);
}
