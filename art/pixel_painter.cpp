#include <algorithm>
#include <cmath>

#include "art/cast.h"
#include "art/field.h"
#include "art/hand.h"
#include "art/painters.h"

// Orvo, Tesk and Pelk are drawn pixel by pixel: each belongs to the topmost shape over its centre
// and takes one of that shape's few tones.
namespace art {

namespace {

// How a style turns light into colour.
struct Look {
  std::array<double, 4> steps;  // light at which the next tone begins
  std::array<int, 5> tones;     // the material's tones that it uses
  double outline;               // 0 black, 1 the material's darkest tone
  double distant;               // the same far away
  bool lines;
  // Yarn is finer than flat tones: lines in the material's own dark tone whatever the thing is for,
  // tones that reach into each other where they meet, and light along the upper edges.
  bool fine = false;
};
constexpr double kNever = 9;
constexpr std::array<Look, 3> kLooks = {{
    {{0.34, 0.80, kNever, kNever}, {1, 2, 3, 3, 3}, 0, 0, false},
    {{0.36, 0.86, kNever, kNever}, {1, 2, 4, 4, 4}, 0.12, 0.9, true},
    {{0.10, 0.32, 0.64, 0.90}, {0, 1, 2, 3, 4}, 0.72, 1, true, true},
}};
// Who acts is printed in flat ink, with bare paper where the light falls.
constexpr Look kPrinted = {{0.70, kNever, kNever, kNever}, {2, 4, 4, 4, 4}, 0, 0, true};
constexpr int kBrightest = 4;
constexpr float kAsNear = 0.01F;  // px; of shapes that end together the topmost has the outline
constexpr double kVeils = 12;     // mist and glows come in bands too

// --- Paper
constexpr int kLevels = 9;           // of red, green and blue
constexpr double kStronger = 1.1;    // than a thing's own colour
constexpr double kWhitePaper = 190;  // brightness, of 255
constexpr double kThrownInk = 0.6;   // how much of a paper's own colour is in its shadow
// --- Woodcut
constexpr double kInShade = 0.36;  // the light below which wood is cut
constexpr float kCut = 3;          // how thick it is there, from edge to middle
// --- Tapestry
constexpr double kMixes = 0.05;              // light to each side of a step within which tones mix
constexpr double kFineLine = 62;             // how bright its lines are at most, of 255
constexpr float kSeam = 1.5F, kSewn = 3.4F;  // how far inside a cloth's edge, and how thick it is

// Who acts has less room. In a print, parts from this thickness on have thick ink outside their
// outline, cuts, and thick ink inside it; in cloth, seams.
constexpr float kThrowing = 3.5F, kCarved = 5.5F, kHeavy = 6, kEmbroidered = 6;
constexpr float kCutInto = 0.5;                      // of its thickness, from the edge
constexpr double kCutFrom = 0.56, kDeepFrom = 0.72;  // of the way down
constexpr double kInterlocked = 0.09;  // how far rows of yarn reach into the next tone, in light

bool is_worked(Role role) { return manner(role).work != Manner::none; }

Rgb fine_line(const Material& material) {
  const Rgb dark = split(material.tones[0]);
  const double bright = grey(dark);
  return bright > kFineLine ? dark * (kFineLine / bright) : dark;
}

// Sheets have one colour: the material's middle one, or white.
int sheet_of(const Material& material) {
  return grey(split(material.tones[2])) > kWhitePaper ? 3 : 2;
}

int tone_of(const Look& look, const Shape& shape, double light) {
  if (shape.light == Shape::flat || shape.light == Shape::painted)
    return static_cast<int>(std::lround(std::clamp(light, 0.0, 1.0) * 4));
  return look.tones[static_cast<std::size_t>(
      std::upper_bound(look.steps.begin(), look.steps.end(), light) - look.steps.begin())];
}

// Coloured paper comes in few colours, all of them strong.
Rgb on_paper(Rgb c) {
  auto step = [](double v) {
    return std::round(std::clamp(v, 0.0, 255.0) / 255 * (kLevels - 1)) * 255 / (kLevels - 1);
  };
  double grey = (c[0] + c[1] + c[2]) / 3;
  c = mix({grey, grey, grey}, c, kStronger);
  return {step(c[0]), step(c[1]), step(c[2])};
}

struct Cell {
  int shape = -1;
  int tone = 0;
  int veil = -1;  // the topmost shape that lets this one shine through
  Rgb haze{};     // the colour of all such shapes together, and how much they cover
  double hidden = 0;
  float light = 0, depth = 0;  // of the topmost shape
  float near = 1e9F;           // distance to the nearest shape that has an outline
  int nearest = -1;
  int nearest_tone = 0;
};

class PixelPainter {
 public:
  PixelPainter(const Figure& figure, Style style, int width, int height, Role role)
      : figure_(figure),
        style_(style),
        role_(role),
        acts_(is_acting(role)),
        look_(acts_ && style == TESK ? kPrinted : kLooks[style]),
        fine_(look_.fine && !figure.is_distant() && !figure.joined()),
        width_(width),
        height_(height),
        cells_(static_cast<std::size_t>(width * height)),
        extents_(figure.shapes().size()),
        thickness_(figure.shapes().size()) {}

  Image paint() {
    const auto& shapes = figure_.shapes();
    for (std::size_t i = 0; i < shapes.size(); ++i) lay(shapes[i], static_cast<int>(i));
    trim();
    if (!fine_) smooth();
    Image image{width_, height_, std::vector<std::uint32_t>(cells_.size())};
    for (int y = 0; y < height_; ++y)
      for (int x = 0; x < width_; ++x) image.at(x, y) = finish(x, y);
    if (role_ == Role::backdrop) finish_backdrop(image, style_, strokes());
    return image;
  }

 private:
  // Each material is worked in its own direction, and what is nearer throws a shadow.
  std::vector<Stroke> strokes() {
    constexpr int kThrown = 2;  // px to the right and down
    std::vector<Stroke> all(cells_.size());
    for (int y = 0; y < height_; ++y)
      for (int x = 0; x < width_; ++x) {
        const int mine = cell(x, y)->shape;
        if (mine < 0) continue;
        Stroke& stroke = all[static_cast<std::size_t>(y * width_ + x)];
        const Cell* above = cell(x - kThrown, y - kThrown);
        stroke.shaded = above != nullptr && above->shape > mine && !is_sky(above->shape);
        stroke.sky = is_sky(mine) && cell(x, y)->hidden < 0.5;
        if (is_sky(mine)) continue;
        const std::uint32_t tone = shape(mine).material.tones[2];
        stroke.way = (tone ^ tone >> 8 ^ tone >> 16) & 1 ? Stroke::rising : Stroke::falling;
      }
    return all;
  }
  bool is_sky(int i) const {
    const Shape& all = shape(i);
    return all.kind == Shape::block && all.points[0].y <= 0 &&
           all.points[1].x - all.points[0].x >= width_;
  }

  const Shape& shape(int i) const { return figure_.shapes()[static_cast<std::size_t>(i)]; }

  // Null outside the frame; a joined frame goes on at its other side.
  Cell* cell(int x, int y) {
    if (figure_.joined()) x = (x % width_ + width_) % width_;
    if (x < 0 || y < 0 || x >= width_ || y >= height_) return nullptr;
    return &cells_[static_cast<std::size_t>(y * width_ + x)];
  }

  void lay(const Shape& shape, int index) {
    Field field(shape);
    Extent extent = field.extent(2);
    extents_[static_cast<std::size_t>(index)] = field.extent(0);
    int left = static_cast<int>(std::floor(extent.left));
    int right = static_cast<int>(std::ceil(extent.right));
    int top = std::max(0, static_cast<int>(std::floor(extent.top)));
    int bottom = std::min(height_, static_cast<int>(std::ceil(extent.bottom)));
    if (!figure_.joined()) left = std::max(left, 0), right = std::min(right, width_);
    for (int y = top; y < bottom; ++y) {
      for (int x = left; x < right; ++x) {
        Cell& at = *cell(x, y);
        Sample sample = field.at(x + 0.5, y + 0.5);
        auto distance = static_cast<float>(sample.distance);
        if (shape.cut) {
          if (distance < 0) at.shape = at.veil = -1, at.hidden = 0;
          at.near = std::max(at.near, -distance);
          continue;
        }
        bool inside = distance < 0;
        if (!inside && (!shape.edge || distance >= at.near + kAsNear)) continue;
        double light = field.light(sample, x + 0.5, y + 0.5);
        if (fine_ && shape.light == Shape::lit && !is_built(role_))
          light += acts_ ? (y % 2 == 0 ? kInterlocked : -kInterlocked)
                         : ((x + y) % 2 == 0 ? kMixes : -kMixes);
        int tone = tone_of(look_, shape, light);
        if (inside) {
          double opacity = field.opacity(x + 0.5, y + 0.5);
          if (shape.sheer) opacity = std::round(opacity * kVeils) / kVeils;
          if (opacity <= 0) continue;
          if (opacity < 1) {
            cover(at, index, colour_of(shape.material, tone), opacity);
          } else {
            at.shape = index, at.tone = tone, at.veil = -1, at.hidden = 0;
            at.light = static_cast<float>(light), at.depth = -distance;
            float& thickness = thickness_[static_cast<std::size_t>(index)];
            thickness = std::max(thickness, -distance);
          }
        }
        if (shape.edge && distance < at.near + kAsNear)
          at.near = distance, at.nearest = index, at.nearest_tone = tone;
      }
    }
  }

  static void cover(Cell& at, int index, Rgb colour, double opacity) {
    double total = opacity + at.hidden * (1 - opacity);
    at.haze = mix(at.haze, colour, opacity / total);
    at.hidden = total;
    at.veil = index;
  }

  // Takes away single pixels that stick out of a straight side.
  void trim() {
    const std::vector<Cell> before = cells_;
    auto owner = [&](int x, int y) {
      const Cell* at = cell(x, y);
      return at ? before[static_cast<std::size_t>(at - cells_.data())].shape : -1;
    };
    for (int y = 0; y < height_; ++y) {
      for (int x = 0; x < width_; ++x) {
        int mine = owner(x, y);
        if (mine < 0 || shape(mine).light != Shape::lit) continue;
        for (auto [dx, dy] : kSides) {
          int beyond = owner(x + dx, y + dy);
          bool sticks_out = cell(x + dx, y + dy) && beyond != mine;
          for (int side : {-1, 1}) {
            int sx = side * dy, sy = side * dx;
            sticks_out = sticks_out && owner(x + sx, y + sy) == beyond &&
                         owner(x + sx - dx, y + sy - dy) == mine &&
                         owner(x + sx - 2 * dx, y + sy - 2 * dy) == mine;
          }
          if (!sticks_out) continue;
          Cell& at = *cell(x, y);
          at.shape = beyond;
          at.tone = cell(x + dx, y + dy)->tone;
        }
      }
    }
  }

  // Takes away single pixels of a tone that none of their neighbours in the same shape shares.
  void smooth() {
    std::vector<Cell> before = cells_;
    for (int y = 0; y < height_; ++y) {
      for (int x = 0; x < width_; ++x) {
        Cell& at = *cell(x, y);
        if (at.shape < 0 || shape(at.shape).light != Shape::lit) continue;
        bool alone = true;
        std::array<int, 5> tones{};  // how many neighbours have each
        int others = 0;
        for (auto [dx, dy] : kSides) {
          const Cell* next = cell(x + dx, y + dy);
          if (!next) continue;
          const Cell& was = before[static_cast<std::size_t>(next - cells_.data())];
          if (was.shape != at.shape) continue;
          alone &= was.tone != at.tone;
          ++tones[static_cast<std::size_t>(was.tone)];
          ++others;
        }
        if (alone && others >= 2)
          at.tone = static_cast<int>(std::ranges::max_element(tones) - tones.begin());
      }
    }
  }

  std::uint32_t finish(int x, int y) {
    const Cell& at = *cell(x, y);
    if (at.shape < 0 && at.veil < 0) return outline(x, y);
    Rgb c{};
    double opacity = 1;
    if (at.shape >= 0) {
      const Shape& mine = shape(at.shape);
      const bool inked = at.veil < 0 && is_inked(x, y);
      int over = look_.lines && mine.light != Shape::flat ? line_over(x, y, at.shape) : -1;
      // What is painted has no darkest tone of its own.
      const Shape& dark = over >= 0 && mine.light == Shape::painted ? shape(over) : mine;
      c = over >= 0 || inked
              ? line(dark.material, 0)
              : colour_of(mine.material, on_lit_edge(x, y) ? kBrightest : made(x, y));
      const bool plain = over >= 0 || mine.kind == Shape::pixels;  // lines, eyes
      if (style_ == PELK && is_worked(role_))
        c = c * (!acts_ ? woven_light(y) : plain ? 1 : knitted_light(y));
    }
    if (at.veil >= 0) {
      c = at.shape >= 0 ? mix(c, at.haze, at.hidden) : at.haze;
      if (at.shape < 0) opacity = at.hidden;
    }
    return pixel(c, opacity * figure_.opacity());
  }

  // The tone that the style's hand gives a point.
  int made(int x, int y) {
    const Cell& at = *cell(x, y);
    const Shape& mine = shape(at.shape);
    if (!is_worked(role_) || figure_.is_distant() || mine.kind == Shape::pixels) return at.tone;
    const bool lit = mine.light == Shape::lit;
    const float thickness = thickness_[static_cast<std::size_t>(at.shape)];
    switch (style_) {
      case ORVO: {  // sheets of one colour, each with its shadow on those below
        const Cell *above = cell(x, y - 1), *thrower = acts_ ? above : cell(x - 1, y - 1);
        if (thrower != nullptr && thrower->shape > at.shape && shape(thrower->shape).line)
          return std::max(0, (lit ? sheet_of(mine.material) : at.tone) - 1);
        if (!lit) return at.tone;
        return sheet_of(mine.material) + (above != nullptr && above->shape < at.shape);
      }
      case TESK:  // lines instead of shade
        if (acts_ || !lit || at.light >= kInShade || thickness < kCut) return at.tone;
        return cut_at(x, y) == 0 || (at.light < kInShade / 2 && cut_at(x, y) == 2) ? 0 : 2;
      case PELK: {  // sewn on along its edge
        const bool seam = lit && at.depth >= kSeam && at.depth < kSeam + 1 &&
                          thickness >= (acts_ ? kEmbroidered : kSewn);
        return seam && has_thread(x, y) ? (sheet_of(mine.material) > 2 ? 1 : 4) : at.tone;
      }
      case KAVRA:
        break;
    }
    return at.tone;
  }

  // Who acts in Tesk has lines cut into his lower half, more of them towards its end, and
  // a heavy line along it where he is large.
  bool is_inked(int x, int y) {
    const auto mine = static_cast<std::size_t>(cell(x, y)->shape);
    if (!acts_ || style_ != TESK || figure_.shapes()[mine].light != Shape::lit) return false;
    const float thickness = thickness_[mine], depth = cell(x, y)->depth;
    if (thickness < kCarved || depth > thickness * kCutInto) return false;
    if (thickness >= kHeavy && is_bare(x, y + 1)) return true;
    const Extent& all = extents_[mine];
    const double way = (y - all.top) / (all.bottom - all.top);
    return (way > kCutFrom && cut_at(x, y) == 0) || (way > kDeepFrom && cut_at(x, y) == 2);
  }
  bool is_bare(int x, int y) {
    const Cell* at = cell(x, y);
    return at != nullptr && at->shape < 0 && at->veil < 0;
  }

  bool on_lit_edge(int x, int y) {
    if (!fine_ || shape(cell(x, y)->shape).light != Shape::lit) return false;
    const Cell *above = cell(x, y - 1), *left = cell(x - 1, y);
    return above != nullptr && above->shape < 0 && (left == nullptr || left->shape >= 0);
  }

  // The shape beside this point that sets itself off from the one here, or -1.
  int line_over(int x, int y, int index) {
    for (auto [dx, dy] : kSides) {
      const Cell* next = cell(x + dx, y + dy);
      if (next && next->shape > index && shape(next->shape).line) return next->shape;
    }
    return -1;
  }

  // One pixel around everything: the line in styles that have one, else the shape's own colour.
  std::uint32_t outline(int x, int y) {
    if (!has_outline(x, y)) return acts_ ? thrown(x, y) : 0;
    const Cell& at = *cell(x, y);
    const Shape& mine = shape(at.nearest);
    // Or to the right, where a paper's shadow falls.
    const bool below =
        is_worked(role_) && !figure_.is_distant() && (has_edge(x, y - 1) || has_edge(x - 1, y));
    Rgb c = look_.lines || acts_ ? line(mine.material, at.nearest_tone)
            : below              ? line_of(mine.material, kThrownInk, role_)
                                 : colour_of(mine.material, at.nearest_tone);
    return pixel(c, mine.opacity * figure_.opacity());
  }
  bool has_outline(int x, int y) {
    const Cell& at = *cell(x, y);
    if (!is_bare(x, y) || at.nearest < 0) return false;
    return (shape(at.nearest).kind == Shape::block && at.near < 1) ||
           std::ranges::any_of(kSides,
                               [&](auto side) { return has_edge(x + side[0], y + side[1]); });
  }
  bool has_edge(int x, int y) {
    const Cell* at = cell(x, y);
    const int owner = at ? std::max(at->shape, at->veil) : -1;
    // An eye at the edge of a face goes on with a dark line around it, but breaks a white one.
    return owner >= 0 && (shape(owner).edge || (acts_ && style_ == ORVO && at->near < 0));
  }
  // Where there is room for it, who acts has a paper's shadow below him. In a print large parts
  // have thick ink there. He turns, and his picture is mirrored: so the light falls straight down.
  std::uint32_t thrown(int x, int y) {
    const Cell* thrower = cell(x, y - 1);
    if (style_ == PELK || thrower == nullptr || !has_outline(x, y - 1)) return 0;
    if (style_ == ORVO) return pixel(split(kPaperShadow), figure_.opacity());
    const bool large = thrower->nearest >= 0 &&
                       thickness_[static_cast<std::size_t>(thrower->nearest)] >= kThrowing;
    return large ? pixel(line(kDark, 0), figure_.opacity()) : 0;
  }

  Rgb colour_of(const Material& material, int tone) const {
    Rgb c = split(material.tones[static_cast<std::size_t>(tone)]);
    return style_ == ORVO && role_ != Role::backdrop ? on_paper(c) : c;
  }
  Rgb line(const Material& material, int tone) const {
    if (acts_) return split(rim_by(style_, material));
    if (fine_ && manner(role_).outline < 1) return fine_line(material);
    const double own = figure_.is_distant() ? look_.distant : look_.outline * (tone > 1 ? 1 : 0.75);
    return line_of(material, own, role_);
  }

  static constexpr std::array<std::array<int, 2>, 4> kSides = {{{0, -1}, {-1, 0}, {1, 0}, {0, 1}}};
  const Figure& figure_;
  Style style_;
  Role role_;
  const bool acts_;
  const Look& look_;
  const bool fine_;  // not in backdrops
  int width_, height_;
  std::vector<Cell> cells_;
  std::vector<Extent> extents_;   // of each shape
  std::vector<float> thickness_;  // and from its edge to its middle
};

}  // namespace

Image paint_in_pixels(const Figure& figure, Style style, int width, int height, Role role) {
  return PixelPainter(figure, style, width, height, role).paint();
}

}  // namespace art
