#include "level/land/auto_tile.h"

#include <algorithm>

#include "core/words/rooms.h"

namespace {

using namespace join;

constexpr int kLastRow = kLevelHeight / kCell - 1;

struct Neighbour {
  Join join;
  int dx, dy;
  int sides;  // a corner counts only between two sides that are ground
};
constexpr Neighbour kNeighbours[] = {
    {UP, 0, -1, 0},
    {RIGHT, 1, 0, 0},
    {DOWN, 0, 1, 0},
    {LEFT, -1, 0, 0},
    {UP_RIGHT, 1, -1, UP | RIGHT},
    {DOWN_RIGHT, 1, 1, DOWN | RIGHT},
    {DOWN_LEFT, -1, 1, DOWN | LEFT},
    {UP_LEFT, -1, -1, UP | LEFT},
};

// Of a cell with ground all around, by what lies two cells away.
int vary(int column, int row, const GroundAt& ground) {
  bool right = ground(column + 2, row), up = ground(column, row - 2);
  bool down = ground(column, row + 2), left = ground(column - 2, row);
  if ((!right && !up) || (!down && !ground(column + 2, row + 1))) return kVariedGround[1];
  if (!left && !down) return kVariedGround[0];
  return kInnerGround;
}

}  // namespace

int auto_tile(int column, int row, const GroundAt& ground) {
  // Ground goes on beyond the room's left, upper and lower edge.
  auto joins = [&](int dx, int dy) {
    return (column == 0 && dx < 0) || (row == 0 && dy < 0) || (row == kLastRow && dy > 0) ||
           ground(column + dx, row + dy);
  };
  int shape = 0;
  for (const Neighbour& at : kNeighbours)
    if ((shape & at.sides) == at.sides && joins(at.dx, at.dy)) shape |= at.join;
  int frame = static_cast<int>(std::ranges::find(kGroundShapes, shape) - kGroundShapes.begin());
  return frame == kInnerGround && row != kLastRow ? vary(column, row, ground) : frame;
}
