#include <cmath>
#include <numbers>

#include "art/backdrops/paint.h"
#include "art/backdrops/scene.h"

// The evening on which the geese leave: coloured woods see themselves in a still lake, the hay is
// in, and smoke stands over the farms.
namespace art {
namespace {

constexpr Material kFarHills{{0xac94c2, 0xb9a1c9, 0xcbb3d1, 0xdfc8d8, 0xf2dfe0}};
constexpr Material kRust{{0xbe7c62, 0xce8a68, 0xe2a476, 0xf0c08c, 0xfadaac}};
constexpr Material kGold{{0xc99a5c, 0xd8a966, 0xe9c07a, 0xf5d694, 0xfdeab6}};
constexpr Material kBirchLeaf{{0xdab69c, 0xe6c4a2, 0xf1d4ae, 0xf9e4c2, 0xfdf2d8}};
constexpr Material kRose{{0xb87284, 0xc9828c, 0xdd9c98, 0xedb9ac, 0xfad6c6}};
constexpr Material kOlive{{0x949a74, 0xa3a87c, 0xb8ba8c, 0xcecca0, 0xe4deba}};
constexpr Material kStubble{{0xc49e70, 0xd2ad78, 0xe4c388, 0xf2d9a2, 0xfbebc4}};
constexpr Material kLake{{0xa49cc4, 0xb8aecc, 0xd0c2d4, 0xe8d6da, 0xfcecdc}};
constexpr Material kBark{{0xa89aa0, 0xc0b2b2, 0xdacfca, 0xefe8e0, 0xfdfaf2}};
constexpr Material kHay{{0xc49a70, 0xd4ac78, 0xe6c488, 0xf4da9e, 0xfdecc0}};
constexpr Material kWall{{0xb89c98, 0xcab0a6, 0xe0cab8, 0xf0e0cc, 0xfaf2e2}};
constexpr Material kTiles{{0xae7c84, 0xbe8c8c, 0xd2a298, 0xe4bcaa, 0xf2d4c0}};
constexpr Material kGoose{{0x8a7a9c, 0x9c8cac, 0xb2a4be, 0xcabfd0, 0xe4dce4}};
constexpr Material kSmoke{{0xd4c8d8, 0xdfd4de, 0xeae0e4, 0xf4ecea, 0xfdf8f2}};
constexpr Material kHarvestMoon{{0xc07848, 0xd8985c, 0xecb878, 0xf8d49a, 0xffecc4}};

constexpr double kShore = 352;

Figure evening() {
  const Noise streaks(4, 190, 12, 3);
  return sky({0x6a86c4, 0x7a94cc, 0x8ca3d4, 0xa0b2da, 0xb6c0de, 0xcdcce0, 0xe2d4dc, 0xf2dad2,
              0xfbe2c8, 0xffeccb},
             330,
             [=](double x, double y) { return 3.2 * std::max(0.0, streaks(x, y) - 0.56) * 4; });
}

Figure geese(double x, double y) {
  Figure f;
  for (int i = -3; i <= 5; ++i) {
    double gx = x + std::abs(i) * 10.0, gy = y + i * 5.0, beat = i % 3;
    f.path(kGoose, {{gx - 3.5, gy - 3 + beat}, {gx, gy}, {gx + 3.5, gy - 2 + beat}}, 0.55)
        .tone(0.25)
        .bare();
  }
  return f;
}

Figure far_hills() {
  Figure f = land(kFarHills, waves(298, {{12, 2, 0.15}, {7, 5, 0.5}}), kBackdropHeight,
                  {.strength = 0.7, .air = 50});
  return f;
}

// Treetops from the line down; patches of them turn another colour.
Figure woods(const Line& top, double size, unsigned seed, const Material& most,
             std::initializer_list<Material> patches) {
  const Extent area{0, top(0) - 60, double(backdrop_width()), kShore};
  Figure f = foliage(
      most, area, [=](double x, double y) { return y - top(x); }, size, seed);
  for (const Material& patch : patches) {
    const Noise where(++seed, 46, 30, 2);
    f.add(foliage(
        patch, area, [=](double x, double y) { return std::min(y - top(x), where(x, y) - 0.58); },
        size, seed));
  }
  return f;
}

Figure farm(double x, double y, double size) {
  auto at = [=](double dx, double dy) { return Point{x + dx * size, y + dy * size}; };
  Figure f;
  f.box(kWall, x + 0.35 * size, y - 1.5 * size, 0.2 * size, 0.6 * size, 0);
  f.box(kWall, x - 0.8 * size, y - 0.6 * size, 1.6 * size, 0.7 * size, 0);
  f.polygon(kTiles, {at(-1, -0.55), at(-0.72, -1.25), at(0.72, -1.25), at(1, -0.55)}, 0.3);
  for (double dx : {-0.5, 0.0, 0.5})
    f.box(kTiles, x + dx * size - 1, y - 0.4 * size, 2.2, 2.8, 0).tone(0).bare();
  return f;
}

Figure smoke(double x, double y, double height) {
  Figure f;
  std::vector<Point> way;
  for (int i = 0; i <= 12; ++i) {
    double up = i / 12.0;
    way.push_back({x + 5 * std::sin(up * 7) * up + up * up * 16, y - height * up});
  }
  return f.path(kSmoke, way, 0.8, 4.5).tone(0.75).bare().opacity([=](double, double py) {
    double up = (y - py) / height;
    return 0.75 * std::min(1.0, 1 - up);
  });
}

Figure far_shore() {
  Figure f = smoke(251, 320, 70);
  f.add(smoke(596, 320, 58));
  f.add(woods(waves(318, {{13, 2, 0.6}, {7, 5, 0.2}}), 13, 30, kRust, {kGold, kRose, kOlive}));
  f.add(farm(246, 349, 15)).add(farm(272, 351, 11)).add(farm(592, 350, 13));
  return f;
}

// The lake shows the shore upside down, paler and with a few ripples.
Figure lake() {
  Figure f;
  f.box(kLake, -2, kShore, backdrop_width() + 4, kBackdropHeight - kShore, 0).tone(0.75).bare();
  f.add(far_shore().flip(kShore));
  const Noise ripples(8, 60, 3, 2);
  f.box(kLake, -2, kShore, backdrop_width() + 4, kBackdropHeight - kShore, 0)
      .bare()
      .paint([=](double x, double y) {
        return ripples(x, y) > 0.62 ? 1.0 : 0.62 - (y - kShore) / 300;
      })
      .opacity([=](double x, double y) { return ripples(x, y) > 0.62 ? 0.8 : 0.5; });
  return f;
}

Figure haystack(double x, double y, double size) {
  const double high = size * 2;
  const Noise straw(static_cast<unsigned>(x), 2.4, 11, 2);
  auto half = [=](double py) {
    return size * std::pow(std::clamp((py - y + high) / high, 0.0, 1.0), 0.55);
  };
  Figure f;
  f.limb(kBark, x, y - high + 3, x, y - high - 4, 0.6).tone(0.25).bare();
  return f.add(painted(
      kHay, {x - size - 2, y - high - 1, x + size + 2, y + 1},
      [=](double px, double py) {
        return std::min(half(py) - std::abs(px - x), y - py) + (straw(px, py) - 0.5) * 3;
      },
      [=](double px, double py) {
        double across = (px - x) / std::max(1.0, half(py));
        double light = 0.56 - 0.34 * across + (straw(px - across * (y - py) * 0.3, py) - 0.5) * 0.6;
        return std::clamp(light, 0.2, 1.0);
      }));
}

Figure birch(double x, double y, double height, unsigned seed) {
  constexpr int kBranches = 11;
  Scatter some(seed);
  const double lean = some(-0.08, 0.08), r = height * 0.018 + 0.7;
  auto at = [=](double up) { return Point{x + lean * height * up * up, y - height * up}; };
  Figure f;
  std::vector<Point> trunk, tips{at(1)};
  for (double up : {-0.05, 0.25, 0.5, 0.75, 1.0}) trunk.push_back(at(up));
  for (int i = 0; i < kBranches; ++i) {
    double up = 0.45 + 0.5 * i / kBranches, side = i % 2 ? 1 : -1;
    double reach = height * some(0.2, 0.32) * (1.2 - up);
    tips.push_back({at(up).x + side * reach, at(up).y - reach * 0.8});
    f.limb(kBark, at(up).x, at(up).y, tips.back().x, tips.back().y, 0.7, 0.4).tone(0.25).bare();
  }
  f.path(kBark, trunk, r, r * 0.4);
  for (int i = 0; i < height / 7; ++i) {
    Point p = at(some(0.04, 0.8));
    f.dot(kBark, 0, std::floor(p.x - r + (i % 2 ? r : 0)), std::floor(p.y), 2, 1);
  }
  const double reach = height * 0.3, tuft = height * 0.055;
  return f.add(foliage(
      kBirchLeaf, {x - reach, y - height - tuft, x + reach, y - height * 0.4},
      [=](double px, double py) {
        double near = 1e9;
        for (Point tip : tips) near = std::min(near, std::hypot(px - tip.x, (py - tip.y) * 1.5));
        return tuft - near;
      },
      7, seed));
}

Figure near_field() {
  Line top = waves(374, {{10, 2, 0.35}, {6, 5, 0.7}});
  Figure f;
  for (auto [x, height] :
       {std::array{26.0, 126.0}, {46, 96}, {232, 124}, {428, 130}, {446, 102}, {640, 126}})
    f.add(birch(x, top(x) + 4, height, static_cast<unsigned>(x)));
  f.add(land(kStubble, top, kBackdropHeight,
             {.marks = both(tufts(-0.22, 16, 3), pebbles(0.3, 30, 8))}));
  for (auto [x, size] :
       {std::array{104.0, 13.0}, {134, 10}, {330, 14}, {520, 11}, {546, 14}, {716, 11}})
    f.add(haystack(x, top(x) + 6, size));
  return f;
}

Figure flight() { return geese(150, 262).add(geese(520, 196)); }

// Paper lights that the village lets float for those who left.
Figure floating_lights() {
  Scatter some(14);
  Figure f;
  for (int i = 0; i < 34; ++i) {
    double x = std::floor(some(0, backdrop_width())),
           y = std::floor(kShore + 2 + 20 * some(0, 1) * some(0.2, 1));
    f.add(glow(kLamp, x + 1, y, 6, 0.5)).box(kLamp, x, y - 2, 2, 3, 0.5).tone(0.9).bare();
    f.box(kLamp, x, y + 2, 2, 4, 0.5).tone(0.5).bare().opacity(0.4);
  }
  return f;
}

Figure harvest_moon(double x, double y) {
  constexpr double kRadius = 27;
  const Noise spots(3, 16, 14, 2);
  Figure f = glow(kLamp, x, y, 110, 0.45);
  return f.circle(kHarvestMoon, x, y, kRadius).bare().paint([=](double px, double py) {
    return 0.95 - 0.5 * smooth_step(0.5, 0.62, spots(px, py)) * 0.6;
  });
}

Figure night() {
  constexpr double kMoonX = 300, kMoonY = 268;
  auto dark = [](const Figure& day) { return relit(day, 0x0b0a28, 0x8c78a8, 0.5); };
  Figure behind;
  for (auto part : {far_hills, far_shore, lake}) behind.add(part());
  Figure f = sky({0x0d0f2e, 0x14153c, 0x1d1c4c, 0x2a265c, 0x3c336c, 0x534378, 0x6f567e}, 340);
  f.add(stars(kStar, 220, 290, 12)).add(harvest_moon(kMoonX, kMoonY));
  f.add(dark(behind));
  for (auto [x, y] :
       {std::array{238.0, 343.0}, {246, 343}, {253, 343}, {272, 347}, {584, 345}, {592, 345}})
    f.add(glow(kLamp, x, y + 1, 9, 0.5)).dot(kLamp, 4, x, y, 2, 3);
  f.add(floating_lights()).add(dark(near_field()));
  return f;
}

const Layer kEvening = {evening}, kFlight = {flight}, kHills = {far_hills}, kWoods = {far_shore},
            kWater = {lake}, kField = {near_field};

constexpr Air kDayAir{0xf6f0ee, 0.42}, kNightAir{0x140c60, 0.3};

const Pictures pictures = {
    as_one("fall", through(kDayAir, {kEvening, kFlight, kHills, kWoods, kWater, kField})),
    as_one("fall_night", through(kNightAir, aglow(0x7c4468, {{night}}))),
};

}  // namespace
}  // namespace art
