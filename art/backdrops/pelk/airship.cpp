#include "art/backdrops/pelk/woven.h"

// Carpets that fly, with a lantern at each end. By night a storm lights them up.
namespace art {
namespace {

Figure carpet(double size, const Material& ground, bool lit) {
  auto at = [=](double x, double y) { return Point{x * size, y * size}; };
  Figure f;
  f.polygon(ground,
            {at(-1.7, -0.2), at(-0.9, -0.55), at(0, -0.3), at(0.9, -0.12), at(1.75, -0.5),
             at(1.5, 0.1), at(0.8, 0.42), at(-0.1, 0.24), at(-1, 0.02), at(-1.9, 0.36)},
            1);
  f.path(kOldGold, {at(-1.66, 0.06), at(-0.95, -0.26), at(0, -0.02), at(0.85, 0.14), at(1.5, -0.2)},
         size * 0.07)
      .bare();
  for (double y : {-0.12, 0.06, 0.24})
    f.limb(kFlax, -1.8 * size, y * size, -2.1 * size, (y + 0.1) * size, 0.9)
        .bare()
        .limb(kFlax, 1.62 * size, (y - 0.4) * size, 1.95 * size, (y - 0.5) * size, 0.9)
        .bare();
  f.add(stitched(kWine, -0.5 * size, -0.9 * size, size * 0.12,
                 {"  xxx ", " xxxxx", " xxxxx", "xxxxxxx", "xxxxxxxx"}));  // bales
  for (auto [x, y] : {Point{-1.3, -0.3}, {1.25, -0.25}}) {
    f.limb(kOldGold, x * size, y * size, x * size, (y - 0.75) * size, 0.9);
    f.polygon(lit ? kWindow : kOldGold,
              {at(x, y - 0.95), at(x + 0.17, y - 0.7), at(x, y - 0.42), at(x - 0.17, y - 0.7)});
  }
  return f;
}

Figure fleet(bool lit) {
  Figure f;
  int i = 0;
  for (auto [x, y, size] : {std::array{88.0, 292.0, 26.0},
                            {270, 270, 34},
                            {452, 306, 24},
                            {620, 280, 38},
                            {832, 298, 28},
                            {1016, 272, 36},
                            {880, 124, 36},
                            {160, 130, 34},
                            {520, 110, 40}})
    f.add(carpet(size, i++ % 2 ? kTeal : kWine, lit), x, y);
  // So pale that nobody tries to stand on them.
  return f.repaint([](const Material& cloth) {
    return cloth == kWindow ? cloth : mixed(cloth, 0xb8c0d0, 0.45);
  });
}

// Rolling clouds, each a row of arcs.
Figure clouds() {
  Figure f;
  int row = 0;
  for (auto [y, times] : {Point{326, 16}, {346, 12}, {366, 16}, {384, 12}}) {
    const Material cloth = row % 2 ? kMauve : kRose;
    for (double in : {0.0, 6.0, 12.0})
      f.add(strip(in == 6 ? kFlax : cloth,
                  scallops(y + in, 18 - in * 0.6, static_cast<int>(times), row * 0.5)));
    ++row;
  }
  return f;
}

// Dark, struck, and lit for a while after.
Figure storm(int moment) {
  constexpr std::uint32_t kAir[] = {0x281556, 0x614b92, 0x3a2468},
                          kLight[] = {0x5b4898, 0x8b78bc, 0x705aa7};
  Figure f = sheet(flat(kAir[moment]));
  if (moment == 1)
    for (double x : {180.0, 540.0, 930.0})
      f.path(flat(0xece0c8),
             {{x, -9},
              {x + 24, 110},
              {x - 8, 190},
              {x + 16, 236},
              {x - 12, 280},
              {x + 10, 318},
              {x - 4, 340}},
             2.6, 1);
  return f.add(moonlit(fleet(true), 0x240f64, kLight[moment], 0.6))
      .add(moonlit(clouds(), 0x240f64, kLight[moment], 0.6));
}

const Pictures pictures = {
    view(PELK, "airship",
         [](int) {
           return dusk({0x98b0c4, 0xa8b4c8, 0xbcbccc, 0xd0c4cc, 0xdccccc})
               .add(medallion(kOldGold, kFlax, {384, 258}, 50))
               .add(medallion(kOldGold, kFlax, {930, 250}, 44))
               .add(medallion(kOldGold, kFlax, {700, 110}, 44))
               .add(fleet(false))
               .add(clouds());
         }),
    view(PELK, "airship_night", storm, 3),
};

}  // namespace
}  // namespace art
