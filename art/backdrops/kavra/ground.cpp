#include <cmath>

#include "art/backdrops/paint.h"
#include "art/backdrops/scene.h"

// A country that lives off the wind, on a fresh morning: a mill on soft hills, a ruin and an old
// viaduct, a slow river and sheep, snow far away.
namespace art {
namespace {

constexpr Material kSun{{0xf2b45a, 0xf8cf7e, 0xfde3a4, 0xfff2cc, 0xfffdf0}};
constexpr Material kCumulus{{0x9cc0ec, 0xb9d5f5, 0xd6e8fb, 0xeef7fe, 0xffffff}};
constexpr Material kSnowPeaks{{0x86addb, 0x94b9e3, 0xb2d0ee, 0xd6e8f8, 0xf8fcff}};
constexpr Material kAir{{0xb4d8ee, 0xc4e2f2, 0xd4ebf5, 0xe4f3f7, 0xf2faf6}};
constexpr Material kFarMeadow{{0x6fb3b4, 0x82c3ba, 0x9cd3c2, 0xb9e2cd, 0xd6f0dc}};
constexpr Material kNearMeadow{{0x5fac84, 0x76bf8a, 0x95d096, 0xb5e0a6, 0xd3edbd}};
constexpr Material kFarWood{{0x569f95, 0x68ad9a, 0x82c0a4, 0xa0d2b2, 0xc2e4c6}};
constexpr Material kWood{{0x4f9c7c, 0x62ad7f, 0x80c288, 0xa2d497, 0xc8e8b0}};
constexpr Material kTrunk{{0x7d9a92, 0x8da79b, 0xa3b8a8, 0xb8c8b6, 0xced8c8}};
constexpr Material kRiver{{0x7fb8de, 0x94c9e8, 0xaedaf0, 0xcbe9f6, 0xf0fafc}};
constexpr Material kTower{{0x93a9c6, 0xb4c6da, 0xd2dfea, 0xe8eff4, 0xfdfdf8}};
constexpr Material kRoof{{0xb8788a, 0xca8a92, 0xdea39e, 0xecbcae, 0xf8d8c8}};
constexpr Material kFace{{0x4c6c70, 0x587a7c, 0x68898a, 0x7d9a98, 0x98b0aa}};
constexpr Material kWool{{0x9fb4b4, 0xc8d4d0, 0xe6ece4, 0xf6f8f0, 0xffffff}};

constexpr Material kMoon{{0x9fc4e8, 0xbcd8f0, 0xd6e8f6, 0xeef6fa, 0xffffff}};

constexpr double kFoot = kBackdropHeight;
constexpr double kShore = 352;

Figure morning() {
  return sky({0x3f86e6, 0x4a90ea, 0x579bee, 0x66a8f1, 0x78b5f4, 0x8cc2f7, 0xa2d0f9, 0xb8ddfa,
              0xcfe9fa, 0xe6f2f2, 0xfbf2dc},
             372);
}

Figure sun() {
  constexpr double kX = 270, kY = 276;
  Figure f = glow(kSun, kX, kY, 74, 0.75);
  return f.circle(kSun, kX, kY, 15).bare().tone(1);
}

struct CloudAt {
  double x, y, width;
};
Figure clouds(std::initializer_list<CloudAt> all) {
  Figure f;
  unsigned seed = 3;
  for (auto [x, y, width] : all) f.add(cumulus(kCumulus, x, y, width, width * 0.34, ++seed));
  return f;
}
Figure high_clouds() {
  return clouds({{70, 84, 104}, {236, 46, 60}, {392, 122, 138}, {560, 60, 84}, {690, 138, 100}});
}
Figure low_clouds() {
  return clouds({{132, 246, 84}, {312, 262, 60}, {462, 238, 96}, {650, 258, 74}});
}

Figure peaks() {
  Figure f = relief(kSnowPeaks,
                    {{40, 270, 70, 100},
                     {330, 276, 60, 110},
                     {520, 260, 120, 90},
                     {700, 280, 60, 84},
                     {128, 244, 84, 130},
                     {166, 278, 50, 76},
                     {96, 288, 60, 50},
                     {430, 286, 80, 56},
                     {232, 286, 54, 70},
                     {486, 290, 60, 60},
                     {612, 288, 50, 72}},
                    {.foot = 372, .bend = 1.15, .rough = 44, .lean = 0.2, .snow = 30, .seed = 20});
  return f.add(mist(kAir, waves(288, {{4, 3, 0.2}}), 48, 0.95));
}

Figure windmill(double x, double y, double size, double turn) {
  Figure f;
  f.polygon(kTower, {{x - size * 0.2, y},
                     {x - size * 0.12, y - size},
                     {x + size * 0.12, y - size},
                     {x + size * 0.2, y}});
  f.polygon(kRoof,
            {{x - size * 0.19, y - size * 0.94},
             {x, y - size * 1.26},
             {x + size * 0.19, y - size * 0.94}},
            0.5);
  for (int i = 0; i < 4; ++i) {
    double angle = turn + i * 1.5708, c = std::cos(angle), s = std::sin(angle);
    f.limb(kTower, x, y - size, x + c * size * 0.75, y - size + s * size * 0.75, size * 0.03,
           size * 0.07);
  }
  return f;
}

// A tower that has lost its top, and a piece of its wall.
Figure ruin(double x, double y) {
  Figure f;
  f.polygon(kTower, {{x + 6, y},
                     {x + 6, y - 12},
                     {x + 14, y - 10},
                     {x + 17, y - 14},
                     {x + 27, y - 6},
                     {x + 38, y - 7},
                     {x + 41, y}});
  f.polygon(kTower, {{x - 9, y},
                     {x - 8, y - 31},
                     {x - 4, y - 36},
                     {x - 1, y - 29},
                     {x + 4, y - 32},
                     {x + 8, y - 22},
                     {x + 9, y}});
  return f.limb(kTower, x, y - 20, x, y - 17, 1.6).bare().tone(0);
}

Figure far_meadow() {
  Line top = waves(326, {{11, 2, 0.3}, {8, 5, 0.1}});
  Figure f = land(kFarMeadow, top, kShore, {.air = 60, .marks = tufts(-0.2, 30, 5)});
  Scatter some(7);
  for (double x = 14; x < backdrop_width(); x += some(14, 52))
    f.add(round_tree(kFarWood, kTrunk, x, top(x) + some(1, 7), some(12, 21)));
  f.add(windmill(206, top(206) + 2, 34, 0.5)).add(ruin(590, top(590) + 3));
  f.box(kRiver, -2, kShore, backdrop_width() + 4, kFoot - kShore)
      .texture([ripples = Noise(5, 26, 4, 1)](double x, double y) {
        return 0.9 - (y - kShore) / 60 + (ripples(x, y) > 0.72 ? 0.3 : 0);
      })
      .bare();
  return f;
}

Figure sheep(double x, double y, double faces) {
  Figure f;
  for (double leg : {-2.6, -1.2, 1.4, 2.8}) f.limb(kFace, x + leg, y - 3, x + leg, y, 0.5).bare();
  f.add(leaves(kWool, x, y - 5, 5, 3.4, 9));
  return f.ellipse(kFace, x + faces * 5.2, y - 5.6, 1.9, 1.5, faces * -35).bare();
}

Figure near_meadow() {
  Line top = waves(368, {{14, 3, 0.65}, {6, 7, 0.3}});
  Figure f =
      land(kNearMeadow, top, kFoot, {.marks = both(tufts(-0.24, 24, 11), pebbles(0.3, 38, 4))});
  Scatter some(21);
  for (double x = 20; x < backdrop_width(); x += some(60, 150)) {
    double high = some(28, 46), y = top(x) + some(3, 9);
    f.add(leaves(kWood, x + high * 0.4, y, high * 0.2, high * 0.13, 3));
    f.add(round_tree(kWood, kTrunk, x, y, high));
  }
  for (double x : {150.0, 163.0, 181.0, 470.0, 486.0})
    f.add(sheep(x, top(x) + some(5, 12), some(-1, 1) < 0 ? -1 : 1));
  return f;
}

// The same country by moonlight. Somebody is still up in the mill.
Figure night() {
  constexpr double kMoonX = 214, kMoonY = 282;
  Figure land;
  for (auto part : {high_clouds, low_clouds, peaks, far_meadow, near_meadow}) land.add(part());

  Figure f = sky({0x0a1030, 0x0e173f, 0x142352, 0x1c3166, 0x28447c, 0x3a5d92, 0x5c86b4}, 350);
  f.add(stars(kStar, 260, 300, 8));
  f.add(glow(kMoon, kMoonX, kMoonY, 90, 0.5)).circle(kMoon, kMoonX, kMoonY, 21).bare().tone(0.65);
  f.add(relit(land, 0x050a26, 0x7299d2, 0.3));
  for (auto [x, y] : {std::array{204.0, 304.0}, {207, 316}})
    f.add(glow(kLamp, x + 1, y + 1.5, 12, 0.6)).dot(kLamp, 4, x, y, 2, 3);
  return f;
}

const Layer kMorning = {morning}, kHighClouds = {high_clouds}, kLowClouds = {low_clouds},
            kSunrise = {sun, 200, 352}, kPeaks = {peaks, 232}, kFar = {far_meadow, 256},
            kNear = {near_meadow, 300};

constexpr Air kDayAir{0xecf8ff, 0.32}, kNightAir{0x08186c, 0.3};

const Pictures pictures = {
    as_layers("ground",
              through(kDayAir, {kMorning, kHighClouds, kLowClouds, kSunrise, kPeaks, kFar, kNear})),
    as_one("ground_night", through(kNightAir, {{night}})),
};

}  // namespace
}  // namespace art
