#include <algorithm>
#include <array>
#include <cmath>

#include "art/level/land/covers.h"
#include "art/level/land/curtains.h"
#include "art/level/land/grains.h"

// Kavra's land lies in soft light that sinks in from above. Moss and what else grows on it sends
// its roots down.
namespace art {
namespace {

// clang-format off
// Two tones for its depth, two for what lies near the surface, one for light.
constexpr Material kMouldSoil  {{0x1c4c54, 0x2c6c68, 0x589880, 0xa0c490, 0xf0f0b0}};
constexpr Material kRock       {{0x1b1d4a, 0x2b3474, 0x4456a4, 0x6d88d0, 0xb0d0f6}};
constexpr Material kCastleWall {{0x2a2236, 0x463a54, 0x6e6080, 0x9c90ac, 0xd2cadc}};
constexpr Material kReef       {{0x3a1a50, 0x5a2a76, 0x8a48a2, 0xbe7ac6, 0xf0bce6}};
constexpr Material kPanel      {{0x231a38, 0x382a54, 0x563f7a, 0x7d62a4, 0xb09ad2}};
constexpr Material kHull       {{0x4c3430, 0x704c38, 0xa07444, 0xd0a05c, 0xf8d898}};
constexpr Material kRosyCloud  {{0xa47cb4, 0xc294c0, 0xdeacca, 0xf4cad6, 0xffefe8}};
constexpr Material kLoam       {{0x50386c, 0x745490, 0xa880a8, 0xe0b0a8, 0xffe4c0}};
constexpr Material kFrozen     {{0x2a3768, 0x42568e, 0x6a83b8, 0x9ab4dc, 0xd6e8f8}};
constexpr Material kSandstone  {{0x7c5030, 0xa4703c, 0xd09c48, 0xf4c868, 0xfff0b0}};
constexpr Material kFallSoil   {{0x482050, 0x68305c, 0x984c68, 0xd48468, 0xffc484}};
constexpr Material kShellSand  {{0x8a5840, 0xb6825a, 0xdeb07a, 0xf4d6a2, 0xfff2d0}};

constexpr Material kCushion {{0x1a5238, 0x2c8448, 0x62b84c, 0xaee264, 0xf2ffae}};
constexpr Material kAmber   {{0x8c4010, 0xc87018, 0xf8a830, 0xffd468, 0xfff4c0}};
constexpr Material kGlow    {{0x2c7c68, 0x48b088, 0x88e8a0, 0xd0ffb8, 0xffffe8}};
constexpr Material kGem     {{0x7a1c3c, 0xb83450, 0xf0606a, 0xff9c86, 0xffdcb4}};
constexpr Material kGreenGem{{0x0a4a4c, 0x0f7a6c, 0x1fc08a, 0x76f0a2, 0xe2ffd2}};
constexpr Material kBeard   {{0x0c3c38, 0x14604a, 0x2c9058, 0x6cc470, 0xc8f09a}};
// clang-format on

// Cushions that swell over the edge, and a beard of moss below them.
void cushions(Figure& f, const Surface& s) {
  for (auto [x, length, half] :
       {std::array{2.4, 9., 1.2}, {6., 12., 1.}, {10.4, 8., 1.3}, {14., 10.6, 1.}})
    f.limb(kBeard, s.x + x, s.y + 5, s.x + x + 0.3, s.y + length, half, 0.3).soft();
  f.limb(kCushion, s.from(2.4), s.y + 4, s.to(2.4), s.y + 4, 2.4).soft();
  for (auto [x, y, rx, ry] :
       {std::array{12.4, 4.6, 4.4, 3.6}, {4., 4.4, 5., 3.4}, {8.6, 5.6, 2.6, 2.2}})
    f.ellipse(kCushion, s.x + x, s.y + y, rx, ry).soft();
}

// --- What lies in it ---------------------------------------------------------------------------

using Find = void (*)(Figure& f, const Material& land);

void amber(Figure& f, const Material&) {
  f.ellipse(kAmber, 8, 8, 3.2, 4.2, 20).circle(kAmber, 9, 9.4, 1.2).tone(1).bare().opacity(0.6);
}
void glowworms(Figure& f, const Material&) {
  for (auto [x, y, size] :
       {std::array{4., 6., 1.4}, {10., 4.6, 1.1}, {7.6, 11., 1.6}, {12., 10.4, 0.9}})
    f.circle(kGlow, x, y, size + 1.6)
        .tone(0.5)
        .bare()
        .opacity(0.25)
        .circle(kGlow, x, y, size)
        .tone(0.9)
        .bare();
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

// What grows above sends them down, as far as a cell tells of its surface.
void root(Figure& f, const Material& land, const Surface& s) {
  f.path(land,
         {{s.x + 3, s.y + 5}, {s.x + 4, s.y + 9}, {s.x + 2.4, s.y + 12}, {s.x + 3.4, s.y + 15.4}},
         1, 0.3);
  f.soft().tone(0.8);
  f.path(land, {{s.x + 11, s.y + 5}, {s.x + 10, s.y + 9}, {s.x + 12, s.y + 13}}, 1.1, 0.3);
  f.soft().tone(0.72);
  f.path(land, {{s.x + 10.2, s.y + 9}, {s.x + 7.6, s.y + 11}, {s.x + 7.4, s.y + 14}}, 0.6, 0.2);
  f.soft().tone(0.66);
}

struct Soil {
  const Material* land;
  double corner;  // px cut off its outer corners
  Grain (*grain)(double x, double y);
  void (*cover)(Figure& f, const Surface& surface);
  Find finds[2];
  bool rooted = false;
};
const Soil kSoils[] = {
    {&kMouldSoil, 1.9, earth, cushions, {amber, glowworms}, true},   // ground
    {&kRock, 1.9, rocks, moss, {gems, glowworms}},                   // underground
    {&kCastleWall, 0, bricks, slabs, {window, shield}},              // castle
    {&kReef, 2.9, reef, corals, {starfish, glowworms}},              // underwater
    {&kPanel, 0, panels, old_boards, {portrait, portrait}},          // ghost
    {&kHull, 0, planks, deck, {porthole, plate}},                    // airship
    {&kRosyCloud, 2.9, billows, cloud, {starfish, starfish}},        // sky
    {&kLoam, 1.9, roots, big_leaves, {burrow, glowworms}, true},     // forest
    {&kFrozen, 1.9, ice, snow, {fish, fish}},                        // snow
    {&kSandstone, 1.9, layers, dune, {glyph, amber}},                // desert
    {&kFallSoil, 1.9, earth, fallen_leaves, {burrow, amber}, true},  // fall
    {&kShellSand, 1.9, sand, dune_grass, {starfish, amber}, true},   // beach
};
static_assert(std::size(kSoils) == kPlaces);
constexpr double kBuried = 0.5;  // how much of the land's colour is in what else lies in it
constexpr double kLit = 0.74, kDeep = 0.22, kSinks = 11;  // px that light goes in
constexpr double kRim = 2.5, kRimLight = 0.2, kBrightest = 0.82;

void land(Figure& f, const Lot& lot, Place place, int find) {
  const Soil& soil = kSoils[place];
  const Material land = *soil.land;
  f.add(mass(lot, KAVRA, land, soil.corner, [&soil, lot](double x, double y) {
    const Grain grain = soil.grain(x, y);
    const double depth =
        lot.depth(grain.middle.x, grain.middle.y) + ripple(grain.middle.x, grain.middle.y);
    const double way = std::clamp(depth / kSinks, 0.0, 1.0);
    double tone = std::lerp(kLit, kDeep, way * way * (3 - 2 * way)) + grain.tone * 0.8;
    if (!lot.has(-1, 0) && x < kRim) tone += kRimLight;
    if (!lot.has(0, 1) && y > kCell - kRim) tone -= kRimLight;
    return std::clamp(tone, 0.0, kBrightest);
  }));
  if (soil.rooted) along_top(lot, [&](const Surface& surface) { root(f, land, surface); });
  if (find == 0) return;
  Figure found;
  soil.finds[find - 1](found, land);
  f.add(found.repaint(
      [&land](const Material& m) { return m == land ? m : mixed(m, land.tones[1], kBuried); }));
}

void top(Figure& f, const Lot& lot, Place place) {
  along_top(lot, [&](const Surface& surface) { kSoils[place].cover(f, surface); });
}

Colours colours(Place place) {
  return {kSoils[place].land->tones[1], kSoils[place].land->tones[3]};
}

}  // namespace

const Landscaper kMossLand = {land, top, curtain_of_light, colours};

}  // namespace art
