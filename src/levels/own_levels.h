#pragma once
#include <map>
#include <string>
#include <string_view>
#include <vector>

#include "core/words/global.h"
#include "core/words/kinds.h"

// A level of the game's own, drawn in letters: one for each cell of 16 px.
//
//   const Given colinas{{
//       .name = "Colinas", .style = ORVO, .theme = "ground",
//       .letters = {{'M', {kind<Qblock_res>, {{"sprout", BIG}}}}},
//       .scenes = {{"           ?M?          ",
//                   "     ooo            g   ",
//                   "[[[[[[[####    #########",
//                   "[[[[[[[####    #########"}}}};
//
// Scenes follow one another from left to right and stand on the room's lower edge. '#' is painted
// ground, '[' the level's first ground and ']' its last, with the goal; '~' shows how high lava or
// water stands, ' ' is air. What has a size is drawn as large as it is, and other things may stand
// in its body. Of several flags only the first stays. The letters that all levels share are in
// lay.cpp.

// What the editor would place there, with what a level's file keeps of it where that differs.
struct Letter {
  KindId kind;
  std::map<std::string_view, double> kept = {};
  char leads_to = 0;  // of a door or a pipe: marks in the drawing where its other end lies
};
using Letters = std::map<char, Letter>;

using Scene = std::vector<std::string_view>;

struct OwnLevel {
  std::string_view name;
  Style style;
  Theme theme;
  bool night = false;
  int time = 300;
  std::string_view tag = "Tradicional";  // one of kTags
  Letters letters = {};                  // beside the usual ones
  std::vector<Scene> scenes;
};

// Brings a level to the players. Each stands in a file of its own.
class Given {
 public:
  explicit Given(OwnLevel level);

 private:
  const OwnLevel level_;
};
// By name, as the library sorts them: they are named so that the easiest comes first. Who already
// has a level of an earlier name keeps it.
const std::vector<const OwnLevel*>& own_levels();

std::string file_of(const OwnLevel& level);  // in the player's folder

// Puts all that the level consists of where the editor would have it, with its settings.
void lay(const OwnLevel& level);

// Writes those that the player never had into his folder.
void give_own_levels();
std::string some_own_level();  // the file of one that he still has; "" none
