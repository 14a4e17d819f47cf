#include <cmath>
#include <numbers>

#include "art/backdrops/tesk/print.h"

// The sea of an old chart: a rose of the winds, ships under full sail, and what was said to live
// out there.
namespace art {
namespace {

Figure compass(double x, double y, double r) {
  Figure f;
  f.ring(kPaleSage, x, y, r * 0.86, r * 0.86, 3).ring(kPaleSage, x, y, r * 0.6, r * 0.6, 2);
  f.add(star(kPaleSlate, {x, y}, r * 0.8, r * 0.16, 8, 0.3927))
      .add(star(kOchre, {x, y}, r, r * 0.14, 4, 0.7854));
  return f.add(star(kClay, {x, y}, r * 1.2, r * 0.16, 4)).circle(kLightCream, x, y, r * 0.1);
}

Figure ship(double x, double y, double size) {
  auto at = [=](double dx, double dy) { return Point{x + dx * size, y + dy * size}; };
  Figure f;
  for (double mast : {-0.6, 0.1, 0.75}) {
    f.limb(kClay, at(mast, 0).x, y, at(mast, 0).x, at(0, mast > 0.5 ? -1.3 : -1.7).y, 0.9);
    for (auto [low, high] : {Point{-0.25, -0.85}, {-0.95, -1.45}}) {
      if (mast > 0.5 && low < -0.9) continue;
      f.polygon(kLightCream,
                {at(mast - 0.26, low), at(mast - 0.22, high), at(mast + 0.22, high),
                 at(mast + 0.26, low), at(mast + 0.4, (low + high) / 2)},
                1);
    }
  }
  return f.polygon(kOchre,
                   {at(-1.3, -0.45), at(-0.8, -0.1), at(0.8, -0.1), at(1.4, -0.35), at(0.95, 0.5),
                    at(-0.9, 0.5)},
                   1);
}

Figure serpent(double x, double y) {
  Figure f;
  for (auto [dx, r] : {Point{0, 17}, {39, 14}, {70, 10}}) f.arc(kSage, x + dx, y, r, 0, 180, 9);
  f.path(kSage, {{x - 36, y + 4}, {x - 40, y - 22}, {x - 32, y - 36}, {x - 46, y - 42}}, 5, 4);
  return f.circle(kLightCream, x - 43, y - 44, 2)
      .polygon(kOchre, {{x - 32, y - 44}, {x - 22, y - 50}, {x - 27, y - 36}});
}

Figure sea() {
  Figure f;
  int row = 0;
  for (double top : {296.0, 314.0, 332.0, 350.0, 368.0}) {  // each wave has its lines
    const Material water = row % 2 ? kPaleSlate : kPaleSage;
    f.add(terrace(water, scallops(top, 6, 24, row * 0.5), 1));
    if (row == 1) f.add(ship(92, 318, 26)).add(ship(640, 318, 22)).add(serpent(880, 330));
    if (row == 2) f.add(serpent(330, 348)).add(ship(1050, 336, 30));
    if (row == 3) f.add(ship(500, 354, 34));
    ++row;
  }
  return f;
}

const Pictures pictures = {
    view(TESK, "beach",
         [](int) {
           return sunny(0xf4ead0, {560, 250}, 34)
               .add(compass(268, 262, 48))
               .add(compass(850, 262, 48))
               .add(compass(276, 90, 40))
               .add(sea());
         }),
    view(
        TESK, "night_beach", [](int) { return print_night(sea(), 0x1c5874); }, 1, 216),
};

}  // namespace
}  // namespace art
