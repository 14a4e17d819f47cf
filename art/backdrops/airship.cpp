#include <cmath>
#include <numbers>

#include "art/backdrops/paint.h"
#include "art/backdrops/scene.h"

// A fleet on its way over a sea of clouds, with a storm ahead that finds it by night.
namespace art {
namespace {

constexpr Material kHeap{{0x6a78a0, 0x8890b0, 0xaeb0c4, 0xdcd2cc, 0xfcf0d4}};
constexpr Material kFront{{0x5c6a98, 0x7480a8, 0x929ab8, 0xb8b8c8, 0xe8dccc}};
constexpr Material kBalloon{{0x6a6888, 0x86809a, 0xa89cac, 0xccbcb8, 0xecdcc8}};
constexpr Material kHull{{0x585a80, 0x6c6c8e, 0x868299, 0xa69ea8, 0xc8bcb8}};
constexpr Material kLamp{{0xc08040, 0xe0a050, 0xf4c470, 0xfce4a0, 0xfff8d8}};

constexpr Material kStripes[] = {{{0x6e7090, 0x888aa2, 0xa6a8b6, 0xc8c8c8, 0xe6e2d2}},
                                 {{0x7a6480, 0x9a7c8e, 0xb8989e, 0xd4b8b0, 0xeed6c4}},
                                 {{0x587c90, 0x7294a0, 0x92aeb0, 0xb4c8c0, 0xd6e0ce}}};
constexpr Material kBolt{{0x8890d0, 0xa8b4e8, 0xc8d4f8, 0xe4ecff, 0xffffff}};
constexpr Material kBird{{0x5c6a98, 0x6c7aa4, 0x808eb2, 0x98a4c0, 0xb4bcd0}};

// In one piece, 2 wide, around its balloon's middle.
Figure ship(const Material& stripe) {
  constexpr double kLong = 1.05, kHigh = 0.36;
  Figure f;
  f.polygon(stripe, {{-0.8, -0.1}, {-1.28, -0.42}, {-1.16, 0}, {-1.28, 0.3}, {-0.8, 0.06}}, 0.03);
  f.ellipse(kBalloon, 0, 0, kLong, kHigh);
  for (double at : {-0.56, 0.0, 0.56}) {  // strips of other cloth
    auto rim = [&](double x) { return kHigh * std::sqrt(1 - x * x / kLong / kLong) - 0.01; };
    double to = at + 0.2;
    f.polygon(stripe, {{at, -rim(at)},
                       {to, -rim(to)},
                       {to * 1.16, 0},
                       {to, rim(to)},
                       {at, rim(at)},
                       {at * 1.16, 0}})
        .soft();
  }
  for (double at : {-0.5, -0.16, 0.18, 0.5}) f.limb(kHull, at * 1.25, 0.26, at, 0.62, 0.01).bare();
  f.polygon(kHull,
            {{-0.62, 0.52},
             {-0.5, 0.6},
             {0.44, 0.6},
             {0.78, 0.5},
             {0.56, 0.8},
             {0.4, 0.86},
             {-0.44, 0.86},
             {-0.58, 0.76}},
            0.02);
  f.box(kHull, -0.56, 0.44, 0.3, 0.18, 0.02);
  return f.polygon(stripe, {{-0.62, 0.62}, {-0.98, 0.5}, {-0.94, 0.8}, {-0.6, 0.76}}, 0.01);
}

struct Sail {
  double x, y, size;
};
constexpr Sail kFleet[] = {{292, 270, 44}, {88, 296, 20},  {516, 250, 27}, {650, 300, 15},
                           {420, 120, 32}, {60, 70, 18},   {230, 170, 12}, {820, 292, 17},
                           {934, 262, 38}, {1060, 150, 24}};

Figure fleet() {
  Figure f;
  int i = 0;
  for (auto [x, y, size] : kFleet)
    if (fits(x)) f.add(ship(kStripes[i++ % 3]).scale(size, size, 0, 0), x, y);
  return f;
}

Figure lamps() {
  Figure f;
  for (auto [x, y, size] : kFleet) {
    if (!fits(x)) continue;
    const double wide = size > 25 ? 2 : 1;
    for (double at : {-0.34, -0.1, 0.14, 0.38})
      f.dot(kLamp, 3, std::round(x + at * size), std::round(y + 0.7 * size), wide, wide);
  }
  return f;
}

struct Heap {
  double x, y, width, height;
};
Figure heaps(Style style, const Material& material, std::initializer_list<Heap> all,
             unsigned seed) {
  Figure f;
  for (auto [x, y, width, height] : all)
    f.add(cumulus(style, material, x, y, width, height, ++seed));
  return f;
}

Figure towers(Style style) {
  return heaps(style, kHeap,
               {{634, 268, 90, 56},
                {600, 308, 150, 64},
                {660, 338, 190, 70},
                {590, 392, 290, 88},
                {168, 312, 84, 52},
                {140, 350, 130, 60},
                {180, 392, 220, 70},
                {390, 392, 180, 64},
                {850, 330, 110, 54},
                {830, 392, 240, 74},
                {1050, 300, 100, 60},
                {1030, 348, 170, 70},
                {1020, 392, 260, 80}},
               3);
}

Figure sea(Style style) {
  return heaps(style, kFront,
               {{130, 410, 240, 52},
                {350, 412, 220, 46},
                {560, 408, 230, 50},
                {745, 412, 190, 48},
                {900, 410, 240, 52},
                {1070, 412, 220, 48},
                {40, 440, 260, 50},
                {250, 442, 240, 44},
                {450, 440, 250, 48},
                {660, 442, 260, 50},
                {850, 440, 250, 50},
                {1030, 442, 260, 46}},
               30);
}

Figure birds(double x, double y) {
  Figure f;
  for (int i = -3; i <= 3; ++i) {
    double at = x - std::abs(i) * 9, high = y + i * 5;
    f.path(kBird, {{at - 3, high - 1.5}, {at, high}, {at + 3, high - 1.5}}, 0.5).tone(0.25).bare();
  }
  return f;
}

Figure day(Style style, int) {
  Figure f = sky(style,
                 {0x3c6a9c, 0x4878a4, 0x5486ac, 0x6495b2, 0x74a4b8, 0x86b1ba, 0x98bebc, 0xacc9bb,
                  0xc0d4ba, 0xd2dcba, 0xe4e4ba, 0xeee8bf, 0xf8ecc4},
                 380);
  f.add(towers(style)).add(fleet()).add(lamps()).add(birds(392, 232));
  return f.add(sea(style));
}

// Lightning: dark, struck, and lit from within for a while after. Kavra's storm has a gap instead.
enum Moment { dark, struck, aglow, moonlit };
struct Light {
  Colours air;
  std::uint32_t clouds, ships;  // the brightest that they get
};
const Light kLights[] = {
    {{0x0e1226, 0x131a32, 0x1a243e, 0x22304c, 0x2c3c58, 0x364864, 0x40546e}, 0x5a6c90, 0x4a5878},
    {{0x2a3058, 0x363e68, 0x444e7a, 0x545f8c, 0x66729c, 0x7a86ac, 0x909cbc}, 0xb4c0e4, 0x505c84},
    {{0x161c38, 0x1e2846, 0x283454, 0x344262, 0x425270, 0x50627e, 0x5e728c}, 0x8496ba, 0x54648a},
    {{0x10162e, 0x18223e, 0x223050, 0x2e4064, 0x3e5478, 0x50688c, 0x647c9c}, 0x98aed0, 0x54668e}};

Figure bolt(double x) {
  Figure f = glow(kBolt, x, 300, 130, 0.5);
  for (const auto& [joints, thick] :
       {std::pair<std::vector<Point>, double>{
            {{16, 214}, {8, 244}, {20, 262}, {-2, 290}, {8, 312}, {-12, 340}, {-6, 372}}, 1.7},
        {{{-2, 290}, {-20, 306}, {-24, 324}, {-40, 338}}, 1},
        {{{20, 262}, {40, 278}, {44, 296}}, 0.9}}) {
    Figure branch;
    f.add(branch.path(kBolt, joints, thick, 0.4).tone(1).bare(), x);
  }
  return f;
}

Figure moon(double x, double y) {
  Figure f = glow(kBolt, x, y, 120, 0.5);
  f.circle(kBolt, x, y, 34).tone(0.7).bare();
  for (auto [dx, dy, r] : {std::array{-14.0, -10.0, 8.0}, {12, 6, 10}, {-8, 16, 5}, {17, -14, 4}})
    f.circle(kBolt, x + dx, y + dy, r).tone(0.6).bare();
  return f;
}

Figure storm(Style style, Moment moment) {
  const Light& light = kLights[moment];
  auto lit = [](const Figure& figure, std::uint32_t bright) {
    return relit(figure, 0x0c1024, bright, 0.1, 1.4);
  };
  Figure f = sky(style, light.air, 380);
  if (moment == struck) f.add(bolt(230));
  if (moment == moonlit) f.add(moon(kFleet[0].x + 22, kFleet[0].y - 8));
  f.add(lit(towers(style), light.clouds));
  if (moment == aglow) f.add(glow(kBolt, 190, 330, 90, 0.3)).add(glow(kBolt, 610, 330, 100, 0.3));
  return f.add(lit(fleet(), light.ships)).add(lamps()).add(lit(sea(style), light.clouds));
}

Layer lightning() {
  return {[](Style style, int frame) { return storm(style, static_cast<Moment>(frame)); }};
}

constexpr Air kDayAir{0xe8ecff, 0.35, 0xd4e0f8}, kNightAir{0x0c1464, 0.35, 0x6070a0};

const Pictures pictures = {
    as_one(TESK, "airship_night", through(kNightAir, {lightning()}), 3),
    as_one(PELK, "airship", through(kDayAir, {{day}})),
    as_one(PELK, "airship_night", through(kNightAir, {lightning()}), 3),
    as_one(KAVRA, "airship_night",
           through(kNightAir, {{[](Style style, int) { return storm(style, moonlit); }}})),
};

}  // namespace
}  // namespace art
