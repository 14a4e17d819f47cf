/*
 * Tells from the joins of a frame where land lies in nine cells, and from that how deep a point is
 * and what outline the land has; all of it rests on has().
 */
#include "art/level/land.h"

#include <algorithm>
#include <cmath>

namespace art {

bool Lot::has(int dx, int dy) const {
  static constexpr int kJoins[3][3] = {
      {UP_LEFT, UP, UP_RIGHT}, {LEFT, 0, RIGHT}, {DOWN_LEFT, DOWN, DOWN_RIGHT}};
  // Steps beyond one cell count as one: has(2, -1) reads the join UP_RIGHT. The 0 in the middle is
  // the cell itself, which is land in each frame.
  int join = kJoins[std::clamp(dy, -1, 1) + 1][std::clamp(dx, -1, 1) + 1];
  return join == 0 || (joins_ & join) != 0;
}

double Lot::depth(double x, double y) const {
  double nearest = kCell;
  for (int dy = -1; dy <= 1; ++dy)
    for (int dx = -1; dx <= 1; ++dx) {
      if (has(dx, dy)) continue;
      // 0 between the cell's sides, otherwise the way to the nearer one: with the right cell open,
      // x = 10 gives 16 - 10 = 6.
      double beside = std::max({dx * kCell - x, x - (dx + 1) * kCell, 0.0});
      double over = std::max({dy * kCell - y, y - (dy + 1) * kCell, 0.0});
      nearest = std::min(nearest, std::hypot(beside, over));
    }
  return nearest;
}

void Lot::each(const std::function<void(int dx, int dy)>& body) const {
  for (int dy = -1; dy <= 1; ++dy)
    for (int dx = -1; dx <= 1; ++dx)
      if (has(dx, dy)) body(dx, dy);
}

Figure mass(const Lot& lot, const Material& material, double corner, const Texture& tone) {
  Figure f;
  lot.each([&](int dx, int dy) {
    auto open = [&](int x, int y) { return !lot.has(dx + x, dy + y); };
    double left = dx * kCell + open(-1, 0), right = (dx + 1) * kCell - open(1, 0);
    double top = dy * kCell + open(0, -1), bottom = (dy + 1) * kCell - open(0, 1);
    std::vector<Point> corners;
    auto turn = [&](double x, double y, int sx, int sy, bool upright_first) {
      // Only a corner with both sides open is cut. Its two points must follow the outline
      // clockwise, or the polygon would cross itself; upright_first says which of them comes
      // first.
      if (!open(sx, 0) || !open(0, sy)) return corners.push_back({x, y});
      Point beside{x - sx * corner, y}, along{x, y - sy * corner};
      corners.push_back(upright_first ? along : beside);
      corners.push_back(upright_first ? beside : along);
    };
    turn(left, top, -1, -1, true);
    turn(right, top, 1, -1, false);
    turn(right, bottom, 1, 1, true);
    turn(left, bottom, -1, 1, false);
    f.polygon(material, corners).soft().texture(tone);
  });
  return f;
}

}  // namespace art
