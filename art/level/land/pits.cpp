#include <algorithm>
#include <cmath>

#include "art/backdrops/paint.h"
#include "art/picture.h"

// What one sees where no ground is: it gets dark, and points wait there, of all lengths. No line
// runs across, or one would take it for a surface to swim in. Orvo folds them of paper, Tesk cuts
// thorns, Pelk weaves them in steps, Kavra's are needles of rock in the mist.
namespace art {
namespace {

constexpr int kWide = 96, kHigh = 64;  // the last 16 show only while the view dips or shakes

// From the dark to the light on a tip.
// clang-format off
constexpr Material kPaperDark{{0x14123c, 0x343468, 0x6c6ca4, 0xb4b4dc, 0xffffff}},
                   kInkDark  {{0x0c1434, 0x243054, 0x5c6878, 0xb4b4a8, 0xfaf0d4}},
                   kYarnDark {{0x180a30, 0x3c2050, 0x74487c, 0xb888a8, 0xf8dcd8}},
                   kRockDark {{0x140a20, 0x3c3040, 0x7c7078, 0xc8bcbc, 0xfffaf0}},
                   kShade    {{0x140a20, 0x24203c, 0x3c4468, 0x6078a0, 0x90acd0}};
// clang-format on

struct Spike {
  double x, tip;
};
constexpr Spike kBehind[] = {{10, 16}, {24, 12}, {37, 17}, {51, 13}, {64, 16}, {78, 11}, {91, 15}},
                kBefore[] = {{4, 23}, {17, 18}, {32, 24}, {46, 19}, {60, 25}, {73, 19}, {87, 24}};
constexpr Spike kCuts[] = {{4, 1},  {12, 6}, {20, 2}, {28, 8}, {36, 0}, {44, 6},
                           {52, 3}, {60, 8}, {68, 1}, {76, 7}, {84, 2}, {92, 5}};
constexpr double kSteep = 3.2;  // px down for each across

struct Place {
  double below;         // the edge of a spike, px down; below 0 beside them all
  double across, deep;  // from its tip
};
template <std::size_t kCount>
Place place_in(const Spike (&row)[kCount], double x, double y) {
  Place best{-kHigh, 0, 0};
  for (const Spike& spike : row) {
    const double across = std::remainder(x - spike.x, kWide), deep = y - spike.tip,
                 below = deep - kSteep * std::abs(across);
    if (below > best.below) best = {below, across, deep};
  }
  return best;
}

// Only the nearest spikes catch light, and lose it further down.
double tone(Style style, double x, double y) {
  constexpr double kTone = 0.25, kLoses = 18;
  const Place at = place_in(kBefore, x, y);
  if (at.below < 0) return place_in(kBehind, x, y).below < 0 ? 0 : kTone;
  const double lost = std::floor(at.deep / kLoses);
  const bool bright = style == ORVO   ? at.across < 0
                      : style == TESK ? at.below < 5 && at.across < 1
                                      : at.below < 8;
  return std::max(1.0, (bright ? 4 : 2) - lost) * kTone;
}

// Shadows lie on Orvo's paper. Tesk's cuts and Pelk's threads begin at all heights.
double dark(Style style, double x, double y) {
  constexpr double kWhole = 14;  // px down
  if (style == ORVO) return smooth_step(0, kWhole, std::floor(y / 2) * 2 + 1);
  if (style == TESK) return place_in(kCuts, x, y).below >= 0 ? 1 : 0;
  constexpr double kBegin[] = {0, 9, 4, 13, 2, 11, 6, 15, 1, 8, 5, 14, 3, 10, 7, 12};
  return y >= kBegin[static_cast<std::size_t>(x / 2) % std::size(kBegin)] + 1 ? 1 : 0;
}

Figure flat_pit(Style style, const Material& material) {
  auto stitch = [style](double at) { return style == PELK ? std::floor(at / 2) * 2 + 1 : at; };
  Figure f;
  f.block(material, 0, 0, kWide, kHigh).bare();
  f.paint([=](double x, double y) { return tone(style, stitch(x), stitch(y)); });
  return f.opacity([=](double x, double y) { return dark(style, stitch(x), stitch(y)); });
}

Figure needles() {
  Figure f;
  f.block(kShade, 0, 0, kWide, kHigh).bare();  // over clouds black alone would be smoke
  f.paint([](double, double y) { return 1 - smooth_step(0, 24, y); });
  f.opacity([](double, double y) { return 0.96 * smooth_step(0, 22, y); });
  auto needle = [&f](const Material& rock, double x, double tip) {
    const double foot = kHigh + 8, half = (foot - tip) / 4.4;
    f.polygon(rock, {{x, tip}, {x + half, foot}, {x - half, foot}}).fade(0.6, 0).bare();
    f.polygon(rock, {{x, tip}, {x - half * 0.1, foot}, {x - half, foot}}).fade(1, 0).bare();
  };
  for (const Spike& spike : kBehind)
    needle(mixed(kRockDark, kRockDark.tones[0], 0.5), spike.x, spike.tip);
  for (const Spike& spike : kBefore) needle(kRockDark, spike.x, spike.tip);
  return f;
}

Figure pit(Style style, int) {
  const Material* flat[] = {&kPaperDark, &kInkDark, &kYarnDark};
  Figure f = style == KAVRA ? needles() : flat_pit(style, *flat[style]);
  return f.distant().join_sides();
}

const Pictures pictures = {
    as(Role::backdrop, in_all_styles("pit", {.width = kWide, .height = kHigh}, pit)),
};

}  // namespace
}  // namespace art
