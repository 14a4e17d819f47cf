#include "art/level/land/curtains.h"

#include <algorithm>
#include <array>
#include <cmath>

#include "art/colour.h"

namespace art {
namespace {

constexpr double kHem = 9;                  // its foot; what hangs from it reaches a few px lower
constexpr int kBeyond = 20;                 // from a cell well into the next
constexpr double kTone = 0.5, kCalm = 0.5;  // its own, and how much of its pattern one sees
constexpr double kStrength = 1.9, kBrighter = 8;  // than the other hands have its colour
constexpr double kOwn = 0.5;                      // how much of its colour it has from the land
constexpr double kRim = 1.6, kShade = 0.26;       // where it lies in shadow or light

// --- What they are made of: how much lighter or darker each point is --------------------------

// A tablecloth: stripes that only run down are a waterfall.
double checks(double x, double y) {
  return 0.3 * ((std::remainder(x, kCell) < 0 ? 1 : 0) + (std::remainder(y, kCell) < 0 ? 1 : 0)) -
         0.4;
}
double pores(double x, double y) {
  return -1.5 *
         stones(x, y, {{3, 4, 1.6, 1.6}, {11, 2, 1, 1}, {8, 10, 1.8, 1.8}, {14, 12, 1, 1}}).tone;
}
double net(double x, double y) {
  const bool rope =
      std::abs(std::remainder(x + y, 8)) < 0.8 || std::abs(std::remainder(x - y, 8)) < 0.8;
  return rope ? 0.4 : 0;
}
double puffs(double x, double y) { return 0.16 * ripple(x, y); }
double bark(double x, double y) {
  return std::abs(std::remainder(y - 1.3 * std::sin(x * kPerCell), kCell / 3.0)) < 0.6 ? -0.4 : 0;
}
double glints(double x, double y) {
  const double at = std::remainder(x + y, kCell);
  return at > 0 && at < 3 ? 0.5 : at > 4 && at < 5 ? 0.4 : 0;
}
double strata(double x, double y) {
  return courses(x, y + 0.8 * ripple(x, 0), {{5, kUncut}, {4, kUncut}, {7, kUncut}}).tone;
}
double wicker(double x, double y) {
  const int column = static_cast<int>(std::floor(x / 4)), row = static_cast<int>(std::floor(y / 4));
  const double along = (column + row) % 2 == 0 ? y : x;
  return along - 4 * std::floor(along / 4) < 1 ? -0.5 : 0.1;
}
double stripes(double x, double) { return std::sin(x * kPerCell) > 0 ? 0.6 : -0.2; }

// --- How they end below -----------------------------------------------------------------------

struct Drop {
  double x, length, top, tip;  // half as thick at its top and its tip as these
};
using Drops = std::vector<Drop>;  // in each cell

// All round: points above one's head would warn of something.
const Drops kPickets = {{4, 1.4, 3.1, 3.1}, {12, 1.4, 3.1, 3.1}},
            kPebbles = {{3, 2.2, 2.4, 2.2}, {8, 1, 2, 1.8}, {13, 1.6, 2.4, 2.2}},
            kKnobs = {{2.6, 2.4, 2.4, 2.6}, {8, 0.8, 2.6, 2.6}, {13, 2, 2.4, 2}},
            kFeet = {{8, 4, 1.8, 1.2}}, kWeights = {{4, 2.4, 1.4, 2}, {12, 2.4, 1.4, 2}},
            kBillows = {{3, 1.6, 3.4, 3.4}, {11, 0.4, 4, 4}},
            kTassels = {{2.4, 3.4, 1.2, 1.4},
                        {6.6, 1.8, 1.2, 1.4},
                        {10.4, 3.8, 1.2, 1.4},
                        {14.4, 2.2, 1.2, 1.4}},
            kDrifts = {{3, 2.4, 2.6, 2.2}, {8.4, 0.8, 2.2, 2}, {13.2, 1.8, 2.4, 2.2}},
            kSteps = {{8, 1.4, 3.6, 3.6}}, kScallops = {{4, 0.6, 3.9, 3.9}, {12, 0.6, 3.9, 3.9}};

struct Curtain {
  double (*grain)(double x, double y);
  const Drops* drops;
};
const Curtain kCurtains[] = {
    {checks, &kScallops},   // ground
    {glints, &kPebbles},    // underground
    {stripes, &kPickets},   // castle
    {pores, &kKnobs},       // underwater
    {puffs, &kFeet},        // ghost
    {net, &kWeights},       // airship
    {puffs, &kBillows},     // sky
    {bark, &kTassels},      // forest
    {glints, &kDrifts},     // snow
    {strata, &kSteps},      // desert
    {wicker, &kTassels},    // fall
    {stripes, &kScallops},  // beach
};
static_assert(std::size(kCurtains) == kPlaces);

// Full and bright: no shadow of it is dark, no light grey.
Material luminous(std::uint32_t colour) {
  constexpr std::uint32_t kShadow = 0x4868c0, kLight = 0xffffff;
  Rgb full = split(colour);
  const double light = grey(full);
  for (double& part : full) part = std::min(255.0, light + (part - light) * kStrength + kBrighter);
  colour = joined(full);
  return {{mixed(colour, kShadow, 0.5), mixed(colour, kShadow, 0.22), colour,
           mixed(colour, kLight, 0.4), mixed(colour, kLight, 0.75)}};
}

}  // namespace

void curtain_of_light(Figure& f, const Lot& lot, Place place, std::uint32_t colour) {
  const Curtain& curtain = kCurtains[place];
  const bool left = !lot.has(-1, 0), right = !lot.has(1, 0), bottom = !lot.has(0, 1);
  const Material body = luminous(mixed(colour, kMossLand.colours(place).bright, kOwn));
  const double from = left ? 2 : -4, to = right ? 14 : kBeyond;
  const Texture seen = [lot](double x, double y) {
    return is_between_ribbons(lot, x, y) ? 0.0 : 1.0;
  };
  if (bottom)
    for (int beside : {-kCell, 0, kCell})
      for (auto [x, length, thick, tip] : *curtain.drops)
        if (x + beside - thick >= from - 0.5 && x + beside + thick <= to + 0.5)
          f.limb(body, x + beside, kHem - 1, x + beside, kHem + length, thick, tip)
              .tone(0.5)
              .opacity(seen);
  const double top = lot.has(0, -1) ? -4 : 3;
  f.box(body, from, top, to - from, (bottom ? kHem : kBeyond) - top, 0.2).soft();
  f.texture([=, &curtain](double x, double y) {
    const double below = lot.below(x, y);
    double tone = kTone + kCalm * curtain.grain(x, y) + 0.4 * std::exp(-below / 10);
    if ((left && x < from + kRim) || is_between_ribbons(lot, x - kRim, y)) tone += kShade;
    if ((right && x > to - kRim) || is_between_ribbons(lot, x + kRim, y)) tone -= kShade;
    return std::clamp(tone, 0.0, 1.0);
  });
  f.opacity(seen);
}

}  // namespace art
