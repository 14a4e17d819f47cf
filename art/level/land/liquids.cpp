#include <array>
#include <cmath>
#include <numbers>

#include "art/picture.h"

// What fills a level from below: waves that roll on, the body under them, which is stretched over
// the view, and the crust that swims in lava.
namespace art {
namespace {

constexpr int kFrames = 8, kSmoothFrames = 16;
constexpr int kTop = 12;  // px from the upper edge to the surface of the rules
constexpr int kTile = 16, kWide = 32, kVeryWide = 64;  // what repeats sooner shimmers as one runs
constexpr int kBrewHigh = 30, kBrewTileWide = 21, kBrewTileHigh = 48;

struct Stuff {
  std::array<Material, kStyles> colours;  // lava is red or orange in all of them
  double opacity;                         // of its body
  double crest;                           // px that its waves rise and fall
  bool thick;                             // glows and throws bubbles
  bool jagged = false;
};
// clang-format off
const Stuff kLava  {{{{{0x901028, 0xd42420, 0xf84428, 0xffb020, 0xffee70}},    // Orvo
                      {{0x5c2c14, 0xb03c1c, 0xe46428, 0xf4ac48, 0xf8ecc8}},    // Tesk
                      {{0x58102c, 0x8c1c30, 0xc43434, 0xe89838, 0xf8d080}},    // Pelk
                      {{0x7a1418, 0xc03414, 0xf4641c, 0xffac34, 0xfff080}}}},  // Kavra
                    0.95, 1.2, true};
const Stuff kPoison{{{{{0x20043c, 0x480c70, 0x701ca0, 0xc05cec, 0xffdcff}},
                      {{0x1c1440, 0x3c205c, 0x5c387c, 0xa880b8, 0xf4e4dc}},
                      {{0x200830, 0x401058, 0x682484, 0xb468c0, 0xecc4ec}},
                      {{0x18062c, 0x34105c, 0x58208c, 0xb468e4, 0xfcd8ff}}}},
                    0.95, 1.0, true, true};
const Stuff kWater {{{{{0x1468a0, 0x1c94cc, 0x34b8ec, 0x88e0fc, 0xffffff}},
                      {{0x28406c, 0x486c98, 0x7098b8, 0xa8c0c8, 0xf8ecc8}},
                      {{0x38407c, 0x4c609c, 0x6c88b8, 0xa8b8d4, 0xf0dce0}},
                      {{0x1c4c98, 0x2c78c8, 0x50a4e8, 0x98d4fa, 0xf4ffff}}}},
                    0.5, 1.5, false};
const Stuff kSea   {{{{{0x087c88, 0x10a8a8, 0x30ccc4, 0x84ecdc, 0xffffff}},
                      {{0x24545c, 0x447c80, 0x6ca49c, 0xa8c8b8, 0xf8ecc8}},
                      {{0x285468, 0x387484, 0x589ca0, 0x9cc4bc, 0xf0e4d8}},
                      {{0x0c6078, 0x188ca0, 0x38b8c0, 0x88e4dc, 0xf4fff4}}}},
                    0.5, 1.8, false};
// clang-format on

constexpr double kBody = 0.5, kFoam = 1;  // tones

double way(Style style, int frame) {
  return frame / double(style == KAVRA ? kSmoothFrames : kFrames);
}

// Who sees no red or no green takes purple for blue: poison is told from water by how dark it is,
// by its teeth and its bubbles. They rise in every tile and burst above it.
constexpr double kTooth = 16, kToothHigh = 3;
bool on_bubble(double x, double y, double time) {
  constexpr double kBubbles[][3] = {{8, 0, 2.4}, {23, 0.5, 1.7}};  // x, when, radius
  for (auto [middle, when, radius] : kBubbles) {
    const double up = std::fmod(time + when, 1),
                 far = std::hypot(std::remainder(x - middle, kWide),
                                  y - (kTile + 1 - (kTile - 5) * up));
    if (far < radius && far > radius - 1.1) return true;
  }
  return false;
}

// The waves run to the left; their length divides the tile.
double crest(const Stuff& stuff, double x, double width, double time) {
  if (stuff.jagged)
    return 2 + kToothHigh * std::abs(std::remainder(x + kTooth * time, kTooth)) / (kTooth / 2);
  double turn = 2 * std::numbers::pi;
  double wave = std::sin(turn * (x / width + time));
  wave = 0.7 * wave + 0.3 * std::sin(turn * (2 * x / width + time));
  return 3 + stuff.crest * (1 - wave);
}

// Paper waves: two sheets that slide past each other, cut to points, each with its white edge.
double cut(const Stuff& stuff, double x, double width, double time) {
  return 3 + 2.4 * stuff.crest * std::abs(std::sin(std::numbers::pi * (x / width + time)));
}
double papered(const Stuff& stuff, double x, double y, double width, double time) {
  constexpr double kLower = 4.4, kEdge = 1, kShadow = 2;
  if (y < cut(stuff, x, width, time) + kEdge) return kFoam;
  const double lower = cut(stuff, x + width / 2, width, -time) + kLower;
  return y < lower ? 0.75 : y < lower + kEdge ? kFoam : y < lower + kShadow ? 0.25 : kBody;
}
// Cut into wood: ink along the waves, and fewer lines the deeper it lies.
double engraved(double deep) {
  if (deep < 1) return 0;
  if (deep < 2.6) return kFoam;
  return (deep > 4 && deep < 5) || (deep > 8 && deep < 9) ? 0.25 : kBody;
}
// Embroidered: rows of stitches.
double stitched(double x, double deep) {
  const bool thread = std::remainder(x, 8) > -2.4;
  if (deep < 1.4) return kFoam;
  if (deep > 3 && deep < 4) return thread ? 0.75 : kBody;
  return deep > 6 && deep < 7 && !thread ? 0.75 : kBody;
}

Figure surface(Style style, const Stuff& stuff, int width, int height, double time) {
  const bool papery = style == ORVO && !stuff.jagged;
  auto depth = [=, &stuff](double x, double y) {
    return y - (papery ? cut(stuff, x, width, time) : crest(stuff, x, width, time));
  };
  auto tone = [=, &stuff](double x, double y) {
    const double deep = depth(x, y);
    if (stuff.jagged) return deep < 1.4 ? 0 : deep < 2.8 || on_bubble(x, y, time) ? 0.75 : kBody;
    if (papery) return papered(stuff, x, y, width, time);
    if (style == TESK) return engraved(deep);
    if (style == PELK) return stitched(x, deep);
    return deep < 1.4 ? kFoam : deep < (stuff.thick ? 4 : 2.6) ? 0.75 : kBody;
  };
  Figure f;
  f.fill(stuff.colours[style], width, height);
  style == KAVRA ? f.texture(tone) : f.paint(tone);
  f.opacity([=, &stuff](double x, double y) {
    const double deep = depth(x, y);
    return deep < 0 ? 0 : deep < (style == TESK ? 2.6 : 1.4) ? 1 : stuff.opacity;
  });
  return f.runs_on();
}

Drawing waves(const Stuff& stuff, int width, int height = kTile) {
  return [&stuff, width, height](Style style, int frame) {
    return surface(style, stuff, width, height, way(style, frame));
  };
}

Frame tile(int width, int frames = kFrames, int height = kTile) {
  return {.width = width, .height = height, .yorigin = kTop, .frames = frames, .box = kNoBox};
}

// What is thick grows dark with its depth: each row is as high as a cell when it is stretched.
Entries body(const char* name, const Stuff& stuff) {
  return one_sheet(name, {.width = kTile, .height = kTile, .box = kNoBox},
                   [&stuff](Style style, int) {
                     Figure f;
                     f.fill(stuff.colours[style], kTile, kTile).opacity(stuff.opacity);
                     if (stuff.thick)
                       f.texture([](double, double y) { return std::max(0.25, kBody - 0.08 * y); });
                     else
                       f.tone(kBody);
                     return f.runs_on();
                   });
}

// Plates that have cooled, each with a hot rim below.
Figure crust(Style style, int) {
  constexpr double kPlates[][3] = {{16, 6, 9}, {47, 13, 6}, {74, 5, 5}, {101, 11, 11}};
  Figure f;
  for (auto [x, y, reach] : kPlates) {
    auto plate = [&](double down, double tone) {
      f.polygon(kLava.colours[style],
                {{x - reach, y + 0.4 + down},
                 {x - reach * 0.5, y - 2 + down},
                 {x + reach * 0.6, y - 1.7 + down},
                 {x + reach, y + 0.8 + down},
                 {x + reach * 0.3, y + 2 + down},
                 {x - reach * 0.6, y + 1.8 + down}},
                0.4)
          .tone(tone)
          .bare();
    };
    plate(1.2, 0.75);
    plate(0, 0.2);
  }
  return f;
}

// Bubbles that rise through the brew.
Figure brew(Style style, int frame) {
  Figure f;
  f.fill(kPoison.colours[style], kBrewTileWide, kBrewTileHigh).tone(kBody).opacity(kPoison.opacity);
  for (int i = 0; i < 3; ++i) {
    double up = std::fmod(i * 17 + frame * double(kBrewTileHigh) / kSmoothFrames, kBrewTileHigh);
    double x = 4 + i * 6.5, y = kBrewTileHigh - up, radius = 1.2 + 0.5 * i;
    for (double again : {0.0, double(kBrewTileHigh)})  // the tile above goes on
      f.circle(kPoison.colours[style], x, y - again, radius).bare().tone(0.75);
  }
  return f.runs_on();
}

const Pictures pictures = {
    in_styles({ORVO, TESK, PELK}, "lava", tile(kWide), waves(kLava, kWide)),
    in_style(KAVRA, "spr_KAVRA_lava", tile(kVeryWide, kSmoothFrames), waves(kLava, kVeryWide)),
    in_styles({ORVO, TESK, PELK}, "lava_purple", tile(kWide), waves(kPoison, kWide)),
    in_style(KAVRA, "spr_KAVRA_pocion", tile(kVeryWide, kSmoothFrames, kBrewHigh),
             waves(kPoison, kVeryWide, kBrewHigh)),
    in_styles({ORVO, TESK, PELK}, "water", tile(kWide), waves(kWater, kWide)),
    in_style(KAVRA, "spr_KAVRA_water", tile(kVeryWide, kSmoothFrames), waves(kWater, kVeryWide)),
    in_styles({ORVO, TESK, PELK}, "water_b", tile(kWide), waves(kSea, kWide)),

    body("spr_lava_fill", kLava),
    one_sheet("spr_lava_crust", {.width = 120, .height = 18, .box = kNoBox}, crust),
    body("spr_lava_purple_fill", kPoison),
    body("spr_water_fill", kWater),
    body("spr_water_b_fill", kSea),
    in_style(
        KAVRA, "spr_KAVRA_pocion_down",
        {.width = kBrewTileWide, .height = kBrewTileHigh, .frames = kSmoothFrames, .box = kNoBox},
        brew),
};

}  // namespace
}  // namespace art
