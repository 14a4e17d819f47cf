#pragma once
#include <string>
#include <string_view>
#include <vector>

#include "sound/effect.h"

namespace sound {

// One row of sound/effects: the assets it makes, each played by the band its name tells, then
// the recipe. "loop .4" before the colon makes a loop of that length, "soft" a sound that stands
// back behind the others.
struct Effect {
  std::vector<std::string> assets;
  bool soft = false;
  double loop_seconds = 0;
  std::string recipe;
};
std::vector<Effect> read_effects(std::string_view text);

// Defining one of these in sound/effects brings its rows into the game.
struct Effects {
  const char* name;
  const char* text;
  Effects(const char* name, const char* text);
};
const std::vector<Effects>& all_effects();

}  // namespace sound
