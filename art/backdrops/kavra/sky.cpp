#include <algorithm>
#include <cmath>
#include <numbers>

#include "art/backdrops/paint.h"
#include "art/backdrops/scene.h"

// So high up that the moon looks near at noon: islands that float above a sea of cloud, streams
// that fall from them into nothing, and great beasts that graze on the wind.
namespace art {
namespace {

constexpr Material kMoon{{0x6fa4e4, 0x84b4ea, 0x9cc6f0, 0xb6d8f5, 0xd2e9fa}};
constexpr Material kBeast{{0x6c9fdc, 0x80b0e4, 0x97c1eb, 0xb2d4f2, 0xd4e9f9}};
constexpr Material kFarCloud{{0x9fc4ee, 0xb6d4f3, 0xcde3f7, 0xe2f0fa, 0xf4fafd}};
constexpr Material kHeap{{0xa6b8e4, 0xbfcdee, 0xd8e2f6, 0xeef4fb, 0xffffff}};
constexpr Material kFarRock{{0x80b4e8, 0x8cbcec, 0x9cc8f0, 0xaed4f4, 0xc0def7}};
constexpr Material kFarMeadow{{0x84c0e4, 0x92cae8, 0xa4d6ec, 0xb8e2f0, 0xcaecf5}};
constexpr Material kFall{{0xa8d4f0, 0xc0e2f6, 0xd8eefa, 0xecf8fd, 0xffffff}};

const Colours kSky = {0x1d3fa8, 0x2450b4, 0x2c62c2, 0x3876d0, 0x478adc,
                      0x5c9fe6, 0x7ab6ee, 0x9dccf4, 0xc2e2f8, 0xe2f3fb};
const Colours kNightSky = {0x070a2c, 0x0a0f38, 0x0f1746, 0x152154, 0x1e2e64,
                           0x2a3e76, 0x3a5288, 0x4f6c9c, 0x6a8ab0};
constexpr Material kPearl{{0x8ca4d0, 0xa8bcdc, 0xc8d8ea, 0xe6eef6, 0xfdfdf8}};
constexpr Material kFarSilver{{0x2c3f74, 0x344a80, 0x3e568c, 0x4a6498, 0x5c78a8}};
constexpr Material kSilver{{0x263666, 0x304476, 0x405888, 0x57729e, 0x7c98bc}};
constexpr Material kGlimmer{{0x2a5a8c, 0x346f9c, 0x4488ac, 0x60a8be, 0x94d0d4}};

constexpr Point kMoonAt = {330, 262};
constexpr double kDome = 0.13;  // an island's height in the middle, of its width

Figure beast(double x, double y, double size) {
  auto at = [=](double dx, double dy) { return Point{x + dx * size, y + dy * size}; };
  Figure f;
  f.curve(kBeast, at(-0.2, 0.02), at(-0.5, 0.08), at(-0.86, -0.14), size * 0.1, size * 0.03);
  f.polygon(kBeast, {at(-0.84, -0.12), at(-1.1, -0.3), at(-0.94, -0.14), at(-1.12, -0.02)},
            size * 0.015)
      .soft();
  f.ellipse(kBeast, x, y, size * 0.42, size * 0.17).soft();
  f.curve(kBeast, at(0.2, 0), at(0.5, 0.02), at(0.68, 0.1), size * 0.14, size * 0.03).soft();
  f.polygon(kBeast, {at(0.08, 0.08), at(-0.12, 0.42), at(-0.04, 0.1)}, size * 0.02);
  return f.dot(kBeast, 0, x + size * 0.36, y + size * 0.02, 1, 1);
}

Figure heaps(const Material& material, double y, double low, double high, double apart,
             unsigned seed) {
  Scatter some(seed);
  Figure f;
  for (double x = 0; x < backdrop_width(); x += some(0.6, 1.3) * apart)
    f.add(cumulus(material, x, y, some(1.4, 2.4) * apart, some(low, high), ++seed));
  // Their feet are lost in mist.
  const Noise mist(seed, 50, 16, 3);
  f.block(material, 0, y - low, backdrop_width(), kBackdropHeight - y + low).bare().tone(0.75);
  return f.opacity([=](double px, double py) {
    return smooth_step(y - low, y, py + 14 * (mist(px, py) - 0.5));
  });
}

Figure moon() {
  Figure f;
  return f.circle(kMoon, kMoonAt.x, kMoonAt.y, 30).bare().paint([](double x, double y) {
    x -= kMoonAt.x, y -= kMoonAt.y;
    bool crater = std::hypot(x - 10, y + 10) < 7 || std::hypot(x + 8, y - 10) < 5 ||
                  std::hypot(x - 14, y - 12) < 3.5;
    return (std::hypot(x - 6, y - 4) < 27 ? 0.55 : 0.85) - 0.25 * crater;
  });
}

struct Island {
  double x, y, width, depth;
  int trees;
  double fall;  // where its stream leaves it, -0.5 to 0.5 of the width
};

Figure island(const Island& is, unsigned seed) {
  constexpr int kTeeth = 11;
  Scatter some(seed);
  const double left = is.x - is.width / 2;
  // Domed: a flat top would be taken for a floor.
  auto top = [&](double way) { return is.y - kDome * is.width * std::sin(way * std::numbers::pi); };
  std::vector<Point> rock = {{left, is.y}};
  for (int i = 1; i < kTeeth; ++i) {
    double way = 2.0 * i / kTeeth - 1;
    rock.push_back({left + is.width * (i + some(-0.3, 0.3)) / kTeeth,
                    is.y + is.depth * (1 - std::pow(std::abs(way), 1.3)) *
                               (i % 2 ? some(0.8, 1.05) : some(0.45, 0.7))});
  }
  rock.push_back({left + is.width, is.y});
  const Noise cracks(seed, 9, 26, 2);
  Figure f;
  const double fall = is.x + is.fall * is.width, drop = is.depth * 2.2;
  f.polygon(kFarRock, rock, 0.6).texture([=](double x, double y) {
    double side = (x - is.x) / is.width, down = (y - is.y) / is.depth;
    return 0.7 - 0.7 * side - 0.35 * down + 0.8 * (cracks(x + y * 0.3, y) - 0.5);
  });
  for (int i = 0; i < is.trees; ++i) {
    const double way = some(0.12, 0.88);
    f.add(round_tree(kFarMeadow, kFarRock, left + way * is.width, top(way) + 3, some(9, 17)));
  }
  std::vector<Point> grass = {{left - 2, is.y + 1}};
  for (int i = 0; i <= 10; ++i) grass.push_back({left + is.width * i / 10, top(i / 10.0)});
  grass.push_back({left + is.width + 2, is.y + 1});
  for (int i = 10; i >= 0; --i)
    grass.push_back({left + is.width * i / 10, is.y + (i % 2 ? 6.5 : 3)});
  f.polygon(kFarMeadow, grass, 0.5).texture([=](double x, double y) {
    return 0.72 - 0.5 * (x - is.x) / is.width - 0.07 * (y - is.y) +
           0.8 * (cracks(y * 9, x * 4) - 0.5);
  });
  f.block(kFall, fall - 3, is.y + 1, 8, drop).bare().paint([=](double x, double y) {
    return std::fmod(std::floor(x * 1.7) * 7 + y, 11) < 4 ? 0.75 : 1.0;
  });
  return f.opacity([=](double x, double y) {
    double way = (y - is.y) / drop, wide = 1.4 + 2 * way;
    return 0.9 * smooth_step(wide + 0.5, wide - 0.5, std::abs(x - fall)) *
           smooth_step(1, 0.25, way);
  });
}

// Far off, pale and at rest: or they are taken for a way.
const Island kIslands[] = {
    {96, 322, 126, 58, 6, 0.22}, {566, 300, 146, 66, 7, -0.25}, {980, 318, 120, 56, 5, 0.3}};

Figure islands() {
  constexpr std::uint32_t kHaze = 0xa6d6f6;
  Figure f;
  unsigned seed = 4;
  for (const Island& is : kIslands)
    if (fits(is.x)) f.add(island(is, ++seed));
  return f.repaint([](const Material& material) { return mixed(material, kHaze, 0.5); });
}

Figure far_heaps() { return heaps(kFarCloud, 392, 14, 34, 60, 3); }

Figure heaven() { return sky(kSky, 392); }

// What the game lets pass slowly before it.
Figure far_off() {
  constexpr std::uint32_t kBrightAir = 0xb8e2fa;
  Figure f;
  f.add(moon()).add(beast(150, 276, 44)).add(beast(196, 296, 20));
  f.add(islands()).add(far_heaps());
  return f.repaint([](const Material& material) { return mixed(material, kBrightAir, 0.55); });
}

Figure middle_heaps() { return heaps(kFarCloud, 410, 16, 36, 70, 31); }
Figure high_clouds() {
  Figure f;
  unsigned seed = 40;
  for (auto [x, y, width] : {std::array{60.0, 214.0, 130.0},
                             {210, 66, 90},
                             {450, 190, 150},
                             {600, 100, 120},
                             {840, 180, 130},
                             {1010, 90, 140}})
    f.add(cumulus(kFarCloud, x, y, width, width * 0.32, ++seed));
  return f;
}
// Thin ones, drawn out by the wind.
Figure wisps() {
  Scatter some(17);
  Figure f;
  for (double x = 30; x < backdrop_width() - 150; x += some(150, 230)) {
    const double y = some(120, 330), length = some(90, 150);
    f.curve(kFarCloud, {x, y}, {x + length * 0.4, y - some(4, 10)}, {x + length, y - 2}, 3.5, 0.6)
        .soft();
  }
  return f.ghostly(0.3);
}
Figure low_heaps() { return heaps(kFarCloud, 420, 18, 30, 76, 44); }
Figure near_heaps() { return heaps(kHeap, 428, 18, 38, 84, 51); }
Figure nearest_heaps() { return heaps(kHeap, 446, 20, 40, 110, 71); }

const std::vector<Layer> kDay = {
    {heaven},         {wisps, 90, 340},  {middle_heaps, 366}, {high_clouds, 30, 220},
    {low_heaps, 372}, {near_heaps, 386}, {nearest_heaps, 400}};

Layer silver(const Layer& clouds) {
  return {[drawing = clouds.drawing]() {
    return drawing().recolour(kFarCloud, kFarSilver).recolour(kHeap, kSilver);
  }};
}

// The beasts glow, lanterns hang in the islands' trees.
Figure starry_heaven() {
  const Noise mist(6, 120, 50, 4);
  Figure f = sky(kNightSky, 392, [=](double x, double y) { return 2.2 * (mist(x, y) - 0.5); });
  f.add(stars(kStar, 380, 370, 12)).add(glow(kPearl, kMoonAt.x, kMoonAt.y, 110, 0.5));
  f.add(moon().tint(kPearl));
  for (auto [x, y, size] : {std::array{150.0, 276.0, 44.0}, {196, 296, 20}})
    f.add(glow(kGlimmer, x, y, size * 1.1, 0.35)).add(beast(x, y, size).tint(kGlimmer));
  return f.add(silver({far_heaps}).drawing());
}

Figure lanterns() {
  Figure f;
  for (const Island& is : kIslands)
    for (double aside : {-0.3, -0.08, 0.16, 0.34}) {
      const double x = is.x + aside * is.width,
                   y = is.y - kDome * is.width * std::cos(aside * std::numbers::pi) - 9;
      if (fits(x)) f.add(glow(kLamp, x, y, 13, 0.7)).circle(kLamp, x, y, 1.5).bare().tone(1);
    }
  return f;
}

const std::vector<Layer> kNight = {{starry_heaven}, by_night({islands}), {lanterns},
                                   silver(kDay[2]), silver(kDay[5]),     silver(kDay[6])};

constexpr Air kDayAir{0xe4f4ff, 0.25}, kNightAir{0x061464, 0.3};

const Pictures pictures = {
    as_layers("sky", through(kDayAir, kDay)),
    as_one("day_sky", {{far_off}}),
    as_one("sky_night", through(kNightAir, aglow(0x6448a8, kNight))),
};

}  // namespace
}  // namespace art
