/*
 * Turns a path into steps per frame. The constructor copies the points and sums up their distances
 * from the start; advance() moves a distance along them and hands out the difference between two
 * places.
 */
#include "engine/world/follow.h"

#include <algorithm>
#include <cmath>

#include "engine/world/reals.h"

Instance::Follow::Follow(const Path& path, double pixels) : speed(pixels) {
  points = path.points;
  if (path.closed && !points.empty()) points.push_back(points.front());
  lengths.push_back(0);
  for (std::size_t i = 1; i < points.size(); ++i)
    lengths.push_back(lengths.back() +
                      std::hypot(points[i].x - points[i - 1].x, points[i].y - points[i - 1].y));
  if (speed < 0) at = lengths.back();
}

Path::Point Instance::Follow::place(double way) const {
  std::size_t next = 1;
  while (next + 1 < lengths.size() && lengths[next] < way) ++next;
  if (next >= points.size()) return points.empty() ? Path::Point{0, 0} : points.front();
  double piece = lengths[next] - lengths[next - 1];
  // Two equal points make a piece of length 0; its end is taken, since there is nothing to divide
  // by.
  double share = piece > 0 ? std::clamp((way - lengths[next - 1]) / piece, 0.0, 1.0) : 1;
  const Path::Point &from = points[next - 1], &to = points[next];
  return {from.x + (to.x - from.x) * share, from.y + (to.y - from.y) * share};
}

bool Instance::Follow::advance(double& dx, double& dy) {
  Path::Point from = place(at);
  double end = speed < 0 ? 0 : lengths.back();
  at = approach(at, end, std::abs(speed));
  Path::Point to = place(at);
  dx = to.x - from.x;
  dy = to.y - from.y;
  if (!same(at, end)) return false;
  // With a length of 50, forwards ends at 50 and restarts at 0; backwards ends at 0 and restarts
  // at 50.
  at = lengths.back() - end;  // the next pass goes on from where this one ended
  return true;
}
