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
  std::vector<std::uint32_t> water;
  Material far, town, near, weed, fish;
  double shafts;
  bool lit_windows;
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

constexpr double kTurn = 2 * std::numbers::pi;
constexpr int kFrames = 4;

Figure water(Style style, const Light& light) {
  const Grain drift(3, 160, 50, 3);
  return sky(style, light.water, 400,
             [=](double x, double y) { return 1.6 * (drift(x, y) - 0.5); });
}

Figure shafts(const Light& light, int frame) {
  const Grain broad(5, 70, 1000, 2), fine(8, 24, 1000, 1);
  Figure f;
  f.fill({{0, 0, 0, 0, light.water.front()}}, kBackdropWidth, kBackdropHeight).tone(1);
  return f.opacity([=](double x, double y) {
    double at = x + y * 0.42;
    double sway = 0.06 * std::sin(kTurn * (double(frame) / kFrames + 3 * fine(at, 0)));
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
      const bool window = some(0, 1) < 0.6, lamp = light.lit_windows && some(0, 1) < 0.45;
      if (!window) continue;
      f.limb(lamp ? light.fish : stone, wx, y + 1, wx, y + 4.5, 1.3).bare().tone(lamp ? 1 : 0);
    }
  return f.turn(some(-5, 5), x, foot);
}

Figure town(const Light& light, const Material& stone, double foot, double low, double high,
            double apart, unsigned seed) {
  Scatter some(seed);
  Figure f;
  for (double x = some(0, apart); x < kBackdropWidth; x += some(0.5, 1.6) * apart)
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
Figure ray(const Material& skin, double x, double y, double size, int frame) {
  const double beat = 0.05 * std::sin(kTurn * frame / kFrames);
  std::vector<Point> body;
  auto side = [&](double to, std::initializer_list<Point> points) {
    for (Point p : points) body.push_back({x + to * p.x * size, y + p.y * size});
  };
  side(1, {{0.05, -0.17},
           {0.08, -0.24},
           {0.12, -0.17},
           {0.3, -0.12},
           {0.46, -0.02 + beat},
           {0.62, 0.14 + beat * 2},
           {0.42, 0.1 + beat},
           {0.24, 0.14},
           {0.1, 0.24}});
  side(-1, {{0.1, 0.24},
            {0.24, 0.14},
            {0.42, 0.1 + beat},
            {0.62, 0.14 + beat * 2},
            {0.46, -0.02 + beat},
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

Figure weed(const Light& light, double x, double y, double height, int frame, unsigned seed) {
  Scatter some(seed);
  const double shift = some(0, 1), bend = some(3, 6);
  std::vector<Point> stem;
  auto at = [=](double way) {
    double swing = std::sin(kTurn * (way * 1.1 + shift - double(frame) / kFrames));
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

Figure bubbles(const Light& light, double x, double y, int frame) {
  constexpr double kApart = 36;
  Figure f;
  for (int i = 0; i < 5; ++i) {
    double up = i * kApart + kApart * frame / kFrames, way = up / (5 * kApart);
    double r = 1 + 1.6 * way, bx = x + 3 * std::sin(up / 17);
    f.ring(light.fish, bx, y - up, r + 0.8, r + 0.8, 1).tone(0.75).bare();
  }
  return f;
}

Figure school(const Light& light, double x, double y, int number, int frame, unsigned seed) {
  Scatter some(seed);
  Figure f;
  for (int i = 0; i < number; ++i) {
    double fx = x + some(-34, 34), fy = y + some(-12, 12), beat = (frame + i) % 2 ? 0.7 : -0.7;
    f.limb(light.fish, fx, fy, fx + 4.5, fy, 0.5, 1.3).bare().tone(0.5);
    f.limb(light.fish, fx, fy, fx - 1.5, fy + beat, 0.4, 1).bare().tone(0.25);
  }
  return f;
}

Figure sunken(const Light& light, Style style, int frame) {
  const Line floor = waves(384, {{9, 2, 0.2}, {5, 5, 0.7}});
  Scatter some(31);
  Figure f = water(style, light);
  f.add(town(light, light.far, 384, 30, 96, 46, 4));
  f.add(ray(light.far, 222, 262, 92, frame)).add(aqueduct(light.far, 420, 640, 322, 396));
  f.add(shafts(light, frame));
  f.add(town(light, light.town, 400, 20, 66, 66, 12));
  f.add(school(light, 150, 292, 11, frame, 5)).add(school(light, 560, 250, 14, frame, 6));
  for (double x = 10; x < kBackdropWidth; x += some(10, 70))
    f.add(weed(light, x, floor(x) + 5, some(24, 74), frame, static_cast<unsigned>(x)));
  f.add(land(light.near, floor, kBackdropHeight, {.strength = 0.8}));
  for (double x : {118.0, 330.0, 604.0}) f.add(bubbles(light, x, 392, frame));
  return f;
}

const std::vector<Layer> kDrowned = {
    {[](Style style, int frame) { return sunken(kDay, style, frame); }}};

const Pictures pictures = {
    as_one(ORVO, "underwater", kDrowned),
    as_one(TESK, "underwater", kDrowned),
    as_one(PELK, "underwater", kDrowned, kFrames),
    as_layers("underwater", kDrowned),
};

}  // namespace
}  // namespace art
