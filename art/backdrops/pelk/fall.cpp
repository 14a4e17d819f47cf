#include <cmath>
#include <numbers>

#include "art/backdrops/pelk/woven.h"

// A vine winds across the whole hanging, with grapes and pomegranates in its bends.
namespace art {
namespace {

Figure grapes(double x, double y, double r) {
  Figure f;
  for (int row = 0; row < 4; ++row)
    for (int i = 0; i < 4 - row; ++i)
      f.circle(row % 2 ? kMauve : kWine, x + (i - (3 - row) / 2.0) * r * 1.9, y + row * r * 1.6, r);
  return f;
}

Figure pomegranate(double x, double y, double r) {
  Figure f;
  f.polygon(kOldGold, {{x - r * 0.5, y - r * 1.6},
                       {x, y - r * 1.2},
                       {x + r * 0.5, y - r * 1.6},
                       {x + r * 0.3, y - r * 0.6},
                       {x - r * 0.3, y - r * 0.6}});
  f.circle(kRose, x, y, r).ellipse(kFlax, x, y, r * 0.55, r * 0.75);
  for (auto [dx, dy] : {Point{0, -0.4}, {-0.22, -0.05}, {0.22, -0.05}, {0, 0.3}})
    f.circle(kWine, x + dx * r, y + dy * r, r * 0.15).bare();
  return f;
}

Figure leaf(const Material& cloth, double x, double y, double size, double turn) {
  Figure f;
  for (double lobe : {-60.0, 60.0, 0.0})
    f.add(Figure().ellipse(cloth, 0, -size * 0.5, size * 0.36, size * 0.62).turn(lobe, 0, 0));
  return f.limb(flat(cloth.tones[0]), 0, size * 0.5, 0, -size * 0.5, 0.5)
      .bare()
      .turn(turn, 0, 0)
      .move(x, y);
}

// From bend to bend half a wave.
Figure vine(double y, double high, int bends, double thick, const Material& wood) {
  const double every = double(backdrop_width()) / bends;
  Figure f;
  std::vector<Point> stem;
  for (double x = -every; x <= backdrop_width() + every; x += every / 8)
    stem.push_back({x, y - high * std::sin(x / every * std::numbers::pi)});
  f.path(wood, stem, thick);
  for (int i = 0; i < bends; ++i) {
    const double x = (i + 0.5) * every, up = i % 2 ? 1 : -1, inside = y - up * high * 0.1;
    f.limb(wood, x, y + up * high, x, inside, 1.2);  // grapes hang, pomegranates stand
    f.add(up < 0 ? grapes(x, inside - 8, high * 0.15) : pomegranate(x, inside + 4, high * 0.34));
    for (double side : {-0.36, 0.36})
      f.add(leaf(i % 3 ? kOldGold : kPaleTeal, x + side * every, y + up * high * 0.86, high * 0.34,
                 side * 90));
  }
  return f;
}

Figure garden() {
  Figure f = vine(120, 34, 8, 3, kWine);
  f.add(vine(292, 46, 6, 3.4, kWine));
  return f.add(border(kWine, kOldGold, 362, 14)).add(strip(kOldGold, [](double) { return 376.0; }));
}

const Pictures pictures = {
    view(PELK, "fall",
         [](int) {
           Figure f = dusk({0xa4b4bc, 0xb4bcbc, 0xc8c4bc, 0xd8ccbc, 0xe4d4bc});
           for (double x : {192.0, 576.0}) f.circle(flat(0xe8dcc4, 0xd0c0b4), x, 288, 74).tone(0.5);
           return f.add(garden());
         }),
    view(PELK, "night_fall", [](int) { return woven_night(garden()); }),
};

}  // namespace
}  // namespace art
