#include "art/bodies.h"

#include <algorithm>
#include <array>
#include <cmath>
#include <utility>

#include "art/field.h"

namespace art {

namespace {

// What is round, as the right half of its outline: from above down, 1 is as far as it reaches.
using Outline = std::vector<Point>;
struct Build {
  double wide, high;  // of what is drawn
  Outline small, usual, large;
};
const std::array<Build, 2> kBuilds = {{
    // Tesk carves: they are slender, of few planes, and narrow above.
    {0.86,
     1,
     {{0.6, -1}, {1, 0.2}, {0.8, 1}},
     {{0.5, -1}, {0.78, -0.7}, {1, 0.35}, {0.84, 1}},
     {{0.46, -1}, {0.76, -0.7}, {0.98, 0.1}, {1, 0.5}, {0.8, 1}}},
    // Pelk stuffs: they are low, and full up to the corners.
    {1,
     0.86,
     {{0.62, -1}, {1, -0.5}, {1, 0.5}, {0.62, 1}},
     {{0.4, -1}, {0.8, -0.84}, {1, -0.4}, {1, 0.4}, {0.84, 0.84}, {0.5, 1}},
     {{0.35, -1}, {0.68, -0.88}, {0.9, -0.6}, {1, -0.1}, {1, 0.35}, {0.88, 0.8}, {0.55, 1}}},
}};
constexpr double kSmall = 2.6, kUsual = 4, kLarge = 9;  // px from the middle of what is round
constexpr double kThick = 1.7;                          // and of a limb

std::vector<Point> around(const Outline& half, Point middle, Point reach) {
  std::vector<Point> all;
  for (Point p : half) all.push_back({middle.x + reach.x * p.x, middle.y + reach.y * p.y});
  for (auto p = half.rbegin(); p != half.rend(); ++p)
    all.push_back({middle.x - reach.x * p->x, middle.y + reach.y * p->y});
  return all;
}

// A string around all of them.
std::vector<Point> hull(std::vector<Point> points) {
  std::ranges::sort(points, {}, [](Point p) { return std::pair(p.x, p.y); });
  std::vector<Point> all;
  for (int side = 0; side < 2; ++side) {
    const std::size_t first = all.size();
    for (Point p : points) {
      auto turns = [&] {
        const Point a = all[all.size() - 2], b = all.back();
        return (b.x - a.x) * (p.y - a.y) - (b.y - a.y) * (p.x - a.x) > 0;
      };
      while (all.size() >= first + 2 && !turns()) all.pop_back();
      all.push_back(p);
    }
    all.pop_back();
    std::ranges::reverse(points);
  }
  return all;
}

void become(Shape& shape, std::vector<Point> corners) {
  shape.kind = Shape::polygon;
  shape.points = std::move(corners);
  shape.radius = shape.radius2 = 0;
}

// A limb is a string around the outlines of its two ends.
void carve(Shape& shape, const Build& build) {
  if (shape.kind == Shape::ellipse && shape.radius == 0) {
    const double least = std::min(shape.points[1].x, shape.points[1].y);
    if (least < kSmall) return;
    const Outline& outline = least < kUsual   ? build.small
                             : least < kLarge ? build.usual
                                              : build.large;
    become(shape, around(outline, shape.points[0], shape.points[1]));
  } else if (shape.kind == Shape::path && shape.points.size() == 2 &&
             std::max(shape.radius, shape.radius2) >= kThick) {
    std::vector<Point> ends = around(build.small, shape.points[0], {shape.radius, shape.radius});
    for (Point p : around(build.small, shape.points[1], {shape.radius2, shape.radius2}))
      ends.push_back(p);
    become(shape, hull(std::move(ends)));
  }
}

// A face, or what somebody holds, stays as it is and moves as one.
struct Whole {
  bool held;
  Extent reach;
  std::vector<std::size_t> shapes;
};
bool stays(const Shape& shape) { return shape.kind == Shape::pixels || shape.held; }

std::vector<Whole> wholes_of(const Figure& figure) {
  constexpr double kNear = 4;  // px between two parts of one face
  std::vector<Whole> wholes;
  for (std::size_t i = 0; i < figure.shapes().size(); ++i) {
    const Shape& shape = figure.shapes()[i];
    if (!stays(shape)) continue;
    Whole mine{shape.held, Field(shape).extent(0), {i}};
    std::erase_if(wholes, [&mine](const Whole& whole) {
      const Extent &a = whole.reach, &b = mine.reach;
      if (whole.held != mine.held || a.left > b.right + kNear || b.left > a.right + kNear ||
          a.top > b.bottom + kNear || b.top > a.bottom + kNear)
        return false;
      mine.reach = {std::min(a.left, b.left), std::min(a.top, b.top), std::max(a.right, b.right),
                    std::max(a.bottom, b.bottom)};
      mine.shapes.insert(mine.shapes.end(), whole.shapes.begin(), whole.shapes.end());
      return true;
    });
    wholes.push_back(std::move(mine));
  }
  return wholes;
}

}  // namespace

Figure built_by(Style style, const Figure& drawn, Point feet) {
  if (style == ORVO || style == KAVRA || drawn.is_part() || drawn.is_as_drawn()) return drawn;
  const Build& build = kBuilds[style == PELK];
  // A face moves as far as its outer corner has to, so that it stays inside.
  auto way = [](double size, double from, double to, double still) {
    const double outer = std::abs(from - still) > std::abs(to - still) ? from : to;
    return std::round((size - 1) * (outer - still));
  };
  std::vector<Point> ways(drawn.shapes().size());
  for (const Whole& whole : wholes_of(drawn))
    for (std::size_t shape : whole.shapes)
      ways[shape] = {way(build.wide, whole.reach.left, whole.reach.right, feet.x),
                     way(build.high, whole.reach.top, whole.reach.bottom, feet.y)};

  Figure built = drawn;
  std::size_t next = 0;
  return built.scale(build.wide, build.high, feet.x, feet.y).reshape([&](Shape& shape) {
    const std::size_t i = next++;
    if (stays(shape))
      shape.own = drawn.shapes()[i].own.after({1, 0, -ways[i].x, 0, 1, -ways[i].y});
    else
      carve(shape, build);
  });
}

}  // namespace art
