#include "art/backdrops/paint.h"

#include <algorithm>
#include <cmath>
#include <memory>

namespace art {

namespace {

double around(double x, double width) { return x - std::floor(x / width) * width; }

std::vector<Point> heights(const Line& line) {
  std::vector<Point> points;
  for (int x = 0; x < backdrop_width(); ++x) points.push_back({double(x), line(x)});
  return points;
}

}  // namespace

double across(double x, double from) {
  const double width = backdrop_width();
  return around(x - from + width / 2, width) - width / 2;
}

double smooth_step(double from, double to, double v) {
  double t = std::clamp((v - from) / (to - from), 0.0, 1.0);
  return t * t * (3 - 2 * t);
}

Noise::Noise(unsigned seed, double grain_width, double grain_height, int octaves, int width)
    : seed_(seed),
      high_(grain_height),
      octaves_(octaves),
      columns_(std::max(1, static_cast<int>(std::lround(width / grain_width)))) {
  wide_ = double(width) / columns_;
}

double Noise::corner(int column, int row, int octave) const {
  const int columns = columns_ << octave;
  auto hash = static_cast<std::uint32_t>((column % columns + columns) % columns) * 0x9e3779b1u;
  hash = (hash ^ static_cast<std::uint32_t>(row) * 0x85ebca6bu ^ (seed_ + 31u * unsigned(octave))) *
         0xc2b2ae35u;
  hash = (hash ^ hash >> 15) * 0x27d4eb2fu;
  return double((hash ^ hash >> 13) >> 8) / double(1 << 24);
}

double Noise::operator()(double x, double y) const {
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

Figure sky(const Colours& colours, double foot, const Texture& shift) {
  const double last = double(colours.size()) - 1;
  auto at = [=](double x, double y) {
    double place = y / foot * last;
    if (shift) place += shift(x, y);
    return std::clamp(place, 0.0, last);
  };
  Figure f;
  for (std::size_t from = 0; from + 1 < colours.size(); from += 4) {
    Material some;
    for (std::size_t i = 0; i < 5; ++i)
      some.tones[i] = colours[std::min(from + i, colours.size() - 1)];
    f.fill(some, backdrop_width(), kBackdropHeight);
    f.paint([=](double x, double y) { return (at(x, y) - double(from)) / 4; });
    const double begin = double(from);
    if (from > 0) f.opacity([=](double x, double y) { return at(x, y) >= begin ? 1.0 : 0.0; });
  }
  return f;
}

Figure painted(const Material& material, const Extent& area, const Texture& inside,
               const Texture& tone) {
  Figure f;
  f.block(material, area.left, area.top, area.right - area.left, area.bottom - area.top).bare();
  return f.paint(tone).opacity(
      [=](double x, double y) { return smooth_step(-0.35, 0.65, inside(x, y)); });
}

namespace {

// Boughs stand in a loose grid; those farther down hang before the others.
class Boughs {
 public:
  Boughs(const Extent& area, const Texture& grows, double size, unsigned seed)
      : columns_(static_cast<int>(std::lround(backdrop_width() / size))),
        wide_(double(backdrop_width()) / columns_),
        high_(size * kRowHeight),
        first_row_(static_cast<int>(std::floor(area.top / high_)) - kNear),
        leaves_(seed, 3.4, 2.4, 1) {
    Scatter some(seed);
    const int last_row = static_cast<int>(std::ceil(area.bottom / high_)) + kNear;
    for (int row = first_row_; row <= last_row; ++row)
      for (int column = 0; column < columns_; ++column) {
        Bough bough{(column + some(0.2, 0.8) + (row & 1) * 0.5) * wide_,
                    (row + some(0.2, 0.8)) * high_, wide_ * some(0.55, 0.95), some(-0.09, 0.09)};
        if (grows(bough.x, bough.y) <= 0) bough.r = 0;
        all_.push_back(bough);
      }
  }

  struct Spot {
    double inside, light;
  };
  Spot at(double x, double y) const {
    x = around(x, backdrop_width());
    const int column = static_cast<int>(x / wide_);
    const int row = static_cast<int>(std::floor(y / high_)) - first_row_;
    const int rows = static_cast<int>(all_.size()) / columns_;
    const double leaf = leaves_(x, y) - 0.5;
    Spot best{-1e9, 0};
    for (int j = std::min(row + kNear, rows - 1); j >= std::max(row - kNear, 0); --j)
      for (int i = column - 2; i <= column + 1; ++i) {
        const Bough& bough =
            all_[static_cast<std::size_t>(j * columns_ + (i + columns_) % columns_)];
        if (bough.r == 0) continue;
        const double aside =
            around(x - bough.x + backdrop_width() / 2.0, backdrop_width()) - backdrop_width() / 2.0;
        const double u = aside / bough.r, v = (y - bough.y) / (bough.r * kFlat);
        const double inside = (1 - std::hypot(u, v) + leaf * kRagged) * bough.r;
        if (inside <= best.inside) continue;
        best = {inside, 0.54 + bough.light - 0.2 * u - 0.4 * v + leaf * 0.55};
        if (inside > 0) return best;
      }
    return best;
  }

 private:
  static constexpr double kRowHeight = 0.5, kFlat = 0.75, kRagged = 0.5;
  static constexpr int kNear = 2;  // rows that may reach a point
  struct Bough {
    double x, y, r, light;  // r 0: none grows there
  };
  int columns_;
  double wide_, high_;
  int first_row_;
  Noise leaves_;
  std::vector<Bough> all_;
};

}  // namespace

Figure foliage(const Material& material, const Extent& area, const Texture& inside, double size,
               unsigned seed) {
  constexpr double kTones = 12;  // enough for the eye, and far smaller to keep
  auto boughs = std::make_shared<const Boughs>(area, inside, size, seed);
  return painted(
      material, area, [=](double x, double y) { return boughs->at(x, y).inside; },
      [=](double x, double y) {
        double light = boughs->at(x, y).light;
        return std::round(std::clamp(light, 0.12, 1.0) * kTones) / kTones;
      });
}

Figure fir(const Material& material, double x, double y, double height, double snow,
           unsigned seed) {
  Scatter some(seed);
  const double tiers = std::max(3.0, std::round(height / 9)), wide = height * some(0.22, 0.27);
  const double lean = some(-0.2, 0.2);
  struct Place {
    double side, tier, reach;  // where across, how far down its tier, how wide the tree is there
  };
  auto place = [=](double px, double py) {
    double way = (py - y + height) / height, tier = way * tiers + lean * (px - x) / wide;
    double down = tier - std::floor(tier);
    return Place{px - x, down, wide * (0.1 + 0.9 * way) * (0.5 + 0.5 * down)};
  };
  return painted(
      material, {x - wide - 1, y - height, x + wide + 1, y + 1},
      [=](double px, double py) {
        Place at = place(px, py);
        return at.reach - std::abs(at.side);
      },
      [=](double px, double py) {
        Place at = place(px, py);
        double across = at.side / std::max(at.reach, 1.0);
        bool white = at.tier > 0.3 && at.tier < 0.3 + snow - across * 0.25;
        if (white) return across < 0.25 ? 1.0 : 0.75;
        return across < -0.1 ? 0.5 : 0.25;
      });
}

Figure cumulus(const Material& material, double x, double y, double width, double height,
               unsigned seed) {
  if (!fits(x)) return {};
  constexpr double kFlat = 1.35;  // so much lower are puffs below their middle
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
      double dx = px - puff.x, dy = py - puff.y, far = std::hypot(dx, dy > 0 ? dy * kFlat : dy);
      inside = std::max(inside, puff.r - far);
      if (far >= puff.r) continue;
      double near = 1 - far / puff.r;
      double share = near * near * puff.r;
      light += share * (-0.55 * dx - 0.8 * dy) / puff.r;
      weight += share;
    }
    return Point{inside, weight > 0 ? light / weight : 0};
  };
  return painted(
      material, {x - width / 2 - 3, y - height - 3, x + width / 2 + 3, y + height / 5},
      [=](double px, double py) { return depth(px, py).x; },
      [=](double px, double py) {
        double tone = 0.42 + depth(px, py).y * 0.55 + (y - py) / height * 0.5;
        return std::clamp(tone, 0.25, 1.0);
      });
}

namespace {

// How far below the outline of one of a relief's crests a point lies.
class Flanks {
 public:
  explicit Flanks(const Relief& relief) : relief_(relief), edge_(relief.seed, 26, 26, 4) {}
  double below(const Crest& crest, double x, double y) const {
    double dx = across(x, crest.x), way = dx < 0 ? -dx / crest.left : dx / crest.right;
    if (way >= 1) return -1e9;
    double drop = 1 - std::pow(1 - way, relief_.bend);
    double ragged = (edge_(x, crest.y) - 0.5) * relief_.rough * std::min(1.0, way * 8);
    return y - crest.y - drop * (relief_.foot - crest.y) - ragged;
  }

 private:
  Relief relief_;
  Noise edge_;
};

std::vector<Crest> fitting(std::vector<Crest> crests) {
  std::erase_if(crests, [](const Crest& crest) { return !fits(crest.x); });
  return crests;
}

}  // namespace

Line skyline(const std::vector<Crest>& all, const Relief& r) {
  return [crests = fitting(all), flanks = Flanks(r), foot = r.foot](double x) {
    double top = foot;
    for (const Crest& crest : crests) top = std::min(top, foot - flanks.below(crest, x, foot));
    return top;
  };
}

Figure relief(const Material& material, const std::vector<Crest>& all, const Relief& r) {
  const std::vector<Crest> crests = fitting(all);
  constexpr double kLit = 0.62, kShadow = 0.3, kAir = 0.75;
  const Flanks flanks(r);
  const Noise grain(r.seed + 1, 9, 5, 2), winding(r.seed + 2, 90, 22, 3);
  constexpr double kSoft = 0.9;
  Figure f;
  f.land(material, heights(skyline(crests, r)), kBackdropHeight);
  return f.paint([=](double x, double y) {
    const Crest* front = nullptr;
    double depth = 0;
    for (const Crest& crest : crests)
      if (double here = flanks.below(crest, x, y); here >= -0.5) front = &crest, depth = here;
    if (!front) return kAir;
    double down = y - front->y, near_top = std::min(1.0, down / 16);
    double ridge = down * r.lean + near_top * (r.sway * std::sin(down / 11) +
                                               (winding(front->x, y) - 0.5) * r.rough * 1.6);
    double shade = smooth_step(-kSoft, kSoft, across(x, front->x) - ridge);
    double tone = std::lerp(kLit, kShadow, shade);
    if (r.snow > 0) {
      double cap = r.snow * (0.5 + winding(x * 3, front->y)) + (grain(x, y) - 0.5) * 10;
      double white = smooth_step(-kSoft * 2, kSoft * 2, cap - depth);
      tone = std::lerp(tone, std::lerp(1.0, kLit, shade), white);
    }
    tone += (grain(x, y) - 0.5) * 0.12;
    if (r.haze > 0) {
      double air = smooth_step(r.foot - r.haze, r.foot, y);
      tone = std::lerp(tone, kAir, air);
    }
    return std::clamp(tone, 0.0, 1.0);
  });
}

}  // namespace art
