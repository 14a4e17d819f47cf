#pragma once
#include <array>

#include "engine/world/world.h"
#include "levelfiles/level_file.h"

// What the editor and the play room do alike with a level's file. Whatever it says, they make
// something of it that can be edited and played: values are held within what the editor can make,
// and what has no sense here is left out.

// What each of the two puts in its own place.
struct LevelValues {
  int cronometro = 0;                       // the time limit
  double water_level = 0, water_limit = 0;  // how high its liquid stands, and how high it rises
};
LevelValues apply_settings(const Json& main);
void place_things(const Json& main);
std::string level_author(const Json& main);  // "": nobody
std::array<int, 2> level_tags(const Json& main);

// The file can't be read: forgets it, says so and leads to the room from which one can go on.
void refuse_level(const Room& leads_to);
