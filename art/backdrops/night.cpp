#include <cmath>
#include <numbers>

#include "art/backdrops/paint.h"
#include "art/backdrops/scene.h"

// The night that many themes share: a calm sea far below the moon. One ship is on its way.
namespace art {
namespace {

constexpr Material kMoon{{0x8fa8d4, 0xb4cbe8, 0xd6e6f4, 0xf0f6f6, 0xffffff}};
constexpr Material kSea{{0x0b1236, 0x101c4a, 0x1a2e62, 0x34548c, 0x8fb4dc}};
constexpr Material kIsle{{0x0d1538, 0x152149, 0x1e2f5e, 0x2b4274, 0x3f5a8c}};
constexpr Material kBank{{0x1c2c5c, 0x25386c, 0x31487f, 0x425e96, 0x6380b2}};

// Orvo has fewer blues.
constexpr Material kOldSea{{0x000020, 0x000040, 0x002060, 0x204080, 0x60a0e0}};
constexpr Material kOldIsle{{0x000020, 0x000040, 0x002060, 0x204080, 0x4060a0}};

constexpr double kHorizon = 340;
constexpr Point kMoonAt = {262, 274};

// Every few stars one sparkles, each at its own moment of the loop.
Figure sparkling(int frame, int frames) {
  Scatter some(17);
  Figure f = stars(kStar, 210, kHorizon - 20, 4);
  for (int i = 0; i < 14; ++i) {
    double x = std::floor(some(4, kBackdropWidth - 4)), y = std::floor(some(6, kHorizon - 40));
    int bright = (i + frame) % frames == 0 ? 1 : 0;
    f.dot(kStar, 3 + bright, x, y);
    if (bright) f.dot(kStar, 1, x - 1, y, 3, 1).dot(kStar, 1, x, y - 1, 1, 3).dot(kStar, 4, x, y);
  }
  return f;
}

Figure moon() {
  Figure f = glow(kMoon, kMoonAt.x, kMoonAt.y, 84, 0.4);
  f.circle(kMoon, kMoonAt.x, kMoonAt.y, 19).bare().tone(0.65);
  for (auto [x, y, r] : {std::array{-7.0, -5.0, 4.5}, {6, 3, 5.5}, {-3, 9, 3}, {9, -8, 2.6}})
    f.circle(kMoon, kMoonAt.x + x, kMoonAt.y + y, r).bare().tone(0.5);
  return f;
}

// The moon's way over the water glitters; the waves go there and back again.
Figure sea(int frame, int frames) {
  constexpr double kDrift = 1.2;
  const double turn = kDrift * (1 - std::cos(2 * std::numbers::pi * frame / frames)) / 2;
  const Grain one(31, 9, 9, 1), other(32, 9, 9, 1);
  Figure f;
  f.box(kSea, -2, kHorizon, kBackdropWidth + 4, kBackdropHeight - kHorizon, 0).bare();
  return f.texture([=](double x, double y) {
    double depth = y - kHorizon, row = std::floor(depth / 2) * 3.1;
    double wave =
        0.5 + (one(x, row * 9) - 0.5) * std::cos(turn) + (other(x, row * 9) - 0.5) * std::sin(turn);
    double off = std::abs(x - kMoonAt.x) / (10 + depth * 0.5);
    double light = 0.44 - depth / 170;
    if (off < 2 && wave > 0.42 + 0.22 * off) return 0.95 - 0.2 * off;
    return light + (wave > 0.72 ? 0.2 : 0);
  });
}

Figure isle(double x, double width, double height, unsigned seed) {
  Scatter some(seed);
  std::vector<Point> corners = {{x - width / 2, kHorizon + 1}};
  for (int i = 1; i < 8; ++i) {
    double way = i / 8.0;
    corners.push_back({x + (way - 0.5) * width,
                       kHorizon - height * std::sin(way * std::numbers::pi) * some(0.6, 1.1)});
  }
  corners.push_back({x + width / 2, kHorizon + 1});
  Figure f;
  return f.polygon(kIsle, corners, 0.5).tone(0.25).bare();
}

Figure lighthouse(double x, double y) {
  Figure f;
  f.polygon(kIsle, {{x - 2.5, y}, {x - 1.5, y - 18}, {x + 1.5, y - 18}, {x + 2.5, y}})
      .tone(0.75)
      .bare();
  f.add(glow(kLamp, x, y - 20, 16, 0.7));
  return f.dot(kLamp, 4, x - 1, y - 21, 2, 2).dot(kIsle, 0, x - 2, y - 22, 4, 1);
}

Figure ship(double x, double y) {
  Figure f;
  f.polygon(kIsle, {{x - 7, y - 3}, {x + 8, y - 3}, {x + 5, y}, {x - 5, y}}).tone(0).bare();
  f.polygon(kIsle, {{x + 1, y - 17}, {x + 1, y - 5}, {x - 6, y - 5}}).tone(0.25).bare();
  f.polygon(kIsle, {{x + 2.5, y - 14}, {x + 2.5, y - 5}, {x + 7, y - 5}}).tone(0).bare();
  return f.dot(kLamp, 3, x - 6, y - 5);
}

Figure bank(Style style, std::initializer_list<std::array<double, 3>> all) {
  Figure f;
  unsigned seed = 40;
  for (auto [x, y, width] : all) f.add(cumulus(style, kBank, x, y, width, width * 0.4, ++seed));
  return f;
}

Layer night(int frames) {
  return {[=](Style style, int frame) {
    Figure f = style == ORVO ? sky(style, {0x1c2c66, 0x1c2c66})
                             : sky(style,
                                   {0x0b1033, 0x0e153e, 0x121b4b, 0x172358, 0x1c2c66, 0x233772,
                                    0x2c447f, 0x39548e, 0x48649c},
                                   kHorizon);
    f.add(sparkling(frame, frames)).add(moon());
    f.add(bank(style, {{88, 112, 120}, {520, 176, 150}, {692, 60, 90}, {330, 40, 80}}));
    if (style != ORVO)
      f.add(bank(style, {{430, 336, 120}, {540, 334, 170}, {30, 335, 130}, {150, 338, 90}}));
    f.add(isle(596, 150, 26, 3)).add(isle(668, 90, 14, 5)).add(isle(96, 120, 18, 9));
    f.add(lighthouse(650, kHorizon - 10));
    f.add(sea(frame, frames)).add(ship(284, kHorizon + 9));
    if (style == ORVO) f.recolour(kSea, kOldSea).recolour(kIsle, kOldIsle);
    return f;
  }};
}

const Pictures pictures = {
    as_one(ORVO, "night", {night(2)}, 2),
    as_one(TESK, "night", {night(2)}, 2),
    as_one(PELK, "night", {night(4)}, 4),
};

}  // namespace
}  // namespace art
