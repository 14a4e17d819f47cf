#include <cmath>
#include <numbers>

#include "art/backdrops/paint.h"
#include "art/backdrops/scene.h"

// A frozen fjord at sunrise: rosy peaks, a ship caught in the ice, smoke over the first huts.
namespace art {
namespace {

constexpr Material kPeaks{{0x7f93c8, 0x93a9d8, 0xb4c0e4, 0xe6d0ea, 0xfff3f1}};
constexpr Material kDawnCloud{{0xa9b6dc, 0xc4cbe8, 0xe2dcee, 0xf8e8ea, 0xfff8f2}};
constexpr Material kIce{{0x86a4d6, 0x9cb8e2, 0xb6cdec, 0xd8dff2, 0xf6e6ea}};
constexpr Material kFarFirs{{0x6684bc, 0x7b98ca, 0x94aed8, 0xb4c8e6, 0xd6e0f2}};
constexpr Material kBank{{0x7d9cd0, 0x93b0de, 0xadc6e9, 0xc6d9f1, 0xdfe9f7}};
constexpr Material kFirs{{0x40639e, 0x5276ae, 0x6c90c2, 0xa6c0e2, 0xdfe9f7}};
constexpr Material kNearFirs{{0x4d6da6, 0x5f81b5, 0x7a9bca, 0xb2c8e6, 0xe6eefa}};
constexpr Material kDrifts{{0x8aa8d8, 0x9dbae4, 0xb6cfee, 0xcfdff5, 0xe6eefa}};
constexpr Material kHull{{0x54628f, 0x69759f, 0x8187ae, 0xa09fbf, 0xc8c2d6}};
constexpr Material kHut{{0x566594, 0x7a7ca6, 0xa596b4, 0xffd890, 0xfff4c8}};
constexpr Material kSun{{0xf6d6c8, 0xfce0cc, 0xffead2, 0xfff2de, 0xfffaf0}};

const Colours kDawn = {0x5b8fd6, 0x74a6e2, 0x93bdec, 0xb5d2f2, 0xd6e2f4, 0xf0e2e8, 0xfde0cf};

constexpr Material kAurora{{0x4a3a9c, 0x3c62b4, 0x2fa0ac, 0x4fdca0, 0xb8ffc8}};
constexpr Material kFire{{0x8a3c28, 0xb85a30, 0xd87838, 0xf09848, 0xffb45c}};

Line bank_top() { return waves(366, {{9, 2, 0.2}, {5, 5, 0.6}}); }
constexpr double kHuts[][2] = {{226, 17}, {250, 14}, {610, 18}};  // place and size

constexpr double kTurn = 2 * std::numbers::pi;
constexpr double kSunX = 104, kSunY = 296, kShore = 340;

Figure dawn() {
  auto glow = [](double x, double y) {
    double far = std::hypot(across(x, kSunX) / 1.7, y - kSunY);
    return 2.4 * std::exp(-far / 38);
  };
  Figure f = sky(kDawn, 380, glow);
  return f.ellipse(kSun, kSunX, kSunY, 13, 13).bare().tone(1);
}

Figure clouds() {
  Figure f;
  unsigned seed = 3;
  for (auto [x, y, width, height] : {std::array{96.0, 238.0, 92.0, 26.0},
                                     {250, 92, 130, 44},
                                     {470, 262, 70, 18},
                                     {560, 150, 110, 36},
                                     {700, 60, 90, 30}})
    f.add(cumulus(kDawnCloud, x, y, width, height, ++seed));
  return f;
}

Figure peaks() {
  return relief(kPeaks,
                {{12, 262, 120, 130},
                 {182, 244, 110, 120},
                 {420, 258, 100, 150},
                 {580, 236, 120, 130},
                 {310, 290, 70, 80},
                 {262, 280, 60, 70},
                 {480, 286, 80, 80},
                 {690, 284, 80, 70}},
                {.foot = 346, .bend = 1.25, .rough = 16, .lean = 0.25, .snow = 26, .haze = 40});
}

// Its sails are furled and its deck is white.
Figure ship(double x, double y) {
  constexpr double kYards[] = {0.5, 0.78};
  Figure f;
  for (auto [at, high] : {std::array{-13.0, 31.0}, {1, 39}, {14, 28}}) {
    f.limb(kHull, x + at, y - 6, x + at - 1, y - high, 0.55).tone(0.25).bare();
    for (double yard : kYards) {
      double reach = 7 - yard * 4, up = y - high * yard;
      f.limb(kHull, x + at - reach, up, x + at + reach, up - 0.6, 0.5).tone(0.5).bare();
      f.limb(kPeaks, x + at - reach, up + 1.2, x + at + reach, up + 0.6, 0.6).tone(0.75).bare();
    }
  }
  f.limb(kHull, x + 21, y - 9, x + 33, y - 14, 0.6, 0.4).tone(0.25).bare();
  f.polygon(kHull,
            {{x - 25, y - 13},
             {x - 17, y - 9},
             {x + 18, y - 7},
             {x + 27, y - 10},
             {x + 18, y + 1},
             {x - 18, y + 1}},
            0.5);
  f.path(kPeaks, {{x - 24, y - 13.5}, {x - 17, y - 9.5}, {x + 18, y - 7.5}, {x + 25, y - 10}}, 0.8);
  return f.bare().tone(1);
}

Figure fjord() {
  const Noise streaks(5, 60, 3, 2);
  Figure f;
  // The far shore's woods.
  const Noise edge(9, 7, 7, 2), rise(12, 120, 10, 2);
  f.land(
       kFarFirs,
       [&] {
         std::vector<Point> tops;
         for (int x = 0; x < backdrop_width(); ++x)
           tops.push_back({double(x), kShore + 2 - 16 * rise(x, 0) - 7 * edge(x, 0)});
         return tops;
       }(),
       kShore + 4)
      .fade(0.25, 0.75);
  f.block(kIce, 0, kShore, backdrop_width(), kBackdropHeight - kShore).bare();
  f.paint([=](double x, double y) {
    double down = (y - kShore) / 40;
    double sun = std::exp(-std::abs(across(x, kSunX)) / (14 + 30 * down));
    double tone = 0.62 - 0.3 * down + sun * 0.5 + (streaks(x, y) - 0.5) * 0.7;
    return std::clamp(tone, 0.0, 1.0);
  });
  f.add(ship(318, 358));
  return f;
}

Figure hut(double x, double y, double size) {
  Figure f;
  f.box(kHut, x + size * 0.15, y - size * 1.05, size * 0.16, size * 0.4, 0).tone(0.25);
  f.box(kHut, x - size * 0.5, y - size * 0.55, size, size * 0.6, 0).tone(0.25);
  f.polygon(kBank,
            {{x - size * 0.7, y - size * 0.45}, {x, y - size}, {x + size * 0.7, y - size * 0.45}},
            0.8);
  return f.dot(kHut, 3, x - 4, y - size * 0.3, 2, 3).dot(kHut, 3, x + 2, y - size * 0.3, 2, 3);
}

// Rises straight, then a wind takes it to the right.
Figure smoke(double x, double y, double height) {
  Figure f;
  f.block(kDawnCloud, x - 12, y - height, 40, height).tone(0.75).bare();
  return f.opacity([=](double px, double py) {
    double up = (y - py) / height, middle = x + 18 * up * up + 1.6 * std::sin(up * 11);
    double wide = 0.9 + 3.4 * up;
    return 0.75 * (1 - up) * smooth_step(wide, wide * 0.4, std::abs(px - middle));
  });
}

Figure firs(const Material& material, const Line& top, double small, double tall, double apart,
            unsigned seed) {
  Figure f;
  Scatter some(seed);
  for (double x = some(0, apart); x < backdrop_width() - 6; x += some(0.3, 1.7) * apart)
    f.add(fir(material, x, top(x) + 4, some(small, tall), 0.3, ++seed));
  return f;
}

Figure bank() {
  Figure f = firs(kFirs, bank_top(), 20, 40, 24, 8);
  f.add(land(kBank, bank_top(), kBackdropHeight, {.strength = 0.7}));
  for (auto [x, size] : kHuts) {
    double y = bank_top()(x) + 5;
    f.add(smoke(x + size * 0.23, y - size * 1.05, 44)).add(hut(x, y, size));
  }
  return f;
}

Figure drifts() {
  const Line top = waves(394, {{13, 2, 0.7}, {5, 5, 0.1}});
  Figure f;
  f.add(firs(kNearFirs, top, 34, 62, 96, 21));
  return f.add(land(kDrifts, top, kBackdropHeight, {.strength = 0.7}));
}

const std::vector<Layer> kDay = {{dawn},       {clouds, 0, 270}, {peaks, 220, 380},
                                 {fjord, 310}, {bank, 290},      {drifts, 310}};

// The northern lights: curtains with a bright hem, woven of rays that wander.
Figure aurora() {
  struct Curtain {
    double y, height, swing, shift, strength;
  };
  constexpr Curtain kCurtains[] = {{196, 100, 22, 0.1, 0.6}, {274, 150, 24, 0.55, 0.9}};
  const Noise rays(7, 9, 400, 2), folds(8, 90, 400, 2);
  Figure f;
  for (const Curtain& c : kCurtains) {
    auto above = [=](double x, double y) {
      double wave = std::sin(kTurn * (2 * x / backdrop_width() + c.shift)) +
                    0.45 * std::sin(kTurn * (5 * x / backdrop_width() + c.shift * 3));
      return c.y + c.swing * wave - y;
    };
    f.fill(kAurora, backdrop_width(), kShore);
    f.paint([=](double x, double y) { return 1 - 1.15 * above(x, y) / c.height; });
    f.opacity([=](double x, double y) {
      double up = above(x, y);
      if (up < -4 || up > c.height) return 0.0;
      double ray = rays(x + up * 0.12 + 1.5, 0), fold = folds(x, 0);
      return c.strength * smooth_step(-4, 3, up) * std::pow(1 - std::max(0.0, up) / c.height, 1.6) *
             (0.35 + 0.9 * ray) * smooth_step(0.1, 0.75, fold);
    });
  }
  return f;
}

Figure polar_night() {
  Figure f = sky({0x060b28, 0x0a1238, 0x0f1c4a, 0x15295c, 0x1c386e, 0x28507e}, 345);
  return f.add(stars(kStar, 150, kShore - 20, 9)).add(aurora());
}

Figure shining_ice() {
  const Noise streaks(5, 60, 3, 2);
  Figure f = by_night({fjord}).drawing();
  f.block(kAurora, 0, kShore + 1, backdrop_width(), 50).bare().tone(0.75);
  return f.opacity([=](double x, double y) {
    double wave = std::sin(kTurn * (2 * x / backdrop_width() + 0.55));
    return 0.5 * smooth_step(0.45, 0.7, streaks(x, y)) * smooth_step(-1.2, 1, wave) *
           smooth_step(kShore + 44, kShore, y);
  });
}

// The huts' windows.
Figure lamps() {
  Figure f = by_night({bank}).drawing();
  for (auto [x, size] : kHuts) {
    double y = bank_top()(x) + 5 - size * 0.3;
    f.add(glow(kFire, x, y + 2, size * 1.8, 0.6));
    f.dot(kLamp, 4, x - 4, y, 2, 3).dot(kLamp, 4, x + 2, y, 2, 3);
  }
  return f;
}

const std::vector<Layer> kNight = {
    {polar_night}, by_night(kDay[2]), {shining_ice, 310}, {lamps, 290}, by_night(kDay[5])};

constexpr Air kDayAir{0xf0f6ff, 0.25}, kNightAir{0x061664, 0.3};

const Pictures pictures = {
    as_layers("snow", through(kDayAir, kDay)),
    as_layers("snow_night", through(kNightAir, kNight)),
};

}  // namespace
}  // namespace art
