#include "engine/outside/gamepads.h"

#include <algorithm>
#include <utility>

namespace {

constexpr double kFullAxis = 32767;
constexpr int kTriggerDown = 16384;  // half-way

constexpr struct {
  SDL_GameControllerButton from;
  Pad::Button to;
} kButtons[] = {
    {SDL_CONTROLLER_BUTTON_DPAD_UP, Pad::up},
    {SDL_CONTROLLER_BUTTON_DPAD_DOWN, Pad::down},
    {SDL_CONTROLLER_BUTTON_DPAD_LEFT, Pad::left},
    {SDL_CONTROLLER_BUTTON_DPAD_RIGHT, Pad::right},
    {SDL_CONTROLLER_BUTTON_A, Pad::bottom_face},
    {SDL_CONTROLLER_BUTTON_B, Pad::right_face},
    {SDL_CONTROLLER_BUTTON_X, Pad::left_face},
    {SDL_CONTROLLER_BUTTON_Y, Pad::top_face},
    {SDL_CONTROLLER_BUTTON_LEFTSHOULDER, Pad::left_shoulder},
    {SDL_CONTROLLER_BUTTON_RIGHTSHOULDER, Pad::right_shoulder},
    {SDL_CONTROLLER_BUTTON_BACK, Pad::select},
    {SDL_CONTROLLER_BUTTON_START, Pad::start},
};

}  // namespace

Gamepads::~Gamepads() {
  for (SDL_GameController* pad : slots_)
    if (pad != nullptr) SDL_GameControllerClose(pad);
}

int Gamepads::slot_of(SDL_JoystickID id) const {
  auto found = std::find(slots_.begin(), slots_.end(), SDL_GameControllerFromInstanceID(id));
  return found == slots_.end() || *found == nullptr ? -1 : static_cast<int>(found - slots_.begin());
}

void Gamepads::plug_in(int device) {
  auto free = std::find(slots_.begin(), slots_.end(), nullptr);
  if (free == slots_.end() || slot_of(SDL_JoystickGetDeviceInstanceID(device)) >= 0) return;
  *free = SDL_GameControllerOpen(device);
  if (*free != nullptr) input.device_pad(static_cast<int>(free - slots_.begin()), true);
}

void Gamepads::handle(const SDL_Event& event) {
  switch (event.type) {
    case SDL_CONTROLLERDEVICEADDED:
      plug_in(event.cdevice.which);
      break;
    case SDL_CONTROLLERDEVICEREMOVED:
      if (int slot = slot_of(event.cdevice.which); slot >= 0) {
        input.device_pad(slot, false);
        SDL_GameControllerClose(std::exchange(slots_[static_cast<std::size_t>(slot)], nullptr));
      }
      break;
    case SDL_CONTROLLERBUTTONDOWN:
    case SDL_CONTROLLERBUTTONUP:
      if (int slot = slot_of(event.cbutton.which); slot >= 0)
        for (const auto& button : kButtons)
          if (button.from == event.cbutton.button)
            input.device_pad_button(slot, button.to, event.cbutton.state == SDL_PRESSED);
      break;
    case SDL_CONTROLLERAXISMOTION:
      if (int slot = slot_of(event.caxis.which); slot >= 0) {
        SDL_GameController* pad = slots_[static_cast<std::size_t>(slot)];
        auto axis = [pad](SDL_GameControllerAxis which) {
          return SDL_GameControllerGetAxis(pad, which);
        };
        input.device_pad_stick(slot, axis(SDL_CONTROLLER_AXIS_LEFTX) / kFullAxis,
                               axis(SDL_CONTROLLER_AXIS_LEFTY) / kFullAxis);
        input.device_pad_button(slot, Pad::left_trigger,
                                axis(SDL_CONTROLLER_AXIS_TRIGGERLEFT) >= kTriggerDown);
        input.device_pad_button(slot, Pad::right_trigger,
                                axis(SDL_CONTROLLER_AXIS_TRIGGERRIGHT) >= kTriggerDown);
      }
      break;
  }
}
