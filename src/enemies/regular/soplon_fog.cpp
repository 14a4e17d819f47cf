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
constexpr double kHides = 0.85;             // all together: one sees that it is no wall
constexpr int kMany = 260, kThinsOut = 16;  // puffs; frames
constexpr double kUnseen = 0.05;            // what a puff adds to those before it, at most

}  // namespace

void Soplon_fog::create() {
  sprite = by_style(spr<"spr_soplon_fog">, spr<"spr_KAVRA_soplon_fog">);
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

// Whoever draws in whole pixels gives it a clear edge with a pale rim.
void cut_out(Canvas& bank) {
  constexpr std::uint32_t kWhite = 0xffffffff, kRimColour = 0xffc4d0e8;
  constexpr std::uint32_t kRimFrom = 80, kWhiteFrom = 130;  // how thick, of 255
  for (int i = 0; i < bank.pixel_width() * bank.pixel_height(); ++i) {
    std::uint32_t& pixel = bank.pixels()[i];
    const std::uint32_t thick = pixel >> 24;
    pixel = thick >= kWhiteFrom ? kWhite : thick >= kRimFrom ? kRimColour : 0;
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
    const double reach = puff.scale * fog.width() / 2;
    bank.image(fog, nearest(puff.x) - reach, nearest(puff.y) - reach, puff.scale, puff.alpha);
  }
  if (global.apariencia != KAVRA) cut_out(bank);
  canvas.image(bank, bank.xcorner, bank.ycorner, 1, kHides);
}

}  // namespace

// The newest draws all.
void Soplon_fog::draw(Canvas& canvas) {
  static std::vector<Instance*> puffs;
  if (first<Soplon_fog>() == this) puffs = world.all(::kind<Soplon_fog>);
  if (puffs.back() == this) draw_together(puffs, canvas);
}
