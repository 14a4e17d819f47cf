#pragma once
#include <functional>
#include <map>
#include <string_view>
#include <vector>

#include "engine/world/instance.h"

// Pieces of a level as they are played, for tests, pictures and measuring: rows of letters, one
// letter for each cell of 16 px. Whole levels are in src/levels.
//
//   lay_level({"             ?M?    ",
//              "      o o        g  ",
//              "###########  #######",
//              "###########  #######"},
//             {{'M', question(BIG, PROGRESSIVE)}, {'g', thing<Pibbet>(kCell / 2)}});
//
// '#' is ground, which gets its frames and decorations as in the editor; ' ' and '.' are air.
// The last row lies on the room's lower edge; the longest row sets the room's width.

// Makes something in the cell whose upper left corner is at x, y.
using Maker = std::function<void(double x, double y)>;
using Legend = std::map<char, Maker>;

void lay_level(const std::vector<std::string_view>& rows, const Legend& legend = {});

// What every level may use: ? question block with a coin, B brick, o coin.
const Legend& usual_things();

template <class T>
Maker thing(double dx = 0, double dy = 0) {
  return [dx, dy](double x, double y) { make<T>(x + dx, y + dy); };
}

enum Progress { AS_IT_IS, PROGRESSIVE };  // progressive: a small hero gets a mushroom instead
Maker question(int content, Progress progress = AS_IT_IS);

// Their cell is the upper left one; sizes in cells, colours 0 to 2.
Maker semisolid(int colour, int width, int height);
Maker mushroom_platform(int colour, int width, int height);
Maker bridge(int width);
