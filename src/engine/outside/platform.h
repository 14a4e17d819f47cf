#pragma once
#include <filesystem>
#include <functional>
#include <string>
#include <string_view>

#include "engine/world/world.h"

// What lies outside the game: the window, the clipboard, dialogs, the web. Answers come as the
// asking thing's `answered` event, or nowhere if it is gone by then; nothing here ever holds a
// frame. A stage replaces the parts that would reach the outside (see Outside).

// Each returns the request's number, above 0, which comes back with the answer. An answer is `ok`
// when it arrived whole, whatever its HTTP status.
int http_get(Instance& asker, const std::string& url);
// The body is form-encoded by form().
int http_post(Instance& asker, const std::string& url, const std::string& body);
std::string form(std::initializer_list<std::pair<std::string_view, std::string_view>> fields);
std::string url_encoded(std::string_view text);  // for texts that become part of an address

// Whether a host's name can be looked up: asks on a worker and returns the last answer at once.
bool host_found(const std::string& host);

int ask_text(Instance& asker, const std::string& question, const std::string& proposal);
std::string clipboard();
void set_clipboard(const std::string& text);
void open_web_page(const std::string& url);  // http and https only
void close_window();                         // and so ends the program, after this frame
void raise_window();                         // before all others, also from the task bar
bool is_window_seen();                       // and not put away there

// The window. Without one (tests, no display) these only keep the values.
struct WindowState {
  int width = 768, height = 432;
  bool fullscreen = false;
  bool vsync = false;
};
void set_window(const WindowState& state);
const WindowState& window();
void centre_window();
// The system's own is seen where something listens to it, unless the game draws one itself.
void show_pointer(bool shown);
double measured_frame_rate();
bool on_android();

// The replaceable outside. Each function has the real thing as its start value.
struct Outside {
  std::function<void(int request, const std::string& url, const std::string* body)> http;
  std::function<void(int request, const std::string& question, const std::string& proposal)> dialog;
  std::function<bool(const std::string& host)> host_found;
  std::function<std::string()> clipboard;
  std::function<void(const std::string&)> set_clipboard;
  std::function<void(const std::string&)> open_web_page;
  std::function<void()> close_window, raise_window;
  std::function<bool()> is_window_seen;
};
extern Outside outside;
void close_system_window();
void raise_system_window();
bool is_system_window_seen();
// Hands an answer to whoever sent the request.
void deliver(int request, bool ok, int status, std::string text);

// One frame of everything but the picture: input, answers, the world, sounds.
void run_frame();

// Where the program itself lies, with all that came with it.
std::filesystem::path program_folder();

// Opens the window and runs the game until it is closed; returns the program's exit code.
struct Game {
  const char* title;
  const char* folder;      // names the data folder
  const char* asset_file;  // beside the program
  const Room& first_room;
  Sprite icon{};
  Sprite letters{};  // for text dialogs: characters 32 to 255
  // The player wants to close the window. False: it stays, the game asks him something first.
  bool (*may_close)() = [] { return true; };
  // Between any two frames, also while the game stands still.
  void (*meanwhile)() = [] {};
  // Whether it stands still while another window has the keys.
  bool (*can_rest)() = [] { return false; };
};
int run(const Game& game);
