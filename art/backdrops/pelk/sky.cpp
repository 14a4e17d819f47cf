#include <cmath>

#include "art/backdrops/pelk/woven.h"

// The moon in all its shapes, large birds with tails like fans, and clouds in scrolls.
namespace art {
namespace {

Figure scroll(const Material& cloud, double x, double y, double size) {
  Figure f;
  f.limb(cloud, x - size * 1.5, y, x + size * 1.5, y, size * 0.22);
  for (auto [dx, r] : {Point{-0.9, 0.5}, {0.95, 0.5}, {0, 0.72}}) {
    const Point eye{x + dx * size, y - r * size * 0.8};
    f.circle(cloud, eye.x, eye.y, r * size)
        .add(spiral(flat(cloud.tones[0]), eye, r * size * 0.66, 1.3, 1, 0).bare());
  }
  return f;
}

Figure bird(double x, double y, double size, double side) {
  Figure f;
  for (int i = 0; i < 5; ++i) {  // the tail
    const double turn = 2.5 + 0.32 * i;
    const Point tip{x + 2.6 * size * std::cos(turn), y - 1.9 * size * std::sin(turn) + size * 0.3};
    f.curve(kMauve, {x - size * 0.4, y}, {x - size * 1.4, tip.y * 0.3 + y * 0.7}, tip, size * 0.1,
            size * 0.16);
    f.circle(kOldGold, tip.x, tip.y, size * 0.26).circle(kTeal, tip.x, tip.y, size * 0.13);
  }
  for (int i = 0; i < 4; ++i)  // the wing
    f.limb(i % 2 ? kRose : kFlax, x + size * 0.1, y - size * 0.1, x + size * (-0.75 + 0.42 * i),
           y - size * (1.5 - 0.1 * i), size * 0.16, size * 0.24);
  f.ellipse(kWine, x, y, size * 0.8, size * 0.36, 10)
      .limb(kWine, x + size * 0.5, y - size * 0.1, x + size, y - size * 0.6, size * 0.17)
      .soft();
  f.polygon(kOldGold, {{x + size * 1.1, y - size * 0.74},
                       {x + size * 1.5, y - size * 0.55},
                       {x + size * 1.05, y - size * 0.45}});
  if (side < 0) f.mirror(x);
  return f;
}

Figure suns() {
  Figure f;
  for (double x = 96; x < backdrop_width(); x += 576)
    f.add(petalled_sun({x, 250}, 30))
        .add(medallion(kFlax, kFlax, {x + 192, 226}, 18))
        .add(medallion(kOldGold, kFlax, {x + 384, 244}, 24));
  return f;
}

Figure heaven() {
  Figure f;
  for (auto [x, y, size, side] : {std::array{180.0, 304.0, 26.0, 1.0},
                                  {380, 286, 22, -1},
                                  {620, 310, 28, 1},
                                  {850, 290, 24, 1},
                                  {1040, 308, 26, -1},
                                  {300, 130, 30, 1},
                                  {800, 120, 32, -1}})
    f.add(bird(x, y, size, side));
  for (double x = 0; x < backdrop_width(); x += 96) f.add(scroll(kRose, x + 48, 362, 28));
  f.add(strip(kRose, scallops(370, 8, 12)));
  for (double x = 0; x < backdrop_width(); x += 128) f.add(scroll(kFlax, x, 388, 36));
  return f.add(strip(kFlax, scallops(386, 8, 18, 0.5)));
}

const Pictures pictures = {
    view(
        PELK, "sky",
        [](int) {
          return dusk({0x98c0e0, 0xacc8e0, 0xc0cce0, 0xd4d0e0, 0xe8d4dc}).add(suns()).add(heaven());
        }),
    view(PELK, "night_sky", [](int) { return moonlit(heaven(), 0x1f0f53, 0x7060b9, 0.6); }),
};

}  // namespace
}  // namespace art
