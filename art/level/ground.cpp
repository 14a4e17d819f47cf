#include <algorithm>

#include "art/level/land.h"
#include "art/picture.h"

// The land of all themes: a strip of frames for each, see level/ground_shapes.h.
namespace art {
namespace {

// clang-format off
// Land: two tones for its depth, two for what lies near the surface, one for light.
constexpr Material kRock       {{0x1b1d4a, 0x2b3474, 0x4456a4, 0x6d88d0, 0xb0d0f6}};
constexpr Material kCastleWall {{0x2a2236, 0x463a54, 0x6e6080, 0x9c90ac, 0xd2cadc}};
constexpr Material kReef       {{0x3a1a50, 0x5a2a76, 0x8a48a2, 0xbe7ac6, 0xf0bce6}};
constexpr Material kPanel      {{0x231a38, 0x382a54, 0x563f7a, 0x7d62a4, 0xb09ad2}};
constexpr Material kHull       {{0x3a1c1c, 0x622f22, 0x945028, 0xc4803c, 0xf0ba70}};
constexpr Material kRoseMarble {{0x7a3a6a, 0xa65886, 0xd684a2, 0xf4b2ba, 0xffe6dc}};
constexpr Material kLoam       {{0x241a26, 0x3e2a2e, 0x64443a, 0x906a48, 0xc09c66}};
constexpr Material kFrozen     {{0x2a3768, 0x42568e, 0x6a83b8, 0x9ab4dc, 0xd6e8f8}};
constexpr Material kSandstone  {{0x6a2a20, 0x9a4626, 0xca7032, 0xeca04c, 0xffd684}};
constexpr Material kFallSoil   {{0x38202e, 0x5a3236, 0x84503e, 0xb07c4e, 0xdcb06e}};
constexpr Material kShellSand  {{0x8a5840, 0xb6825a, 0xdeb07a, 0xf4d6a2, 0xfff2d0}};
// What covers it.
constexpr Material kMoss       {{0x0a3f4c, 0x0f716c, 0x1fae8a, 0x66e0a2, 0xd2ffd2}};
constexpr Material kSlab       {{0x4c4058, 0x7c6e84, 0xb0a2ac, 0xdcd2ce, 0xfff8ec}};
constexpr Material kCoral      {{0x7a1c3c, 0xb83450, 0xf0606a, 0xff9c86, 0xffdcb4}};
constexpr Material kOldBoards  {{0x34383a, 0x56604e, 0x869468, 0xb8c68a, 0xe8f2bc}};
constexpr Material kDeck       {{0x5a3416, 0x90581e, 0xcc8c30, 0xf2be58, 0xffe8a4}};
constexpr Material kCloudTop   {{0x8a8cc8, 0xbcc4ec, 0xe6ecfa, 0xf8faff, 0xffffff}};
constexpr Material kBigLeaf    {{0x0b3a2c, 0x12623a, 0x2a9840, 0x78ca48, 0xd2f27a}};
constexpr Material kSnow       {{0x7c9cd4, 0xb4d0f0, 0xe4f1fc, 0xf8fcff, 0xffffff}};
constexpr Material kDune       {{0x9c5a1a, 0xd08c28, 0xf4c046, 0xffe078, 0xfff6c0}};
constexpr Material kRedLeaf    {{0x5c1420, 0x982420, 0xd84a24, 0xf88a3a, 0xffd072}};
constexpr Material kGoldLeaf   {{0x7a3c10, 0xb86a14, 0xf0a020, 0xffcc48, 0xfff0a0}};
constexpr Material kDuneGrass  {{0x1c5a3a, 0x2c9048, 0x5cc44c, 0xa8e25c, 0xe8fa98}};
// clang-format on

// --- What the land is made of -----------------------------------------------------------------

Grain earth(double x, double y) {
  return stones(x, y,
                {{3.5, 3, 2.4, 1.2}, {12, 6.5, 1.4, 0.9}, {7.5, 11, 1.3, 0.8}, {14.5, 14, 2, 1}});
}
Grain boulders(double x, double y) {
  return rubble(x, y, 1.2, {{3, 4}, {11, 2}, {7, 10}, {15, 11}});
}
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

// --- What covers it ---------------------------------------------------------------------------

// A soft roll along the surface.
void roll(Figure& f, const Surface& s, const Material& material, double thick) {
  double r = thick / 2;
  f.limb(material, s.from(r), s.y + 1 + r, s.to(r), s.y + 1 + r, r);
}

struct Tooth {
  double x, length, top, tip;  // half as thick at its top and its tip as these
};
void fringe(Figure& f, const Surface& s, const Material& material,
            std::initializer_list<Tooth> teeth) {
  for (const Tooth& t : teeth)
    f.limb(material, s.x + t.x, s.y + 1.2 + t.top, s.x + t.x + 0.4, s.y + t.length - t.tip, t.top,
           t.tip);
}

void turf(Figure& f, const Surface& s) {
  fringe(f, s, kGrass, {{2.7, 8.6, 2.1, 0.8}, {8, 10.8, 2.1, 0.8}, {13.3, 9.4, 2.1, 0.8}});
  roll(f, s, kGrass, 5.4);
  f.soft();
}
void moss(Figure& f, const Surface& s) {
  fringe(f, s, kMoss, {{3, 7, 2.6, 1.6}, {8.5, 9.5, 1.8, 1.1}, {13, 6.6, 2.4, 1.4}});
  roll(f, s, kMoss, 4);
  f.soft();
}
void slabs(Figure& f, const Surface& s) {
  f.block(kSlab, s.from(0), s.y + 1, s.to(0) - s.from(0), 5).bulge(1.4);
  f.dot(kSlab, 0, s.x + 15, s.y + 1, 1, 5);
  f.dot(kSlab, 0, s.from(0), s.y + 6, s.to(0) - s.from(0), 1);
}
void corals(Figure& f, const Surface& s) {
  fringe(f, s, kCoral, {{3, 9, 1.2, 1.9}, {8, 7.4, 1.4, 1.7}, {13, 10, 1.2, 2}});
  roll(f, s, kCoral, 4.6);
  f.soft();
}
void old_boards(Figure& f, const Surface& s) {
  f.block(kOldBoards, s.from(0), s.y + 1, s.to(0) - s.from(0), 4).bulge(1.2);
  f.dot(kOldBoards, 0, s.x + 7, s.y + 1, 1, 4);
}
void deck(Figure& f, const Surface& s) {
  f.block(kDeck, s.from(0), s.y + 1, s.to(0) - s.from(0), 4).bulge(1.4);
  f.dot(kIron, 3, s.x + 3, s.y + 3).dot(kIron, 3, s.x + 12, s.y + 3);
}
void cloud(Figure& f, const Surface& s) {
  fringe(f, s, kCloudTop, {{3.2, 9.6, 3, 3.2}, {8.4, 8, 3, 2.6}, {13.2, 10.4, 3, 3}});
  roll(f, s, kCloudTop, 6);
  f.soft();
}
void big_leaves(Figure& f, const Surface& s) {
  for (auto [x, y, turn] : {std::array{2.5, 6.5, 60.}, {13.5, 7, 120.}, {8, 7.5, 95.}})
    f.ellipse(kBigLeaf, s.x + x, s.y + y, 4, 2.3, turn);
  roll(f, s, kBigLeaf, 5);
  f.soft();
}
void snow(Figure& f, const Surface& s) {
  fringe(f, s, kSnow, {{2.6, 9, 2.6, 1.6}, {8, 7.6, 2.6, 2}, {13, 11, 2.4, 1.2}});
  roll(f, s, kSnow, 6);
  f.soft();
}
void dune(Figure& f, const Surface& s) {
  fringe(f, s, kDune, {{4, 7.4, 3, 2.6}, {12, 6.4, 3, 2.2}});
  roll(f, s, kDune, 5);
  f.soft();
}
void fallen_leaves(Figure& f, const Surface& s) {
  f.ellipse(kRedLeaf, s.x + 3, s.y + 6.4, 3, 1.9, 70);
  f.ellipse(kRedLeaf, s.x + 11, s.y + 6.8, 3.2, 1.9, 110);
  f.ellipse(kGoldLeaf, s.x + 7, s.y + 6, 3, 1.8, 100);
  f.ellipse(kGoldLeaf, s.x + 15, s.y + 5.6, 2.8, 1.8, 60);
  roll(f, s, kRedLeaf, 4.6);
  f.soft();
}
void dune_grass(Figure& f, const Surface& s) {
  fringe(f, s, kDuneGrass,
         {{2, 7, 1.6, 0.7}, {6, 8.6, 1.6, 0.7}, {10, 7, 1.6, 0.7}, {14, 9, 1.6, 0.7}});
  roll(f, s, kDuneGrass, 4.2);
  f.soft();
}

struct Ground {
  const char* theme;
  const Material* land;
  double corner;  // px cut off its outer corners
  Grain (*grain)(double x, double y);
  void (*cover)(Figure& f, const Surface& surface);
  std::vector<Style> nights;  // the styles that have a picture of it by night
};

const Ground kGrounds[] = {
    {"ground", &kSoil, 1.9, earth, turf, {TESK, KAVRA}},
    {"underground", &kRock, 1.9, boulders, moss, {}},
    {"castle", &kCastleWall, 0, bricks, slabs, {TESK}},
    {"underwater", &kReef, 2.9, boulders, corals, {TESK, PELK, KAVRA}},
    {"ghost", &kPanel, 0, panels, old_boards, {}},
    {"airship", &kHull, 0, planks, deck, {ORVO, TESK, KAVRA}},
    {"sky", &kRoseMarble, 2.9, boulders, cloud, {KAVRA}},
    {"forest", &kLoam, 1.9, earth, big_leaves, {KAVRA}},
    {"snow", &kFrozen, 1.9, boulders, snow, {ORVO, TESK, PELK, KAVRA}},
    {"desert", &kSandstone, 1.9, layers, dune, {TESK, KAVRA}},
    {"fall", &kFallSoil, 1.9, earth, fallen_leaves, {TESK, KAVRA}},
    {"beach", &kShellSand, 1.9, earth, dune_grass, {TESK, KAVRA}},
};

constexpr double kCrust = 9;  // px of brighter land near the surface
constexpr double kDeepTone = 0.24, kCrustTone = 0.52;
constexpr double kRim = 2.5, kRimLight = 0.2;

Figure cell(const Ground& ground, int frame, bool night) {
  const Lot lot(frame);
  Figure f = mass(lot, *ground.land, ground.corner, [lot, &ground](double x, double y) {
    const Grain grain = ground.grain(x, y);
    double depth =
        lot.depth(grain.middle.x, grain.middle.y) + ripple(grain.middle.x, grain.middle.y);
    double core = std::clamp(depth - kCrust + 0.5, 0.0, 1.0);
    double tone = kCrustTone + (kDeepTone - kCrustTone) * core;
    if (!lot.has(-1, 0) && x < kRim) tone += kRimLight;
    if (!lot.has(1, 0) && x > kCell - kRim) tone -= kRimLight;
    if (!lot.has(0, 1) && y > kCell - kRim) tone -= kRimLight;
    return std::clamp(tone + grain.tone, 0.0, 1.0);
  });
  Figure top;
  along_top(lot, [&](const Surface& surface) { ground.cover(top, surface); });
  if (night) f.repaint(at_night), top.repaint(moonlit);
  return f.add(top).runs_on();
}

constexpr Frame kStrip = {.width = kCell, .height = kCell, .frames = 50};

Entries strips() {
  static constexpr const char* kStarts[] = {"spr_ORVO_tiles_", "spr_TESK_tiles_", "spr_tiles_",
                                            "spr_KAVRA_tiles_"};
  Entries all;
  for (const Ground& ground : kGrounds) {
    auto add = [&](Style style, bool night) {
      std::string name = kStarts[style] + std::string(ground.theme) + (night ? "_night" : "");
      auto drawing = [&ground, night](Style, int frame) { return cell(ground, frame, night); };
      all.push_back({name, kStrip, drawing, style});
    };
    for (Style style : {ORVO, TESK, PELK, KAVRA}) add(style, false);
    for (Style style : ground.nights) add(style, true);
  }
  return all;
}

const Pictures pictures = {
    strips(),
    in_style(PELK, "spr_cell_mask", {.width = kCell, .height = kCell},
             [](Style, int) { return Figure(); }),
};

}  // namespace
}  // namespace art
