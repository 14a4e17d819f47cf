#pragma once
#include <SDL_events.h>
#include <SDL_gamecontroller.h>

#include <array>

#include "engine/outside/input.h"

// The pads plugged in, each in a slot that it keeps until it is unplugged.
class Gamepads {
 public:
  ~Gamepads();
  void handle(const SDL_Event& event);

 private:
  void plug_in(int device);
  int slot_of(SDL_JoystickID id) const;  // -1: in none
  std::array<SDL_GameController*, Devices::kPads> slots_{};
};
