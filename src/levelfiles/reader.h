#pragma once
#include <array>

#include "core/words/global.h"
#include "levelfiles/level_file.h"

// What the editor and the play room do alike with a level's file. Whatever it says, they make
// something of it that can be edited and played: values are held within what the editor can make,
// and what has no sense here is left out.

// What can be told of a level without building it.
struct LevelLook {
  std::string user;  // who saved it; "" nobody
  std::string date, time;
  std::array<int, 2> tags{-1, -1};
  Style apariencia = PELK;
  Theme entorno = "ground";
  bool modo_noche = false;
  bool condiciones = false;
  int condiciones_count = 0;
};
LevelLook read_look(const Json& main);
LevelOrigin read_origin(const Json& main);

// What the editor and the play room put in places of their own.
struct LevelValues {
  int cronometro = 0;                       // the time limit
  double water_level = 0, water_limit = 0;  // how high its liquid stands, and how high it rises
};
LevelValues apply_settings(const Json& main);
void place_things(const Json& main);

// The file can't be read: forgets it, says so and leads to the room from which one can go on.
void refuse_level(const Room& leads_to);
