#pragma once
#include <array>

#include "core/words/kinds.h"

// What a press of the pointer does in the editor.
enum Tool : int { PLACES, CARRIES, ERASES };

// What the editor's tools share. Leaving for a menu starts it anew.
struct EditSession {
  Tool cursor = PLACES;
  bool fast_clean = false;           // it erases only while the right button is held
  KindId select_resource = kNoKind;  // the type that a press places
  bool resource_create = false;      // from a press that places until the button is let go
  bool play_lock = false;            // zoomed out: no switch to playing
  bool player_trail = false;         // shows the way of the last test run
  bool press_load = false;           // the library is open to pick a level for the editor
  bool level_chosen = false;         // there, and comes to the desk next

  // The things at hand, along the view's upper edge.
  std::array<KindId, 12> bar = {kind<Pswitch_res>, kind<Spring_res>,  kind<Vplant_res>,
                                kind<Quelo_res>,   kind<Dulm_res>,    kind<Mushroom_res>,
                                kind<Coin_res>,    kind<Rock_res>,    kind<Block_res>,
                                kind<Qblock_res>,  kind<Pinchos_res>, kind<Ground>};

  // Which variant of each family the palette offers next.
  int quelo = 0, dulm = 0, gillig = 0, plant = 0, crawlum = 0;
  int brothers = 0, tumbrek = 0, zorbgiga = 0, bulletzorb_base = 0, clown = 0, drovi_egg = 0;
  int hen_mushroom = 0, icecoin = 0, coin10 = 0, onoff = 0, pblock = 0, spring = 0, noteblock = 0;
  int estalactita = 0, soplete = 0, soplon = 0, tuberia = 0, cannon = 0, lava_lift = 0, door = 0;
  int semisolid_platform = 0, mushroom_platform = 0, platform = 0;
  int ubsi = 0, risas = 0, serpentina = 0, uhh = 0, bocina = 0, bombilla = 0, nota = 0, fuegos = 0;
  int gato = 0;
};

struct Editing : EditSession {
  // How the hero starts a test run.
  int powerup_editor = 0;  // his form
  bool star_flash = false;
};
extern Editing editing;
