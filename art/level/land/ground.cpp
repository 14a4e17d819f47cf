#include <algorithm>
#include <array>
#include <cmath>
#include <numbers>

#include "art/hand.h"
#include "art/level/land/covers.h"

// The land of all themes: a strip of frames for each, see level/land/ground_shapes.h.
namespace art {
namespace {

// clang-format off
// Land: two tones for its depth, two for what lies near the surface, one for light.
constexpr Material kRock       {{0x1b1d4a, 0x2b3474, 0x4456a4, 0x6d88d0, 0xb0d0f6}};
constexpr Material kCastleWall {{0x2a2236, 0x463a54, 0x6e6080, 0x9c90ac, 0xd2cadc}};
constexpr Material kReef       {{0x3a1a50, 0x5a2a76, 0x8a48a2, 0xbe7ac6, 0xf0bce6}};
constexpr Material kPanel      {{0x231a38, 0x382a54, 0x563f7a, 0x7d62a4, 0xb09ad2}};
constexpr Material kHull       {{0x3a1c1c, 0x622f22, 0x945028, 0xc4803c, 0xf0ba70}};
constexpr Material kRosyCloud  {{0xa47cb4, 0xc294c0, 0xdeacca, 0xf4cad6, 0xffefe8}};
constexpr Material kLoam       {{0x241a26, 0x3e2a2e, 0x64443a, 0x906a48, 0xc09c66}};
constexpr Material kFrozen     {{0x2a3768, 0x42568e, 0x6a83b8, 0x9ab4dc, 0xd6e8f8}};
constexpr Material kSandstone  {{0x6a2a20, 0x9a4626, 0xca7032, 0xeca04c, 0xffd684}};
constexpr Material kFallSoil   {{0x38202e, 0x5a3236, 0x84503e, 0xb07c4e, 0xdcb06e}};
constexpr Material kShellSand  {{0x8a5840, 0xb6825a, 0xdeb07a, 0xf4d6a2, 0xfff2d0}};
constexpr Material kGem        {{0x7a1c3c, 0xb83450, 0xf0606a, 0xff9c86, 0xffdcb4}};
constexpr Material kGreenGem   {{0x0a4a4c, 0x0f7a6c, 0x1fc08a, 0x76f0a2, 0xe2ffd2}};
// clang-format on
constexpr double kTurn = 2 * std::numbers::pi / kCell;

// --- What the land is made of -----------------------------------------------------------------

Grain earth(double x, double y) {
  return stones(x, y,
                {{3.5, 3, 2.4, 1.2}, {12, 6.5, 1.4, 0.9}, {7.5, 11, 1.3, 0.8}, {14.5, 14, 2, 1}});
}
Grain roots(double x, double y) {
  const double off = std::remainder(x - 7 - 3.6 * std::sin(y * kTurn), kCell);
  if (std::abs(off) < 1.1) return {off < 0 ? 0.2 : 0.12, {x, y}};
  return stones(x, y, {{1, 5.4, 1.4, 0.9}, {13.4, 13, 1.6, 1}});
}
Grain sand(double x, double y) {
  const double wave = std::remainder(y - 1.2 * std::sin(x * kTurn), kCell / 3.0);
  const double dash = std::sin(x * kTurn * 2 + std::floor(y / kCell * 3) * 2);
  return {std::abs(wave) < 0.55 && dash > -0.2 ? -0.2 : 0, {x, y}};
}
Grain rocks(double x, double y) { return rubble(x, y, 1.2, {{3, 4}, {11, 2}, {7, 10}, {15, 11}}); }
Grain reef(double x, double y) {
  return rubble(x, y, 1.5, {{3, 3}, {9, 1}, {13.5, 6}, {6.5, 8}, {2, 12}, {11, 12.5}});
}
// Heaps, each before the one above it: bright where it swells, and in its shadow the next.
Grain billows(double x, double y) {
  constexpr Stone kHeaps[] = {{3, 5, 6.4, 7}, {11.4, 6, 5.4, 6}, {7, 13, 6, 6.4}, {15, 14, 5, 5.6}};
  constexpr double kGlows = 0.72, kShade = 1.26;
  double tone = 0;
  for (int down : {1, 0, -1})
    for (int i = 3; i >= 0; --i) {
      const Stone& heap = kHeaps[i];
      const double middle = kCell * (std::floor(y / kCell) + down) + heap.y;
      const double far =
          std::hypot(std::remainder(x - heap.x, kCell) / heap.rx, (y - middle) / heap.ry);
      if (far < 1) return {far > kGlows && y < middle && tone == 0 ? 0.2 : tone, {x, y}};
      if (far < kShade && y < middle) tone = -0.2;
    }
  return {tone, {x, y}};
}
Grain ice(double x, double y) { return rubble(x, y, 1, {{2, 3}, {10, 5}, {5, 12}, {14, 14}}); }
Grain bricks(double x, double y) { return courses(x, y, {{8, 0}, {8, 8}}); }
Grain panels(double x, double y) {
  Grain grain = courses(y, x, {{8, kUncut}, {8, kUncut}});
  return {grain.tone, {grain.middle.y, grain.middle.x}};
}
Grain planks(double x, double y) { return courses(x, y, {{5, kUncut}, {6, 4}, {5, kUncut}}); }
Grain layers(double x, double y) {
  Grain grain = courses(x, y + 0.8 * ripple(x, 0), {{5, kUncut}, {4, kUncut}, {7, kUncut}});
  return {grain.tone * 0.7, {x, y}};
}

// --- What one finds in it ---------------------------------------------------------------------

// Now and then a cell of its depth holds something.
using Find = void (*)(Figure& f, const Material& land);

void spiral(Figure& f, const Material& land) {
  std::vector<Point> turns;
  for (int i = 0; i < 12; ++i)
    turns.push_back(
        {8 + (1 + 0.36 * i) * std::cos(i * 0.9), 8 + (1 + 0.36 * i) * std::sin(i * 0.9)});
  f.path(land, turns, 0.8).soft().tone(0.62);
}
void bone(Figure& f, const Material&) {
  f.limb(kBone, 5, 10, 11, 6, 1).soft();
  for (auto [x, y] : {std::array{4., 9.}, {5., 11.4}, {11., 4.6}, {12., 7.}})
    f.circle(kBone, x, y, 1.4).soft();
}
void gems(Figure& f, const Material&) {
  f.polygon(kGem, {{3.4, 9}, {6, 4}, {8.6, 9}, {6, 12.6}});
  f.polygon(kGreenGem, {{9.6, 10}, {11.8, 7}, {14, 10}, {11.8, 13}});
}
void window(Figure& f, const Material& land) {
  f.limb(land, 8, 6.4, 8, 11, 3).tone(0).dot(land, 2, 8, 4, 1, 9).dot(land, 2, 5, 8, 6);
}
void shield(Figure& f, const Material&) {
  f.polygon(kRedShell, {{4.6, 4}, {11.4, 4}, {11.4, 8.6}, {8, 12.4}, {4.6, 8.6}}, 0.4)
      .circle(kGold, 8, 7.2, 1.3)
      .soft();
}
void starfish(Figure& f, const Material& land) {
  for (int i = 0; i < 5; ++i)
    f.limb(land, 8, 8, 8 + 4.4 * std::sin(i * 1.2566), 8 - 4.4 * std::cos(i * 1.2566), 1.5, 0.8)
        .soft()
        .tone(0.7);
}
void portrait(Figure& f, const Material& land) {
  f.box(kGold, 3.4, 2.4, 9.2, 11.2, 0.3).box(land, 5, 4, 6, 8, 0).tone(0).soft();
  f.dot(kGold, 3, 6, 7).dot(kGold, 3, 9, 7);
}
void porthole(Figure& f, const Material&) {
  f.circle(kGold, 8, 8, 5).circle(kBlueScale, 8, 8, 3).dot(kWhite, 4, 6, 6, 2, 1);
}
void plate(Figure& f, const Material&) {
  f.box(kIron, 3, 4, 10, 8, 0.4);
  for (int x : {4, 11}) f.dot(kIron, 4, x, 5).dot(kIron, 4, x, 10);
}
void burrow(Figure& f, const Material& land) {
  f.ellipse(land, 8, 9, 4.6, 3.4)
      .tone(0)
      .soft()
      .dot(kWhite, 4, 6, 8, 1, 2)
      .dot(kWhite, 4, 9, 8, 1, 2);
}
void fish(Figure& f, const Material& land) {
  f.ellipse(land, 7, 8, 3.6, 2.3)
      .tone(0.8)
      .soft()
      .polygon(land, {{10, 8}, {13, 5.4}, {13, 10.6}})
      .tone(0.8)
      .soft()
      .dot(land, 0, 5, 7);
}
void glyph(Figure& f, const Material& land) {
  f.ring(land, 8, 8, 4.6, 4.6, 1.6).tone(0.75).soft().circle(land, 8, 8, 1.5).tone(0.75).soft();
}

struct Ground {
  const char* theme;
  const Material* land;
  double corner;  // px cut off its outer corners
  Grain (*grain)(double x, double y);
  void (*cover)(Figure& f, const Surface& surface);
  Find finds[2];
  std::vector<Style> nights;  // the styles that have a picture of it by night
  double dusk = 0;            // how rosy it stays then: blue clouds would be a pool
};

const Ground kGrounds[] = {
    {"ground", &kSoil, 1.9, earth, turf, {spiral, bone}, {TESK, KAVRA}},
    {"underground", &kRock, 1.9, rocks, moss, {gems, spiral}, {}},
    {"castle", &kCastleWall, 0, bricks, slabs, {window, shield}, {TESK}},
    {"underwater", &kReef, 2.9, reef, corals, {starfish, spiral}, {TESK, PELK, KAVRA}},
    {"ghost", &kPanel, 0, panels, old_boards, {portrait, portrait}, {}},
    {"airship", &kHull, 0, planks, deck, {porthole, plate}, {ORVO, TESK, KAVRA}},
    {"sky", &kRosyCloud, 2.9, billows, cloud, {starfish, spiral}, {KAVRA}, 0.55},
    {"forest", &kLoam, 1.9, roots, big_leaves, {burrow, spiral}, {KAVRA}},
    {"snow", &kFrozen, 1.9, ice, snow, {fish, spiral}, {ORVO, TESK, PELK, KAVRA}},
    {"desert", &kSandstone, 1.9, layers, dune, {glyph, bone}, {TESK, KAVRA}},
    {"fall", &kFallSoil, 1.9, earth, fallen_leaves, {burrow, bone}, {TESK, KAVRA}},
    {"beach", &kShellSand, 1.9, sand, dune_grass, {starfish, spiral}, {TESK, KAVRA}},
};

constexpr double kCrust = 9;  // px of brighter land near the surface
constexpr double kDeepTone = 0.24, kCrustTone = 0.52;
constexpr double kRim = 2.5, kRimLight = 0.2;
constexpr double kBrightest = 0.82;  // what covers the land is brighter
constexpr double kBuried = 0.65;     // how much of the land's colour is in what else lies in it

// How deep a point lies below the surface of its column, up to a cell.
double below_surface(const Lot& lot, double x, double y) {
  const int column = static_cast<int>(std::floor(x / kCell));
  return lot.has(column, 0) && !lot.has(column, -1) ? std::max(y, 0.0) : kCell;
}

// Every style works the land in its own way. All patterns repeat with each cell.
double worked(Style style, const Lot& lot, const Ground& ground, double x, double y) {
  if (style == PELK) x = 2 * std::floor(x / 2) + 0.5, y = 2 * std::floor(y / 2) + 0.5;  // stitches
  const Grain grain = ground.grain(x, y);
  const double deep = lot.depth(grain.middle.x, grain.middle.y);
  const double depth = deep + ripple(grain.middle.x, grain.middle.y);
  double tone = kCrustTone + (kDeepTone - kCrustTone) * std::clamp(depth - kCrust + 0.5, 0.0, 1.0);
  switch (style) {
    case ORVO: {  // a sheet on a darker one, and its shadow; of the grain only the deep lines
      constexpr double kSheet = 0.75, kBelow = 0.5, kShadow = 0.25, kThrown = 1;
      // Only from above: an edge along its sides too would make an archway of a pillar.
      const double sunk = below_surface(lot, x, y) + ripple(grain.middle.x, grain.middle.y);
      tone = sunk < kCrust ? kSheet : sunk < kCrust + kThrown ? kShadow : kBelow;
      return grain.tone < -0.1 ? tone - 0.25 : tone;
    }
    case TESK: {  // lines cut into dark wood, fainter the deeper it lies
      constexpr double kSurface = 0.34, kDeep = 0.04, kCut = 0.25;
      const bool cut =
          cut_at(static_cast<int>(std::floor(x)), static_cast<int>(std::floor(y))) == 2;
      const double way = std::clamp((depth - 4) / 9, 0.0, 1.0);
      return std::lerp(kSurface, kDeep, way) + grain.tone + (cut ? kCut * (1 - way / 2) : 0);
    }
    case PELK: {  // cloth, with a seam where the darker piece is sewn on
      const double from_edge = lot.depth(x, y);
      const bool thread =
          has_thread(static_cast<int>(std::floor(x)), static_cast<int>(std::floor(y)));
      if (from_edge >= kCrust && from_edge < kCrust + 1.5 && thread) return 0.8;
      return tone + grain.tone;
    }
    case KAVRA: {  // light that sinks in
      const double way = std::clamp(depth / 15, 0.0, 1.0);
      return std::lerp(0.66, 0.14, way * way * (3 - 2 * way)) + grain.tone * 0.8;
    }
  }
  return tone;
}

Figure cell(Style style, const Ground& ground, int frame, bool night) {
  const Lot lot(frame);
  const Material land = land_by(style, *ground.land);
  Figure f = mass(lot, style, land, ground.corner, [lot, style, &ground](double x, double y) {
    double tone = worked(style, lot, ground, x, y);
    if (!lot.has(-1, 0) && x < kRim) tone += kRimLight;
    if (!lot.has(0, 1) && y > kCell - kRim) tone -= kRimLight;
    return std::clamp(tone, 0.0, kBrightest);
  });
  for (int i : {0, 1})
    if (frame == kVariedGround[i]) {
      Figure find;
      ground.finds[i](find, land);
      f.add(find.repaint(
          [&land](const Material& m) { return m == land ? m : mixed(m, land.tones[1], kBuried); }));
    }
  Figure top;
  along_top(lot, [&](const Surface& surface) { ground.cover(top, surface); });
  if (night) {
    constexpr std::uint32_t kDusk = 0x9484b0;
    f.repaint([&ground](const Material& m) { return mixed(at_night(m), kDusk, ground.dusk); });
    top.repaint(moonlit);
  }
  return f.add(top).runs_on();
}

constexpr Frame kStrip = {.width = kCell, .height = kCell, .frames = 50};

Entries strips() {
  Entries all;
  for (const Ground& ground : kGrounds) {
    const std::string name = std::string("tiles_") + ground.theme;
    auto draw = [&ground](bool night) {
      return [&ground, night](Style style, int frame) { return cell(style, ground, frame, night); };
    };
    all += in_all_styles(name, kStrip, draw(false));
    all += in_styles(ground.nights, name + "_night", kStrip, draw(true));
  }
  return all;
}

const Pictures pictures = {
    strips(),
    in_style(PELK, "spr_ground", {.width = kCell, .height = kCell},  // until its strip is chosen
             [](Style style, int) { return cell(style, kGrounds[0], 44, false); }),
    in_style(PELK, "spr_cell_mask", {.width = kCell, .height = kCell},
             [](Style, int) { return Figure(); }),
};

}  // namespace
}  // namespace art
