#include <algorithm>
#include <array>

#include "core/level/levelmanager.h"
#include "core/words/sound_pickers.h"
#include "core/words/styles.h"

namespace {

constexpr int kHurryUp = 100;  // units of the timer
constexpr double kHurriedPitch = 1.1;
constexpr double kDucked = 0.2;  // gain while a placed voice speaks

constexpr int kLevelPriority = 1, kStarPriority = 99;
constexpr int kReturn = 2;                          // frames until the level's music plays again
constexpr int kWarnAfter = 100, kWarnBefore = 120;  // frames left of the coin switch's time

// States of a placed tune's trigger.
enum Tune { NO_TUNE, ASKED_FOR, PLAYING };

constexpr Sound kSuperball = snd<"snd_music_superflower">;
constexpr Sound kConsole = snd<"snd_q48">;

bool is_costume_song(Sound song) {
  return song == snd<"snd_ORVO_kestblade"> || song == snd<"snd_ORVO_kestblade_underground"> ||
         song == snd<"snd_ORVO_kestblade_castle">;
}
bool is_form_song(Sound song) { return song == kSuperball || is_costume_song(song); }

Sound bonus_song() {
  if (global.apariencia == ORVO && global.powerup == COSTUME) return snd<"snd_ORVO_bonus_kest">;
  return by_style(snd<"snd_ORVO_bonus">, snd<"snd_TESK_bonus">, snd<"snd_PELK_bonus">,
                  snd<"snd_KAVRA_bonus">);
}
Sound boss_song() {
  if (global.apariencia == ORVO && global.powerup == COSTUME) return snd<"snd_ORVO_boss_kest">;
  return by_style(snd<"snd_ORVO_boss">, snd<"snd_TESK_boss">, snd<"snd_PELK_boss">,
                  snd<"snd_KAVRA_boss">);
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
  if (!levelmusic.playing() && !switchon && !editor && !exists<Player_goal_parent>() &&
      !exists<Deadpelto>())
    levelmusic.song(*this, kLevelPriority);
}

void Levelmanager::alarm1() { levelmusic.stop(); }

// --- The coin switch -------------------------------------------------------------------------

void Levelmanager::pswitch_on() {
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
  if (pwarning || alarm[COIN_SWITCH] <= kWarnAfter || alarm[COIN_SWITCH] >= kWarnBefore) return;
  sound_switchalert().tune(*this);
  pwarning = true;
}

void Levelmanager::alarm10() {
  if (!switchon) return;
  switchon = pwarning = false;
  pswitch_music.stop();
  Instance* star = world.first(::kind<Invincibility>);
  if (star != nullptr && !editor && star->alarm[0] > 0) {
    star->alarm[2] = 2;  // the hero flashes again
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
    play_placed_tunes();
    change_music();
  }
  const bool spoken = snd<"snd_es_ahh">.playing() || snd<"snd_es_ubsi">.playing();
  for (Sound song : songs()) song.gain(spoken ? kDucked : 1);
  if (global.sounds_level) levelmusic.gain(0);
}

// --- Other tunes in its place ----------------------------------------------------------------

void Levelmanager::begin_song(Sound song) {
  levelmusic.stop();
  levelmusic = song;
  if (!sound_starsong().playing() && !sound_switchsong().playing()) song.song(*this);
}

void Levelmanager::forget_placed_tunes() {
  global.q48_music = global.boss_music = global.bonus_music = 0;
  global.vorgo_obj = global.bonus_obj = {};
  global.ef_repeat = false;
}

void Levelmanager::play_placed_tunes() {
  play_placed_tune(global.bonus_music, global.boss_music, global.bonus_obj, bonus_song());
  play_placed_tune(global.boss_music, global.bonus_music, global.vorgo_obj, boss_song());

  if (global.q48_music != ASKED_FOR) return;
  if (global.bonus_music != NO_TUNE || global.boss_music != NO_TUNE) {
    levelmusic_temp = kConsole;
  } else {
    levelmusic_temp = levelmusic;
    begin_song(kConsole);
  }
  global.q48_music = PLAYING;
  global.ef_repeat = false;
}

// Bonus and boss tunes take turns and end with what triggered them.
void Levelmanager::play_placed_tune(int& state, int& other, const Ref<>& trigger, Sound song) {
  if (state == ASKED_FOR) {
    const bool keep = !is_form_song(levelmusic) && other == NO_TUNE;
    levelmusic_temp = keep ? levelmusic : levelmusic_original;
    begin_song(song);
    state = PLAYING;
    other = NO_TUNE;
    global.ef_repeat = false;
  } else if (state == PLAYING && trigger != Ref<>() && !trigger && !global.ef_repeat &&
             !exists<Superado_bg>() && !exists<Player_goal_parent>() && !exists<Deadpelto>()) {
    begin_song(global.powerup == SUPERBALL ? kSuperball
               : global.powerup == COSTUME ? music_kest()
                                           : levelmusic_temp);
    state = NO_TUNE;
  }
}

void ask_for_music(MusicChange change) {
  if (Levelmanager* manager = level()) manager->mchange = change;
  global.ef_repeat = true;
}

void Levelmanager::change_music() {
  if (mchange == KEEP_MUSIC) return;
  const bool busy =
      global.bonus_music != NO_TUNE || global.boss_music != NO_TUNE || levelmusic == kConsole;
  const Sound form_song = mchange == SUPERBALL_MUSIC ? kSuperball : music_kest();
  if (mchange == LEVEL_MUSIC) {
    levelmusic.stop();
    levelmusic = levelmusic_original;
  } else if (busy) {  // it plays on; this is what comes after it
    levelmusic_temp = mchange == SAVED_MUSIC ? levelmusic_original : form_song;
  } else if (mchange == SAVED_MUSIC) {
    begin_song(levelmusic_temp);
  } else {
    levelmusic_temp = is_form_song(levelmusic) ? levelmusic_original : levelmusic;
    begin_song(form_song);
  }
  mchange = KEEP_MUSIC;
  global.ef_repeat = false;
}
