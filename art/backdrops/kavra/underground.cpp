#include <cmath>
#include <numbers>

#include "art/backdrops/paint.h"
#include "art/backdrops/rock.h"
#include "art/backdrops/scene.h"

// A lake under the earth. Where light falls through a hole far above, a tree grows on an island;
// miners have laid their rails past it and left the lamps burning.
namespace art {
namespace {

constexpr Material kDeep{{0x141a3a, 0x1a2a50, 0x224266, 0x30607c, 0x4d8492}};
constexpr Material kHaze{{0x1b2c50, 0x2d5570, 0x4a8290, 0x6ea6a6, 0x8cc0b4}};
constexpr Material kFarRock{{0x27486c, 0x24426a, 0x2c5274, 0x386685, 0x4a8094}};
constexpr Material kRock{{0x171f44, 0x1d2952, 0x253762, 0x304874, 0x416086}};
constexpr Material kNearRock{{0x2c2c60, 0x363870, 0x464884, 0x545c96, 0x6470ac}};
constexpr Material kLake{{0x1b3a5a, 0x27546f, 0x3a7488, 0x5a9aa2, 0x9ad2c6}};
constexpr Material kFall{{0x2c5a78, 0x3c7088, 0x528a9a, 0x70a8ac, 0x98c8c0}};
constexpr Material kLight{{0x4a8290, 0x6ea6a6, 0x9acbbd, 0xc8e8c8, 0xeefadc}};
constexpr Material kLeaves{{0x2a5c66, 0x387470, 0x4f8e7e, 0x74ae90, 0xa4d0a0}};
constexpr Material kBark{{0x2c4460, 0x38546c, 0x4a687a, 0x648288, 0x86a09a}};
constexpr Material kTimber{{0x1e2a4a, 0x2a3858, 0x3a4a68, 0x526278, 0x707e8a}};
constexpr Material kCap{{0x1c5a78, 0x2c8098, 0x48a8b0, 0x80d0c8, 0xc8f4e0}};
constexpr Material kLamp{{0x8a4a30, 0xc07838, 0xeaa850, 0xf8d080, 0xffe8b0}};

constexpr double kShore = 350;
constexpr Point kIsland = {242, kShore}, kHole = {330, 34};
constexpr Shaft kBeam = {kHole, {kIsland.x, kShore + 4}, 27, 64, 0.55, 0.45, 0.45};
constexpr double kRails = 314, kRailsFrom = 420, kRailsTo = 700;

Figure hole() {
  auto ring = [](double size) {
    std::vector<Point> corners;
    for (auto [x, y] :
         {Point{-36, -3}, {-20, -15}, {16, -16}, {38, -5}, {26, 11}, {-4, 15}, {-26, 9}})
      corners.push_back({kHole.x + x * size, kHole.y - 9 + y * size});
    return corners;
  };
  Figure f;
  f.polygon(kRock, ring(1.25), 3).tone(0).polygon(kLight, ring(1), 3).tone(1);
  Scatter some(3);
  for (double x = kHole.x - 40; x < kHole.x + 42; x += some(6, 14)) {
    double from = kHole.y - 16 + some(0, 14), to = kHole.y + some(14, 46);
    f.curve(kLeaves, {x, from}, {x + some(-6, 6), kHole.y + 10}, {x + some(-4, 4), to}, 1, 0.5);
  }
  return f;
}

Figure tree() {
  const auto [x, y] = kIsland;
  Figure f;
  f.ellipse(kLeaves, x, y + 1, 46, 8);
  f.curve(kBark, {x - 2, y - 3}, {x + 5, y - 24}, {x - 2, y - 48}, 4.2, 2.2);
  f.curve(kBark, {x + 1, y - 26}, {x + 10, y - 38}, {x + 20, y - 44}, 2, 1).soft();
  f.curve(kBark, {x + 1, y - 30}, {x - 8, y - 40}, {x - 18, y - 43}, 1.8, 1).soft();
  unsigned seed = 3;
  for (auto [dx, dy, rx, ry] : {std::array{-23.0, -50.0, 18.0, 12.0},
                                {23, -53, 18, 12},
                                {12, -68, 18, 12},
                                {-8, -64, 22, 15}})
    f.add(leaves(kLeaves, x + dx, y + dy, rx, ry, ++seed));
  return f;
}

Figure boat(double x, double y) {
  Figure f;
  f.curve(kTimber, {x - 11, y - 4}, {x, y + 3}, {x + 11, y - 4}, 1.6);
  f.polygon(kTimber, {{x - 9, y - 3}, {x + 9, y - 3}, {x + 5, y + 1}, {x - 5, y + 1}}, 0.6).soft();
  return f.limb(kTimber, x + 2, y - 3, x + 9, y - 13, 0.6);
}

// Water that falls from the roof. After a whole turn it looks the same again.
Figure fall(double x) {
  constexpr double kHalf = 8, kLength = 48;
  const Noise strands(5, 2.4, 2.4, 1);
  Figure f;
  f.polygon(kFall, {{x - kHalf * 0.6, 0},
                    {x + kHalf * 0.6, 0},
                    {x + kHalf, kShore + 2},
                    {x - kHalf, kShore + 2}});
  f.texture([=](double px, double y) {
    double along = y / kLength + strands(px, 0) * 3;
    return 0.3 + 0.45 * strands(px, 9) + (along - std::floor(along) < 0.3 ? 0.28 : 0);
  });
  for (int i = -2; i <= 2; ++i) {
    double high = 3.2 + 1.4 * std::sin((i * 0.37) * 2 * std::numbers::pi);
    f.ellipse(kFall, x + i * kHalf * 0.7, kShore + 3, kHalf * 0.54, high).tone(0.75).soft();
  }
  return f;
}

Figure rails() {
  constexpr double kBay = 34;
  Figure f;
  for (double x = kRailsFrom; x <= kRailsTo; x += kBay) {
    f.limb(kTimber, x, kRails, x - 3, kShore + 5, 1.3);
    f.limb(kTimber, x + 8, kRails, x + 11, kShore + 5, 1.3);
    f.limb(kTimber, x - 2, kRails + 24, x + 10, kRails + 24, 0.8).soft();
    if (x + kBay <= kRailsTo) f.limb(kTimber, x + 10, kRails + 22, x + kBay - 1, kRails + 3, 0.7);
  }
  return f.box(kTimber, kRailsFrom - 8, kRails - 2, kRailsTo - kRailsFrom + 24, 3.4);
}

Figure cart(double x) {
  const double y = kRails - 2;
  Figure f;
  for (double gem : {-5.0, 0.0, 5.0})
    f.polygon(kHaze, {{x + gem - 3, y - 11}, {x + gem, y - 17}, {x + gem + 3, y - 11}});
  f.polygon(kTimber, {{x - 11, y - 12}, {x + 11, y - 12}, {x + 8, y - 4}, {x - 8, y - 4}}, 1);
  return f.circle(kTimber, x - 5, y - 2.6, 2).circle(kTimber, x + 5, y - 2.6, 2);
}

Figure lamp(double x) {
  const double y = kRails - 2;
  Figure f;
  f.limb(kTimber, x, y, x, y - 17, 0.7).limb(kTimber, x, y - 17, x + 5, y - 17, 0.6).soft();
  f.add(glow(kLamp, x + 5, y - 12, 26, 0.5));
  return f.dot(kLamp, 3, x + 4, y - 14, 3, 4).dot(kLamp, 4, x + 5, y - 13, 1, 2);
}

Figure lake() {
  constexpr int kGlints = 120;
  constexpr double kLit = 66;  // px around the island
  Figure f;
  f.block(kLake, 0, kShore, backdrop_width(), kBackdropHeight - kShore).bare().fade(0.8, 0.1);
  Scatter some(5);
  for (int i = 0; i < kGlints; ++i) {
    double down = some(0, 1) * some(0, 1) * 44, x = some(0, backdrop_width()), long_ = some(3, 14);
    f.dot(kLake, std::abs(x - kIsland.x) < kLit ? 4 : 3, std::floor(x),
          std::floor(kShore + 1 + down), long_);
  }
  return f;
}

Figure cave() {
  constexpr Rock kFar{.face = 15, .tall = 3, .seed = 3}, kMiddle{.face = 18, .tall = 2, .seed = 8};
  const Line ledge = waves(176, {{8, 3, 0.1}, {4, 8, 0.4}});
  Figure f;
  f.fill(kDeep, backdrop_width(), kBackdropHeight).fade(0, 1.1);
  f.add(rock_roof(kFarRock, teeth(waves(70, {{16, 2, 0.2}, {9, 5, 0.2}}), 130, 44, 9), kFar));
  f.add(rock_floor(kFarRock, teeth(waves(338, {{5, 3, 0.2}}), -80, 40, 4), kFar, kShore));
  for (double x : {96.0, 396.0, 560.0}) f.add(rock_pillar(kFarRock, x, -9, kShore, 110, kFar));
  f.add(mist(kHaze, waves(230, {{8, 3, 0.2}}), 130, 0.62, kShore));
  f.add(lake());
  f.add(fall(172));
  f.add(rock_roof(kRock, teeth(waves(22, {{10, 1, 0.6}, {8, 4, 0.2}}), 60, 50, 29), kMiddle));
  f.add(hole()).add(shaft(kLight, kBeam)).add(tree()).add(boat(kIsland.x + 62, kShore + 6));
  f.add(rails()).add(cart(604));
  for (double x : {452.0, 540.0, 660.0}) f.add(lamp(x));
  f.add(rock_pillar(kRock, 752, 186, kBackdropHeight + 40, 84, kMiddle));
  f.add(rock_ledge(kRock, 402, backdrop_width() + 166, ledge,
                   teeth(waves(214, {{8, 4, 0.6}}), 46, 34, 12), kMiddle));
  f.add(rock_floor(kNearRock, teeth(waves(398, {{10, 2, 0.4}, {6, 7, 0.2}}), -50, 70, 8)));
  return f;
}

// Caps that shine where the light does not come.
Figure mushrooms() {
  Figure f;
  Scatter some(21);
  for (double x : {14.0, 30.0, 118.0, 134.0, 318.0, 372.0, 386.0, 590.0, 724.0}) {
    const double size = some(4, 7), top = kShore - some(5, 13);
    f.add(glow(kCap, x, top, size * 5, 0.45));
    f.limb(kCap, x, kShore + 2, x, top, 0.9).tone(0.25).bare();
    f.ellipse(kCap, x, top, size, size * 0.6).tone(0.5).bare();
    f.ellipse(kCap, x - size * 0.2, top - 1, size * 0.55, size * 0.3).tone(0.75).bare();
  }
  return f;
}

// By night the moon looks in, and glow-worms on the roof take the stars' part.
Figure night() {
  Figure f = relit(cave(), 0x0a1030, 0xb4dcf0, 0.5, 1.5).add(mushrooms());
  for (double x : {452.0, 540.0, 660.0}) f.add(lamp(x));
  Scatter some(12);
  for (int i = 0; i < 190; ++i) {
    double x = std::floor(some(0, backdrop_width())), y = std::floor(some(0.1, 1) * some(10, 300));
    f.add(glow(kLight, x + 0.5, y + 0.5, 5, 0.5)).dot(kLight, some(0, 1) < 0.3 ? 4 : 2, x, y);
  }
  return f;
}

constexpr Air kDayAir{0x04206c, 0.5}, kNightAir{0x06145c, 0.35};

const Pictures pictures = {
    as_one("underground", through(kDayAir, {{cave}})),
    as_one("underground_night", through(kNightAir, {{night}})),
};

}  // namespace
}  // namespace art
