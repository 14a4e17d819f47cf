#pragma once
#include <functional>
#include <map>
#include <string_view>
#include <vector>

#include "engine/world/instance.h"

// A piece of a level as it is played, to picture and to measure: rows of letters, one letter for
// each cell of 16 px. Whole levels are in src/levels.
//
//   lay_level({"             ?B?    ",
//              "      o o        g  ",
//              "###########  #######",
//              "###########  #######"},
//             {{'g', thing<Pibbet>(8)}});
//
// '#' is ground, which gets its frames and decorations as in the editor; ' ' and '.' are air, '?'
// is a block with a coin, 'B' a brick and 'o' a coin. The last row lies on the room's lower edge;
// the longest row sets the room's width.

// Makes something in the cell whose upper left corner is at x, y.
using Maker = std::function<void(double x, double y)>;
using Legend = std::map<char, Maker>;

void lay_level(const std::vector<std::string_view>& rows, const Legend& legend = {});

template <class T>
Maker thing(double dx = 0, double dy = 0) {
  return [dx, dy](double x, double y) { make<T>(x + dx, y + dy); };
}
