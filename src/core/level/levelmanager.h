#pragma once
#include <array>

#include "core/words/kinds.h"
#include "engine/sound/sound.h"
#include "engine/world/kind_registry.h"

// Runs a level room. Its place is the camera, its alarms are the level's clocks: timer, music,
// coin switch, run meter and screen shake.
class Levelmanager : public Kind<Levelmanager, Instance> {
 public:
  enum Clock {  // its alarms
    MUSIC_STARTS,
    MUSIC_STOPS,
    TIMER,
    HURRY_UP,
    TIME_UP,
    BARRIER = 6,
    RUN_METER,
    RUN_METER_FULL,
    RUN_METER_FLASH,
    COIN_SWITCH,
    SHAKE
  };
  enum HeightMode { LANDINGS, FREE_FLIGHT, FALL, TRANSIT, WALL_JUMP, PLATFORM };
  enum LandingMove { STAYS, EASES, SINKS };  // towards where the hero has landed

  void create() override;
  void room_start() override;
  void step() override;  // the pause key
  void end_step() override;
  void draw(Canvas& canvas) override;
  void room_end() override;
  void alarm0() override;   // starts the level's music where it may play
  void alarm1() override;   // stops it
  void alarm2() override;   // one unit of the timer
  void alarm3() override;   // the hurry-up cue
  void alarm4() override;   // time up
  void alarm6() override;   // the hero is held inside the view
  void alarm7() override;   // the run meter counts
  void alarm8() override;   // whether it stays full
  void alarm9() override;   // it flashes
  void alarm10() override;  // the coin switch's time is over
  void alarm11() override;  // one jolt of a shaking screen

  void begin_run();  // in the editor: the level is tried, from the same state each time
  void end_run();

  void respawn_reset();     // clears the way for a hero at the checkpoint
  void pswitch_on();        // the coin switch's song; its time is the clock COIN_SWITCH
  void stop_level_music();  // also that of the star and the coin switch
  void stop_for_goal();     // the music, and the time that was left stands
  void replay_hurry_up();   // the cue, if little time is left
  static void forget_placed_tunes();

  static constexpr int kLeastTime = 10, kMostTime = 500;  // that a level's maker can give
  static constexpr double kLockedTop = 208;  // with anything placed higher the view follows heights

  bool editor = false;  // the level is being edited; else it is played
  bool editor_water = false, editor_sonidos = false;  // the liquid editor is open; sound mode
  int leveltime = 0;                                  // the level's time limit; 0 none
  // The upper edges of the rows up to which its liquid stands, and up to which it rises.
  double water_level = 0, water_limit = 0;

  Sound levelmusic, levelmusic_original;  // that in force now, the level's own

  // The camera.
  Ref<> target;                  // the hero, or what stands in for him
  bool camlock = true;           // keeps to the room's bottom band; else it follows heights
  bool lock_lock = false;        // held at the top of that band
  bool fallow_pelto = false;     // glides to the hero
  int view_move = STAYS;         // while it follows landings
  int real_time = LANDINGS;      // how it follows heights in the next frame
  bool real_time_ready = false;  // it has caught up with him
  int loop_m = 0;                // frames until far things are put to sleep
  bool barrier = true;           // the hero may leave the view

  // Frames that blocks, coins and the like share, so that they run in step.
  double banim = 0, banim2 = 0, banim3 = 0;

  bool temp_ready = false;      // the clock of the play time runs
  bool switchon = false;        // the coin switch's time runs
  bool pwarning = false;        // its end was announced
  Voice pswitch_music;          // while it plays, coins are bricks and P-blocks stand
  int pmeter = 0;               // the hero's run meter: 0 to 6, and 7 while it flashes
  int slowdown = 0;             // the meter sinks with every third count
  int shake_time = 0;           // the jolt that comes next
  double shake_long = 1;        // how strong they are
  bool dead_vorgo = false;      // the next shake begins with a thud
  bool jump_condicion = false;  // the hero has been off the ground
  bool canpause = true;

  bool pink_coins_draw = true;  // their counter is shown
  Sprite s_pink_coins;
  double spd = 0;  // drift of the clouds

 private:
  // level_camera.cpp
  void choose_camera_target();
  void move_camera();
  void move_camera_to_hero();
  void keep_to_band(bool carried);
  void vertical_camera();
  void follow_landings(double height);
  void choose_height_mode();
  void hold_hero_in_view();

  // level_sleep.cpp
  void cull();

  // level_clocks.cpp
  void start_timer();
  void spend_run_meter();
  void check_water_condition();
  void check_condition();

  // level_music.cpp
  std::array<Sound, 3> songs() const;  // that of the level, the star and the coin switch
  void warn_of_switch_end();
  void play_music();
  bool is_level_music_due() const;
  Sound song_in_force() const;
  void change_music();

  // level_backdrop.cpp
  void parallax();
};

// Furnishes a level room: its manager, the theme's backdrop and music.
Levelmanager& start_level();

// The level manager of this room, or none.
inline Levelmanager* level() { return first<Levelmanager>(); }
// Whether a level is being played (and not edited) here.
inline bool playing_level() {
  const Levelmanager* manager = level();
  return manager != nullptr && !manager->editor;
}

// The coin switch's song plays, if only silently: coins and bricks, P-blocks and doors go by it.
inline bool coin_switch_plays() {
  const auto* manager = as<Levelmanager>(world.first(kind<Levelmanager>, true));
  return manager != nullptr && manager->pswitch_music.playing();
}
// Once, to its end or that of the level.
inline void play_in_level(Sound tune) {
  const Levelmanager* manager = level();
  manager != nullptr ? tune.tune(*manager) : tune.play();
}

// Animated blocks, coins and the like turn in step: the frame that this one shows now.
inline double shared_frame(const Instance& thing) {
  const Levelmanager* manager = level();
  const bool turns = thing.frame_speed != 0 && !thing.halted() && manager != nullptr;
  return turns ? manager->banim : thing.frame;
}
