#include "art/backdrops/flat.h"

#include <algorithm>
#include <cmath>
#include <numbers>

namespace art {

namespace {

constexpr double kTurn = 2 * std::numbers::pi;

double part_of(double x, int times, double shift) {  // 0 to 1 within each of them
  const double at = x / backdrop_width() * times + shift;
  return at - std::floor(at);
}

Point around(Point middle, double radius, double angle) {
  return {middle.x + radius * std::cos(angle), middle.y + radius * std::sin(angle)};
}

}  // namespace

Entries view(Style style, const std::string& name, const View& drawn, int frames, int top) {
  constexpr const char* kNames[] = {"bg_ORVO_", "bg_TESK_", "bg_PELK_", "bg_KAVRA_"};
  const bool open_sky = name.ends_with("sky") || name.starts_with("airship");  // it stands still
  const int width = style == PELK && !open_sky ? kBackdropWidth : kWideBackdrop;
  Frame frame = backdrop(width);
  frame.height -= top;
  frame.yorigin = -top;
  Entries made;
  for (int i = 0; i < frames; ++i)
    made.push_back({kNames[style] + name + (i == 0 ? "" : "_" + std::to_string(i + 1)), frame,
                    [=](Style, int) {
                      draw_backdrop(width);
                      return drawn(i).move(0, -top).distant().join_sides();
                    },
                    style});
  return made;
}

Figure sheet(const Material& material) {
  Figure f;
  return f.fill(material, backdrop_width(), kBackdropHeight);
}

Figure strip(const Material& material, const Line& top, double foot) {
  std::vector<Point> heights;
  for (int x = 0; x < backdrop_width(); ++x) heights.push_back({double(x), top(x)});
  Figure f;
  return f.land(material, heights, foot);
}

Line scallops(double top, double high, int times, double shift) {
  return [=](double x) {
    const double side = 2 * part_of(x, times, shift) - 1;
    return top - high * std::sqrt(1 - side * side);
  };
}
Line zigzag(double top, double high, int times, double shift) {
  return [=](double x) { return top - high * (1 - std::abs(2 * part_of(x, times, shift) - 1)); };
}
Line battlement(double top, double high, int times, double shift) {
  return [=](double x) { return part_of(x, times, shift) < 0.5 ? top - high : top; };
}

Figure star(const Material& material, Point middle, double outer, double inner, int points,
            double turn) {
  std::vector<Point> corners;
  for (int i = 0; i < 2 * points; ++i)
    corners.push_back(
        around(middle, i % 2 ? inner : outer, kTurn * (i / (2.0 * points) - 0.25) + turn));
  Figure f;
  return f.polygon(material, corners);
}

Figure rays(const Material& material, Point middle, double from, double to, int count, double share,
            double turn) {
  Figure f;
  for (int i = 0; i < count; ++i) {
    const double left = kTurn * i / count + turn, right = left + kTurn * share / count;
    f.polygon(material, {around(middle, from, left), around(middle, to, left),
                         around(middle, to, right), around(middle, from, right)});
  }
  return f;
}

Figure spiral(const Material& material, Point middle, double radius, double turns, double thick,
              double from) {
  constexpr int kJoints = 12;  // of a turn
  std::vector<Point> line;
  const int joints = static_cast<int>(turns * kJoints);
  for (int i = 0; i <= joints; ++i)
    line.push_back(around(middle, radius * (1 - 0.9 * i / joints), from + kTurn * i / kJoints));
  Figure f;
  return f.path(material, line, thick);
}

void repeat(int times, unsigned seed, const std::function<void(double x, Scatter& some)>& put) {
  for (int i = 0; i < times; ++i) {
    Scatter some(seed + static_cast<unsigned>(i) * 7);
    some(0, 1);
    put((i + some(0.3, 0.7)) * backdrop_width() / times, some);
  }
}

Figure moonlit(Figure figure, std::uint32_t dark, std::uint32_t bright, double own) {
  const Figure changed = relit(figure, dark, bright, own, 1);
  std::size_t i = 0;
  return figure.repaint([&](const Material& day) {
    const Material& then = changed.shapes()[i++].material;
    return day == kWindow ? day : then;
  });
}

}  // namespace art
