#pragma once
#include <string>
#include <string_view>
#include <vector>

#include "sound/effect.h"

namespace sound {

// How far a sound comes forward: `faint` goes on and on, `soft` comes all the time, `bold` matters.
enum class Rank { faint, soft, usual, bold };
double level_of(Rank rank);                   // its loudness in decibels
inline constexpr double kMusicLevel = -23.3;  // that of every tune

// One row of sound/effects: the assets it makes, each played by the band its name tells, then
// the recipe. "loop .4" before the colon makes a loop of that length, "faint", "soft" and "bold"
// tell the rank.
struct Effect {
  std::vector<std::string> assets;
  Rank rank = Rank::usual;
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
