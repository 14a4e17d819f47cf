#pragma once
#include "engine/world/kind.h"

// What the editor's tools share. Leaving for a menu starts it anew.
struct EditSession {
  bool play_lock = false;            // zoomed out: no switch to playing
  int cursor = 0;                    // 0 place or select, 1 press or drag, 2 erase
  bool resource_create = false;      // the held button paints
  KindId resource_move = kNoKind;    // the type being dragged
  KindId select_resource = kNoKind;  // the type that a click places
  bool player_trail = false;         // shows the way of the last test run
  bool press_load = false;           // the library is open to pick a level for the editor

  // Which variant of each family the palette offers next.
  int quelo = 0, dulm = 0, gillig = 0, hubbet = 0, spiny = 0, plant = 0, crawlum = 0;
  int brothers = 0, tumbrek = 0, zorbgiga = 0, bulletzorb_base = 0, clown = 0, drovi_egg = 0;
  int hen_mushroom = 0, icecoin = 0, coin10 = 0, onoff = 0, pblock = 0, spring = 0, noteblock = 0;
  int estalactita = 0, soplete = 0, soplon = 0, tuberia = 0, cannon = 0, lava_lift = 0, door = 0;
  int semisolid_platform = 0, mushroom_platform = 0, platform = 0, cintas = 0;
  int ubsi = 0, risas = 0, serpentina = 0, uhh = 0, bocina = 0, bombilla = 0, nota = 0, fuegos = 0;
};

struct Editing : EditSession {
  // How the hero starts a test run.
  int powerup_editor = 0;  // his form
  bool star_flash = false;
};
extern Editing editing;
