#include <cmath>

#include "art/backdrops/tesk/print.h"

// Ships that beat their wings. By night lightning strikes between them.
namespace art {
namespace {

Figure wing(const Material& cloth, double size) {
  Figure f;
  for (int i = 0; i < 5; ++i) {
    const double from = -2.5 + 0.42 * i, to = from + 0.42;
    f.polygon(cloth,
              {{0, 0},
               {size * 1.5 * std::cos(from), size * 1.5 * std::sin(from)},
               {size * 1.2 * std::cos((from + to) / 2), size * 1.2 * std::sin((from + to) / 2)},
               {size * 1.5 * std::cos(to), size * 1.5 * std::sin(to)}});
  }
  return f;
}

Figure ship(double size, bool night) {
  auto at = [=](double x, double y) { return Point{x * size, y * size}; };
  Figure f = wing(kOchre, size).move(size * 0.35, -size * 0.1);
  f.add(wing(kPaleOchre, size * 0.9).move(-size * 0.4, 0));
  f.polygon(kClay,
            {at(-1.5, -0.5), at(-1.1, -0.05), at(1.0, -0.05), at(1.8, -0.35), at(1.0, 0.5),
             at(-0.9, 0.5)},
            1);
  f.limb(kInked, -size, size * 0.2, size, size * 0.2, 0.5);
  f.polygon(kOchre, {at(-1.4, -0.1), at(-2.1, -0.5), at(-1.95, 0.1), at(-2.1, 0.6), at(-1.2, 0.3)});
  for (double x : {-0.6, 0.0, 0.6})
    f.circle(night ? kWindow : kLightCream, x * size, size * 0.2, 2.4);
  return f;
}

Figure fleet(bool night) {
  Figure f;
  for (auto [x, y, size] : {std::array{100.0, 300.0, 25.0},
                            {300, 284, 34},
                            {560, 306, 28},
                            {790, 288, 36},
                            {1020, 302, 30}})
    f.add(ship(size, night), x, y);
  return f;
}

Figure bolt(double x) {
  Figure f;
  const Material fire = flat(0xf0e8c8);
  return f
      .path(fire,
            {{x + 14, -9},
             {x - 8, 90},
             {x + 18, 160},
             {x + 4, 236},
             {x + 26, 262},
             {x - 6, 300},
             {x + 10, 318},
             {x - 12, 372}},
            2.4, 0.8)
      .path(fire, {{x + 26, 262}, {x + 44, 282}}, 1, 0.5)
      .path(fire, {{x - 6, 300}, {x - 30, 322}}, 1, 0.5);
}

// Dark, struck, and lit for a while after.
Figure storm(int moment) {
  constexpr std::uint32_t kAir[] = {0x081c78, 0x3858a0, 0x143888},
                          kClouds[] = {0x3058b0, 0x3c60c0, 0x3c60c0};
  Figure f = sheet(flat(kAir[moment])), clouds, low;
  for (auto [x, y, wide] : {std::array{190.0, 268.0, 180.0},
                            {440, 256, 170},
                            {690, 270, 190},
                            {920, 254, 170},
                            {1120, 272, 160},
                            {300, 120, 190},
                            {780, 110, 200}})
    clouds.add(curled_cloud(kPaleSlate, wide), x, y);
  for (int i = 0; i < 8; ++i)
    low.add(curled_cloud(i % 2 ? kLightCream : kPaleSage, 190), i * 144.0 + 40, 376.0 + i % 2 * 12);
  low.add(strip(kPaleSage, scallops(384, 12, 12)));
  f.add(print_night(clouds, kClouds[moment]));
  if (moment == 1) f.add(bolt(200)).add(bolt(690)).add(bolt(1060));
  return f.add(print_night(fleet(true), 0x3858b8)).add(print_night(low, kClouds[moment]));
}

const Pictures pictures = {
    view(
        TESK, "day_airship", [](int) { return fleet(false); }, 1, 216),
    view(TESK, "airship_night", storm, 3),
};

}  // namespace
}  // namespace art
