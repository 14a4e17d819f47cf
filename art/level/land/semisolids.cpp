#include <algorithm>
#include <array>
#include <cmath>
#include <numbers>

#include "art/hand.h"
#include "art/level/land/covers.h"

// Platforms that one can jump through. Each theme has its own thing to stand on, in three colours:
// a bright top, and below it a pale and calm body before which everybody stands out. Frames as
// level/land/sizable.cpp puts them together: three of the top, twice three of the body, three of
// the bottom; left, middle and right.
namespace art {
namespace {

// clang-format off
constexpr Material kFreshTurf  {{0x1d7a48, 0x49ad45, 0x95d552, 0xc4ec70, 0xeefcae}};
constexpr Material kGlowMoss   {{0x14786c, 0x2cb094, 0x6ce4b4, 0xb0f8d0, 0xeafff0}};
constexpr Material kCoping     {{0x6a5e7c, 0xa094b0, 0xd8cede, 0xf2ecf4, 0xffffff}};
constexpr Material kPearl      {{0x3c7c98, 0x7cbcc8, 0xc8f0ec, 0xeefcf6, 0xffffff}};
constexpr Material kShelfBoard {{0x4c5a4c, 0x82947a, 0xbcd0a4, 0xe0eeca, 0xfafff0}};
constexpr Material kDeckBoard  {{0x8a5a24, 0xc48c3c, 0xf2c460, 0xffe290, 0xfff8d0}};
constexpr Material kFluff      {{0x8c9cd0, 0xc4d4f4, 0xf0f6ff, 0xffffff, 0xffffff}};
constexpr Material kLeafTop    {{0x2a7a34, 0x58b040, 0x9cdc5c, 0xcaf284, 0xf0fcba}};
constexpr Material kIceTop     {{0x5c88c4, 0xa0ccf0, 0xe4f6ff, 0xffffff, 0xffffff}};
constexpr Material kDryTop     {{0xa06c28, 0xd8a040, 0xf8d46c, 0xffec9c, 0xfffad4}};
constexpr Material kStrawTop   {{0x94703c, 0xc8a458, 0xf0d484, 0xfcecb0, 0xfffae0}};
constexpr Material kRail       {{0x6c8ca4, 0xa8c8d8, 0xe8f6fa, 0xffffff, 0xffffff}};
// clang-format on

constexpr double kHem = 9;     // the body's foot; what hangs from it reaches a few px lower
constexpr double kFoot = 5.4;  // the top's
constexpr int kBeyond = 20;    // from a cell well into the next
constexpr double kBody = 0.5, kCalm = 0.72;  // its tone, and how much of its pattern one sees
constexpr double kOverhang = 8, kRim = 1.6, kShade = 0.26;  // where it lies in shadow or light
constexpr double kTurn = 2 * std::numbers::pi / kCell;

// --- What they are made of: how much lighter or darker each point is --------------------------

double boards(double x, double y) { return courses(y, x, {{8, kUncut}, {8, kUncut}}).tone; }
double crystal(double x, double y) { return rubble(x, y, 1, {{4, 3}, {12, 6}, {6, 12}}).tone; }
double masonry(double x, double y) { return courses(x, y, {{8, 0}, {8, 8}}).tone; }
double pores(double x, double y) {
  return -1.5 *
         stones(x, y, {{3, 4, 1.6, 1.6}, {11, 2, 1, 1}, {8, 10, 1.8, 1.8}, {14, 12, 1, 1}}).tone;
}
double books(double x, double y) {
  const double up = y - kCell * std::floor(y / kCell);
  if (up > 13) return up > 14 ? 0.5 : -0.6;  // the board they stand on
  return courses(y, x, {{4, kUncut}, {5, kUncut}, {3, kUncut}, {4, kUncut}}).tone;
}
double net(double x, double y) {
  const bool rope =
      std::abs(std::remainder(x + y, 8)) < 0.8 || std::abs(std::remainder(x - y, 8)) < 0.8;
  return rope ? 0.4 : 0;
}
double puffs(double x, double y) { return 0.16 * ripple(x, y); }
double bark(double x, double y) {
  return std::abs(std::remainder(y - 1.3 * std::sin(x * kTurn), kCell / 3.0)) < 0.6 ? -0.4 : 0;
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
double stripes(double x, double) { return std::sin(x * kTurn) > 0 ? 0.6 : -0.2; }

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

struct Stand {
  const char* theme;
  const Material* top;
  double (*grain)(double x, double y);
  const Drops* drops;
  std::uint32_t colours[3];
  std::vector<Style> nights;  // the styles that have a picture of it by night
  void (*cover)(Figure& f, const Surface& surface) = nullptr;
};

const Stand kStands[] = {
    {"ground", &kFreshTurf, boards, &kPickets, {0xd4dcec, 0xa8d0e8, 0xecdcb4}, {KAVRA}},
    {"underground", &kGlowMoss, crystal, &kPebbles, {0x90a4dc, 0x8cc4cc, 0xb4a0dc}, {}},
    {"castle", &kCoping, masonry, &kPickets, {0xa8a4c8, 0x94acd0, 0xa0bcb4}, {}},
    {"underwater", &kPearl, pores, &kKnobs, {0xd8b8e0, 0xa4dcdc, 0xe8dcb8}, {ORVO}},
    {"ghost", &kShelfBoard, books, &kFeet, {0xa4b4a8, 0xaca0c8, 0xb8b0a4}, {}},
    {"airship", &kDeckBoard, net, &kWeights, {0xc8ccd8, 0xa8bcdc, 0xb0d0c4}, {ORVO, KAVRA}},
    {"sky", &kFluff, puffs, &kBillows, {0xe4d4f0, 0xb8d0f8, 0xd0c8f8}, {}},
    {"forest", &kLeafTop, bark, &kTassels, {0xc8bcac, 0xb4b8d4, 0xdcd0a4}, {}},
    {"snow",
     &kIceTop,
     glints,
     &kDrifts,
     {0xc0dcf4, 0xccccf4, 0xbce8e4},
     {ORVO, TESK, PELK, KAVRA},
     snow},
    {"desert", &kDryTop, strata, &kSteps, {0xe4d4c4, 0xb4d4d4, 0xd4c0dc}, {KAVRA}},
    {"fall", &kStrawTop, wicker, &kTassels, {0xdcd0bc, 0xc0ccac, 0xccc0dc}, {KAVRA}},
    {"beach", &kRail, stripes, &kScallops, {0xb4dcf0, 0xb0e4d4, 0xf0e4b4}, {TESK, KAVRA}},
};

// A body's material: no shadow of it is dark.
Material pale(std::uint32_t colour) {
  constexpr std::uint32_t kShadow = 0x38407c, kLight = 0xffffff;
  colour = mixed(colour, kShadow, 0.14);
  return {{mixed(colour, kShadow, 0.45), mixed(colour, kShadow, 0.2), colour,
           mixed(colour, kLight, 0.3), mixed(colour, kLight, 0.5)}};
}

// As each style makes it: a sheet, a print, a quilt, a curtain of light. `edge` is how far the
// nearest side lies, `below` the top.
double made(Style style, double grain, double x, double y, double edge, double below) {
  const int column = static_cast<int>(std::floor(x)), row = static_cast<int>(std::floor(y));
  switch (style) {
    case ORVO:  // flat, and the top throws its shadow
      return below < 3 ? 0.1 : grain < -0.1 ? 0.3 : grain > 0.3 ? 0.9 : 0.5;
    case TESK: {  // lines instead of shade
      const bool cut = cut_at(column, row) == 0 && (below < kOverhang || edge < 3);
      return cut || grain < -0.1 ? 0.12 : 0.62 + 0.3 * (grain > 0.3);
    }
    case PELK:  // a seam along its sides
      if (edge >= 2 && edge < 3 && has_thread(column, row)) return 1;
      return kBody + kCalm * grain - (below < 3 ? kShade : 0);
    case KAVRA:
      return kBody + kCalm * 0.7 * grain + 0.4 * std::exp(-below / 10) -
             (below < 2 ? kShade * 1.5 : 0);
  }
  return kBody;
}

Figure cell(Style style, const Stand& stand, int colour, int frame) {
  const int row = frame / 3, column = frame % 3;
  const bool left = column == 0, right = column == 2, top = row == 0, bottom = row == 3;
  const Material body = pale(stand.colours[colour]);
  const double from = left ? 2 : -4, to = right ? 14 : kBeyond;

  Figure f;
  if (bottom)
    for (int beside : {-kCell, 0, kCell})
      for (auto [x, length, thick, tip] : *stand.drops)
        if (x + beside - thick >= from - 0.5 && x + beside + thick <= to + 0.5)
          f.limb(body, x + beside, kHem - 1, x + beside, kHem + length, thick, tip).tone(0.5);
  f.box(body, from, -4, to - from, (bottom ? kHem : kBeyond) + 4, 0.2).soft();
  f.texture([=, &stand](double x, double y) {
    const double edge = std::min({left ? x - from : kCell, right ? to - x : kCell,
                                  bottom ? kHem - y : kCell, top ? y - kFoot : kCell});
    double tone = made(style, stand.grain(x, y), x, y, edge, top ? y - kFoot : kCell);
    if (left && x < from + kRim) tone += kShade;
    if (right && x > to - kRim) tone -= kShade;
    return std::clamp(tone, 0.0, 1.0);
  });
  if (top) {
    f.box(body, -4, -4, kBeyond + 8, 6, 0).cut();
    f.box(*stand.top, left ? 1 : -4, 1, (right ? 15 : kBeyond) - (left ? 1 : -4), 4.4, 1);
    if (stand.cover) stand.cover(f, {0, 0, left, right});
  }
  return f.distant().runs_on();
}

constexpr Frame kStrip = {.width = kCell, .height = kCell, .frames = 12};

Entries strips() {
  Entries all;
  for (const Stand& stand : kStands) {
    for (int colour = 0; colour < 3; ++colour) {
      const std::string name = "semisolid" + std::to_string(colour + 1) + "_" + stand.theme;
      auto day = [&stand, colour](Style style, int frame) {
        return cell(style, stand, colour, frame);
      };
      all += in_all_styles(name, kStrip, day);
      all += in_styles(stand.nights, name + "_night", kStrip, by_night(day));
    }
  }
  return all;
}

const Pictures pictures = {strips()};

}  // namespace
}  // namespace art
