#include "art/backdrops/pelk/woven.h"

// A city of domes between cypresses, and the tents of those who come to its market.
namespace art {
namespace {

Figure dome(const Material& wall, const Material& roof, double x, double foot, double r,
            double high) {
  Figure f;
  f.box(wall, x - r, foot - high, 2 * r, high, 0);
  f.polygon(roof,
            {{x - r * 0.8, foot - high},
             {x - r * 1.08, foot - high - r * 0.5},
             {x - r * 0.8, foot - high - r * 1.05},
             {x, foot - high - r * 1.9},
             {x + r * 0.8, foot - high - r * 1.05},
             {x + r * 1.08, foot - high - r * 0.5},
             {x + r * 0.8, foot - high}},
            1);
  f.limb(kOldGold, x, foot - high - r * 1.9, x, foot - high - r * 2.4, 1);
  return f.path(kWine, {{x, foot - high * 0.3}, {x, foot}}, r * 0.32);
}

Figure minaret(double x, double foot, double high) {
  Figure f;
  f.box(kFlax, x - 4, foot - high, 8, high, 0).box(kOldGold, x - 7, foot - high * 0.82, 14, 5, 0);
  return f.polygon(kTeal, {{x - 6, foot - high}, {x, foot - high - 18}, {x + 6, foot - high}});
}

Figure cypress(double x, double foot, double high) {
  Figure f;
  return f.polygon(kDeepTeal,
                   {{x, foot - high},
                    {x + high * 0.13, foot - high * 0.45},
                    {x + high * 0.09, foot},
                    {x - high * 0.09, foot},
                    {x - high * 0.13, foot - high * 0.45}},
                   1.5);
}

Figure tent(double x, double foot, double size) {
  Figure f;
  for (int i = 0; i < 6; ++i)
    f.polygon(i % 2 ? kFlax : kWine, {{x, foot - size * 1.3},
                                      {x + (i / 3.0 - 1) * size, foot - size * 0.42},
                                      {x + ((i + 1) / 3.0 - 1) * size, foot - size * 0.42}})
        .bare();
  for (int i = 0; i < 6; ++i)
    f.box(i % 2 ? kMauve : kRose, x + (i / 3.0 - 1) * size * 0.9, foot - size * 0.42, size * 0.31,
          size * 0.6, 0)
        .bare();
  return f.limb(kOldGold, x, foot - size * 1.3, x, foot - size * 1.6, 0.9)
      .polygon(
          kOldGold,
          {{x, foot - size * 1.62}, {x + size * 0.4, foot - size * 1.5}, {x, foot - size * 1.4}});
}

Figure city() {
  Figure f;
  for (double axis : {192.0, 576.0}) {
    const double tall = axis < 300 ? 1 : 0.82;
    for (double side : {-1.0, 1.0}) {
      f.add(minaret(axis + side * 52, 372, 100 * tall));
      f.add(dome(kMauve, kTeal, axis + side * 80, 372, 19, 22 * tall))
          .add(dome(kRose, kPaleTeal, axis + side * 32, 372, 17, 40 * tall));
      for (double at : {112.0, 130.0, 150.0, 172.0})
        f.add(cypress(axis + side * at, 372, 84 - (at - 112) * 0.6));
    }
    f.add(dome(kFlax, kDeepTeal, axis, 372, 27, 46 * tall));
  }
  f.add(border(kWine, kOldGold, 364, 12)).add(strip(kRose, [](double) { return 376.0; }));
  for (auto [x, size] :
       {Point{20, 26}, {108, 20}, {300, 24}, {384, 30}, {470, 22}, {664, 26}, {740, 20}})
    f.add(tent(x, 388, size));
  return f;
}

const Pictures pictures = {
    view(PELK, "ground",
         [](int) {
           Figure f = dusk({0x9cc8d8, 0xb0d0d8, 0xc8d4d8, 0xe0d4d4, 0xf0d4cc});
           for (double x : {192.0, 576.0})
             f.add(petalled_sun({x, 254}, 40)).add(medallion(kOldGold, kFlax, {x, 110}, 30));
           repeat(12, 5, [&](double x, Scatter& some) {
             f.add(star(kFlax, {x, some(30, 300)}, some(5, 8), 2.4, 8));
           });
           return f.add(city());
         }),
    view(
        PELK, "night_ground", [](int) { return woven_night(city()); }, 1, 216),
};

}  // namespace
}  // namespace art
