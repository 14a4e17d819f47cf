#include <cmath>

#include "art/backdrops/paint.h"
#include "art/backdrops/scene.h"

// A fleet on its way over a sea of clouds, by moonlight.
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
Figure heaps(const Material& material, std::initializer_list<Heap> all, unsigned seed) {
  Figure f;
  for (auto [x, y, width, height] : all) f.add(cumulus(material, x, y, width, height, ++seed));
  return f;
}

Figure towers() {
  return heaps(kHeap,
               {{634, 270, 90, 56},
                {600, 308, 150, 64},
                {628, 338, 190, 70},
                {610, 392, 290, 104},
                {166, 312, 84, 52},
                {148, 350, 130, 70},
                {180, 392, 220, 70},
                {390, 394, 180, 64},
                {844, 330, 110, 54},
                {830, 392, 240, 82},
                {1050, 300, 100, 60},
                {1030, 348, 170, 70},
                {1020, 392, 260, 80}},
               3);
}

Figure sea() {
  return heaps(kFront,
               {{130, 410, 256, 52},
                {346, 412, 220, 46},
                {560, 408, 230, 50},
                {745, 412, 190, 48},
                {900, 410, 240, 52},
                {1070, 412, 220, 48},
                {40, 440, 260, 50},
                {250, 442, 232, 44},
                {450, 440, 250, 48},
                {660, 442, 260, 56},
                {850, 440, 250, 50},
                {1030, 442, 260, 54},
                {150, 470, 260, 66},
                {350, 470, 260, 66},
                {550, 472, 260, 70},
                {750, 470, 260, 66},
                {950, 470, 260, 66},
                {1110, 470, 260, 66}},
               30);
}

Figure moon(double x, double y) {
  Figure f = glow(kBolt, x, y, 120, 0.5);
  f.circle(kBolt, x, y, 34).tone(0.7).bare();
  for (auto [dx, dy, r] : {std::array{-14.0, -10.0, 8.0}, {12, 6, 10}, {-8, 16, 5}, {17, -14, 4}})
    f.circle(kBolt, x + dx, y + dy, r).tone(0.6).bare();
  return f;
}

Figure fleet_by_night() {
  constexpr std::uint32_t kClouds = 0x98aed0, kShips = 0x54668e;  // the brightest that they get
  auto lit = [](const Figure& figure, std::uint32_t bright) {
    return relit(figure, 0x0c1024, bright, 0.1, 1.4);
  };
  Figure f = sky({0x10162e, 0x18223e, 0x223050, 0x2e4064, 0x3e5478, 0x50688c, 0x647c9c}, 380);
  f.add(moon(kFleet[0].x + 22, kFleet[0].y - 8)).add(lit(towers(), kClouds));
  return f.add(lit(fleet(), kShips)).add(lamps()).add(lit(sea(), kClouds));
}

constexpr Air kNightAir{0x0c1464, 0.35};

const Pictures pictures = {
    as_one("airship_night", through(kNightAir, {{fleet_by_night}})),
};

}  // namespace
}  // namespace art
