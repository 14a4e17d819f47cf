#pragma once
#include <array>
#include <string>

#include "core/words/theme.h"
#include "engine/outside/input.h"
#include "engine/picture/canvas.h"
#include "engine/picture/sprite.h"
#include "engine/sound/sound.h"
#include "engine/world/kind.h"
#include "engine/world/world.h"

enum Style : int { ORVO, TESK, PELK, KAVRA };
enum Character : int { PELTO, BRASK, QUIB, LIRRA };
enum Ride : int { NO_RIDE, ANTEATER, SHOE };  // in the sauce boat he counts as in a shoe
enum Death : int { DIED, DIED_IN_LAVA, DIED_IN_POISON };

// The hero's forms, as codes of what gives them. The first three exist in every style.
// Named like their pictures. A comment tells what one sees where that is something else.
enum Form : int {
  SMALL = 0,
  BIG = 1,
  FIRE = 2,
  // Orvo
  SUPERBALL = -50,  // the juggler
  GIANT = -77,
  HEN = -78,      // in her dress
  COSTUME = -85,  // the knight with pan and needle
  // Tesk
  LEAF = -39,    // a folding fan at his back
  FROG = -29,    // in a bathing suit and flippers
  HAMMER = -46,  // the smith
  // Pelk
  CAPE = 3,
  BALLOON = -82,
  // Kavra
  PROPELLER = -30,  // a whisk on his head
  ACORN = -43,      // sails under a tea towel
  PENGUIN = -38,    // with a plate and long gloves, from the washing-up
};

// A visit to a level or to the editor. Leaving for a menu starts all of this anew. What only the
// editor or the online screens need stands in editing.h and online.h.
struct Session {
  // The current attempt.
  int powerup = SMALL;      // the hero's form
  int drovi = NO_RIDE;      // what he rides
  int coins = 0;            // 0 to 99
  int liveleves = 0;        // extra lives earned, 0 to 3
  int keys = 0;             // keys he carries
  int onoffblock = 0;       // the on/off switch: 0 on, 1 off
  int timer = 0;            // seconds left; 0 at room start takes the level's time limit
  double ms = 0;            // played, in milliseconds
  bool peltostart = false;  // the level's start card has been shown
  int dead_type = DIED;
  int score = 0;
  int lives = 0;

  // The last checkpoint flag touched; no room means none.
  double checkpoint_x = 0, checkpoint_y = 0;
  const Room* checkpointroom = nullptr;

  // Pink coins. A level without any has a total of 0. The slots hold the places of those taken
  // before the last checkpoint, from the first.
  struct Place {
    double x = 0, y = 0;
    bool taken = false;
  };
  int pink_coins = 0, pink_coins_total = 0;
  std::array<Place, 10> pink_coin{};

  // The level's settings.
  Theme bg_level = "ground";
  int autoavance = 0;        // scrolls by itself: 0 no, 1 slow, 2 normal, 3 fast
  double water_speed = 0.2;  // of the rising and falling liquid, in pixels a frame
  int etiqueta1_temp = -1, etiqueta2_temp = -1;  // the loaded level's tags; -1 none
  int etiqueta1 = -1, etiqueta2 = -1;            // those chosen while saving

  bool instance_deactivate = true;  // things far from the view sleep

  // Hidden tunes in force: that of the console for the whole attempt, the others as long as their
  // triggers are near.
  bool q48_music = false, boss_music = false, bonus_music = false;
  Ref<> vorgo_obj, bonus_obj;
};

// All that the whole program shares.
struct Global : Session {
  // How the game looks now.
  Style apariencia = PELK;    // the game style
  bool modo_noche = false;    // it is night
  bool sounds_level = false;  // the level's music is muted

  // The player's settings.
  int jugador = PELTO;             // the character played
  int idioma = 0;                  // the frame of pictures that hold words
  int w_scale = 1;                 // the window size chosen, 1 to 4
  double audiomaster = 0.25;       // volume, 0 to 1
  bool hd = true;                  // the picture has twice the room's resolution
  bool effect_star = true;         // star power flashes
  bool vexa_style = false;         // the other layout of the touch keys
  bool controles_tactiles = true;  // touch keys, on machines that need them
  bool key_br = false;             // the touch keys' run latch
  std::string last_level;          // file name of the level last saved or opened
  std::string name_user;

  // The keys of the game: up, down, left and right; jump, spin jump, and run, which also grabs and
  // throws.
  int arriba = 'W', abajo = 'S', izquierda = 'A', derecha = 'D';
  int saltar = Keys::kUp, saltar_spin = Keys::kDown, lanzar_agarrar = Keys::kLeft;
  int pause = Keys::kSpace;

  // Level files. Their folders end with a slash.
  std::string directorio;
  std::string levelbiblioteca;  // the chosen level's file name
  bool save_changes = false;    // a level file of the player's own is loaded
  bool level_g = false;         // played from the library
  double scroll_perc = 0;       // where the library's list stands, 0 to 1

  // What the level asks for besides reaching its goal.
  bool condiciones = false;
  bool condiciones_clear = false;  // still fulfilled
  int condiciones_type = 0, condiciones_object = 0, condiciones_count = 0;

  const char* ver = "V3.2.3";
  int gw = World::kViewWidth, gh = World::kViewHeight;

  Font font_ui;  // all interface text; the others hold digits only
  Font wdigits_ORVO, wdigits_TESK, wdigits, wdigits_KAVRA, wdigits_KAVRA_points;
  Font big_digits, time_digits, time_digits_white, numbers_datetime;
};
extern Global global;

void init_globals();     // a new session
void reset_variables();  // after a test run in the editor
void restart();          // after a death or on a new try: the room again, or the game-over screen
bool end_test_run();     // back to editing the level that is tried; false: this is no test run
