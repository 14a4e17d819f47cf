#pragma once
#include <array>
#include <cstdint>
#include <string>
#include <vector>

#include "engine/world/box.h"

// Off while a thing that was made in this very frame has its turn: what a press made does not see
// that press.
inline bool news_shown = true;

enum class Source { device, touch };  // of what holds a key

// Switches that are up or down: keys and buttons. What the game presses counts at once; what a
// device reports counts from the next frame on, for a whole frame even if it was a quick tap.
template <int Count>
class Switches {
 public:
  bool held(int i) const { return valid(i) && at(i).now; }
  bool pressed(int i) const { return news_shown && valid(i) && at(i).now && !at(i).before; }
  bool released(int i) const { return news_shown && valid(i) && !at(i).now && at(i).before; }
  void set(int i, bool down) {
    if (valid(i)) at(i).now = down;
  }
  void release_all() {
    for (Switch& one : all_) one.now = false;
  }
  void tell_release(int i) {
    if (valid(i) && !at(i).now) at(i).before = true;
  }
  // It stays down as long as any device holds it.
  void report(int i, bool down, Source source = Source::device) {
    if (!valid(i)) return;
    const unsigned before = at(i).holders, bit = 1u << static_cast<unsigned>(source);
    at(i).holders = down ? before | bit : before & ~bit;
    if ((before != 0) == (at(i).holders != 0)) return;
    (down ? at(i).went_down : at(i).went_up) = true;
  }
  bool held_by_device(int i) const { return valid(i) && at(i).holders != 0; }
  void begin_frame() {
    for (Switch& one : all_) {
      one.before = one.last;
      if (one.went_down) {
        if (one.went_up) one.before = false;  // let go and pressed anew, all since the last frame
        one.now = true;
        one.went_up = one.holders == 0;  // a tap ends in the next frame
      } else if (one.went_up) {
        one.now = one.went_up = false;
      }
      one.went_down = false;
    }
  }
  void end_frame() {
    for (Switch& one : all_) one.last = one.now;
  }

 private:
  struct Switch {
    bool now = false, before = false, last = false;
    unsigned holders = 0;  // a bit for each source
    bool went_down = false, went_up = false;
  };
  static bool valid(int i) { return i >= 0 && i < Count; }
  Switch& at(int i) { return all_[static_cast<std::size_t>(i)]; }
  const Switch& at(int i) const { return all_[static_cast<std::size_t>(i)]; }
  std::array<Switch, Count> all_{};
};

void remove_last_letter(std::string& text);  // a whole UTF-8 one

// Keys by their virtual-key numbers (65 is A, 37 to 40 the arrows). A key is `pressed` only in the
// frame in which it goes down. Pads and touch keys press the same keys.
class Keys {
 public:
  static constexpr int kEnter = 13, kCtrl = 17, kEscape = 27, kSpace = 32, kBackspace = 8;
  static constexpr int kLeft = 37, kUp = 38, kRight = 39, kDown = 40, kF11 = 122;

  bool held(int key) const { return keys_.held(key); }
  bool pressed(int key) const { return keys_.pressed(key); }
  bool released(int key) const { return keys_.released(key); }

  // By the game itself: counts at once. Pressing a key that is already down is no new press.
  void press(int key) { keys_.set(key, true); }
  void release(int key) { keys_.set(key, false); }
  bool held_by_device(int key) const { return keys_.held_by_device(key); }
  // If it is up by now, it counts as let go in this frame.
  void tell_release(int key) { keys_.tell_release(key); }

  static constexpr int kCount = 256;

  std::string typed;  // text typed so far, UTF-8; fields read and change it

 private:
  friend class Devices;
  Switches<kCount> keys_;
};

struct Mouse {
  enum Button { left, right, middle, kButtons };
  double x = 0, y = 0;                // in room pixels
  double screen_x = 0, screen_y = 0;  // in view pixels, 384 x 216
  bool held(Button button) const { return buttons.held(button); }
  bool pressed(Button button) const { return buttons.pressed(button); }
  bool released(Button button) const { return buttons.released(button); }
  int wheel = 0;  // notches since the last frame, up above 0

  Switches<kButtons> buttons;
};

struct Pad {
  enum Button {
    up,
    down,
    left,
    right,
    bottom_face,
    right_face,
    left_face,
    top_face,
    left_shoulder,
    right_shoulder,
    left_trigger,
    right_trigger,
    select,
    start,
    kButtons
  };
  bool connected = false;
  double xaxis = 0, yaxis = 0;  // left stick, -1 to 1, downwards above 0
  bool held(Button button) const { return buttons.held(button); }
  bool pressed(Button button) const { return buttons.pressed(button); }
  bool released(Button button) const { return buttons.released(button); }

  Switches<kButtons> buttons;
};

// A rectangle of the screen that holds a key down while a finger is on it. In view pixels
// (384 x 216), whatever the size of the window; it may reach over the edge.
struct TouchKey {
  int key = 0;
  Box area;
};

class Devices {
 public:
  static constexpr int kPads = 5;
  Keys keys;
  Mouse mouse;
  std::array<Pad, kPads> pads;

  int add_touch_key(const TouchKey& key);  // returns its handle, above 0
  void remove_touch_key(int handle);       // lets go of the key

  // The window or a script reports what happens; it counts from the next frame on.
  void device_key(int key, bool down);  // also each repetition of a key that stays down
  void device_text(const std::string& text);
  void device_mouse(double view_x, double view_y);
  void device_button(Mouse::Button button, bool down);
  void device_wheel(int notches);
  // Fingers work the touch keys; the first one down is the mouse and its left button as well.
  void device_finger(std::int64_t finger, double view_x, double view_y, bool down);
  void device_pad(int slot, bool connected);
  void device_pad_button(int slot, Pad::Button button, bool down);
  void device_pad_stick(int slot, double xaxis, double yaxis);

  // Whoever takes what is typed says so in every frame.
  void write() { written_ = true; }
  bool is_written() const { return written_; }

  void begin_frame(const Box& view);  // takes over what the devices reported
  void end_frame();
  void reset();   // nothing held, typed or touched
  void let_go();  // of all keys, buttons and sticks, until they are used anew

 private:
  struct PlacedKey : TouchKey {
    int handle;
    bool held;
  };
  struct Finger {
    std::int64_t id;
    bool is_mouse;
    double x = 0, y = 0;
  };
  bool touch_key_held(int key) const;
  void update_touch_keys();

  std::vector<PlacedKey> touch_keys_;
  int last_handle_ = 0;
  std::vector<Finger> fingers_;
  std::string text_;
  int wheel_ = 0;
  bool written_ = false;
};
extern Devices input;
inline Keys& keys = input.keys;
inline Mouse& mouse = input.mouse;
