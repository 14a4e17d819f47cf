/*
 * Opens the game's window, runs the main loop and takes everything down again in order. run()
 * prepares SDL, run_on_desktop() loads the assets, makes the Desktop and enters the first room,
 * and play() repeats: wait until a frame is due, pass events to the input, run the due frames,
 * draw one picture and show it. The functions that the rest of the game calls share a few
 * variables with the loop. What set_window() stores in `wanted` before there is a window is
 * applied once there is one, and `ends` stops the loop at its next round.
 */
#include <SDL.h>

#include <algorithm>
#include <csignal>
#include <cstdio>
#include <random>
#include <utility>

#include "engine/outside/assets.h"
#include "engine/outside/files.h"
#include "engine/outside/gamepads.h"
#include "engine/outside/input.h"
#include "engine/outside/key_numbers.h"
#include "engine/outside/pace.h"
#include "engine/outside/picture_place.h"
#include "engine/outside/platform.h"
#include "engine/outside/pointer.h"
#include "engine/outside/text_dialog.h"
#include "engine/outside/window_manager.h"
#include "engine/picture/screen.h"
#include "engine/sound/sound.h"
#include "engine/world/chance.h"

namespace {

constexpr double kRateSpan = 0.5;  // seconds over which the frame rate is measured

WindowState wanted;
double frame_rate = 0;
Pointer pointer;
bool pointer_wanted = true;
// The type that a signal handler may write while the loop reads it.
volatile std::sig_atomic_t ends = 0;

// Without a graphics card the picture reaches the window sooner, and with less memory, than through
// a graphics card played by the processor.
bool has_graphics_card() {
#ifdef __linux__
  // With an error code a missing folder gives an empty walk instead of an exception.
  std::error_code none;
  for (const auto& device : std::filesystem::directory_iterator("/dev/dri", none))
    if (device.path().filename().string().starts_with("renderD")) return true;
  return std::filesystem::exists("/dev/nvidia0", none);
#else
  return true;
#endif
}

double seconds_now() {
  return static_cast<double>(SDL_GetPerformanceCounter()) /
         static_cast<double>(SDL_GetPerformanceFrequency());
}

// The window on the system's desktop: shows the finished picture as large as fits, with bars where
// the shape differs.
class Desktop {
 public:
  // Failures do not throw: without a window there is no renderer either, so usable() covers both.
  explicit Desktop(const char* title) {
    // Hidden until there is a picture to show.
    window_ = SDL_CreateWindow(title, SDL_WINDOWPOS_CENTERED, SDL_WINDOWPOS_CENTERED, wanted.width,
                               wanted.height, SDL_WINDOW_HIDDEN);
    if (window_ != nullptr) renderer_ = SDL_CreateRenderer(window_, -1, 0);
  }
  ~Desktop() {
    // Textures belong to the renderer and the renderer to the window, so they go in this order.
    for (SDL_Texture* texture : {texture_, enlarged_})
      if (texture != nullptr) SDL_DestroyTexture(texture);
    if (renderer_ != nullptr) SDL_DestroyRenderer(renderer_);
    if (window_ != nullptr) SDL_DestroyWindow(window_);
  }
  Desktop(const Desktop&) = delete;
  Desktop& operator=(const Desktop&) = delete;
  bool usable() const { return renderer_ != nullptr; }
  bool in_step() const { return in_step_; }

  void apply(const WindowState& state) {
    const bool alone = !has_window_manager(window_);  // then nobody makes it fill the screen
    SDL_SetWindowFullscreen(window_,
                            state.fullscreen && !alone ? SDL_WINDOW_FULLSCREEN_DESKTOP : 0);
    SDL_Rect all;
    if (state.fullscreen && alone &&
        SDL_GetDisplayBounds(std::max(0, SDL_GetWindowDisplayIndex(window_)), &all) == 0) {
      // The window covers the monitor by its own position and size, as there is no manager to do
      // it.
      SDL_SetWindowPosition(window_, all.x, all.y);
      return SDL_SetWindowSize(window_, all.w, all.h);
    }
    const SDL_Rect room = free_room();  // a larger window could not be reached
    // Shrinks but never enlarges, and keeps the shape: 1000 x 500 in a room of 800 x 450 gives the
    // factors 0.8 and 0.9, so the window becomes 800 x 400.
    const double fit = std::min({1.0, 1.0 * room.w / state.width, 1.0 * room.h / state.height});
    SDL_SetWindowSize(window_, static_cast<int>(state.width * fit),
                      static_cast<int>(state.height * fit));
    // True only if vsync was asked for and the renderer took it; Pace::due() then follows the
    // display.
    in_step_ = SDL_RenderSetVSync(renderer_, state.vsync) == 0 && state.vsync;
  }
  void centre() {
    const SDL_Rect room = free_room();
    int width, height;
    SDL_GetWindowSize(window_, &width, &height);
    SDL_SetWindowPosition(window_, room.x + (room.w - width) / 2, room.y + (room.h - height) / 2);
  }
  void raise() {
    // A minimised window has to be restored before raising it can bring it into view.
    SDL_RestoreWindow(window_);
    SDL_RaiseWindow(window_);
  }
  bool is_seen() const {
    // A window that lies behind others still counts as seen.
    return (SDL_GetWindowFlags(window_) & (SDL_WINDOW_MINIMIZED | SDL_WINDOW_HIDDEN)) == 0;
  }
  // The system has put its frame around the window: only now its size is known.
  void framed() {
    // Only the first showing counts; later ones leave the window where the player has moved it.
    if (std::exchange(framed_, true)) return;
    apply(wanted);
    centre();
  }

  void set_icon(Sprite icon) {
    if (!icon) return;
    Canvas picture(icon.width(), icon.height(), 2);
    picture.clear();
    // Drawn at its own origin, so that its top left corner falls on that of the picture.
    picture.sprite(icon, 0, icon.xorigin(), icon.yorigin());
    // The surface borrows the canvas's pixels without copying them, so it is used and freed while
    // the canvas lives.
    SDL_Surface* surface = SDL_CreateRGBSurfaceWithFormatFrom(
        picture.pixels(), picture.pixel_width(), picture.pixel_height(), 32,
        picture.pixel_width() * 4, SDL_PIXELFORMAT_ARGB8888);
    SDL_SetWindowIcon(window_, surface);
    SDL_FreeSurface(surface);
  }

  void show(const Canvas& picture) {
    int width = picture.pixel_width(), height = picture.pixel_height();
    // Made anew only when the picture's size changes; otherwise the same texture is filled again.
    fit(texture_, SDL_TEXTUREACCESS_STREAMING, width, height);
    SDL_UpdateTexture(texture_, nullptr, picture.pixels(), width * 4);
    const PicturePlace place = picture_place();
    SDL_Texture* shown = texture_;
    if (place.width % width != 0 || place.height % height != 0) {
      // Pixels of whole sizes, made a little smaller: all look alike, with sharp edges.
      const int times = (place.width + width - 1) / width;
      // Rounded up to the next whole factor: a picture 768 wide for a place 1000 wide gives (1000
      // + 767) / 768 = 2, so it is enlarged to 1536 and then shrunk smoothly to 1000.
      fit(enlarged_, SDL_TEXTUREACCESS_TARGET, width * times, height * times);
      // If the renderer cannot draw into a texture, the plain picture is stretched directly.
      if (SDL_SetRenderTarget(renderer_, enlarged_) == 0) {
        SDL_RenderCopy(renderer_, texture_, nullptr, nullptr);
        // Back to the window, or the clearing and drawing below would go into the texture.
        SDL_SetRenderTarget(renderer_, nullptr);
        SDL_SetTextureScaleMode(enlarged_, SDL_ScaleModeLinear);
        shown = enlarged_;
      }
    }
    SDL_SetRenderDrawColor(renderer_, 0, 0, 0, 255);
    // What the picture does not cover stays black: these are the bars.
    SDL_RenderClear(renderer_);
    const SDL_Rect target{place.left, place.top, place.width, place.height};
    SDL_RenderCopy(renderer_, shown, nullptr, &target);
    SDL_RenderPresent(renderer_);
    // Showing the window brings the event that calls framed(), so its final size and place follow
    // the first picture.
    if (!std::exchange(shown_, true)) SDL_ShowWindow(window_);
  }

  PicturePlace picture_place() const {
    int width, height;
    // Asked anew each time, so drawing, mouse and fingers agree on the place even after the size
    // has changed.
    SDL_GetWindowSize(window_, &width, &height);
    return {width, height};
  }

 private:
  // Gives a texture this size, if it has another.
  void fit(SDL_Texture*& texture, SDL_TextureAccess access, int width, int height) {
    // A missing texture counts as 0 x 0 and so differs from any real size.
    int old_width = 0, old_height = 0;
    if (texture != nullptr) SDL_QueryTexture(texture, nullptr, nullptr, &old_width, &old_height);
    if (width == old_width && height == old_height) return;
    if (texture != nullptr) SDL_DestroyTexture(texture);
    texture = SDL_CreateTexture(renderer_, SDL_PIXELFORMAT_ARGB8888, access, width, height);
    SDL_SetTextureBlendMode(texture, SDL_BLENDMODE_NONE);
  }

  // Where its inside can lie on the monitor that it is on.
  SDL_Rect free_room() const {
    // If the system cannot tell the usable area, the wanted size is the room, less any borders.
    SDL_Rect room{0, 0, wanted.width, wanted.height};
    // The index is negative on failure; then the first monitor is taken.
    SDL_GetDisplayUsableBounds(std::max(0, SDL_GetWindowDisplayIndex(window_)), &room);
    int top = 0, left = 0, bottom = 0, right = 0;
    SDL_GetWindowBordersSize(window_, &top, &left, &bottom, &right);
    // A usable area of 1920 x 1040 at 0, 0 with borders of 30 at the top and 1 elsewhere leaves
    // 1918 x 1009 at 1, 30.
    return {room.x + left, room.y + top, room.w - left - right, room.h - top - bottom};
  }

  SDL_Window* window_ = nullptr;
  SDL_Renderer* renderer_ = nullptr;
  SDL_Texture* texture_ = nullptr;   // the picture
  SDL_Texture* enlarged_ = nullptr;  // where the window is no whole number of times as large
  bool in_step_ = false, framed_ = false, shown_ = false;
};

Desktop* desktop = nullptr;  // while run() has one
bool has_focus = true;       // without a window manager nobody gives or takes it

// Only while somebody listens: an input method would keep the hero's keys for itself.
void take_text(bool wanted) {
  // Called for each picture, so it acts only on a change.
  if (wanted == (SDL_IsTextInputActive() == SDL_TRUE)) return;
  wanted ? SDL_StartTextInput() : SDL_StopTextInput();
}

void handle_button(const SDL_MouseButtonEvent& event) {
  static constexpr std::pair<int, Mouse::Button> kButtons[] = {{SDL_BUTTON_LEFT, Mouse::left},
                                                               {SDL_BUTTON_RIGHT, Mouse::right},
                                                               {SDL_BUTTON_MIDDLE, Mouse::middle}};
  // Buttons that are not in the table are ignored.
  for (auto [from, to] : kButtons)
    if (event.button == from) input.device_button(to, event.state == SDL_PRESSED);
}

// Changes between window and full screen, as F11 does.
bool handle_alt_enter(const SDL_KeyboardEvent& event) {
  if (event.type != SDL_KEYDOWN || event.keysym.scancode != SDL_SCANCODE_RETURN ||
      (event.keysym.mod & KMOD_ALT) == 0)
    return false;
  // A held key repeats its event: repeats switch nothing but are swallowed too. F11 goes down and
  // up at once, since no release of it will follow.
  if (event.repeat == 0)
    for (const bool down : {true, false}) input.device_key(Keys::kF11, down);
  return true;
}

void handle(const SDL_Event& event) {
  switch (event.type) {
    case SDL_WINDOWEVENT:
      // Events are handled only from play(), where `desktop` is set.
      if (event.window.event == SDL_WINDOWEVENT_SHOWN) desktop->framed();
      if (event.window.event == SDL_WINDOWEVENT_FOCUS_LOST) has_focus = false;
      if (event.window.event == SDL_WINDOWEVENT_FOCUS_GAINED) has_focus = true;
      break;
    case SDL_KEYDOWN:
    case SDL_KEYUP:
      if (handle_alt_enter(event.key)) break;
      // Keys without a number, 0, are passed over.
      if (int key = key_number(event.key.keysym)) input.device_key(key, event.type == SDL_KEYDOWN);
      break;
    case SDL_TEXTINPUT:
      input.device_text(event.text.text);
      break;
    case SDL_MOUSEMOTION: {
      // SDL counts in window pixels, the game in view pixels.
      const auto at = desktop->picture_place().to_view(event.motion.x, event.motion.y);
      input.device_mouse(at.x, at.y);
      pointer.used(seconds_now());
      break;
    }
    case SDL_MOUSEBUTTONDOWN:
    case SDL_MOUSEBUTTONUP:
      pointer.used(seconds_now());
      handle_button(event.button);
      break;
    case SDL_MOUSEWHEEL:
      input.device_wheel(event.wheel.y);
      break;
    case SDL_FINGERDOWN:
    case SDL_FINGERMOTION:
    case SDL_FINGERUP: {
      const auto at = desktop->picture_place().finger_to_view(event.tfinger.x, event.tfinger.y);
      input.device_finger(event.tfinger.fingerId, at.x, at.y, event.type != SDL_FINGERUP);
      break;
    }
  }
}

// From the terminal, or as the system shuts down: nobody is there to answer a question. A second
// signal ends the program whatever it does.
void end_at_once(int signal) {
  ends = 1;
  std::signal(signal, SIG_DFL);
}

void heed_signals() {
  // The earlier setting is known only by replacing it, so a signal that was ignored is set back to
  // ignored.
  for (int signal : {SIGINT, SIGTERM, SIGHUP})
    if (std::signal(signal, end_at_once) == SIG_IGN) std::signal(signal, SIG_IGN);  // nohup
}

void count_frame(double now) {
  static double since = now;
  static int frames = 0;
  ++frames;
  // Counts pictures shown, not frames of the rules: 30 pictures in 0.5 seconds give 60.
  if (now - since < kRateSpan) return;
  frame_rate = frames / (now - since);
  since = now;
  frames = 0;
}

void play(const Game& game) {
  Gamepads gamepads;
  Font letters = Font::latin(game.letters);
  Pace pace;
  while (!ends) {
    int due = pace.due(seconds_now(), desktop->in_step());
    if (due == 0) {
      // Rounded up, so that the frame is due on waking: with 0.25 of a frame owed, 0.75 / 60
      // seconds are 12.5 ms, and the delay is 13.
      SDL_Delay(static_cast<Uint32>(pace.wait() * 1000) + 1);
      continue;
    }
    for (SDL_Event event; SDL_PollEvent(&event) != 0;) {
      // If the game refuses, the event goes on to the handlers and the loop continues.
      if (event.type == SDL_QUIT && game.may_close()) return;
      handle(event);
      gamepads.handle(event);
    }
    // While the game rests its due frames are dropped. Pace has already counted them, so nothing
    // is caught up afterwards.
    const bool rests = !has_focus && game.can_rest();
    rest_sounds(rests);
    for (; due > 0 && !rests; --due) run_frame();
    game.meanwhile();
    // Asked after the frames have run, so it goes by what listens now.
    take_text(input.is_written() || text_dialog.open());
    screen.draw();
    // Painted over the finished picture, so it must come between drawing and showing; several
    // frames may have run, but one picture is shown.
    text_dialog.draw(screen.finished(), letters);
    desktop->show(screen.finished());
    bool heard = pointer_wanted && (world.hears_pointer() || text_dialog.open());
    SDL_ShowCursor(pointer.seen(seconds_now(), heard) ? SDL_ENABLE : SDL_DISABLE);
    count_frame(seconds_now());
  }
}

int fail(const std::string& why) {
  std::fprintf(stderr, "%s\n", why.c_str());
  return 1;
}

int run_on_desktop(const Game& game) {
  char* user_folder = SDL_GetPrefPath("", game.folder);
  if (user_folder == nullptr)
    return fail(std::string("No se puede crear la carpeta de datos del juego: ") + SDL_GetError());
  set_data_folder(user_folder);
  SDL_free(user_folder);
  try {
    // Loaded before the window is made, so a missing file ends the program without one flashing
    // up.
    load_assets(program_folder() / game.asset_file);
  } catch (const std::exception& error) {
    return fail(std::string("Faltan las imágenes y los sonidos del juego: ") + error.what());
  }

  Desktop own(game.title);
  if (!own.usable())
    return fail(std::string("El juego no pudo abrir su ventana: ") + SDL_GetError());
  // Points to a local object, so it must be null again before this function returns normally; the
  // functions below test it.
  desktop = &own;
  own.set_icon(game.icon);
  own.apply(wanted);
  open_speaker();
  // Seeded before the first room is entered, so that whatever chance decides there differs from
  // run to run.
  chance.seed(std::random_device()());
  world.enter(game.first_room);
  play(game);
  world.end_game();
  desktop = nullptr;
  // When the speaker does not close, the process ends here with code 0, skipping all destructors
  // and SDL_Quit().
  if (!close_speaker()) std::_Exit(0);
  return 0;
}

}  // namespace

void close_system_window() { ends = 1; }
void raise_system_window() {
  if (desktop != nullptr) desktop->raise();
}
// Without a window the answer is yes, so a game that asks carries on.
bool is_system_window_seen() { return desktop == nullptr || desktop->is_seen(); }

void set_window(const WindowState& state) {
  // Stored first, because apply() may fall back on it through free_room().
  wanted = state;
  if (desktop != nullptr) desktop->apply(state);
}
const WindowState& window() { return wanted; }
void centre_window() {
  if (desktop != nullptr) desktop->centre();
}
void show_pointer(bool shown) { pointer_wanted = shown; }
double measured_frame_rate() { return frame_rate; }

bool on_android() {
#ifdef __ANDROID__
  return true;
#else
  return false;
#endif
}

std::filesystem::path program_folder() {
  char* folder = SDL_GetBasePath();
  // If SDL cannot name the folder, the path is empty and files are sought from the current folder.
  std::filesystem::path path = folder != nullptr ? folder : "";
  SDL_free(folder);
  return path;
}

int run(const Game& game) {
#ifdef __linux__
  // What the task bar calls it.
  setenv("SDL_VIDEO_X11_WMCLASS", game.title, 0);
  // The last argument, 0, keeps a value that the environment already has.
  setenv("SDL_VIDEO_WAYLAND_WMCLASS", game.title, 0);
  // An empty or relative folder counts as none.
  const char* data_home = std::getenv("XDG_DATA_HOME");
  // SDL_GetPrefPath() goes by this variable, so it is cleared before the data folder is asked for.
  if (data_home != nullptr && *data_home != '/') unsetenv("XDG_DATA_HOME");
  // Else a machine without a screen would get a window that nobody can see.
  SDL_SetHint(SDL_HINT_VIDEODRIVER,
              SDL_getenv("WAYLAND_DISPLAY") != nullptr ? "x11,wayland,KMSDRM" : "x11,KMSDRM");
#endif
  SDL_SetHint(SDL_HINT_NO_SIGNAL_HANDLERS, "1");  // it would take one for the window's cross
  heed_signals();
  // Devices makes a mouse of the first finger itself.
  SDL_SetHint(SDL_HINT_TOUCH_MOUSE_EVENTS, "0");
  if (!has_graphics_card()) {
    // Both hints must be set before the window and its renderer are made.
    SDL_SetHint(SDL_HINT_RENDER_DRIVER, "software");
    SDL_SetHint(SDL_HINT_FRAMEBUFFER_ACCELERATION, "0");
  }
  if (SDL_Init(SDL_INIT_VIDEO) != 0)
    return fail("El juego necesita una pantalla y no encuentra ninguna.");
  SDL_InitSubSystem(SDL_INIT_GAMECONTROLLER);  // works without pads too
  int result = run_on_desktop(game);
  // The Desktop is gone by now, destroyed as run_on_desktop() returned, while SDL was still
  // running.
  SDL_Quit();
  return result;
}
