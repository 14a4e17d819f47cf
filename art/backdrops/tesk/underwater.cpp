#include <cmath>

#include "art/backdrops/tesk/print.h"

// What sailors told: a beast with arms like coiled ropes, and bells in which people go down to it.
namespace art {
namespace {

Figure beast(double x, double y, double size) {
  Figure f;
  for (int i = 0; i < 8; ++i) {
    const double side = i < 4 ? -1 : 1, out = 0.4 + (i % 4) * 0.55, low = 1.5 - (i % 4) * 0.22;
    const Point tip{x + side * out * size, y + low * size};
    f.curve(kSage, {x + side * size * 0.2, y + size * 0.3},
            {x + side * out * size * 0.9, y + size * 0.2}, {tip.x + side * size * 0.2, tip.y},
            size * 0.13, size * 0.08);
    f.add(side < 0
              ? spiral(kSage, tip, size * 0.2, 1.3, size * 0.06, 3.14).mirror(tip.x).mirror(tip.x)
              : spiral(kSage, tip, size * 0.2, 1.3, size * 0.06, 0));
  }
  f.ellipse(kSage, x, y - size * 0.3, size * 0.55, size * 0.8);
  for (double side : {-0.24, 0.24})
    f.circle(kLightCream, x + side * size, y + size * 0.05, size * 0.13)
        .circle(kInked, x + side * size, y + size * 0.07, size * 0.06);
  return f;
}

Figure bell(double x, double y, double size) {
  Figure f;
  f.limb(kClay, x, -9, x, y - size, 0.8);
  f.polygon(kOchre,
            {{x - size * 0.4, y - size},
             {x + size * 0.4, y - size},
             {x + size * 0.8, y + size * 0.7},
             {x - size * 0.8, y + size * 0.7}},
            2);
  f.box(kClay, x - size, y + size * 0.66, 2 * size, size * 0.2, 1);
  return f.circle(kLightCream, x, y - size * 0.1, size * 0.3)
      .limb(kInked, x - size * 0.3, y - size * 0.1, x + size * 0.3, y - size * 0.1, 0.5);
}

Figure weed(double x, double high, double side) {
  std::vector<Point> stem;
  Figure f;
  for (int i = 0; i <= 10; ++i)
    stem.push_back({x + 6 * std::sin(i * 0.9 + x), 396 - high * i / 10.0});
  for (int i = 1; i < 10; ++i)
    f.ellipse(kPaleSage, stem[i].x + side * (i % 2 ? 8 : -8), stem[i].y, 8, 3,
              side * (i % 2 ? 30 : -30));
  return f.path(kSage, stem, 2, 1);
}

Figure deep() {
  Figure f = sheet(kSlate);
  for (int i = 0; i < 9; ++i)
    f.add(strip(i % 2 ? kSlate : kPaleSlate,
                waves(20 + i * 38, {{5, 6, 0.11 * i}, {3, 11, 0.3 * i}})));  // currents
  f.add(beast(276, 288, 44))
      .add(beast(850, 296, 54))
      .add(bell(112, 262, 22))
      .add(bell(560, 286, 28))
      .add(bell(1050, 250, 20));
  repeat(18, 6, [&](double x, Scatter& some) {
    f.add(weed(x, some(40, 110), some(0, 1) < 0.5 ? -1 : 1));
  });
  return f.add(terrace(kPaleSage, waves(374, {{5, 4, 0.2}, {2, 9, 0.1}}), 2));
}

const Pictures pictures = {
    view(TESK, "underwater", [](int) { return moonlit(deep(), 0x0c3454, 0x84c0c4, 0.4); }),
    view(TESK, "underwater_night", [](int) { return print_night(deep(), 0x1c5468); }),
};

}  // namespace
}  // namespace art
