#pragma once
#include <array>
#include <bitset>
#include <optional>

#include "core/words/kinds.h"
#include "engine/outside/input.h"
#include "engine/picture/canvas.h"
#include "engine/world/kind_registry.h"

// The controller: there from the first room to the end of the program. It keeps the settings, turns
// pads and touches into keys, changes rooms behind a frozen picture and shows the finished one.
class Persistent : public Kind<Persistent, Instance> {
 public:
  enum Timer {
    DARKEST,
    LEVEL_STOPS,
    CENTRES_WINDOW,
    NEXT_PICTURE = 4,
    OPENS_WINDOW,
    SHOCK_ENDS = 7
  };

  void create() override;
  void game_start() override;
  void room_start() override;
  void begin_step() override;
  void end_step() override;
  void draw(Canvas& canvas) override;
  void draw_screen(Canvas& canvas) override;
  void room_end() override;
  void game_end() override;

  void alarm0() override;  // the dark moment of a fade
  void alarm1() override;  // the room waits behind the picture
  void alarm2() override;  // centres the window
  void alarm4() override;  // the next picture of the start
  void alarm5() override;  // opens the window as the settings say
  void alarm7() override;  // the shockwave is over

  void freeze_and_fade();      // also for ways inside one room
  void let_the_level_go_on();  // and lighten the view
  void start_shockwave();      // from var_mouse_pos
  void apply_window_size();
  void change_full_screen();
  bool save_settings();  // where it can't, the player is told

  bool pads_hold(int key) const { return held_by_pads.test(static_cast<std::size_t>(key)); }

  // Touch keys, for machines without a keyboard.
  void add_move_keys();
  void add_action_keys();
  void remove_move_keys();
  void remove_action_keys();

  enum Mode { normal, frozen } mode = normal;  // frozen: an old picture covers the room and darkens
  double done = 0;             // how far the screen has darkened, or lightened again: 0 to 1
  std::optional<Canvas> back;  // that picture
  bool ready = false;          // the start has come to the intro
  bool showfps = false;
  bool modo_android = false;
  bool keys_known = false;  // he has moved the hero since the start

  // Of the window: `filter` 1 to 4 is its size, `s` the screen pixels for each of the view's.
  bool fullscreen = false, vsync = false;
  int filter = 1, s = 2;

  // The shockwave's centre counts in pixels of the game image at its full size.
  bool shock_enabled = false;
  double var_time_var = 0;
  double var_mouse_pos_x = 0, var_mouse_pos_y = 0;

  bool vk_movimientos = false, vk_saltos = false;  // the touch keys are there
  std::array<int, 9> mobile_keys{};

 private:
  void keep_picture();  // it covers the room from now on
  void stop_the_level();
  void read_pads();
  void add_touch_keys(std::size_t from, std::size_t end);
  void remove_touch_keys(std::size_t from, std::size_t end);
  void draw_touch_keys(Canvas& canvas) const;

  std::bitset<Keys::kCount> held_by_pads;
};

// While a level is played, on machines that need them and if the player wants them.
void offer_touch_keys(bool offered);
