#pragma once
#include "core/words/pickers.h"
#include "engine/world/chance.h"
#include "engine/world/instance.h"
#include "level/land/auto_tile.h"

// The rules of ground, for whoever lays it: the editor, a level's file or a level laid by hand.

// Decorations grow on some cells of ground, just after these were laid: 1 to 3 are one cell wide,
// 4 is wide. They belong into the cell above.
inline constexpr int kWideDecoration = 4;
using DecorationAt = std::function<int(int column, int row)>;  // 0: none
int grow_decoration(int column, int row, const GroundAt& ground, const DecorationAt& decoration,
                    Chance& chance);  // 0: none
// Where the thing stands, from the corner of its ground.
double decoration_x(int number, double ground_x);

// What the player meets in place of a cell of ground and of a decoration.
Instance& build_ground(double x, double y, Sprite strip, int frame);
Instance& build_decoration(double x, double y, Still look);
