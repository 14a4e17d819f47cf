#include "art/backdrops/paint.h"

#include <algorithm>
#include <cmath>

namespace art {

namespace {

constexpr double kDither = 0.7;  // of a step between two colours, in Pelk

// An ordered pattern of 4 x 4 pixels, -0.5 to 0.5.
double pattern(double x, double y) {
  constexpr int kOrder[4][4] = {{0, 8, 2, 10}, {12, 4, 14, 6}, {3, 11, 1, 9}, {15, 7, 13, 5}};
  return (kOrder[static_cast<int>(std::floor(y)) & 3][static_cast<int>(std::floor(x)) & 3] + 0.5) /
             16 -
         0.5;
}

double around(double x, double width) { return x - std::floor(x / width) * width; }

}  // namespace

double smooth_step(double from, double to, double v) {
  double t = std::clamp((v - from) / (to - from), 0.0, 1.0);
  return t * t * (3 - 2 * t);
}

Grain::Grain(unsigned seed, double grain_width, double grain_height, int octaves, int width)
    : seed_(seed),
      high_(grain_height),
      octaves_(octaves),
      columns_(std::max(1, static_cast<int>(std::lround(width / grain_width)))) {
  wide_ = double(width) / columns_;
}

double Grain::corner(int column, int row, int octave) const {
  const int columns = columns_ << octave;
  auto hash = static_cast<std::uint32_t>((column % columns + columns) % columns) * 0x9e3779b1u;
  hash = (hash ^ static_cast<std::uint32_t>(row) * 0x85ebca6bu ^ (seed_ + 31u * unsigned(octave))) *
         0xc2b2ae35u;
  hash = (hash ^ hash >> 15) * 0x27d4eb2fu;
  return double((hash ^ hash >> 13) >> 8) / double(1 << 24);
}

double Grain::operator()(double x, double y) const {
  double sum = 0, weight = 0.5, all = 0;
  for (int octave = 0; octave < octaves_; ++octave, weight /= 2) {
    double u = x / wide_ * (1 << octave), v = y / high_ * (1 << octave);
    double left = std::floor(u), top = std::floor(v);
    double s = u - left, t = v - top;
    s = s * s * (3 - 2 * s), t = t * t * (3 - 2 * t);
    int column = static_cast<int>(left), row = static_cast<int>(top);
    double above = std::lerp(corner(column, row, octave), corner(column + 1, row, octave), s);
    double below =
        std::lerp(corner(column, row + 1, octave), corner(column + 1, row + 1, octave), s);
    sum += std::lerp(above, below, t) * weight;
    all += weight;
  }
  return sum / all;
}

Figure sky(Style style, const std::vector<std::uint32_t>& colours, double foot,
           const Texture& shift) {
  const double last = double(colours.size()) - 1;
  auto at = [=](double x, double y) {
    double place = y / foot * last;
    if (shift) place += shift(x, y);
    if (style == PELK) place += pattern(x, y) * kDither;
    return std::clamp(place, 0.0, last);
  };
  Figure f;
  for (std::size_t from = 0; from + 1 < colours.size(); from += 4) {
    Material some;
    for (std::size_t i = 0; i < 5; ++i)
      some.tones[i] = colours[std::min(from + i, colours.size() - 1)];
    f.fill(some, kBackdropWidth, kBackdropHeight);
    f.paint([=](double x, double y) { return (at(x, y) - double(from)) / 4; });
    if (from > 0)
      f.opacity([=](double x, double y) { return at(x, y) >= double(from) - 0.5 ? 1.0 : 0.0; });
  }
  return f;
}

Figure cumulus(Style style, const Material& material, double x, double y, double width,
               double height, unsigned seed) {
  struct Puff {
    double x, y, r;
  };
  std::vector<Puff> puffs;
  Scatter some(seed);
  // Large ones below, smaller ones heaped on them.
  const int wide = std::max(3, static_cast<int>(width / (height * 0.42)));
  for (int i = 0; i < wide; ++i) {
    double way = (i + 0.5) / wide * 2 - 1, high = 1 - way * way;
    double r = height * (0.2 + 0.22 * high) * some(0.85, 1.15);
    double px = x + way * (width / 2 - r);
    puffs.push_back({px, y - r * 0.8, r});
    const int heap = static_cast<int>(high * 3.4 * some(0.7, 1.2));
    for (int j = 0; j < heap; ++j) {
      double s = r * some(0.42, 0.8);
      puffs.push_back({px + some(-0.7, 0.7) * r,
                       y - std::min(height - s, r * 0.9 + height * high * some(0.15, 0.62)), s});
    }
  }
  auto depth = [=](double px, double py) {  // how far inside the heap, and light from its puffs
    double inside = -1e9, light = 0, weight = 0;
    for (const Puff& puff : puffs) {
      double dx = px - puff.x, dy = py - puff.y, far = std::hypot(dx, dy);
      inside = std::max(inside, puff.r - far);
      if (far >= puff.r) continue;
      double near = 1 - far / puff.r;
      double share = near * near * puff.r;
      light += share * (-0.55 * dx - 0.8 * dy) / puff.r;
      weight += share;
    }
    return Point{std::min(inside, y - py), weight > 0 ? light / weight : 0};
  };
  Figure f;
  f.box(material, x - width / 2 - 3, y - height - 3, width + 6, height + 3, 0).bare();
  f.paint([=](double px, double py) {
    Point at = depth(px, py);
    if (style != KAVRA && style != ORVO && at.x < 1) return 0.0;
    double rise = (y - py) / height;
    double tone = 0.42 + at.y * 0.55 + rise * 0.5;
    if (style == PELK) tone += pattern(px, py) * 0.12;
    if (style == ORVO || style == TESK) tone = tone < 0.5 ? 0.5 : 1;
    return std::clamp(tone, 0.25, 1.0);
  });
  f.opacity([=](double px, double py) {
    double inside = depth(px, py).x;
    return style == KAVRA ? smooth_step(-0.4, 0.9, inside) : inside > 0 ? 1.0 : 0.0;
  });
  return f;
}

Figure relief(Style style, const Material& material, std::vector<Crest> peaks, const Relief& r) {
  const Grain edge(r.seed, 26, 26, 4), grain(r.seed + 1, 9, 5, 2), winding(r.seed + 2, 90, 22, 3);
  constexpr double kWidth = kBackdropWidth;
  // How far below the outline of one peak a point lies.
  auto below = [=](const Crest& peak, double x, double y) {
    double dx = around(x - peak.x + kWidth / 2, kWidth) - kWidth / 2;
    double way = dx < 0 ? -dx / peak.left : dx / peak.right;
    if (way >= 1) return -1e9;
    double drop = r.bend >= 1 ? 1 - std::pow(1 - way, r.bend) : std::pow(way, 1 / r.bend);
    double ragged = (edge(x, peak.y) - 0.5) * r.rough * std::min(1.0, way * 8);
    return y - peak.y - drop * (r.foot - peak.y) - ragged;
  };
  std::vector<Point> heights;
  for (int x = 0; x < kBackdropWidth; ++x) {
    double top = r.foot;
    for (const Crest& peak : peaks) top = std::min(top, r.foot - below(peak, x, r.foot));
    heights.push_back({double(x), top});
  }
  Figure f;
  f.land(material, heights, kBackdropHeight).paint([=](double x, double y) {
    const Crest* front = nullptr;
    double depth = 0;
    for (const Crest& peak : peaks)
      if (double here = below(peak, x, y); here >= -0.5) front = &peak, depth = here;
    if (!front) return 0.5;
    double down = y - front->y;
    double dx = around(x - front->x + kWidth / 2, kWidth) - kWidth / 2;
    double ridge =
        down * r.lean + (winding(front->x, y) - 0.5) * r.rough * 1.6 * std::min(1.0, down / 14);
    double soft = style == KAVRA ? 0.9 : 0.01;
    double shade = smooth_step(-soft, soft, dx - ridge);
    double tone = std::lerp(0.62, 0.3, shade);
    if (r.snow > 0) {
      double cap = r.snow * (0.5 + winding(x * 3, front->y)) + (grain(x, y) - 0.5) * 10;
      double white = smooth_step(-soft * 2, soft * 2, cap - depth);
      tone = std::lerp(tone, std::lerp(1.0, 0.62, shade), white);
    }
    if (style == KAVRA) tone += (grain(x, y) - 0.5) * 0.12;
    if (r.haze > 0) {
      double air = smooth_step(r.foot - r.haze, r.foot, y);
      tone = std::lerp(tone, 0.75, air);
      if (style == PELK) tone += pattern(x, y) * 0.25 * air;
    }
    return std::clamp(tone, 0.0, 1.0);
  });
  return f;
}

}  // namespace art
