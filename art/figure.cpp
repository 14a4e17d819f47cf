#include "art/figure.h"

#include <algorithm>
#include <cmath>
#include <cstring>
#include <numbers>
#include <utility>

namespace art {

namespace {

constexpr int kBendJoints = 9;       // of a curve
constexpr double kArcStep = 18;      // degrees between an arc's joints
constexpr double kPlateBulge = 2.5;  // polygons rise that far in from their edges

double radians(double degrees) { return degrees * std::numbers::pi / 180; }

}  // namespace

Transform Transform::after(const Transform& first) const {
  return {a * first.a + b * first.d, a * first.b + b * first.e, a * first.c + b * first.f + c,
          d * first.a + e * first.d, d * first.b + e * first.e, d * first.c + e * first.f + f};
}

Figure& Figure::put(Shape shape) {
  shapes_.push_back(std::move(shape));
  return *this;
}

Figure& Figure::ellipse(const Material& material, double x, double y, double rx, double ry,
                        double angle) {
  put({.kind = Shape::ellipse,
       .material = material,
       .points = {{x, y}, {rx, ry}},
       .bulge = std::min(rx, ry)});
  double s = std::sin(radians(angle)), c = std::cos(radians(angle));
  shapes_.back().own = {c, -s, x - c * x + s * y, s, c, y - s * x - c * y};
  return *this;
}

Figure& Figure::ring(const Material& material, double x, double y, double rx, double ry,
                     double thickness) {
  ellipse(material, x, y, rx - thickness / 2, ry - thickness / 2);
  shapes_.back().radius = shapes_.back().bulge = thickness / 2;
  return *this;
}

Figure& Figure::limb(const Material& material, double x1, double y1, double x2, double y2,
                     double radius, double radius2) {
  return path(material, {{x1, y1}, {x2, y2}}, radius, radius2);
}

Figure& Figure::path(const Material& material, std::vector<Point> joints, double radius,
                     double radius2) {
  if (radius2 < 0) radius2 = radius;
  return put({.kind = Shape::path,
              .material = material,
              .points = std::move(joints),
              .radius = radius,
              .radius2 = radius2,
              .bulge = std::max(radius, radius2)});
}

Figure& Figure::curve(const Material& material, Point from, Point bend, Point to, double radius,
                      double radius2) {
  std::vector<Point> joints;
  for (int i = 0; i < kBendJoints; ++i) {
    double t = i / (kBendJoints - 1.0), u = 1 - t;
    joints.push_back({u * u * from.x + 2 * u * t * bend.x + t * t * to.x,
                      u * u * from.y + 2 * u * t * bend.y + t * t * to.y});
  }
  return path(material, std::move(joints), radius, radius2);
}

Figure& Figure::arc(const Material& material, double x, double y, double radius, double from,
                    double to, double thickness) {
  int steps = std::max(1, static_cast<int>(std::ceil(std::abs(to - from) / kArcStep)));
  std::vector<Point> joints;
  for (int i = 0; i <= steps; ++i) {
    double angle = radians(from + (to - from) * i / steps);
    joints.push_back({x + radius * std::cos(angle), y - radius * std::sin(angle)});
  }
  return path(material, std::move(joints), thickness / 2);
}

Figure& Figure::polygon(const Material& material, std::vector<Point> corners, double rounding) {
  return put({.kind = Shape::polygon,
              .material = material,
              .points = std::move(corners),
              .radius = rounding,
              .bulge = kPlateBulge});
}

Figure& Figure::box(const Material& material, double x, double y, double width, double height,
                    double rounding) {
  double r = std::min({rounding, width / 2 - 0.01, height / 2 - 0.01});
  double right = x + width - r, bottom = y + height - r;
  return polygon(material, {{x + r, y + r}, {right, y + r}, {right, bottom}, {x + r, bottom}}, r);
}

Figure& Figure::block(const Material& material, double x, double y, double width, double height) {
  return put({.kind = Shape::block,
              .material = material,
              .points = {{x, y}, {x + width, y + height}},
              .bulge = kPlateBulge});
}

Figure& Figure::land(const Material& material, std::vector<Point> heights, double foot) {
  heights.insert(heights.begin(), {0, foot});
  return put({.kind = Shape::land,
              .material = material,
              .points = std::move(heights),
              .bulge = kPlateBulge});
}

Figure& Figure::dot(const Material& material, int tone, double x, double y, double width,
                    double height) {
  return put({.kind = Shape::pixels,
              .light = Shape::flat,
              .line = false,
              .edge = false,
              .material = material,
              .points = {{x, y}, {x + width, y + height}},
              .tone = tone / 4.0});
}

Figure& Figure::dots(const Material& material, const char* key, double x, double y,
                     std::initializer_list<const char*> rows) {
  for (const char* row : rows) {
    for (int from = 0, to; row[from]; from = to) {
      for (to = from + 1; row[to] == row[from];) ++to;
      const char* tone = std::strchr(key, row[from]);
      if (tone) dot(material, static_cast<int>(tone - key), x + from, y, to - from);
    }
    ++y;
  }
  return *this;
}

Figure& Figure::cut() { return shapes_.back().cut = true, *this; }
Figure& Figure::soft() { return shapes_.back().line = false, *this; }
Figure& Figure::bare() { return shapes_.back().line = shapes_.back().edge = false, *this; }
Figure& Figure::bulge(double depth) { return shapes_.back().bulge = depth, *this; }
Figure& Figure::opacity(double opacity) { return shapes_.back().opacity = opacity, *this; }
Figure& Figure::opacity(Texture opacity) {
  shapes_.back().sheer = std::move(opacity);
  return *this;
}

Figure& Figure::paint(Texture tone) {
  texture(std::move(tone));
  shapes_.back().light = Shape::painted;
  return *this;
}

Figure& Figure::tone(double tone) {
  shapes_.back().light = Shape::flat;
  shapes_.back().tone = tone;
  return *this;
}

Figure& Figure::fade(double top, double bottom) {
  shapes_.back().light = Shape::fading;
  shapes_.back().tone = top;
  shapes_.back().tone2 = bottom;
  return *this;
}

Figure& Figure::texture(Texture tone) {
  shapes_.back().light = Shape::textured;
  shapes_.back().texture = std::move(tone);
  return *this;
}

Figure& Figure::change(const Transform& back) {
  for (Shape& shape : shapes_) shape.own = shape.own.after(back);
  return *this;
}

Figure& Figure::move(double dx, double dy) { return change({1, 0, -dx, 0, 1, -dy}); }
Figure& Figure::mirror(double x) { return change({-1, 0, 2 * x, 0, 1, 0}); }
Figure& Figure::flip(double y) { return change({1, 0, 0, 0, -1, 2 * y}); }

Figure& Figure::turn(double degrees, double x, double y) {
  double s = std::sin(radians(degrees)), c = std::cos(radians(degrees));
  return change({c, -s, x - c * x + s * y, s, c, y - s * x - c * y});
}

Figure& Figure::scale(double sx, double sy, double x, double y) {
  return change({1 / sx, 0, x - x / sx, 0, 1 / sy, y - y / sy});
}

Figure& Figure::recolour(const Material& from, const Material& to) {
  for (Shape& shape : shapes_)
    if (shape.material == from) shape.material = to;
  return *this;
}

Figure& Figure::tint(const Material& all) {
  for (Shape& shape : shapes_) shape.material = all;
  return *this;
}

Figure& Figure::held() {
  for (Shape& shape : shapes_) shape.held = true;
  return *this;
}

Figure& Figure::reshape(const std::function<void(Shape&)>& cut) {
  for (Shape& shape : shapes_) cut(shape);
  return *this;
}

Figure& Figure::repaint(const std::function<Material(const Material&)>& paint) {
  for (Shape& shape : shapes_) shape.material = paint(shape.material);
  return *this;
}

Figure& Figure::add(const Figure& other, double dx, double dy) {
  Figure moved = other;
  moved.move(dx, dy);
  shapes_.insert(shapes_.end(), moved.shapes_.begin(), moved.shapes_.end());
  as_drawn_ |= other.as_drawn_;
  return *this;
}

Figure& Figure::join_sides() { return joined_ = true, *this; }
Figure& Figure::distant() { return distant_ = true, *this; }
Figure& Figure::runs_on() { return part_ = true, *this; }
Figure& Figure::as_drawn() { return as_drawn_ = true, *this; }
Figure& Figure::ghostly(double opacity) { return opacity_ = opacity, *this; }

}  // namespace art
