#include "art/field.h"

#include <algorithm>
#include <cmath>

namespace art {

namespace {

// Towards the light, of length 1.
constexpr double kLightX = -0.47, kLightY = -0.71, kLightZ = 0.52;
constexpr double kAmbient = 0.12;

bool is_lift(Point p) { return p.x == kLift.x; }

struct Local {
  double distance, x, y;
};

Local to_ellipse(const Shape& shape, Point p) {
  auto [rx, ry] = shape.points[1];
  double x = p.x - shape.points[0].x, y = p.y - shape.points[0].y;
  double k = std::hypot(x / rx, y / ry);
  double gx = x / (rx * rx), gy = y / (ry * ry), g = std::hypot(gx, gy);
  if (g < 1e-9) return {-std::min(rx, ry), 0, -1e-6};
  double distance = k * (k - 1) / g;
  // Inside, the cushion's own measure: it keeps the light even across long ellipses.
  if (k < 1 && shape.radius == 0) distance = std::max((k - 1) * std::min(rx, ry), distance);
  return {distance, gx / g, gy / g};
}

Local to_segment(Point p, Point a, Point b, double ra, double rb) {
  double dx = b.x - a.x, dy = b.y - a.y, length = dx * dx + dy * dy;
  double t = length > 0 ? std::clamp(((p.x - a.x) * dx + (p.y - a.y) * dy) / length, 0.0, 1.0) : 0;
  double x = p.x - a.x - t * dx, y = p.y - a.y - t * dy, far = std::hypot(x, y);
  if (far < 1e-9) return {-(ra + (rb - ra) * t), 0, -1e-6};
  return {far - (ra + (rb - ra) * t), x / far, y / far};
}

Local to_path(const Shape& shape, Point p) {
  Local best{1e9, 0, 0};
  double step = (shape.radius2 - shape.radius) / std::max(1.0, double(shape.points.size()) - 1);
  for (std::size_t i = 0; i < shape.points.size(); ++i) {
    if (is_lift(shape.points[i])) continue;
    bool last = i + 1 == shape.points.size() || is_lift(shape.points[i + 1]);
    bool alone = last && (i == 0 || is_lift(shape.points[i - 1]));
    if (last && !alone) continue;
    double from = shape.radius + step * double(i);
    Local one = to_segment(p, shape.points[i], shape.points[alone ? i : i + 1], from, from + step);
    if (one.distance < best.distance) best = one;
  }
  return best;
}

Local to_polygon(const Shape& shape, Point p) {
  Local best{1e9, 0, 0};
  bool inside = false;
  for (std::size_t i = 0, j = shape.points.size() - 1; i < shape.points.size(); j = i++) {
    Point a = shape.points[j], b = shape.points[i];
    Local one = to_segment(p, a, b, 0, 0);
    if (one.distance < best.distance) best = one;
    if ((a.y > p.y) != (b.y > p.y) && p.x < (b.x - a.x) * (p.y - a.y) / (b.y - a.y) + a.x)
      inside = !inside;
  }
  if (inside) best = {-best.distance, -best.x, -best.y};
  best.distance -= shape.radius;
  return best;
}

// Counts in squares, so that its outline has corners.
Local to_block(const Shape& shape, Point p) {
  Point a = shape.points[0], b = shape.points[1];
  double x = p.x - (a.x + b.x) / 2, y = p.y - (a.y + b.y) / 2;
  double dx = std::abs(x) - (b.x - a.x) / 2, dy = std::abs(y) - (b.y - a.y) / 2;
  if (dx > dy) return {dx, x < 0 ? -1.0 : 1.0, 0};
  return {dy, 0, y < 0 ? -1.0 : 1.0};
}

// Its two ends join, so that it goes on beyond the frame's sides.
Local to_land(const Shape& shape, Point p) {
  const std::size_t width = shape.points.size() - 1;
  double x = std::fmod(std::fmod(p.x, double(width)) + double(width), double(width));
  auto at = static_cast<std::size_t>(x);
  double left = shape.points[1 + at % width].y, right = shape.points[1 + (at + 1) % width].y;
  double slope = right - left, steep = std::hypot(slope, 1);
  double above = (left + slope * (x - double(at)) - p.y) / steep, below = p.y - shape.points[0].y;
  if (below > above) return {below, 0, 1};
  return {above, slope / steep, -1 / steep};
}

Local to_shape(const Shape& shape, Point p) {
  switch (shape.kind) {
    case Shape::ellipse:
      return to_ellipse(shape, p);
    case Shape::path:
      return to_path(shape, p);
    case Shape::polygon:
      return to_polygon(shape, p);
    case Shape::land:
      return to_land(shape, p);
    default:
      return to_block(shape, p);
  }
}

// Pixels set by hand stay whole pixels wherever the figure goes: their middle moves along.
Extent to_pixels(const Shape& shape) {
  Point a = shape.points[0], b = shape.points[1];
  const Transform& t = shape.own;
  double width = b.x - a.x, height = b.y - a.y;
  if (std::abs(t.b) > std::abs(t.a)) std::swap(width, height);
  double u = (a.x + b.x) / 2 - t.c, v = (a.y + b.y) / 2 - t.f, det = t.a * t.e - t.b * t.d;
  double left = std::round((u * t.e - v * t.b) / det - width / 2 + 0.01);
  double top = std::round((v * t.a - u * t.d) / det - height / 2 + 0.01);
  return {left, top, left + width, top + height};
}

constexpr double kDotCorner = 0.5;

}  // namespace

Field::Field(const Shape& shape) : shape_(shape) {
  if (shape.kind == Shape::pixels) {
    extent_ = to_pixels(shape);
    return;
  }
  Extent own{1e9, 1e9, -1e9, -1e9};
  auto reach = [&own](Point p, double x, double y) {
    own = {std::min(own.left, p.x - x), std::min(own.top, p.y - y), std::max(own.right, p.x + x),
           std::max(own.bottom, p.y + y)};
  };
  double thick = std::max(shape.radius, shape.radius2);
  if (shape.kind == Shape::ellipse)
    reach(shape.points[0], shape.points[1].x + thick, shape.points[1].y + thick);
  else
    for (Point p : shape.points)
      if (!is_lift(p)) reach(p, thick, thick);
  // Back from the shape's own coordinates to the figure's.
  const Transform& t = shape.own;
  double det = t.a * t.e - t.b * t.d;
  extent_ = {1e9, 1e9, -1e9, -1e9};
  for (Point corner : {Point{own.left, own.top}, Point{own.right, own.top},
                       Point{own.left, own.bottom}, Point{own.right, own.bottom}}) {
    double u = corner.x - t.c, v = corner.y - t.f;
    double x = (u * t.e - v * t.b) / det, y = (v * t.a - u * t.d) / det;
    extent_ = {std::min(extent_.left, x), std::min(extent_.top, y), std::max(extent_.right, x),
               std::max(extent_.bottom, y)};
  }
}

Extent Field::extent(double margin) const {
  return {extent_.left - margin, extent_.top - margin, extent_.right + margin,
          extent_.bottom + margin};
}

Sample Field::at(double x, double y) const {
  if (shape_.kind == Shape::pixels) {
    double w = (extent_.right - extent_.left) / 2, h = (extent_.bottom - extent_.top) / 2;
    double corner = std::min({kDotCorner, w, h});
    double dx = std::abs(x - extent_.left - w) - w + corner;
    double dy = std::abs(y - extent_.top - h) - h + corner;
    double out = std::hypot(std::max(dx, 0.0), std::max(dy, 0.0));
    return {out + std::min(std::max(dx, dy), 0.0) - corner, 0, 0, 0};
  }
  Point p = shape_.own({x, y});
  Local local = to_shape(shape_, p);
  if (shape_.kind == Shape::ellipse && shape_.radius > 0) {
    if (local.distance < 0) local = {-local.distance, -local.x, -local.y};
    local.distance -= shape_.radius;
  }
  const Transform& t = shape_.own;
  double gx = t.a * local.x + t.d * local.y, gy = t.b * local.x + t.e * local.y;
  double scale = std::hypot(gx, gy);
  double rise = std::clamp(1 + local.distance / shape_.bulge, 0.0, 1.0);
  if (scale < 1e-5) return {local.distance, 0, 0, 0};
  return {local.distance / scale, gx / scale, gy / scale, rise};
}

double Field::light(const Sample& sample, double x, double y) const {
  switch (shape_.light) {
    case Shape::flat:
      return shape_.tone;
    case Shape::fading: {
      double way = std::clamp((y - extent_.top) / (extent_.bottom - extent_.top), 0.0, 1.0);
      return shape_.tone + (shape_.tone2 - shape_.tone) * way;
    }
    case Shape::textured:
    case Shape::painted: {
      Point p = shape_.own({x, y});
      return shape_.texture(p.x, p.y);
    }
    case Shape::lit:
      break;
  }
  double up = std::sqrt(1 - sample.rise * sample.rise);
  double light = (sample.x * kLightX + sample.y * kLightY) * sample.rise + up * kLightZ;
  return kAmbient + light * (1 - kAmbient) * 1.08;
}

double Field::opacity(double x, double y) const {
  if (!shape_.sheer) return shape_.opacity;
  Point p = shape_.own({x, y});
  return shape_.opacity * std::clamp(shape_.sheer(p.x, p.y), 0.0, 1.0);
}

double Field::back_light(const Sample& sample) const {
  double away = -(sample.x * kLightX + sample.y * kLightY);
  return std::max(0.0, away) * std::pow(sample.rise, 6);
}

}  // namespace art
