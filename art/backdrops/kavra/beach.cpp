#include <algorithm>
#include <cmath>
#include <numbers>

#include "art/backdrops/paint.h"
#include "art/backdrops/scene.h"

// A lagoon on a bright morning: a lighthouse on its rock, a regatta far out, great heaps of cloud.
namespace art {
namespace {

constexpr Material kSea{{0x2f9fc4, 0x4bb4d0, 0x6cc8da, 0x97dce4, 0xdaf6f0}};
constexpr Material kFarIsles{{0x6fb0cc, 0x82bfd4, 0x98cedc, 0xb4dee6, 0xd2eef0}};
constexpr Material kIsles{{0x4f9f9c, 0x66b3a4, 0x86c8b0, 0xaadcbc, 0xd0eecc}};
constexpr Material kCliff{{0x9fa6b8, 0xb4b8c4, 0xcccccf, 0xe4dfd8, 0xf6f0e4}};
constexpr Material kSand{{0xcbb89a, 0xdac8a8, 0xe8d8b8, 0xf4e8ca, 0xfdf6e0}};
constexpr Material kPalm{{0x3d8f8c, 0x54a494, 0x76ba9c, 0xa0d2a6, 0xcce8b8}};
constexpr Material kTrunk{{0x8c8a90, 0xa39c98, 0xbab0a4, 0xd2c6b2, 0xe8dcc6}};
constexpr Material kSails{{0xc8c0d0, 0xe0d6de, 0xf4e8e6, 0xfff6ee, 0xffffff}};
constexpr Material kStripe{{0xb87a8c, 0xcc8e98, 0xdea4a6, 0xecbcb6, 0xf8d6cc}};

const Colours kSky = {0x2c7fdc, 0x3c90e4, 0x50a2ea, 0x6ab6f0,
                      0x88c8f4, 0xaad9f6, 0xcdeaf8, 0xe8f6f4};

const Colours kNightSky = {0x050824, 0x080e30, 0x0d173f, 0x142350,
                           0x1d3362, 0x2a4876, 0x3f6690, 0x6a94b4};
constexpr Material kDarkCloud{{0x16264e, 0x1c2f5a, 0x26406c, 0x345280, 0x4a6a94}};
constexpr Material kSurf{{0x0c4a6c, 0x14708c, 0x24a0a8, 0x54d8cc, 0xa8fff0}};

constexpr double kHorizon = 322;

Figure morning() { return sky(kSky, kHorizon); }

Figure clouds(std::initializer_list<std::array<double, 4>> all, unsigned seed) {
  Figure f;
  for (auto [x, y, width, height] : all) f.add(cumulus(kCloud, x, y, width, height, ++seed));
  return f;
}
Figure far_clouds() {
  return clouds({{60, 322, 120, 34},
                 {190, 322, 90, 22},
                 {330, 322, 150, 46},
                 {480, 322, 80, 20},
                 {610, 322, 130, 38},
                 {720, 322, 70, 18}},
                3);
}
Figure middle_clouds() {
  return clouds({{120, 262, 120, 40}, {440, 250, 150, 50}, {660, 268, 90, 26}}, 21);
}
Figure near_clouds() {
  return clouds({{260, 190, 170, 58}, {560, 120, 200, 70}, {60, 80, 140, 46}, {330, 60, 90, 28}},
                41);
}

Figure sail(double x, double y, double size) {
  Figure f;
  f.polygon(kSails, {{x, y - size}, {x, y - size * 0.12}, {x + size * 0.5, y - size * 0.12}});
  f.polygon(
      kStripe,
      {{x - 1, y - size * 0.85}, {x - 1, y - size * 0.12}, {x - size * 0.36, y - size * 0.12}});
  return f.limb(kTrunk, x - size * 0.3, y, x + size * 0.35, y, 0.8);
}

Figure palm(double x, double y, double height, double lean) {
  constexpr double kFronds[][2] = {{-1.0, 0.24}, {-0.86, -0.2}, {-0.4, -0.42}, {0.36, -0.44},
                                   {0.84, -0.2}, {1.0, 0.22},   {0.3, 0.3},    {-0.36, 0.34}};
  Figure f;
  Point top{x + lean, y - height};
  f.curve(kTrunk, {x, y + 2}, {x + lean * 0.2, y - height * 0.55}, top, height * 0.035,
          height * 0.022);
  for (auto [out, down] : kFronds) {
    double reach = height * 0.4;
    f.curve(kPalm, top, {top.x + out * reach * 0.6, top.y + (down - 0.28) * reach},
            {top.x + out * reach, top.y + (down + 0.22) * reach}, height * 0.032, 0.3);
    f.tone(down < -0.1 ? 0.75 : down < 0.23 ? 0.5 : 0.25);
  }
  return f;
}

// Low land with a bright beach at its foot and palms on its back.
Figure isle(const Material& material, double x, double y, double width, double height, int palms,
            unsigned seed) {
  Figure f;
  Scatter some(seed);
  for (int i = 0; i < palms; ++i) {
    double way = some(-0.6, 0.6);
    f.add(palm(x + way * width / 2, y - height * (1 - way * way) * 0.9,
               some(0.8, 1.3) * (height + 12), some(-7, 7)));
  }
  f.polygon(kSand,
            {{x - width * 0.56, y},
             {x - width * 0.36, y - 3},
             {x + width * 0.4, y - 3},
             {x + width * 0.6, y}},
            0.6)
      .tone(0.75);
  std::vector<Point> back;
  for (int i = 0; i <= 12; ++i) {
    double way = i / 6.0 - 1;
    back.push_back({x + way * width / 2, y - 2 - height * (1 - way * way) * some(0.85, 1.1)});
  }
  const Noise bushes(seed, 8, 5, 2);
  return f.polygon(material, back, 0.8).texture([=](double px, double py) {
    double depth = (py - y + height) / height, side = (px - x) / width;
    return 0.85 - 0.45 * depth - 0.35 * side + 0.7 * (bushes(px, py) - 0.5);
  });
}

Figure lighthouse(double x, double y, double height) {
  const double foot = height * 0.13, neck = height * 0.085;
  constexpr double kTop = 0.76;
  auto round = [=](double px, double) { return 0.78 - 0.5 * std::abs((px - x) / foot + 0.35); };
  Figure f;
  auto ring = [&](const Material& material, double from, double to) {
    double low = std::lerp(foot, neck, from / kTop), high = std::lerp(foot, neck, to / kTop);
    f.polygon(material, {{x - low, y - height * from},
                         {x - high, y - height * to},
                         {x + high, y - height * to},
                         {x + low, y - height * from}});
    f.texture(round);
  };
  ring(kSails, 0, kTop);
  for (double from : {0.14, 0.44}) ring(kStripe, from, from + 0.15), f.soft();
  f.box(kCliff, x - neck * 1.5, y - height * 0.8, neck * 3, height * 0.05, 0.4).tone(0.25);
  f.box(kSails, x - neck * 0.8, y - height * 0.9, neck * 1.6, height * 0.11, 0.2).tone(0.75);
  return f.polygon(
      kStripe,
      {{x - neck * 1.1, y - height * 0.9}, {x, y - height}, {x + neck * 1.1, y - height * 0.9}},
      0.4);
}

Figure gulls(std::initializer_list<Point> all) {
  Figure f;
  for (auto [x, y] : all) f.dots(kCliff, "1", x, y, {"1   1", " 1 1 ", "  1  "});
  return f;
}

Figure isles() {
  Figure f;
  f.add(isle(kFarIsles, 250, 334, 90, 12, 0, 3)).add(isle(kIsles, 306, 340, 70, 8, 4, 5));
  f.add(isle(kFarIsles, 620, 332, 120, 17, 0, 7));
  return f;
}

Figure sea() {
  const Noise waves(3, 40, 4, 2), fine(4, 16, 2.4, 2);
  Figure f;
  f.block(kSea, 0, kHorizon, backdrop_width(), kBackdropHeight - kHorizon).bare();
  f.paint([=](double x, double y) {
    double near = (y - kHorizon) / 60,
           wave = std::lerp(fine(x, y), waves(x, y), std::min(1.0, near));
    double tone = 0.3 + 0.42 * near + (wave > 0.66 ? 0.25 : 0);
    if (y < kHorizon + 1.5) tone = 0.05;
    return std::clamp(tone, 0.0, 1.0);
  });
  for (auto [x, y, size] : {std::array{70.0, 326.0, 11.0},
                            {150, 329, 15},
                            {176, 325, 9},
                            {520, 327, 13},
                            {552, 325, 9},
                            {700, 330, 16}})
    f.add(sail(x, y, size));
  return f.add(isles());
}

Figure headland() {
  Figure f;
  f.add(lighthouse(214, 356, 84)).add(isle(kIsles, 222, 376, 130, 20, 0, 13));
  f.add(isle(kIsles, 560, 382, 170, 18, 4, 17));
  return f.add(gulls({{150, 282}, {164, 288}, {246, 262}, {470, 300}, {486, 292}}));
}

const std::vector<Layer> kDay = {
    {morning},  {far_clouds, 260, 330}, {middle_clouds, 180, 280}, {near_clouds, 0, 200},
    {sea, 300}, {headland, 250}};

// Stars as thick as sand; the surf glows where it breaks, and the lighthouse looks for somebody.
Figure starlit() {
  const Noise dust(6, 60, 40, 4);
  auto milky = [=](double x, double y) {
    double off = (y - 150 - 60 * std::sin(2 * std::numbers::pi * x / backdrop_width())) / 70;
    return std::exp(-off * off) * dust(x, y) * 2.6;
  };
  Figure f = sky(kNightSky, kHorizon, milky);
  return f.add(stars(kStar, 420, kHorizon - 6, 5));
}

Figure dark_clouds() { return far_clouds().recolour(kCloud, kDarkCloud); }

Figure glowing_surf() {
  const Noise waves(3, 46, 5, 2);
  Figure f = by_night({sea}).drawing();
  f.block(kSurf, 0, kHorizon, backdrop_width(), kBackdropHeight - kHorizon).bare().tone(0.75);
  f.opacity([=](double x, double y) {
    return 0.85 * smooth_step(0.62, 0.72, waves(x, y)) *
           smooth_step(kHorizon + 4, kHorizon + 60, y);
  });
  for (auto [x, y] : {Point{150, 326}, {70, 323}, {520, 324}, {700, 327}})
    f.add(glow(kLamp, x, y, 10, 0.7)).dot(kLamp, 4, x - 1, y - 1, 2, 2);
  return f;
}

Figure searching() {
  constexpr Point kLight = {214, 284};
  Figure f;
  for (double to : {-1.0, 1.0}) {
    f.polygon(kLamp,
              {kLight, {kLight.x + to * 330, kLight.y - 54}, {kLight.x + to * 330, kLight.y + 2}})
        .bare()
        .tone(1);
    f.opacity([=](double x, double) { return 0.34 * smooth_step(330, 0, std::abs(x - kLight.x)); });
  }
  f.add(by_night({headland}).drawing());
  return f.add(glow(kLamp, kLight.x, kLight.y, 26, 0.9))
      .ellipse(kLamp, kLight.x, kLight.y, 3, 3.4)
      .bare()
      .tone(1);
}

const std::vector<Layer> kNight = {{starlit}, {dark_clouds}, {glowing_surf}, {searching}};

constexpr Air kDayAir{0xe8faff, 0.35}, kNightAir{0x061464, 0.3};

const Pictures pictures = {
    as_layers("beach", through(kDayAir, kDay)),
    as_one("beach_night", through(kNightAir, aglow(0x109898, kNight))),
};

}  // namespace
}  // namespace art
