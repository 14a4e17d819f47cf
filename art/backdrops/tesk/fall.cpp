#include "art/backdrops/tesk/print.h"

// Harvest: the furrows of wide fields run towards a low sun, stooks stand in rows.
namespace art {
namespace {

constexpr double kHorizon = 318;

Figure furrows(double x) {  // from one point of the horizon; half the field to each side
  constexpr double kHalf = 312, kEvery = 78, kFoot = kBackdropHeight;
  Figure f;
  int i = 0;
  for (double at = -kHalf * 2.5; at < kHalf * 2.5; at += kEvery, ++i)
    f.polygon(flat(i % 2 ? 0xf2debb : 0xf6e8ca, 0xdcccb0), {{x + at * 0.074, kHorizon},
                                                            {x + (at + kEvery) * 0.074, kHorizon},
                                                            {x + at + kEvery, kFoot},
                                                            {x + at, kFoot}});
  return f;
}

Figure stook(double x, double y, double size) {
  Figure f;
  for (double side : {-0.5, 0.5, 0.0})
    f.polygon(kCream,
              {{x + side * size - size * 0.3, y},
               {x + side * size * 0.3 - size * 0.1, y - size},
               {x + side * size * 0.5 - size * 0.34, y - size * 1.5},
               {x + side * size * 0.5 + size * 0.34, y - size * 1.5},
               {x + side * size * 0.3 + size * 0.1, y - size},
               {x + side * size + size * 0.3, y}},
              0.5);
  return f.limb(kClay, x - size * 0.24, y - size * 0.95, x + size * 0.24, y - size * 0.95, 1.2);
}

Figure poplars(double x, double y, Scatter& some) {
  Figure f;
  for (double at = -24; at <= 24; at += 12) {
    const double high = some(34, 56);
    f.ellipse(static_cast<int>(at) % 24 ? kOchre : kClay, x + at, y - high / 2, 5, high / 2);
    f.limb(kInked, x + at, y, x + at, y - high * 0.7, 0.5);
  }
  return f;
}

Figure harvest() {
  Figure f = terrace(kPaleSage, waves(310, {{6, 3, 0.2}, {3, 7, 0.6}}), 2);
  repeat(7, 6, [&](double x, Scatter& some) { f.add(poplars(x, kHorizon + 2, some)); });
  f.add(strip(kPaleOchre, [](double) { return kHorizon; }));
  for (double x = 192; x < backdrop_width(); x += 384) {
    f.add(furrows(x));
    for (auto [way, size] : {Point{0.25, 9}, {0.5, 14}, {0.86, 22}})
      for (double side : {-1.0, 1.0})
        f.add(stook(x + side * (30 + 110 * way), kHorizon + 66 * way, size));
  }
  return f;
}

const Pictures pictures = {
    view(TESK, "fall",
         [](int) {
           return sunny(0xf4e4c0, {192, 292}, 44).add(harvest());
         }),
    view(
        TESK, "night_fall", [](int) { return print_night(harvest(), 0x50487c); }, 1, 216),
};

}  // namespace
}  // namespace art
