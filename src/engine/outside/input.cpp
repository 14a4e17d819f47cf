#include "engine/outside/input.h"

#include <algorithm>

Devices input;

namespace {

constexpr std::size_t kTypedLimit = 1024;  // bytes kept while no field takes them

bool continues_letter(char byte) { return (byte & 0xC0) == 0x80; }

}  // namespace

void remove_last_letter(std::string& text) {
  while (!text.empty()) {
    char last = text.back();
    text.pop_back();
    if (!continues_letter(last)) break;
  }
}

int Devices::add_touch_key(const TouchKey& key) {
  touch_keys_.push_back({key, ++last_handle_, false});
  return last_handle_;
}

void Devices::remove_touch_key(int handle) {
  auto found = std::find_if(touch_keys_.begin(), touch_keys_.end(),
                            [handle](const PlacedKey& key) { return key.handle == handle; });
  if (found == touch_keys_.end()) return;
  PlacedKey gone = *found;
  touch_keys_.erase(found);
  if (gone.held && !touch_key_held(gone.key)) keys.keys_.report(gone.key, false, Source::touch);
}

bool Devices::touch_key_held(int key) const {
  return std::any_of(touch_keys_.begin(), touch_keys_.end(),
                     [key](const PlacedKey& placed) { return placed.held && placed.key == key; });
}

void Devices::update_touch_keys() {
  std::vector<int> changed;
  for (PlacedKey& key : touch_keys_) {
    bool held = std::any_of(fingers_.begin(), fingers_.end(), [&key](const Finger& finger) {
      return key.area.touches({finger.x, finger.y, finger.x, finger.y});
    });
    if (held == key.held) continue;
    key.held = held;
    changed.push_back(key.key);
  }
  for (int key : changed) keys.keys_.report(key, touch_key_held(key), Source::touch);
}

void Devices::device_key(int key, bool down) {
  if (key == Keys::kBackspace && down) text_ += '\b';
  keys.keys_.report(key, down);
}

void Devices::device_text(const std::string& text) { text_ += text; }

void Devices::device_mouse(double view_x, double view_y) {
  mouse.screen_x = view_x;
  mouse.screen_y = view_y;
}

void Devices::device_button(Mouse::Button button, bool down) { mouse.buttons.report(button, down); }

void Devices::device_wheel(int notches) { wheel_ += notches; }

void Devices::device_finger(std::int64_t id, double view_x, double view_y, bool down) {
  auto finger = std::find_if(fingers_.begin(), fingers_.end(),
                             [id](const Finger& one) { return one.id == id; });
  if (finger == fingers_.end()) {
    if (!down) return;
    finger = fingers_.insert(fingers_.end(), {id, fingers_.empty()});
  }
  finger->x = view_x;
  finger->y = view_y;
  if (finger->is_mouse) {
    device_mouse(view_x, view_y);
    device_button(Mouse::left, down);
  }
  if (!down) fingers_.erase(finger);
  update_touch_keys();
}

void Devices::device_pad(int slot, bool connected) {
  Pad& pad = pads.at(static_cast<std::size_t>(slot));
  pad.connected = connected;
  pad.xaxis = pad.yaxis = 0;
  for (int button = 0; button < Pad::kButtons; ++button) pad.buttons.report(button, false);
}

void Devices::device_pad_button(int slot, Pad::Button button, bool down) {
  pads.at(static_cast<std::size_t>(slot)).buttons.report(button, down);
}

void Devices::device_pad_stick(int slot, double xaxis, double yaxis) {
  Pad& pad = pads.at(static_cast<std::size_t>(slot));
  pad.xaxis = xaxis;
  pad.yaxis = yaxis;
}

void Devices::begin_frame(const Box& view) {
  constexpr double kViewWidth = 384, kViewHeight = 216;
  mouse.x = view.left + mouse.screen_x * view.width() / kViewWidth;
  mouse.y = view.top + mouse.screen_y * view.height() / kViewHeight;
  written_ = false;
  mouse.wheel = wheel_;
  wheel_ = 0;

  keys.keys_.begin_frame();
  mouse.buttons.begin_frame();
  for (Pad& pad : pads) pad.buttons.begin_frame();

  for (char byte : text_) {
    if (byte == '\b')
      remove_last_letter(keys.typed);
    else if (static_cast<unsigned char>(byte) >= ' ')
      keys.typed += byte;
  }
  text_.clear();
  if (keys.typed.size() > kTypedLimit) {
    std::size_t cut = keys.typed.size() - kTypedLimit;
    while (cut < keys.typed.size() && continues_letter(keys.typed[cut])) ++cut;
    keys.typed.erase(0, cut);
  }
}

void Devices::end_frame() {
  keys.keys_.end_frame();
  mouse.buttons.end_frame();
  for (Pad& pad : pads) pad.buttons.end_frame();
}

void Devices::reset() { *this = Devices(); }

void Devices::let_go() {
  keys.keys_.release_all();
  mouse.buttons.release_all();
  for (Pad& pad : pads) {
    pad.buttons.release_all();
    pad.xaxis = pad.yaxis = 0;
  }
}
