#include <algorithm>
#include <cmath>
#include <numbers>

#include "art/backdrops/paint.h"
#include "art/backdrops/scene.h"

// A drowned town in the blue: towers far below the waves, weed swaying before them, shafts of
// light. By night somebody has lit its windows.
namespace art {
namespace {

struct Light {
  Colours water;
  Material far, town, near, weed, fish;
  double shafts;
  bool night;
};

const Light kDay = {{0xb8f0ec, 0x8fe0e6, 0x68cade, 0x4cb2d4, 0x3c9aca, 0x3485bc, 0x2f72ae, 0x2c62a0,
                     0x2a5492, 0x2a4a86},
                    {{0x2e68a6, 0x316fac, 0x3879b4, 0x4488be, 0x569aca}},
                    {{0x285890, 0x2c639c, 0x3473aa, 0x4488ba, 0x62a4cc}},
                    {{0x26508a, 0x2d5f98, 0x3872a8, 0x4a8aba, 0x66a6cc}},
                    {{0x245a80, 0x2b6f8c, 0x368a98, 0x4ca6a4, 0x74c4b0}},
                    {{0x3a84ba, 0x58a4cc, 0x7cc0da, 0xa4d8e6, 0xd0eef0}},
                    0.34,
                    false};

const Light kNight = {{0x2c5a94, 0x234c84, 0x1c4074, 0x183666, 0x142d58, 0x11264c, 0x0f2042,
                       0x0d1a38, 0x0c1630, 0x0b132a},
                      {{0x0f1f42, 0x12254c, 0x172e5a, 0x1e3a6a, 0x28487c}},
                      {{0x0c1836, 0x101f42, 0x162b54, 0x204070, 0x2e5488}},
                      {{0x0d1c3c, 0x112446, 0x183054, 0x224068, 0x30547e}},
                      {{0x0e2c40, 0x12384a, 0x184858, 0x22606a, 0x348280}},
                      {{0x24507a, 0x34709a, 0x54a0b8, 0x8cd8d0, 0xfff0a8}},
                      0.2,
                      true};
constexpr Material kGlowing{{0x1c5a80, 0x2888a4, 0x44bcc0, 0x80e8d8, 0xd0fff0}};
constexpr Material kRosy{{0x4c3a80, 0x7c54a8, 0xb07ac8, 0xe0a8e0, 0xffe0f8}};

constexpr double kTurn = 2 * std::numbers::pi;

Figure water(const Light& light) {
  const Noise drift(3, 160, 50, 3);
  constexpr double kStrength = 1.6;
  return sky(light.water, 400, [=](double x, double y) { return kStrength * (drift(x, y) - 0.5); });
}

Figure shafts(const Light& light) {
  const Noise broad(5, 70, 1000, 2), fine(8, 24, 1000, 1);
  Figure f;
  f.fill({{0, 0, 0, 0, light.water.front()}}, backdrop_width(), kBackdropHeight).tone(1);
  return f.opacity([=](double x, double y) {
    double at = x + y * 0.42;
    double sway = 0.06 * std::sin(kTurn * (3 * fine(at, 0)));
    double beam = smooth_step(0.5, 0.72, 0.7 * broad(at, 0) + 0.3 * fine(at, 0) + sway);
    return light.shafts * beam * smooth_step(390, 120, y);
  });
}

// Towers that lean, with domes and pointed roofs where they have kept them. Down at their feet they
// fade into the water.
Figure tower(const Light& light, const Material& stone, double x, double foot, double width,
             double height, unsigned seed) {
  Scatter some(seed);
  const double top = foot - height, left = x - width / 2, right = left + width;
  auto lit = [=](double px, double py) {
    return 0.95 - 0.95 * smooth_step(-20, height * 0.95, py - top) - 0.3 * (px - left) / width;
  };
  Figure f;
  some(0, 1);
  const double kind = some(0, 4);
  if (kind < 1) {
    f.limb(stone, x, top - width * 0.5, x, top - width * 0.85, 0.6).texture(lit);
    f.ellipse(stone, x, top + 1, width * 0.5, width * 0.55).texture(lit);
  } else if (kind < 2) {
    f.polygon(stone, {{left - 2, top + 1}, {x, top - width * 1.1}, {right + 2, top + 1}}, 0.4);
    f.texture(lit);
  }
  std::vector<Point> walls = {{left, foot + 20}, {left, top + 1}};
  for (int i = 1; i < 5 && kind >= 2; ++i)
    walls.push_back({left + width * (i + some(-0.3, 0.3)) / 5, top + some(-8, 5)});
  walls.push_back({right, top + 1});
  walls.push_back({right, foot + 20});
  f.polygon(stone, walls, 0.3).texture(lit);
  if (kind < 2) f.box(stone, left - 1.5, top, width + 3, 3, 0.4).texture(lit);
  const double apart = some(11, 16);
  for (double y = top + 9; y < foot - 12; y += apart)
    for (double wx = left + 5; wx < right - 4; wx += 8) {
      const bool window = some(0, 1) < 0.6, lamp = light.night && some(0, 1) < 0.45;
      if (!window) continue;
      f.limb(lamp ? light.fish : stone, wx, y + 1, wx, y + 4.5, 1.3).bare().tone(lamp ? 1 : 0);
    }
  return f.turn(some(-5, 5), x, foot);
}

Figure town(const Light& light, const Material& stone, double foot, double low, double high,
            double apart, unsigned seed) {
  Scatter some(seed);
  Figure f;
  for (double x = some(0, apart); x < backdrop_width(); x += some(0.5, 1.6) * apart)
    f.add(tower(light, stone, x, foot, some(0.34, 0.62) * apart, some(low, high), ++seed));
  return f;
}

// An aqueduct that has long carried nothing but fish.
Figure aqueduct(const Material& stone, double from, double to, double top, double foot) {
  constexpr double kArch = 30, kPier = 6;
  Figure f;
  f.block(stone, from, top, to - from, foot - top).bare().texture([=](double, double y) {
    return 0.95 - 0.95 * smooth_step(-10, foot - top, y - top) -
           (y > top + 4 && y < top + 6 ? 0.25 : 0);
  });
  return f.opacity([=](double x, double y) {
    double at = std::fmod(x - from, kArch) - kArch / 2, reach = (kArch - kPier) / 2;
    double spring = top + 9 + reach;
    bool open = y > spring ? std::abs(at) < reach : std::hypot(at, y - spring) < reach;
    bool fallen = x > to - 16 - 9 * std::sin(y / 5) || (y < top + 3 && std::fmod(x, 47) < 9);
    return open || fallen ? 0.0 : 1.0;
  });
}

// A giant that glides by far away.
Figure ray(const Material& skin, double x, double y, double size) {
  std::vector<Point> body;
  auto side = [&](double to, std::initializer_list<Point> points) {
    for (Point p : points) body.push_back({x + to * p.x * size, y + p.y * size});
  };
  side(1, {{0.05, -0.17},
           {0.08, -0.24},
           {0.12, -0.17},
           {0.3, -0.12},
           {0.46, -0.02},
           {0.62, 0.14},
           {0.42, 0.1},
           {0.24, 0.14},
           {0.1, 0.24}});
  side(-1, {{0.1, 0.24},
            {0.24, 0.14},
            {0.42, 0.1},
            {0.62, 0.14},
            {0.46, -0.02},
            {0.3, -0.12},
            {0.12, -0.17},
            {0.08, -0.24},
            {0.05, -0.17}});
  Figure f;
  f.curve(skin, {x, y + size * 0.2}, {x - size * 0.02, y + size * 0.5},
          {x - size * 0.16, y + size * 0.76}, size * 0.025, 0.4);
  f.polygon(skin, body, size * 0.012);
  f.texture([=](double px, double py) {
    return 0.8 - 1.3 * (py - y) / size - 0.4 * std::abs(px - x) / size;
  });
  return f.turn(-24, x, y);
}

Figure weed(const Light& light, double x, double y, double height, unsigned seed) {
  Scatter some(seed);
  const double shift = some(0, 1), bend = some(3, 6);
  std::vector<Point> stem;
  auto at = [=](double way) {
    double swing = std::sin(kTurn * (way * 1.1 + shift));
    return Point{x + bend * way * swing, y - height * way};
  };
  for (int i = 0; i <= 10; ++i) stem.push_back(at(i / 10.0));
  Figure f;
  f.path(light.weed, stem, 1.8, 0.7);
  for (int i = 1; i < height / 8; ++i) {
    Point from = at(i * 8 / height);
    double side = i % 2 ? 1 : -1;
    f.limb(light.weed, from.x, from.y, from.x + side * 5, from.y - 6, 1.4, 0.5).soft();
  }
  return f;
}

Figure bubbles(const Light& light, double x, double y) {
  constexpr double kApart = 36;
  Figure f;
  for (int i = 0; i < 5; ++i) {
    double up = i * kApart, way = up / (5 * kApart);
    // Round in whole pixels, too: their middles lie between those.
    double r = 1.8 + 1.6 * way, bx = std::round(x + 3 * std::sin(up / 17));
    f.ring(light.fish, bx, std::round(y - up), r, r, 1).tone(0.75).bare();
  }
  return f;
}

Figure school(const Light& light, double x, double y, int number, unsigned seed) {
  Scatter some(seed);
  Figure f;
  for (int i = 0; i < number; ++i) {
    double fx = x + some(-34, 34), fy = y + some(-12, 12),
           beat = 0.7 * std::sin(kTurn * (0.25 + i / 2.0));
    f.limb(light.fish, fx, fy, fx + 4.5, fy, 0.5, 1.3).bare().tone(0.5);
    f.limb(light.fish, fx, fy, fx - 1.5, fy + beat, 0.4, 1).bare().tone(0.25);
  }
  return f;
}

// They drift upwards and shine by themselves.
Figure jellyfish(const Material& glowing, double x, double y, double size) {
  const double pulse = 1 + 0.1 * std::sin(kTurn * x / 97);
  Figure f = glow(glowing, x, y, size * 3.2, 0.34);
  for (int i = -2; i <= 2; ++i) {
    double at = x + i * size * 0.32, swing = size * 0.24 * std::sin(kTurn * (i * 0.2 + x / 50));
    f.curve(glowing, {at, y}, {at + swing, y + size},
            {at - swing, y + size * (2.1 - 0.3 * std::abs(i))}, 0.7, 0.4);
    f.bare().tone(0.5).opacity(0.7);
  }
  f.polygon(glowing,
            {{x - size * pulse, y + size * 0.2},
             {x - size * 0.8 * pulse, y - size * 0.5},
             {x - size * 0.3, y - size * 0.85 / pulse},
             {x + size * 0.3, y - size * 0.85 / pulse},
             {x + size * 0.8 * pulse, y - size * 0.5},
             {x + size * pulse, y + size * 0.2},
             {x, y + size * 0.02}},
            size * 0.1);
  return f.bare().texture([=](double px, double py) {
    return 0.9 - 0.35 * (py - y + size) / size - 0.15 * (px - x) / size;
  });
}

Figure sunken(const Light& light) {
  const Line floor = waves(384, {{9, 2, 0.2}, {5, 5, 0.7}});
  Scatter some(31);
  Figure f = water(light);
  f.add(town(light, light.far, 384, 30, 96, 46, 4));
  f.add(ray(light.far, 222, 262, 92)).add(aqueduct(light.far, 420, 640, 322, 396));
  // Somebody's head of stone, up to the chin in sand.
  f.add(shafts(light));
  f.add(town(light, light.town, 400, 20, 66, 66, 12));
  f.add(school(light, 150, 292, 11, 5)).add(school(light, 560, 250, 14, 6));
  for (double x = 10; x < backdrop_width(); x += some(10, 70))
    f.add(weed(light, x, floor(x) + 5, some(24, 74), static_cast<unsigned>(x)));
  f.add(land(light.near, floor, kBackdropHeight, {.strength = 0.8}));
  for (double x : {118.0, 330.0, 604.0}) f.add(bubbles(light, x, 392));
  if (!light.night) return f;
  for (auto [x, y, size] : {std::array{60.0, 306.0, 9.0},
                            {140, 262, 6},
                            {268, 318, 7},
                            {356, 272, 11},
                            {470, 300, 6},
                            {560, 258, 8},
                            {690, 296, 10}})
    f.add(jellyfish(static_cast<int>(x) % 4 ? kGlowing : kRosy, x, y, size));
  return f;
}

constexpr Air kDayAir{0x70c8ff, 0.14}, kNightAir{0x080c5c, 0.3};

const Pictures pictures = {
    as_one("underwater", through(kDayAir, {{[] { return sunken(kDay); }}})),
    as_one("underwater_night", through(kNightAir, {{[] { return sunken(kNight); }}})),
};

}  // namespace
}  // namespace art
