#pragma once
#include <array>
#include <string>

#include "engine/box.h"

// Keys by their virtual-key numbers (65 is A, 37 to 40 the arrows). A key is `pressed` only in the
// frame in which it goes down. Pads and touch keys press the same keys.
class Keys {
 public:
  static constexpr int kEnter = 13, kCtrl = 17, kEscape = 27, kSpace = 32, kBackspace = 8;
  static constexpr int kLeft = 37, kUp = 38, kRight = 39, kDown = 40;

  bool held(int key) const { return valid(key) && now_[at(key)]; }
  bool pressed(int key) const { return valid(key) && now_[at(key)] && !before_[at(key)]; }
  bool released(int key) const { return valid(key) && !now_[at(key)] && before_[at(key)]; }
  bool any_pressed() const;

  // By the player's keyboard, a pad or the game itself. Inside a frame they count at once.
  void press(int key);
  void release(int key);
  void release_all();

  std::string typed;  // text typed so far; fields read and change it

 private:
  friend class Input;
  static constexpr int kCount = 256;
  static bool valid(int key) { return key > 0 && key < kCount; }
  static std::size_t at(int key) { return static_cast<std::size_t>(key); }
  std::array<bool, kCount> now_{}, before_{};
  // What the devices did since the last frame. A quick tap between two frames still counts.
  std::array<bool, kCount> device_{}, tapped_{};
};

struct Mouse {
  enum Button { left, right, middle };
  double x = 0, y = 0;  // in room pixels
  double screen_x = 0, screen_y = 0;  // in view pixels, 384 x 216
  bool held(Button button) const { return now[button]; }
  bool pressed(Button button) const { return now[button] && !before[button]; }
  bool released(Button button) const { return !now[button] && before[button]; }
  int wheel = 0;  // notches since the last frame, up above 0

  std::array<bool, 3> now{}, before{};
};

struct Pad {
  enum Button {
    up, down, left, right,
    bottom_face, right_face, left_face, top_face,
    left_shoulder, right_shoulder, left_trigger, right_trigger,
    select, start, kButtons
  };
  bool connected = false;
  double xaxis = 0, yaxis = 0;  // left stick, -1 to 1
  std::array<bool, kButtons> now{}, before{};
  bool held(Button button) const { return connected && now[button]; }
  bool pressed(Button button) const { return held(button) && !before[button]; }
  bool released(Button button) const { return !now[button] && before[button]; }
};

// A rectangle of the screen (in screen pixels) that holds a key down while a finger is on it.
struct TouchKey {
  int key = 0;
  Box area;
};

class Input {
 public:
  static constexpr int kPads = 5;
  Keys keys;
  Mouse mouse;
  std::array<Pad, kPads> pads;

  int add_touch_key(const TouchKey& key);  // returns its handle, above 0
  void remove_touch_key(int handle);

  // The window or a script reports what happens; it counts from the next frame on.
  void device_key(int key, bool down);
  void device_text(const std::string& text);
  void device_mouse(double view_x, double view_y);
  void device_button(Mouse::Button button, bool down);
  void device_wheel(int notches);
  void device_finger(int finger, double view_x, double view_y, bool down);
  void device_pad(int slot, const Pad& state);

  void begin_frame(const Box& view);  // takes over what the devices reported
  void end_frame();

 private:
  struct Devices;
  Devices& devices();
};
extern Input input;
inline Keys& keys = input.keys;
inline Mouse& mouse = input.mouse;
