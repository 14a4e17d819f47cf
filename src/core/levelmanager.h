#pragma once
#include "core/kinds.h"
#include "engine/kind_registry.h"
#include "engine/sound.h"

// Runs a level room: its place is the camera, its alarms are the level's clocks.
class Levelmanager : public Kind<Levelmanager, Instance> {
 public:
  int editor = 0;  // 1 while the level is edited, 0 while it is played
  int editor_water = 0, editor_sonidos = 0;  // the liquid editor is open; sound mode
  int leveltime = 0;                         // the level's time limit, 0 none

  Sound levelmusic, levelmusic_original, levelmusic_temp;  // now, of the theme, to go back to
  int mchange = 0;  // asks for music: 1 superball flower, 2 the theme's, 3 the former, 4 costume

  int camlock = 1;  // 1 the camera keeps to the room's lowest screen, 0 follows freely
  int lock_lock = 0;
  int fallow_pelto = 0;  // 1 glides to the hero
  int barrier = 1;       // 0 keeps the hero inside the view

  int pmeter = 0;    // the hero's run meter, 0 to 7
  int slowdown = 0;
  int switchon = 0, pwarning = 0, pswitch_music = 0;  // the coin switch's time
  double banim = 0, banim2 = 0, banim3 = 0;           // frames that blocks and coins share
  int temp_ready = 0;
  int canpause = 1;
  int pink_coins_draw = 1;
  int shake_time = 0, shake_long = 1, dead_vorgo = 0;
};
