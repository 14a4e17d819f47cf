#include "core/global.h"
#include "core/levelmanager.h"
#include "core/sound_pickers.h"

namespace {

constexpr int kHurryUp = 100;  // time left

}  // namespace

void Levelmanager::pswitch_on() {
  if (switchon) {
    pswitch_music.rewind();
    return;
  }
  switchon = true;
  alarm[1] = 1;
  sound_switchsong().stop();
  pswitch_music = sound_switchsong().loop();
  sound_starsong().stop();
}

void Levelmanager::stop_level_music() {
  for (Sound song : {levelmusic, sound_starsong(), sound_switchsong()}) song.stop();
}

void Levelmanager::replay_hurry_up() {
  if (global.timer > 0 && global.timer <= kHurryUp) sound_hurryup().restart();
}
