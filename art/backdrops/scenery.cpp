#include "art/backdrops/scenery.h"

#include <algorithm>
#include <cmath>
#include <numbers>

namespace art {

namespace {

// One mark in each cell of a loose grid; `drawn` tells whether a point lies on it.
Texture scattered(double light, double spacing, unsigned seed, bool (*drawn)(double, double)) {
  return [=](double x, double y) {
    const double high = spacing * 0.6;
    const int column = static_cast<int>(std::floor(x / spacing)), row = static_cast<int>(y / high);
    if (y < 6) return 0.0;
    Scatter some(seed + static_cast<unsigned>(column * 73 + row * 1931));
    some(0, 1);
    double left = column * spacing + some(1, spacing - 6), top = row * high + some(1, high - 4);
    return some(0, 1) < 0.75 && drawn(std::floor(x - left), std::floor(y - top)) ? light : 0.0;
  };
}

}  // namespace

Frame backdrop(int width) { return {.width = width, .height = kBackdropHeight, .box = kNoBox}; }

Frame low_backdrop(int height, int width) {
  return {.width = width, .height = height, .yorigin = height - kBackdropHeight, .box = kNoBox};
}

double Scatter::operator()(double from, double to) {
  state_ = state_ * 1664525u + 1013904223u;
  return from + (to - from) * (state_ >> 8) / double(1 << 24);
}

Line waves(double middle, std::initializer_list<Wave> all, int width) {
  return [middle, all = std::vector<Wave>(all), width](double x) {
    double y = middle;
    for (const Wave& wave : all)
      y -= wave.height * std::sin((x / width * wave.times + wave.shift) * 2 * std::numbers::pi);
    return y;
  };
}

Texture tufts(double light, double spacing, unsigned seed) {
  return scattered(light, spacing, seed, [](double x, double y) {
    return (x == 1 && y >= 0 && y < 3) || ((x == -1 || x == 3) && y >= 1 && y < 3);
  });
}
Texture pebbles(double light, double spacing, unsigned seed) {
  return scattered(light, spacing, seed,
                   [](double x, double y) { return x >= 0 && x < 3 && y >= 0 && y < 2; });
}
Texture both(Texture one, Texture other) {
  return [=](double x, double y) { return one(x, y) + other(x, y); };
}

Figure land(const Material& material, const Line& top, double foot, const Ground& ground,
            int width) {
  constexpr double kRim = 2.2, kLightRim = 0.2, kSteep = 0.55;
  std::vector<Point> heights;
  for (int x = 0; x < width; ++x) heights.push_back({double(x), top(x)});
  Figure f;
  return f.land(material, heights, foot).texture([=](double x, double y) {
    auto height = [&](int from_here) {
      int at = static_cast<int>(std::floor(x)) + from_here;
      return heights[static_cast<std::size_t>((at % width + width) % width)].y;
    };
    double depth = y - height(0), slope = (height(3) - height(-3)) / 6;
    double light = 0.5 - slope * kSteep * ground.strength;
    if (depth < kRim) light += kLightRim * ground.strength;
    if (ground.marks) light += ground.marks(x, depth);
    double air = std::clamp(depth / ground.air, 0.0, 1.0);
    return std::clamp(light, 0.12, 1.0) * (1 - air) + 0.86 * air;
  });
}

Figure cloud(const Material& material, double x, double y, double width, unsigned seed) {
  Scatter some(seed);
  Figure f;
  const int puffs = std::max(3, static_cast<int>(width / 15));
  for (int i = 0; i < puffs; ++i) {
    double way = (i + 0.5) / puffs, high = std::sin(way * std::numbers::pi);
    double r = width * (0.07 + 0.11 * high) * some(0.85, 1.2);
    f.ellipse(material, x + (way - 0.5) * width * 0.86, y - r - high * width * 0.05, r * 1.15, r)
        .soft();
  }
  f.limb(material, x - width * 0.42, y - 3.2, x + width * 0.42, y - 3.2, 3.2).soft();
  return f;
}

Figure stars(const Material& material, int number, double lowest, unsigned seed, int width) {
  Scatter some(seed);
  Figure f;
  for (int i = 0; i < number; ++i) {
    double x = std::floor(some(4, width - 4)), y = std::floor(some(4, lowest));
    double near = some(0, 1);
    f.dot(material, near > 0.4 ? 3 : 2, x, y);
    if (near < 0.92) continue;
    f.dot(material, 2, x - 1, y, 3, 1).dot(material, 2, x, y - 1, 1, 3).dot(material, 4, x, y);
  }
  return f;
}

Figure round_tree(const Material& leaves, const Material& trunk, double x, double y,
                  double height) {
  double r = height * 0.3;
  Figure f;
  f.limb(trunk, x, y + 2, x, y - height * 0.4, height * 0.045, height * 0.035);
  f.ellipse(leaves, x - r * 0.5, y - height * 0.5, r * 0.75, r * 0.65);
  f.ellipse(leaves, x + r * 0.55, y - height * 0.52, r * 0.75, r * 0.68).soft();
  f.ellipse(leaves, x, y - height * 0.7, r * 0.95, r).soft();
  return f;
}

Figure pine(const Material& needles, const Material& trunk, double x, double y, double height) {
  Figure f;
  f.limb(trunk, x, y + 2, x, y - height * 0.3, height * 0.03);
  for (double part : {0.0, 0.27, 0.52}) {
    double foot = y - height * (0.14 + part), reach = height * (0.25 - part * 0.24);
    f.polygon(needles, {{x - reach, foot}, {x, foot - height * 0.42}, {x + reach, foot}}, 1);
  }
  return f;
}

}  // namespace art
