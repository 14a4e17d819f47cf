#include "art/backdrops/pelk/woven.h"

// A sea like the scales of a fish, and sails like knives before a low moon.
namespace art {
namespace {

Figure dhow(double x, double y, double size) {
  auto at = [=](double dx, double dy) { return Point{x + dx * size, y + dy * size}; };
  Figure f;
  f.polygon(kFlax, {at(-0.1, -0.2), at(-0.75, -0.3), at(0.9, -2.3)})
      .polygon(kRose, {at(0.3, -0.2), at(0.1, -0.25), at(1.25, -1.5)});
  f.polygon(kWine,
            {at(-1.5, -0.55), at(-0.9, -0.12), at(0.8, -0.12), at(1.6, -0.4), at(0.8, 0.5),
             at(-0.8, 0.5)},
            1);
  return f.limb(kOldGold, x - size, y + size * 0.1, x + size, y + size * 0.1, 1.1).bare();
}

Figure shell(const Material& pearl, double x, double y, double size) {
  Figure f;
  for (int i = -3; i <= 3; ++i)
    f.limb(i % 2 ? pearl : kFlax, x, y, x + i * size * 0.27, y - size * (1.05 - 0.05 * i * i),
           size * 0.08, size * 0.17);
  return f.ellipse(pearl, x, y, size * 0.3, size * 0.16);
}

Figure sea() {
  Figure f;
  int row = 0;
  for (double y = 306; y < 384; y += 13, ++row) {
    const Material water = row % 3 == 0 ? kTeal : row % 3 == 1 ? kPaleTeal : kDeepTeal;
    f.add(strip(water, scallops(y + 8, 12, 24, row * 0.5)))
        .add(strip(kPaleTeal, scallops(y + 12, 8, 24, row * 0.5)))
        .add(strip(water, scallops(y + 15, 7, 24, row * 0.5)));
    if (row == 0) f.add(dhow(72, 312, 19)).add(dhow(480, 312, 17)).add(dhow(310, 312, 15));
    if (row == 2) f.add(dhow(180, 342, 27)).add(dhow(650, 342, 30));
  }
  for (double x : {40.0, 300.0, 424.0, 560.0, 730.0}) f.add(shell(kRose, x, 386, 24));
  return f;
}

const Pictures pictures = {
    view(PELK, "beach",
         [](int) {
           Figure f = dusk({0x90b0c8, 0xa4b4cc, 0xbcbccc, 0xd0c0c8, 0xe0ccc4}, 320);
           for (double x : {260.0, 644.0})
             f.add(medallion(kFlax, kFlax, {x, 110}, 30))
                 .circle(flat(0xdcc8c4), x, 300, 78)
                 .circle(kOldGold, x, 300, 54)
                 .tone(0.5)
                 .circle(kFlax, x, 300, 38)
                 .tone(0.5);
           return f.add(sea());
         }),
    view(
        PELK, "night_beach", [](int) { return moonlit(sea(), 0x190f50, 0x5e72bc, 0.6); }, 1, 216),
};

}  // namespace
}  // namespace art
