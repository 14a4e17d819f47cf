#include <algorithm>
#include <cmath>
#include <numbers>

#include "art/backdrops/paint.h"
#include "art/backdrops/scene.h"

// Where a sea dried up: its boats and the bones of its greatest beast lie between the dunes, and a
// caravan passes by in the late light.
namespace art {
namespace {

constexpr Material kMesas{{0xa88cb0, 0xb99bb6, 0xcdb0bf, 0xe2c8c8, 0xf2dcd0}};
constexpr Material kFarDunes{{0xc4a0b0, 0xd4b0b6, 0xe8c8ba, 0xf6dcc2, 0xfdecd2}};
constexpr Material kDunes{{0xb890a4, 0xcaa2aa, 0xe4bfae, 0xf4d4b4, 0xfce6c4}};
constexpr Material kNearDunes{{0xa98098, 0xbd939f, 0xdcb2a4, 0xf0caa8, 0xfae0bc}};
constexpr Material kBones{{0xc8a8b0, 0xd8bcba, 0xe8d4ca, 0xf2e2d4, 0xfaf0e2}};
constexpr Material kHull{{0x8f6f86, 0xa5838f, 0xc09c9a, 0xd9b8a6, 0xeed4b8}};
constexpr Material kSun{{0xfde6c0, 0xfeedcd, 0xfff3da, 0xfff8e6, 0xfffdf4}};

const Colours kSky = {0x2f7cc4, 0x3885ca, 0x4290d0, 0x4c9ad6, 0x58a5da, 0x66b1de,
                      0x7cc0e2, 0xa2d3e2, 0xd2e5d8, 0xf8e6c4, 0xfdd2a2};

const Colours kNightSky = {0x0a0a30, 0x0f1040, 0x161a52, 0x202664, 0x2f3576,
                           0x464a8a, 0x66649e, 0x8c82b0, 0xb8a4c0};
constexpr Material kMoon{{0xb0a0c8, 0xc8bcd8, 0xe0d8e6, 0xf4eef0, 0xfffaf0}};
constexpr Material kTent{{0x3c2c58, 0x54406c, 0x785a7c, 0xa47c88, 0xd0a490}};
constexpr Material kFire{{0xa04828, 0xd06c30, 0xf09040, 0xffb858, 0xffe49c}};

constexpr double kTurn = 2 * std::numbers::pi;
constexpr double kSunX = 92, kSunY = 278;

Figure afternoon() {
  const Noise wisps(12, 190, 13, 4);
  auto glow = [=](double x, double y) {
    double wisp = smooth_step(0.5, 0.8, wisps(x, y + 14 * std::sin(x / backdrop_width() * kTurn)));
    return 2.0 * std::exp(-std::hypot(across(x, kSunX) / 1.4, y - kSunY) / 44) + 2.6 * wisp;
  };
  Figure f = sky(kSky, 350, glow);
  return f.ellipse(kSun, kSunX, kSunY, 17, 17).bare().tone(1);
}

// Table mountains: cliffs in layers above their own rubble.
Figure mesas() {
  struct Table {
    double left, right, top;
  };
  constexpr Table kTables[] = {{-30, 34, 296},  {34, 66, 310},   {226, 330, 286}, {330, 352, 304},
                               {470, 500, 306}, {560, 640, 292}, {640, 690, 308}, {738, 802, 296}};
  constexpr double kFoot = 342, kCliff = 5, kRubble = 0.8;  // how steep they are
  const Noise edge(4, 14, 14, 3), columns(6, 7, 200, 2);
  std::vector<Point> tops;
  for (int x = 0; x < backdrop_width(); ++x) {
    double y = kFoot;
    for (const Table& table : kTables) {
      double out = std::max({table.left - x, x - table.right, 0.0}) + 4 * edge(x, table.top);
      y = std::min(y, table.top + out * kCliff - std::max(0.0, out - 5) * (kCliff - kRubble));
    }
    tops.push_back({double(x), y});
  }
  Figure f;
  return f.land(kMesas, tops, kBackdropHeight).paint([=](double x, double y) {
    // A pale cap of hard stone, clefts below it. The sides join, so x may lie beyond them.
    const double within = std::fmod(x + double(tops.size()), double(tops.size()));
    double depth = y - tops[static_cast<std::size_t>(within)].y;
    double cleft = smooth_step(0.5, 0.42, columns(x, 0)) * smooth_step(4, 12, depth);
    double tone = (depth < 5 + 4 * edge(x, 0) ? 0.6 : 0.42) - 0.24 * cleft;
    tone += 0.2 * (edge(x, y) - 0.5);
    return std::lerp(tone, 0.75, smooth_step(kFoot - 34, kFoot + 10, y));
  });
}

// It lies on its belly: the spine on top, the ribs down into the sand, the skull at the left.
Figure bones(double x, double y) {
  constexpr int kRibs = 9;
  Figure f;
  for (bool far : {true, false})
    for (int i = 0; i < kRibs; ++i) {
      double way = i / (kRibs - 1.0), high = 36 - 24 * way * way, at = x - 26 + i * 10.5;
      double out = far ? 5 : -7;
      f.curve(kBones, {at, y - high}, {at + out * 1.9, y - high * 0.8}, {at + out, y + 4}, 1.1,
              0.6);
      f.tone(far ? 0.25 : 0.5).bare();
    }
  f.path(kBones,
         {{x - 34, y - 33},
          {x - 12, y - 36},
          {x + 14, y - 31},
          {x + 42, y - 19},
          {x + 66, y - 8},
          {x + 90, y - 2}},
         2, 0.8);
  // The skull: a high brow, a long beak, the jaw below it.
  f.curve(kBones, {x - 38, y - 10}, {x - 56, y - 2}, {x - 84, y + 3}, 1.6, 0.9);
  f.curve(kBones, {x - 42, y - 26}, {x - 58, y - 22}, {x - 86, y - 1}, 7, 1);
  f.ellipse(kBones, x - 39, y - 27, 8, 9);
  f.soft();
  return f.ellipse(kMesas, x - 43, y - 22, 2.6, 3.2, 20).tone(0).bare();
}

Figure boat(double x, double y) {
  Figure f;
  f.limb(kHull, x - 1, y - 8, x + 13, y - 42, 0.8, 0.5).tone(0.25);
  f.limb(kHull, x - 4, y - 28, x + 21, y - 22, 0.6).tone(0.25);
  f.polygon(
       kBones,
       {{x + 12, y - 40}, {x + 25, y - 38}, {x + 19, y - 35}, {x + 26, y - 32}, {x + 10, y - 34}})
      .tone(0.5);
  f.polygon(kHull,
            {{x - 27, y - 19},
             {x - 16, y - 11},
             {x + 12, y - 5},
             {x + 27, y - 7},
             {x + 20, y + 6},
             {x - 16, y + 6}},
            0.5);
  return f.limb(kHull, x - 22, y - 11, x + 21, y - 1, 0.4).tone(0).bare();
}

// Beasts with packs behind somebody with a staff; x is the leader.
Figure caravan(const Line& sand, double x) {
  Figure f;
  auto limb = [&f](double x1, double y1, double x2, double y2, double from, double to) {
    f.limb(kHull, x1, y1, x2, y2, from, to).tone(0).bare();
  };
  for (int i = 1; i <= 4; ++i) {
    const double at = x - 2 - 17 * i, y = sand(at);
    for (double leg : {-3.0, -1.5, 1.5, 3.0}) limb(at + leg, y - 4, at + leg, y + 1, 0.45, 0.45);
    f.ellipse(kHull, at, y - 6, 4.6, 2.6).tone(0).bare();
    limb(at + 4, y - 7, at + 7, y - 11, 0.8, 0.8);
    limb(at + 7, y - 11, at + 8.5, y - 10.6, 0.9, 0.9);
    f.box(kHull, at - 3, y - 11, 5, 4, 0.8).tone(0.5).bare();
  }
  const double y = sand(x);
  limb(x, y - 1.2, x, y - 6, 1.8, 1);
  limb(x, y - 7, x + 0.8, y - 7.6, 1.3, 1);
  limb(x + 3.5, y, x + 3, y - 10, 0.4, 0.4);
  return f;
}

Relief dune(double foot, unsigned seed) {
  return {.foot = foot, .bend = 1.5, .sway = 5, .lean = 0.9, .haze = 30, .seed = seed};
}

const std::vector<Crest> kFarCrests = {{60, 322, 170, 120},
                                       {250, 314, 200, 140},
                                       {430, 322, 130, 110},
                                       {590, 314, 170, 150},
                                       {730, 326, 100, 100}};
const Relief kFarSand = dune(352, 3);

Figure far_sand() { return relief(kFarDunes, kFarCrests, kFarSand); }
Figure far_dunes() { return caravan(skyline(kFarCrests, kFarSand), 572).add(far_sand()); }

Figure middle_dunes() {
  Figure f = bones(300, 352);
  return f.add(relief(kDunes, {{150, 338, 200, 150}, {420, 334, 190, 160}, {640, 340, 190, 140}},
                      dune(384, 5)));
}

Figure near_dunes() {
  Figure f = boat(196, 384);
  return f.add(relief(kNearDunes, {{60, 368, 220, 170}, {320, 374, 240, 150}, {560, 364, 240, 200}},
                      dune(432, 7)));
}

const std::vector<Layer> kDay = {
    {afternoon}, {mesas, 270}, {far_dunes, 290}, {middle_dunes, 300}, {near_dunes, 320}};

// The moon rises, the caravan has made its camp beside the bones.
Figure moonrise() {
  constexpr Point kMoonAt = {300, 286};
  constexpr double kRadius = 44;
  constexpr double kSeas[][3] = {{-16, -14, 13}, {-4, -20, 9}, {12, -8, 11}, {20, -22, 6},
                                 {-24, 4, 7},    {2, 6, 9},    {24, 8, 5},   {-10, -30, 4}};
  Figure f = sky(kNightSky, 350, [=](double x, double y) {
    return 3.2 * std::exp(-std::hypot(across(x, kMoonAt.x), y - kMoonAt.y) / 70);
  });
  f.add(stars(kStar, 260, 320, 8));
  f.circle(kMoon, kMoonAt.x, kMoonAt.y, kRadius).bare().paint([=](double x, double y) {
    double tone = 0.95 - 0.15 * (x - kMoonAt.x) / kRadius;
    for (auto [sx, sy, r] : kSeas)
      tone -= 0.16 * smooth_step(r, r - 3, std::hypot(x - kMoonAt.x - sx, y - kMoonAt.y - sy));
    return tone;
  });
  return f;
}

Figure tent(double x, double y, double size) {
  Figure f;
  f.polygon(kTent, {{x - size, y}, {x, y - size * 0.95}, {x + size, y}}, 0.5);
  return f.polygon(kFire, {{x - size * 0.22, y}, {x, y - size * 0.62}, {x + size * 0.22, y}})
      .bare()
      .tone(0.75);
}

Figure camp() {
  Figure f = by_night({middle_dunes}).drawing();
  f.add(glow(kFire, 150, 346, 64, 0.55));
  f.add(tent(124, 349, 13)).add(tent(182, 352, 11));
  f.polygon(kFire, {{146, 350}, {147, 344}, {150, 338}, {152, 343}, {154, 350}}, 0.6)
      .bare()
      .tone(1);
  return f;
}

const std::vector<Layer> kNight = {
    {moonrise}, by_night(kDay[1]), by_night({far_sand}), {camp}, by_night(kDay[4])};

constexpr Air kDayAir{0xf0f0ff, 0.38}, kNightAir{0x0c0c68, 0.3};

const Pictures pictures = {
    as_layers("desert", through(kDayAir, kDay)),
    as_one("desert_night", through(kNightAir, aglow(0x883c78, kNight))),
};

}  // namespace
}  // namespace art
