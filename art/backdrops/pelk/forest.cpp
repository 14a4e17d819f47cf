#include <numbers>

#include "art/backdrops/pelk/woven.h"

// Trees as weavers see them: each bough a coil with a fruit in it, a bird on either side.
namespace art {
namespace {

Figure tree(const Material& wood, const Material& fruit, double x, double foot, double high) {
  Figure f;
  f.path(wood, {{x, foot}, {x, foot - high}}, high * 0.05, high * 0.02);
  for (auto [way, share] : {Point{0.42, 0.19}, {0.7, 0.145}, {0.91, 0.1}}) {
    const double r = high * share, thick = r * 0.14;
    const Point eye{x + r * 1.5, foot - high * way};
    Figure bough;
    bough.curve(wood, {x, eye.y + r * 1.5}, {x + r * 0.5, eye.y + r}, {eye.x, eye.y + r}, thick);
    bough.add(spiral(wood, eye, r, 1.1, thick, std::numbers::pi / 2).mirror(eye.x));
    bough.circle(fruit, eye.x, eye.y, r * 0.42);
    f.add(bough).add(bough.mirror(x));
  }
  return f.circle(fruit, x, foot - high, high * 0.05);
}

Figure bird(double x, double y, double size, double side) {
  Figure f;
  f.ellipse(kWine, x, y, size * 0.8, size * 0.5)
      .circle(kWine, x + size * 0.7, y - size * 0.6, size * 0.34)
      .soft();
  for (double lift : {-0.5, -0.2, 0.1})
    f.limb(kOldGold, x - size * 0.6, y, x - size * 1.7, y - size * lift * 1.6 + size * 0.3,
           size * 0.1, size * 0.2);
  f.polygon(kOldGold, {{x + size, y - size * 0.7},
                       {x + size * 1.35, y - size * 0.55},
                       {x + size, y - size * 0.45}});
  f.ellipse(kRose, x - size * 0.1, y - size * 0.06, size * 0.4, size * 0.24)
      .limb(kWine, x, y + size * 0.4, x, y + size * 0.9, 0.8);
  if (side < 0) f.mirror(x);
  return f;
}

Figure garden() {
  Figure f;
  for (double x = 96; x < backdrop_width(); x += 192) {  // poplars
    f.ellipse(kPaleTeal, x, 300, 26, 90).limb(kTeal, x, 392, x, 240, 1.4).bare();
    for (double y : {252.0, 276.0, 300.0, 324.0, 348.0})
      f.path(kTeal, {{x - 14, y - 10}, {x, y}, {x + 14, y - 10}}, 1.2).bare();
  }
  for (double x : {192.0, 576.0}) f.add(tree(kDeepTeal, kOldGold, x, 392, 158));
  for (double x : {0.0, 384.0}) f.add(tree(kTeal, kRose, x, 392, 128));
  f.add(border(kDeepTeal, kOldGold, 366, 12)).add(strip(kTeal, [](double) { return 378.0; }));
  for (double x : {192.0, 576.0})
    for (double side : {-1.0, 1.0}) f.add(bird(x - side * 76, 352, 14, side));
  return f;
}

const Pictures pictures = {
    view(PELK, "forest",
         [](int) {
           Figure f = dusk({0xa8c4b8, 0xb4c8b8, 0xc0ccba, 0xccd0bc, 0xd8d4c0});
           for (double x : {192.0, 576.0})
             f.circle(flat(0xe0d8c0), x, 290, 92).add(medallion(kFlax, kFlax, {x, 96}, 34));
           return f.add(garden());
         }),
    view(PELK, "night_forest", [](int) { return moonlit(garden(), 0x190f4a, 0x5269a4, 0.6); }),
};

}  // namespace
}  // namespace art
