#include "enemies/regular/soplon_fog.h"

#include <algorithm>
#include <array>
#include <cmath>
#include <optional>
#include <vector>

#include "core/words/styles.h"
#include "engine/world/reals.h"
#include "hero/peltou.h"

namespace {

constexpr double kFriction = 0.005, kGrows = 0.02;
constexpr double kFades = 0.0025, kSpunAway = 0.05, kBlownAway = 0.5;
constexpr double kSpinReach = 2, kPropellerReach = 8;

// A grown puff: px from its middle, and how much it hides there.
constexpr double kRim = 26, kSoftRim = 12, kDensity = 0.6;
constexpr double kHides = 0.9;           // all together: one sees that it is no wall
constexpr int kCurls = 36, kSprays = 2;  // frames: so often one has a curl on it, or comes
constexpr double kCurlFades = 0.35, kCurlSizes = 3.9;
constexpr int kMany = 300, kThinsOut = 16;  // puffs; frames
constexpr double kUnseen = 0.04;            // what a puff adds to those before it, at most

}  // namespace

void Soplon_fog::create() {
  sprite = by_style(spr<"spr_soplon_fog">, spr<"spr_KAVRA_soplon_fog">);
  curls_ = world.clock() % kCurls < kSprays;
  friction = kFriction;
}

void Soplon_fog::step() {
  if (world.clock() % kThinsOut == 0 && first<Soplon_fog>() == this && count<Soplon_fog>() > kMany)
    thin_out();
  const double fades = fading();
  alpha -= fades;
  if (less(alpha, fades)) return remove(*this);
  angle -= hspeed;
  scale = std::min(1.0, scale + kGrows);
}

double Soplon_fog::fading() const {
  const auto* spinner = touching<Hero>(box().grown(kSpinReach));
  if (spinner != nullptr && spinner->stompstyle) return kSpunAway;
  const auto* flier = touching<PeltoU>(box().grown(kPropellerReach));
  if (flier != nullptr &&
      (flier->helice_fly == Hero::PROPELLER_RISES || flier->helice_fly == Hero::PROPELLER_DIVES))
    return kBlownAway;
  return kFades;
}

double Soplon_fog::opacity(double away) const {
  return alpha * kDensity * std::clamp((kRim * scale - away) / kSoftRim, 0.0, 1.0);
}

// --- Many puffs ------------------------------------------------------------------------------

// Several bottles spray thousands, and most end up behind others, where nobody misses them. The
// newest lie in front.
void Soplon_fog::thin_out() {
  constexpr int kCell = 8;
  const int columns = static_cast<int>(world.room_width) / kCell,
            rows = static_cast<int>(world.room_height) / kCell;
  auto cell = [](double place, int last) {
    return std::clamp(static_cast<int>(place) / kCell, 0, last - 1);
  };
  std::vector<double> light(static_cast<std::size_t>(columns * rows), 1);  // that comes through
  const std::vector<Instance*> puffs = world.all(::kind<Soplon_fog>);
  for (auto one = puffs.rbegin(); one != puffs.rend(); ++one) {
    const auto& puff = static_cast<const Soplon_fog&>(**one);
    const double reach = kRim * puff.scale;
    double adds = 0;
    for (int row = cell(puff.y - reach, rows); row <= cell(puff.y + reach, rows); ++row)
      for (int column = cell(puff.x - reach, columns); column <= cell(puff.x + reach, columns);
           ++column) {
        const double hides =
            puff.opacity(std::hypot((column + 0.5) * kCell - puff.x, (row + 0.5) * kCell - puff.y));
        double& left = light[static_cast<std::size_t>(row * columns + column)];
        adds = std::max(adds, hides * left);
        left *= 1 - hides;
      }
    if (puff.scale == 1 && adds < kUnseen) remove(**one);
  }
}

namespace {

// What a puff looks like at each of these angles is drawn only once.
const Canvas& turned_fog(Sprite fog, double angle) {
  constexpr int kAngles = 120, kSize = 60;  // px: they are round
  static std::array<std::optional<Canvas>, kAngles> drawn;
  static Sprite drawn_for;
  if (drawn_for != fog) drawn = {};
  drawn_for = fog;
  const int turn = static_cast<int>(std::floor(angle * kAngles / 360)) % kAngles;
  auto& picture = drawn[static_cast<std::size_t>(turn < 0 ? turn + kAngles : turn)];
  if (!picture) {
    picture.emplace(kSize, kSize);
    picture->clear();
    picture->sprite(fog, 0, kSize / 2, kSize / 2, {.angle = turn * 360.0 / kAngles});
  }
  return *picture;
}

// --- In each hand ----------------------------------------------------------------------------

struct Hand {
  std::uint32_t body, shade, line;
  int shaded;      // px above its lower edge
  int wide, high;  // px of one stitch
};
constexpr Hand kHands[] = {
    {0xffffffff, 0xffccdcf4, 0xff8ca4d4, 4, 1, 1},  // cut from paper
    {0xfffff8e4, 0xffdcdcd8, 0xff6c78a4, 2, 1, 1},  // printed
    {0xfff4e8f0, 0xffd4b8d8, 0xff8c6ca4, 4, 4, 2},  // woven
    {0xffffffff, 0xffa8ccf0, 0, 24, 1, 1},          // painted: without a line, and soft
};
constexpr int kThick = 110, kThin = 40;  // of 255

std::uint32_t between(std::uint32_t from, std::uint32_t to, int part, int whole) {
  std::uint32_t result = 0;
  for (int shift = 0; shift < 32; shift += 8) {
    const int start = static_cast<int>(from >> shift & 255),
              end = static_cast<int>(to >> shift & 255);
    result |= static_cast<std::uint32_t>(start + (end - start) * part / whole) << shift;
  }
  return result;
}

// Softer towards its edge, by how thick it is there.
std::uint32_t faded(std::uint32_t colour, std::uint32_t thick) {
  return thick >= kThick ? colour
                         : between(0, colour, static_cast<int>(thick) - kThin, kThick - kThin);
}

// Where all puffs together are thick enough: a byte for each pixel, and one more on all sides,
// where it goes on.
const std::uint8_t* find_fog(const Canvas& bank, const Hand& hand) {
  static std::vector<std::uint8_t> there;
  static std::vector<int> columns;
  const int width = bank.pixel_width(), height = bank.pixel_height(), line = width + 2;
  const auto least = static_cast<std::uint32_t>(hand.line != 0 ? kThick : kThin) << 24;
  auto stitch = [](int at, double corner, int size) {
    return std::max(at - (at + static_cast<int>(corner)) % size, 0);
  };
  columns.clear();
  for (int x = 0; x < width; ++x) columns.push_back(stitch(x, bank.xcorner, hand.wide));
  there.assign(static_cast<std::size_t>(line * (height + 2)), 1);
  for (int y = 0; y < height; ++y) {
    const std::uint32_t* row = bank.pixels() + stitch(y, bank.ycorner, hand.high) * width;
    std::uint8_t* to = there.data() + (y + 1) * line + 1;
    for (int column : columns) *to++ = row[column] >= least;
  }
  return there.data() + line + 1;
}

// One drawing with a clear edge, in shade below.
void draw_by(const Hand& hand, Canvas& bank) {
  const int width = bank.pixel_width(), height = bank.pixel_height(), line = width + 2;
  const std::uint8_t* there = find_fog(bank, hand);
  std::vector<std::uint32_t> painted;  // from the lower edge upwards
  for (int high = 0; hand.line == 0 && high <= hand.shaded; ++high)
    painted.push_back(between(hand.shade, hand.body, high, hand.shaded));
  static std::vector<int> above;  // its lower edge
  above.assign(static_cast<std::size_t>(width), hand.shaded);
  for (int y = height - 1; y >= 0; --y) {
    const std::uint8_t* own = there + y * line;
    std::uint32_t* pixel = bank.pixels() + y * width;
    for (int& high : above) {
      high = *own ? std::min(high + 1, hand.shaded) : 0;
      if (!*own)
        *pixel = 0;
      else if (hand.line == 0)
        *pixel = faded(painted[static_cast<std::size_t>(high)], *pixel >> 24);
      else if (own[-1] && own[1] && own[-line] && own[line])
        *pixel = high < hand.shaded ? hand.shade : hand.body;
      else
        *pixel = hand.line;
      ++own, ++pixel;
    }
  }
}

// Fog has no fine lines, so all of it is put together in whole pixels first: a quarter of the work.
void draw_together(const std::vector<Instance*>& puffs, Canvas& canvas) {
  static Canvas bank(1, 1);
  const double width = std::floor(canvas.width()) + 1, height = std::floor(canvas.height()) + 1;
  if (bank.width() != width || bank.height() != height)
    bank = Canvas(static_cast<int>(width), static_cast<int>(height));
  bank.clear();
  bank.xcorner = std::floor(canvas.xcorner);
  bank.ycorner = std::floor(canvas.ycorner);
  for (const Instance* one : puffs) {
    const auto& puff = static_cast<const Soplon_fog&>(*one);
    const Canvas& fog = turned_fog(puff.sprite, puff.angle);
    const double size = puff.scale * puff.swell(), reach = size * fog.width() / 2;
    bank.image(fog, nearest(puff.x) - reach, nearest(puff.y) - reach, size, puff.alpha);
  }
  draw_by(kHands[global.apariencia], bank);
  for (const Instance* one : puffs) static_cast<const Soplon_fog&>(*one).draw_curl(bank);
  canvas.image(bank, bank.xcorner, bank.ycorner, 1, kHides);
}

}  // namespace

void Soplon_fog::draw_curl(Canvas& canvas) const {
  if (curls_ && alpha > kCurlFades)
    canvas.sprite(in_style<"fog_curl">(), std::floor(scale * kCurlSizes), nearest(x),
                  nearest(y));
}

// The newest draws all.
void Soplon_fog::draw(Canvas& canvas) {
  static std::vector<Instance*> puffs;
  if (first<Soplon_fog>() == this) puffs = world.all(::kind<Soplon_fog>);
  if (puffs.back() == this) draw_together(puffs, canvas);
}
