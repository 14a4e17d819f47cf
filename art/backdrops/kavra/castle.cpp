#include <algorithm>
#include <cmath>
#include <numbers>

#include "art/backdrops/paint.h"
#include "art/backdrops/rock.h"
#include "art/backdrops/scene.h"

// The great hall of a fortress. Outside the mountain burns, and its light is all there is.
namespace art {
namespace {

constexpr Material kMountain{{0x3c1e40, 0x4c2848, 0x60344e, 0x784256, 0x925660}};
constexpr Material kKeep{{0x2a1636, 0x36203e, 0x442a48, 0x58384e, 0x724a58}};
constexpr Material kLava{{0x8c3838, 0xb4503c, 0xd87444, 0xec9c58, 0xf8c880}};
constexpr Material kSmoke{{0x42244a, 0x522e50, 0x643a56, 0x7a485c, 0x945a64}};
constexpr Material kWall{{0x181226, 0x1f182e, 0x282037, 0x332942, 0x42364f}};
constexpr Material kTrim{{0x1a1428, 0x281e36, 0x382b44, 0x4c3c54, 0x665264}};
constexpr Material kColumn{{0x100d1c, 0x171326, 0x201a31, 0x2b233d, 0x3a304b}};
constexpr Material kCloth{{0x34142c, 0x461a36, 0x5a2440, 0x70324a, 0x8a4a58}};
constexpr Material kFlame{{0x904030, 0xc06a38, 0xe49850, 0xf4c478, 0xffe8b4}};
constexpr Material kMoon{{0x6080a8, 0x88a8c8, 0xb0cce0, 0xd4e8f0, 0xf4fcff}};
constexpr Material kIron{{0x161426, 0x24223a, 0x36354e, 0x4c4c64, 0x6c6e82}};

constexpr double kBay = 256;

constexpr double kSill = 356, kSpring = 300, kHalf = 82;
constexpr double kRound = 1.25;  // an arch's radius by its half width
constexpr double kRose = 118, kRoseSize = 34;
constexpr Point kCrater = {112, 262};

// How far inside a pointed opening a point lies.
double pointed(double x, double y, double spring, double half, double foot) {
  double side = half - std::abs(x);
  if (y < spring) side = half * kRound - std::hypot(std::abs(x) + half * (kRound - 1), y - spring);
  return std::min(side, foot - y);
}

double in_bay(double x) { return x - std::floor(x / kBay) * kBay - kBay / 2; }

double opening(double x, double y) {
  x = in_bay(x);
  return std::max(pointed(x, y, kSpring, kHalf, kSill), kRoseSize - std::hypot(x, y - kRose));
}

Figure keep(double x, double y, double size) {
  Figure f;
  for (auto [dx, wide, high] : {std::array{-0.75, 0.4, 1.0}, {0.7, 0.44, 0.8}, {0, 0.6, 1.5}}) {
    double left = x + (dx - wide / 2) * size, top = y - high * size;
    f.box(kKeep, left, top, wide * size, high * size + 8, 0);
    f.polygon(kKeep, {{left - 1, top},
                      {left + wide * size / 2, top - wide * size * 1.2},
                      {left + wide * size + 1, top}});
    f.dot(kLava, 4, std::round(left + wide * size / 2), std::round(top + 5), 1, 2);
  }
  return f.box(kKeep, x - size, y - size * 0.5, size * 2, size * 0.5 + 8, 0);
}

Figure smoke() {
  Figure f;
  Scatter some(8);
  for (int i = 0; i < 26; ++i) {
    double up = i / 26.0, r = 9 + 30 * up;
    f.ellipse(kSmoke, kCrater.x + 8 + 120 * up * up + some(-8, 8),
              kCrater.y - 6 - 175 * up + some(-6, 6), r * 1.2, r)
        .soft()
        .bare()
        .opacity(0.85);
  }
  return f;
}

Figure mountain() {
  Figure f = smoke();
  f.add(relief(kMountain,
               {{kCrater.x - 8, kCrater.y, 190, 200},
                {kCrater.x + 12, kCrater.y + 2, 150, 210},
                {390, 296, 120, 130},
                {640, 306, 130, 140}},
               {.foot = 372, .bend = 1.5, .rough = 12, .lean = 0.2}));
  return f.add(keep(350, 334, 20)).add(keep(668, 336, 15));
}

Figure lava() {
  const auto [x, y] = kCrater;
  Figure f = glow(kLava, x + 2, y, 46, 0.7);
  for (const auto& stream :
       {std::vector<Point>{
            {x - 7, y}, {x - 9, y + 22}, {x - 20, y + 44}, {x - 17, y + 66}, {x - 34, y + 98}},
        {{x + 9, y + 2}, {x + 15, y + 28}, {x + 31, y + 54}, {x + 36, y + 98}},
        {{x - 18, y + 40}, {x - 40, y + 62}, {x - 52, y + 98}}})
    f.path(kLava, stream, 0.9, 2.2).tone(0.5).soft();
  return f.add(mist(
      kLava, [](double) { return 316.0; }, 60, 0.4, 380));
}

Figure frame(double x) {
  constexpr int kSteps = 9;
  Figure f;
  for (double side : {-1.0, 1.0}) {
    std::vector<Point> edge = {{x + side * kHalf, kSill}};
    for (int i = 0; i <= kSteps; ++i) {
      double angle = std::acos(1 - 1 / kRound) * i / kSteps, r = kHalf * kRound;
      edge.push_back({x + side * (r * std::cos(angle) - r + kHalf), kSpring - r * std::sin(angle)});
    }
    f.path(kTrim, edge, 3.4);
  }
  // Two slim shafts part the window; arcs and a ring fill its head.
  for (double side : {-1.0, 1.0}) {
    f.limb(kTrim, x + side * 27, kSill, x + side * 27, kSpring - 22, 1.6).soft();
    f.arc(kTrim, x + side * 54.5, kSpring - 20, 27, side < 0 ? 10 : 0, side < 0 ? 180 : 170, 2.4)
        .soft();
  }
  f.arc(kTrim, x, kSpring - 22, 27, 0, 180, 2.4).soft();
  f.ring(kTrim, x, kSpring - 62, 15, 15, 2.4).soft();
  f.ring(kTrim, x, kRose, kRoseSize + 4, kRoseSize + 4, 6);
  for (int i = 0; i < 4; ++i) {
    double c = std::cos(i * std::numbers::pi / 4) * kRoseSize;
    double s = std::sin(i * std::numbers::pi / 4) * kRoseSize;
    f.limb(kTrim, x - c, kRose - s, x + c, kRose + s, 1.1).soft();
  }
  f.circle(kTrim, x, kRose, 8).soft();
  return f.box(kTrim, x - kHalf - 12, kSill - 1, 2 * kHalf + 24, 7, 1);
}

Figure banner(double x, double y) {
  Figure f;
  f.limb(kIron, x - 19, y, x + 19, y, 1.4);
  f.polygon(kCloth,
            {{x - 15, y + 2}, {x + 15, y + 2}, {x + 15, y + 72}, {x, y + 60}, {x - 15, y + 72}});
  f.polygon(kTrim, {{x, y + 14}, {x + 7, y + 27}, {x, y + 40}, {x - 7, y + 27}}).tone(1).soft();
  return f.circle(kCloth, x, y + 27, 3).soft();
}

Figure armour(double x, double y) {
  Figure f;
  f.box(kTrim, x - 11, y, 22, kBackdropHeight + 10 - y, 0.5);
  f.box(kTrim, x - 14, y - 8, 28, 10, 0.5);
  f.limb(kIron, x + 15, y - 4, x + 15, y - 72, 0.9)
      .polygon(kIron, {{x + 12, y - 66}, {x + 15, y - 82}, {x + 20, y - 66}});
  for (double side : {-4.0, 4.0}) f.limb(kIron, x + side, y - 10, x + side, y - 28, 2.6, 3.4);
  f.limb(kIron, x - 9, y - 46, x - 10, y - 32, 2.4).limb(kIron, x + 9, y - 46, x + 14, y - 36, 2.4);
  f.ellipse(kIron, x, y - 40, 9, 12);
  f.circle(kIron, x - 9, y - 48, 4).circle(kIron, x + 9, y - 48, 4);
  f.ellipse(kIron, x, y - 58, 5.6, 6.8);
  f.curve(kCloth, {x, y - 64}, {x - 5, y - 74}, {x - 12, y - 66}, 2.4, 1);
  return f.dot(kIron, 0, x - 1, y - 59, 6, 1);
}

Figure chandelier(double x, double y) {
  Figure f;
  f.limb(kIron, x, 0, x, y - 24, 0.9);
  f.limb(kIron, x, y - 24, x - 30, y, 0.7).limb(kIron, x, y - 24, x + 30, y, 0.7);
  return f.ring(kIron, x, y, 34, 6, 2.6);
}

constexpr Point kTorches[] = {{256, 340}, {474, 300}, {550, 300}},
                kLights[] = {{256, 150}, {512, 180}};

Figure flames() {
  Figure f;
  for (auto [at, y] : kTorches) {
    const double x = at;
    f.add(glow(kFlame, x, y - 6, 46, 0.34));
    f.limb(kIron, x, y + 14, x, y, 1.2, 2.4);
    f.ellipse(kFlame, x, y - 5, 3, 6).tone(0.5).bare();
    f.ellipse(kFlame, x, y - 4, 1.6, 3.4).tone(1).bare();
  }
  for (auto [at, y] : kLights)
    for (auto [side, low] : {Point{-32, 0}, {-17, 4}, {0, 5}, {17, 4}, {32, 0}}) {
      const double x = at;
      f.box(kTrim, x + side - 1.5, y + low - 9, 3, 8, 0).tone(1);
      f.add(glow(kFlame, x + side, y + low - 12, 12, 0.5));
      f.dot(kFlame, 3, x + side - 1, y + low - 13, 2, 3);
    }
  return f;
}

Figure wall() {
  Figure f;
  const Texture stones = courses(0.42, 0.34, 7);
  f.fill(kWall, backdrop_width(), kBackdropHeight).texture([=](double x, double y) {
    double near = std::clamp(1 + opening(x, y) / 30, 0.0, 1.0);
    return std::clamp(stones(x, y) + 0.3 * near * near, 0.0, 1.0);
  });
  f.opacity(pierced(opening));
  for (double x = kBay / 2; x < backdrop_width(); x += kBay) f.add(frame(x));
  f.add(banner(256, 246)).add(armour(512, 382));
  for (auto [x, y] : kLights) f.add(chandelier(x, y));
  return f;
}

// Columns stand nearer, and carry ribs that meet above.
Figure column() {
  Figure f;
  for (double side : {-11.0, 11.0, 0.0})
    f.limb(kColumn, side, -10, side, kBackdropHeight + 10, side == 0 ? 9 : 6);
  f.box(kColumn, -22, 340, 44, 8, 1).box(kColumn, -26, 348, 52, 90, 1);
  return f.box(kColumn, -22, 196, 44, 6, 2).box(kColumn, -25, 188, 50, 8, 1);
}

const Colours kEvening = {0x4c3c8c, 0x644c9c, 0x8060ac, 0xa078b8, 0xc094c0, 0xdcb0c4, 0xf0ccc4};
const Colours kNight = {0x101638, 0x172048, 0x20305e, 0x2e4476, 0x42608e, 0x5c7ca4, 0x7898b4};

// Moonlight comes in between the windows' shafts and lies on the floor.
Figure moonbeams() {
  constexpr double kAway = 70, kFrom = 280, kTo = 410, kBetween = 54;
  Figure f;
  for (double x = kBay / 2; x < backdrop_width(); x += kBay)
    for (double side : {-kBetween, 0.0, kBetween})
      f.add(shaft(kMoon, {{x + side, kFrom}, {x + side + kAway, kTo}, 24, 26, 0.3}));
  return f;
}

// The moon has put the evening's colours out; the mountain and the candles burn on.
Figure night() {
  auto moonlit = [](const Figure& figure) { return relit(figure, 0x080c20, 0xa4c4f4, 0.3, 1); };
  Figure f = sky(kNight, 372);
  f.add(stars(kMoon, 90, 340, 4))
      .add(glow(kMoon, 396, 262, 70, 0.5))
      .circle(kMoon, 396, 262, 17)
      .bare()
      .tone(0.85);
  f.add(moonlit(mountain())).add(lava());
  return f.add(moonlit(wall())).add(moonbeams()).add(flames()).add(moonlit(column()));
}

const std::vector<Layer> kDay = {
    {[]() { return sky(kEvening, 372).add(mountain()).add(lava()); }, 80, 362},
    {[]() { return wall().add(flames()); }},
    {[]() { return column(); }}};

// Ink would put the fire out.
std::vector<Layer> burning(double strength) {
  std::vector<Layer> layers = kDay;
  layers[0] = vivid(strength, {layers[0]})[0];
  return layers;
}

constexpr Air kNightAir{0x06105c, 0.3},
    kSmokyAir{0x401c50, 0.4};  // light would be all blue without it

const Pictures pictures = {
    as_layers("castle", through(kSmokyAir, burning(1.2))),
    as_one("castle_night", through(kNightAir, aglow(0xa83020, {{night}}))),
};

}  // namespace
}  // namespace art
