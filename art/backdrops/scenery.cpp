#include "art/backdrops/scenery.h"

#include <algorithm>
#include <cmath>
#include <numbers>

#include "art/backdrops/paint.h"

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

thread_local int width_drawn = kBackdropWidth;

}  // namespace

int backdrop_width() { return width_drawn; }
void draw_backdrop(int width) { width_drawn = width; }

Frame backdrop(int width) { return {.width = width, .height = kBackdropHeight, .box = kNoBox}; }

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

Figure land(const Material& material, const Line& top, double foot, const Shading& shading,
            int width) {
  constexpr double kRim = 2.2, kLightRim = 0.2, kSteep = 0.62;
  // Farther down one sees the land's larger forms, and its shadows lean away from the light.
  constexpr double kForm = 5, kWiden = 0.55, kLean = 0.5;
  std::vector<Point> heights;
  std::vector<double> sums{0};  // over three widths: what is looked up may reach beyond the sides
  for (int x = 0; x < width; ++x) heights.push_back({double(x), top(x)});
  for (int x = 0; x < 3 * width; ++x)
    sums.push_back(sums.back() + heights[static_cast<std::size_t>(x % width)].y);
  auto mean = [sums, width](double from, double to) {
    auto sum = [&](double x) {
      double at = std::clamp(x + width, 0.0, 3.0 * width - 1), part = at - std::floor(at);
      auto i = static_cast<std::size_t>(at);
      return sums[i] * (1 - part) + sums[i + 1] * part;
    };
    return (sum(to) - sum(from)) / (to - from);
  };
  Figure f;
  return f.land(material, heights, foot).texture([=](double x, double y) {
    x = std::fmod(x + width, width);
    double depth = y - heights[static_cast<std::size_t>(x)].y;
    double reach = kForm + depth * kWiden, at = x - depth * kLean;
    double slope = (mean(at, at + reach) - mean(at - reach, at)) / reach;
    double light = 0.5 - slope * kSteep * shading.strength;
    if (depth < kRim) light += kLightRim * shading.strength;
    if (shading.marks) light += shading.marks(x, depth);
    double air = std::clamp(depth / shading.air, 0.0, 1.0);
    return std::clamp(light, 0.12, 1.0) * (1 - air) + 0.86 * air;
  });
}

Figure mist(const Material& material, const Line& top, double deep, double strength, double foot,
            int width) {
  std::vector<double> heights;
  for (int x = 0; x < width; ++x) heights.push_back(top(x));
  const double highest = std::floor(std::ranges::min(heights));
  Figure f;
  // No land: that reaches beyond the sides, and would lie over itself where they join.
  f.block(material, 0, highest, width, foot - highest).bare().tone(1);
  return f.opacity([=](double x, double y) {
    auto at = static_cast<std::size_t>(std::fmod(x + width, width));
    double way = std::clamp((y - heights[at]) / deep, 0.0, 1.0);
    return strength * way * way * (3 - 2 * way);
  });
}

Figure glow(const Material& material, double x, double y, double radius, double strength) {
  Figure f;
  return f.circle(material, x, y, radius).bare().tone(0.5).opacity([=](double px, double py) {
    double near = 1 - std::min(1.0, std::hypot(px - x, py - y) / radius);
    return strength * near * near;
  });
}

Figure shaft(const Material& material, const Shaft& s) {
  constexpr double kRays = 9, kRise = 8;
  Figure f;
  f.polygon(material, {{s.from.x - s.wide, s.from.y},
                       {s.from.x + s.wide, s.from.y},
                       {s.to.x + s.wide_below, s.to.y},
                       {s.to.x - s.wide_below, s.to.y}});
  return f.bare().tone(1).opacity([=](double x, double y) {
    double way = (y - s.from.y) / (s.to.y - s.from.y);
    double side = (x - std::lerp(s.from.x, s.to.x, way)) / std::lerp(s.wide, s.wide_below, way);
    double light = s.strength * (1 - s.rays * (0.5 - 0.5 * std::sin(side * kRays)));
    return std::max(0.0, (1 - side * side) * light * (1 - s.loss * way)) *
           std::min(1.0, way * kRise);
  });
}

Figure band(const Material& material, double top, double foot) {
  std::vector<Point> heights;
  for (int x = 0; x < backdrop_width(); ++x) heights.push_back({double(x), top});
  Figure f;
  return f.land(material, heights, foot);
}

Figure relit(Figure figure, std::uint32_t dark, std::uint32_t bright, double own, double deepen) {
  constexpr std::array<std::pair<int, double>, 3> kSeen = {{{16, 0.3}, {8, 0.55}, {0, 0.15}}};
  auto channel = [](std::uint32_t colour, int shift) { return double(colour >> shift & 255); };
  auto lit = [=](std::uint32_t tone) {
    double seen = 1;
    for (auto [shift, weight] : kSeen) seen += channel(tone, shift) * weight;
    std::uint32_t made = 0;
    for (auto [shift, weight] : kSeen) {
      double from = channel(dark, shift), to = channel(bright, shift);
      double light = std::lerp(from, to, std::pow(seen / 256, deepen));
      double mixed = std::lerp(light, channel(tone, shift) * light / seen, own);
      made |= static_cast<std::uint32_t>(std::clamp(mixed, 0.0, 255.0)) << shift;
    }
    return made;
  };
  return figure.repaint([lit](const Material& day) {
    Material night = day;
    for (std::uint32_t& tone : night.tones) tone = lit(tone);
    return night;
  });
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

Figure leaves(const Material& material, double x, double y, double rx, double ry, unsigned seed) {
  constexpr double kBough = 3.4;  // px of outline between two hollows
  Scatter some(seed);
  std::vector<Point> corners;
  const int boughs = std::max(5, static_cast<int>((rx + ry) * 3.1 / kBough / 2));
  for (int i = 0; i < 2 * boughs; ++i) {
    double angle = std::numbers::pi * i / boughs, out = i % 2 ? some(0.78, 0.86) : some(0.92, 1.04);
    corners.push_back({x + std::cos(angle) * rx * out, y + std::sin(angle) * ry * out});
  }
  const Noise tufts(seed, 3.2, 3.2, 1);
  Figure f;
  return f.polygon(material, corners, 0.3 + 0.08 * std::min(rx, ry))
      .texture([=](double px, double py) {
        double u = (px - x) / rx, v = (py - y) / ry;
        double light = 0.5 - 0.26 * u - 0.42 * v;
        return std::clamp(light + 0.5 * (tufts(px, py) - 0.5), 0.0, 1.0);
      });
}

Figure round_tree(const Material& crown, const Material& trunk, double x, double y, double height) {
  const double r = height * 0.3;
  const auto seed = static_cast<unsigned>(x * 7 + y);
  Figure f;
  f.limb(trunk, x, y + 2, x, y - height * 0.4, height * 0.045, height * 0.035);
  f.add(leaves(crown, x - r * 0.5, y - height * 0.48, r * 0.8, r * 0.65, seed));
  f.add(leaves(crown, x + r * 0.6, y - height * 0.5, r * 0.75, r * 0.68, seed + 1)).soft();
  f.add(leaves(crown, x, y - height * 0.7, r, r, seed + 2)).soft();
  return f;
}

}  // namespace art
