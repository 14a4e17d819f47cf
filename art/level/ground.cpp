/*
 * Draws twelve lands as strips of 50 frames, entered under four styles by day and under some of
 * them by night. strips() walks kGrounds and gives each entry a drawing that calls cell(). There
 * mass() lays down the land, toned by depth, grain and rim, and the cover goes on a figure of its
 * own, so that night can recolour the two differently. The drawings keep references to rows of
 * kGrounds, so the table has to outlive them.
 */
#include <algorithm>

#include "art/level/covers.h"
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
  // courses() is asked with x and y swapped, so its rows stand upright. The middle it returns is
  // swapped too and has to be turned back, or cell() would measure depth at a mirrored point.
  Grain grain = courses(y, x, {{8, kUncut}, {8, kUncut}});
  return {grain.tone, {grain.middle.y, grain.middle.x}};
}
Grain planks(double x, double y) { return courses(x, y, {{5, kUncut}, {6, 4}, {5, kUncut}}); }
Grain layers(double x, double y) {
  Grain grain = courses(x, y + 0.8 * ripple(x, 0), {{5, kUncut}, {4, kUncut}, {7, kUncut}});
  // The point itself stands in for the middle, so depth changes from pixel to pixel here and not
  // band by band.
  return {grain.tone * 0.7, {x, y}};
}

struct Ground {
  const char* theme;
  const Material* land;
  double corner;  // px cut off its outer corners
  Grain (*grain)(double x, double y);
  void (*cover)(Figure& f, const Surface& surface);
  std::vector<Style> nights;  // the styles that have a picture of it by night
};

// Each row gives four pictures by day and one for each style in its nights: 48 and 21, 69 in all.
// An empty list gives none by night.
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
    // Depth is taken at the grain's middle, not at the pixel, so pixels that share a middle share
    // their tone before the rims.
    double depth =
        lot.depth(grain.middle.x, grain.middle.y) + ripple(grain.middle.x, grain.middle.y);
    // 0 down to a depth of 8.5, 1 from 9.5 on, a blend between. A depth of 9 gives 0.5 and so a
    // tone of 0.38.
    double core = std::clamp(depth - kCrust + 0.5, 0.0, 1.0);
    double tone = kCrustTone + (kDeepTone - kCrustTone) * core;
    // Only an open side gets its rim. Where an open right side meets an open bottom the tone sinks
    // twice, from 0.52 to 0.12 in the crust, and grain could push it below 0 but for the clamp.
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
      // Style serves as an index, so kStarts has to follow the order of its values. TESK with the
      // castle by night gives spr_TESK_tiles_castle_night.
      std::string name = kStarts[style] + std::string(ground.theme) + (night ? "_night" : "");
      auto drawing = [&ground, night](Style, int frame) { return cell(ground, frame, night); };
      all.push_back({name, kStrip, drawing, style});
    };
    for (Style style : {ORVO, TESK, PELK, KAVRA}) add(style, false);
    for (Style style : ground.nights) add(style, true);
  }
  return all;
}

// kGrounds holds vectors that are filled at start-up, so it has to stand above this: strips()
// reads it while this is being initialised.
const Pictures pictures = {
    strips(),
    in_style(PELK, "spr_cell_mask", {.width = kCell, .height = kCell},
             [](Style, int) { return Figure(); }),
};

}  // namespace
}  // namespace art
