#pragma once
#include <array>
#include <string>

#include "core/theme.h"
#include "engine/canvas.h"
#include "engine/input.h"
#include "engine/kind.h"
#include "engine/sound.h"
#include "engine/sprite.h"
#include "engine/world.h"

enum Style : int { ORVO, TESK, PELK, KAVRA };
enum Character : int { PELTO, BRASK, QUIB, LIRRA };
enum Ride : int { NO_RIDE, DINOSAUR, SHOE };  // in the bone shell he counts as in a shoe
enum Death : int { DIED, DIED_IN_LAVA, DIED_IN_POISON };

// The hero's forms, as codes of what gives them. The first three exist in every style.
enum Form : int {
  SMALL = 0,
  BIG = 1,
  FIRE = 2,
  // Orvo
  SUPERBALL = -50,
  GIANT = -77,
  HEN = -78,
  COSTUME = -85,
  // Tesk
  LEAF = -39,
  FROG = -29,
  HAMMER = -46,
  // Pelk
  CAPE = 3,
  BALLOON = -82,
  // Kavra
  PROPELLER = -30,
  ACORN = -43,
  PENGUIN = -38,
};

// A visit to a level or to the editor. Leaving for a menu starts all of this anew.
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

  // The editor.
  bool instance_deactivate = true;   // things far from the view sleep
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

  // Placed music triggers: 0 none, 1 asked for, 2 playing.
  int q48_music = 0, boss_music = 0, bonus_music = 0;
  Ref<> vorgo_obj, bonus_obj;  // the triggers whose songs play
  bool ef_repeat = false;      // a change of music is due

  // Online and publishing.
  int verpub = 0;  // 0 normal play, 1 verifying run, 2 its second half from the checkpoint
  std::string tag1_pub, tag2_pub;
  std::string author;
};

// All that the whole program shares.
struct Global : Session {
  // How the game looks now.
  Style apariencia = PELK;    // the game style
  bool modo_noche = false;    // it is night
  Sound levelmusic;           // of the last level room
  bool sounds_level = false;  // the level's music is muted
  Sprite warp_item;           // what the hero carries through a pipe or door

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

  // The editor's start options.
  int powerup_editor = SMALL;
  bool star_flash = false;

  // Level files. Their folders end with a slash.
  std::string directorio, directorio_temp;
  std::string levelbiblioteca;  // the chosen level's file name
  bool save_changes = false;    // a level file of the player's own is loaded
  bool level_g = false;         // played from the library
  double scroll_perc = 0;       // where the library's list stands, 0 to 1

  // What the level asks for besides reaching its goal.
  bool condiciones = false;
  bool condiciones_clear = false;  // still fulfilled
  int condiciones_type = 0, condiciones_object = 0, condiciones_count = 0;

  // The online level being played.
  std::string nm_play;  // its signed text; "" none
  std::string level_id, level_name;
  int level_like = 3;   // 0 liked, 1 disliked, 3 neither
  double nrecord = 0;   // best time in milliseconds; 0 none
  double ms_check = 0;  // time played up to the checkpoint

  // The online browser.
  std::string map_consult;  // the last listing, as it came; "" none
  int pages_nm = 1, tabvalue = 2;
  std::string id_CR;  // the level whose card shows the two values below in place of its own
  int liked_CR = 0;
  bool complete_CR = false;

  // Who plays. Texts are empty and flags -1 while nobody is logged in.
  std::string my1;                             // alias
  std::string my2;                             // user id
  std::string my5;                             // code of this log-in
  int my3 = -1, my4 = -1, my6 = -1, my7 = -1;  // admin, booster, role, moderator
  bool logged_in() const {
    return !my1.empty() && !my2.empty() && !my5.empty() && my3 != -1 && my4 != -1 && my6 != -1;
  }

  // The level-sharing server, from its own settings file.
  std::string token, api_url, drez;
  std::string test_host;  // looked up to see whether there is a network

  const char* ver = "V3.2.3";
  int gw = World::kViewWidth, gh = World::kViewHeight;

  Font font_ui;  // all interface text; the others hold digits only
  Font wdigits_ORVO, wdigits_TESK, wdigits, wdigits_KAVRA, wdigits_KAVRA_points;
  Font big_digits, time_digits, time_digits_white, numbers_lives, numbers_datetime;
};
extern Global global;

void init_globals();     // a new session
void reset_variables();  // after a test run in the editor
void restart();          // after a death or on a new try: the room again, or the game-over screen
bool end_test_run();     // back to editing the level that is tried; false: this is no test run
