#include "art/level/land/land.h"

#include <algorithm>
#include <array>
#include <cmath>

#include "art/colour.h"

namespace art {

namespace {

constexpr double kFromAbove = 0.7;
constexpr double kCrack = -0.35, kLight = 0.2;  // of a piece's edges
// At night things keep some of their own red, green and blue, and take on the moon's light: from
// that of the darkest to that of the brightest.
constexpr double kLeft[] = {0.62, 0.68, 0.9};
constexpr double kMoon = 0.15, kMoonOnLight = 0.55, kStrength = 1.4;
constexpr std::array<std::array<double, 3>, 4> kMoonlight = {
    {{16, 12, 52}, {44, 50, 128}, {92, 124, 206}, {180, 226, 255}}};

// From a point to the nearest copy of another that repeats with each cell.
double apart(double from, double to) {
  double way = std::fmod(to - from, kCell);
  return way > kCell / 2.0 ? way - kCell : way < -kCell / 2.0 ? way + kCell : way;
}

double within_cell(double x) { return x - kCell * std::floor(x / kCell); }

}  // namespace

Lot::Lot(bool left, bool right, bool top, bool bottom) : joins_(join::ALL) {
  using namespace join;
  if (left) joins_ &= ~(LEFT | UP_LEFT | DOWN_LEFT);
  if (right) joins_ &= ~(RIGHT | UP_RIGHT | DOWN_RIGHT);
  if (top) joins_ &= ~(UP | UP_LEFT | UP_RIGHT);
  if (bottom) joins_ &= ~(DOWN | DOWN_LEFT | DOWN_RIGHT);
}

bool Lot::has(int dx, int dy) const {
  using namespace join;
  static constexpr int kJoins[3][3] = {
      {UP_LEFT, UP, UP_RIGHT}, {LEFT, 0, RIGHT}, {DOWN_LEFT, DOWN, DOWN_RIGHT}};
  int join = kJoins[std::clamp(dy, -1, 1) + 1][std::clamp(dx, -1, 1) + 1];
  return join == 0 || (joins_ & join) != 0;
}

void Lot::each(const std::function<void(int dx, int dy)>& body) const {
  for (int dy = -1; dy <= 1; ++dy)
    for (int dx = -1; dx <= 1; ++dx)
      if (has(dx, dy)) body(dx, dy);
}

double Lot::depth(double x, double y) const {
  double nearest = kCell;
  for (int dy = -1; dy <= 1; ++dy) {
    for (int dx = -1; dx <= 1; ++dx) {
      if (has(dx, dy)) continue;
      double beside = std::max({dx * kCell - x, x - (dx + 1) * kCell, 0.0});
      double below = y - (dy + 1) * kCell, above = dy * kCell - y;
      nearest = std::min(nearest, std::hypot(beside, std::max({below * kFromAbove, above, 0.0})));
    }
  }
  return nearest;
}

double Lot::below(double x, double y) const {
  const int column = static_cast<int>(std::floor(x / kCell));
  return has(column, 0) && !has(column, -1) ? std::max(y, 0.0) : kCell;
}

double Lot::beside(double x, double y) const {
  const int row = static_cast<int>(std::floor(y / kCell));
  return std::min({has(-1, row) ? kCell : std::max(x, 0.0),
                   has(1, row) ? kCell : std::max(kCell - x, 0.0), double(kCell)});
}

Figure mass(const Lot& lot, Style style, const Material& material, double corner,
            const Texture& tone) {
  Figure f;
  lot.each([&](int dx, int dy) {
    auto open = [&](int x, int y) { return !lot.has(dx + x, dy + y); };
    double left = dx * kCell, right = (dx + 1) * kCell;
    double top = dy * kCell + open(0, -1), bottom = (dy + 1) * kCell - open(0, 1);
    std::vector<Point> corners;
    auto turn = [&](double x, double y, int sx, int sy, bool upright_first) {
      if (!open(sx, 0) || !open(0, sy)) return corners.push_back({x, y});
      Point beside{x - sx * corner, y}, along{x, y - sy * corner};
      corners.push_back(upright_first ? along : beside);
      corners.push_back(upright_first ? beside : along);
    };
    turn(left, top, -1, -1, true);
    turn(right, top, 1, -1, false);
    turn(right, bottom, 1, 1, true);
    turn(left, bottom, -1, 1, false);
    f.polygon(material, corners).soft();
    style == KAVRA ? f.texture(tone) : f.paint(tone);
  });
  return f;
}

void layer(Figure& f, const Lot& lot, const Material& material, const Texture& tone) {
  lot.each([&](int dx, int dy) {
    f.block(material, dx * kCell, dy * kCell, kCell, kCell).bare();
    f.paint(tone).opacity([tone](double x, double y) { return tone(x, y) == kNone ? 0 : 1; });
  });
}

bool is_between_ribbons(const Lot& lot, double x, double y) {
  constexpr double kHalf = 1.5, kSash = 12;  // px
  return lot.below(x, y) >= kSash && std::abs(std::remainder(x, kCell)) < kHalf;
}

Cut cut_of(const Lot& lot, double (*hem)(double x), double x, double y) {
  auto inside = [&](double px, double py) {
    return (lot.has(-1, 0) || px >= 1) && (lot.has(1, 0) || px < kCell - 1) &&
           (lot.has(0, -1) || py >= 1) && (lot.has(0, 1) || py < hem(px)) &&
           !is_between_ribbons(lot, px, py);
  };
  if (!inside(x, y)) return Cut::OUTSIDE;
  if (!inside(x + 1, y) || !inside(x, y + 1)) return Cut::DARK_EDGE;
  return inside(x - 1, y) && inside(x, y - 1) ? Cut::INSIDE : Cut::LIT_EDGE;
}

void along_top(const Lot& lot, const std::function<void(const Surface&)>& cover) {
  lot.each([&](int dx, int dy) {
    if (lot.has(dx, dy - 1)) return;
    cover({double(dx * kCell), double(dy * kCell), !lot.has(dx - 1, dy), !lot.has(dx + 1, dy)});
  });
}

double ripple(double x, double y) {
  return std::sin(x * kPerCell + 1.3) +
         0.7 * std::sin(2 * y * kPerCell + std::sin(x * kPerCell) * 1.4);
}

Grain stones(double x, double y, std::initializer_list<Stone> all) {
  for (const Stone& stone : all) {
    double dx = apart(stone.x, x) / stone.rx, dy = apart(stone.y, y) / stone.ry;
    if (std::hypot(dx, dy) < 1) return {dx + dy < -0.6 ? kLight : kLight / 2, {x, y}};
    if (std::hypot(dx - 0.3, dy - 0.7) < 1) return {-kLight / 2, {x, y}};
  }
  return {0, {x, y}};
}

Grain rubble(double x, double y, double crack, std::initializer_list<Point> middles) {
  double first = 1e9, second = 1e9;
  Point way{};
  for (Point middle : middles) {
    double dx = apart(middle.x, x), dy = apart(middle.y, y), far = std::hypot(dx, dy);
    if (far < first)
      second = first, first = far, way = {dx, dy};
    else
      second = std::min(second, far);
  }
  double edge = second - first;
  bool lit = edge < crack + 1.6 && way.x * 0.55 + way.y * 0.85 < -0.8;
  return {edge < crack ? kCrack : lit ? kLight : 0, {x - way.x, y - way.y}};
}

Grain courses(double x, double y, std::initializer_list<Row> rows) {
  double top = kCell * std::floor(y / kCell);
  for (const Row& row : rows) {
    if (y >= top + row.height) {
      top += row.height;
      continue;
    }
    bool cut = row.joint != kUncut;
    double along = cut ? within_cell(x - row.joint) : kCell / 2.0;
    Point middle{cut ? x - along + kCell / 2.0 : x, top + row.height / 2};
    if (y >= top + row.height - 1 || along < 1) return {kCrack, middle};
    return {y < top + 1 || along < 2 ? kLight : 0, middle};
  }
  return {};
}

Material at_night(const Material& material) {
  Material night = material;
  for (std::uint32_t& tone : night.tones) {
    const Rgb own = split(tone);
    const double light = (0.3 * own[0] + 0.55 * own[1] + 0.15 * own[2]) / 255 * 3;
    const auto low = std::min(static_cast<std::size_t>(light), kMoonlight.size() - 2);
    Rgb seen{};
    for (std::size_t i = 0; i < 3; ++i) {
      double moon = std::lerp(kMoonlight[low][i], kMoonlight[low + 1][i], light - double(low));
      seen[i] = std::lerp(own[i] * kLeft[i], moon, kMoon + kMoonOnLight * light / 3);
    }
    const double grey = (seen[0] + seen[1] + seen[2]) / 3;
    for (double& part : seen) part = std::floor(std::lerp(grey, part, kStrength));
    tone = joined(seen);
  }
  return night;
}

Material moonlit(const Material& material) {
  Material lit = at_night(material);
  for (std::size_t i = 0; i < lit.tones.size(); ++i) {
    std::uint32_t half = (lit.tones[i] & 0xfefefe) / 2 + (material.tones[i] & 0xfefefe) / 2;
    lit.tones[i] = half;
  }
  return lit;
}

Drawing by_night(const Drawing& day) {
  return [day](Style style, int frame) { return day(style, frame).repaint(moonlit); };
}

}  // namespace art
