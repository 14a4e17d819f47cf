#include "art/backdrops/rock.h"

#include <algorithm>
#include <cmath>

#include "art/backdrops/paint.h"
#include "art/render.h"

namespace art {

namespace {

std::size_t wrapped(int x) {
  return static_cast<std::size_t>((x % backdrop_width() + backdrop_width()) % backdrop_width());
}

Texture broken(const Rock& stone) {
  constexpr double kGrain = 0.35;
  Crags crags(stone.face, stone.face * stone.tall, stone.seed);
  const Noise grain(stone.seed, 7, 7, 2);
  return [=](double x, double y) {
    double light = crags(x, y) + kGrain * (grain(x, y) - 0.5);
    return std::clamp(stone.light + stone.strength * light, 0.0, 1.0);
  };
}

}  // namespace

Crags::Crags(double width, double height, unsigned seed)
    : height_(height),
      columns_(std::max(1, static_cast<int>(std::lround(backdrop_width() / width)))),
      seed_(seed) {
  width_ = double(backdrop_width()) / columns_;
}

double Crags::operator()(double x, double y) const {
  constexpr double kLean = 0.5, kTilt = 0.25, kCrack = 0.035, kCrackLight = 0.16;
  const int column = static_cast<int>(std::floor(x / width_));
  const int row = static_cast<int>(std::floor(y / height_));
  double nearest = 1e9, next = 1e9, light = 0;
  for (int j = row - 1; j <= row + 1; ++j)
    for (int i = column - 1; i <= column + 1; ++i) {
      const int around = (i % columns_ + columns_) % columns_;
      Scatter some(seed_ + static_cast<unsigned>(around * 977 + (j + 64) * 7919));
      some(0, 1);
      double u = x / width_ - i - some(0.1, 0.9), v = y / height_ - j - some(0.1, 0.9);
      double far = std::hypot(u, v);
      if (far < nearest) {
        next = nearest, nearest = far;
        light = some(-kTilt, kTilt) - (u + v) * kLean;
      } else {
        next = std::min(next, far);
      }
    }
  return next - nearest < kCrack ? light - kCrackLight : light;
}

Line teeth(const Line& base, double length, double spacing, unsigned seed) {
  constexpr double kSharp = 1.7, kLeast = 3;
  std::vector<double> line;
  for (int x = 0; x < backdrop_width(); ++x) line.push_back(base(x));
  Scatter some(seed);
  for (double at = 0; at < backdrop_width(); at += some(0.4, 1.6) * spacing) {
    const double high = length * some(0.2, 1), wide = std::abs(high) * some(0.14, 0.26) + kLeast;
    for (int x = static_cast<int>(at - wide); x < at + wide; ++x) {
      double near = 1 - std::abs(x - at) / wide;
      if (near <= 0) continue;
      double& y = line[wrapped(x)];
      double grown = base(x) + high * std::pow(near, kSharp);
      y = length > 0 ? std::max(y, grown) : std::min(y, grown);
    }
  }
  return [line](double x) { return line[wrapped(static_cast<int>(std::floor(x)))]; };
}

Figure rock_floor(const Material& material, const Line& top, const Rock& stone, double foot) {
  std::vector<Point> heights;
  for (int x = 0; x < backdrop_width(); ++x) heights.push_back({double(x), top(x)});
  Figure f;
  return f.land(material, heights, foot).texture(broken(stone));
}

Figure rock_roof(const Material& material, const Line& bottom, const Rock& stone) {
  auto upside_down = [&](double x) { return kBackdropHeight - bottom(x); };
  return rock_floor(material, upside_down, stone).flip(kBackdropHeight / 2.0);
}

Figure rock_ledge(const Material& material, double from, double to, const Line& top,
                  const Line& bottom, const Rock& stone) {
  constexpr double kStep = 3, kTaper = 50;
  std::vector<Point> corners, under;
  for (double x = from; x <= to; x += kStep) {
    double whole = std::sqrt(std::clamp(std::min(x - from, to - x) / kTaper, 0.0, 1.0));
    double middle = top(x) * 0.7 + bottom(x) * 0.3;
    corners.push_back({x, middle + (top(x) - middle) * whole});
    under.push_back({x, middle + (bottom(x) - middle) * whole});
  }
  corners.insert(corners.end(), under.rbegin(), under.rend());
  Figure f;
  return f.polygon(material, corners).texture(broken(stone));
}

Figure rock_pillar(const Material& material, double x, double top, double foot, double width,
                   const Rock& stone) {
  constexpr double kStep = 4, kWaist = 0.36, kRough = 0.3;
  const Noise rough(stone.seed, 26, 26, 2);
  std::vector<Point> corners, right;
  for (double y = top; y <= foot; y += kStep) {
    double out = std::pow(std::abs(2 * (y - top) / (foot - top) - 1), 3);
    double half = width / 2 * (kWaist + (1 - kWaist) * out);
    auto side = [&](double seat) { return half + width * kRough * (rough(seat, y) - 0.5); };
    corners.push_back({x - side(10), y});
    right.push_back({x + side(300), y});
  }
  corners.insert(corners.end(), right.rbegin(), right.rend());
  Figure f;
  return f.polygon(material, corners).texture(broken(stone));
}

Texture courses(double light, double strength, unsigned seed) {
  constexpr double kHigh = 16, kWide = 32, kJoint = 1, kLip = 2, kJointDepth = 0.5,
                   kLipLight = 0.15;
  return [=, grain = Noise(seed, kWide, kHigh, 1)](double x, double y) {
    const double row = std::floor(y / kHigh);
    x += std::fmod(row, 2) * kWide / 2;
    const double stone = std::floor(x / kWide);
    const double left = x - stone * kWide, top = y - row * kHigh;
    if (left < kJoint || top < kJoint) return light - kJointDepth * strength;
    double lip = left < kLip || top < kLip ? kLipLight : 0;
    return light + strength * (grain(stone * kWide, row * kHigh) - 0.5 + lip);
  };
}

Texture pierced(const Texture& opening) {
  return [=](double x, double y) {
    double in = opening(x, y);
    return std::clamp(0.5 - in * density(KAVRA), 0.0, 1.0);
  };
}

}  // namespace art
