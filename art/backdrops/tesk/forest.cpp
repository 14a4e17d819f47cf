#include <cmath>

#include "art/backdrops/tesk/print.h"

// Birches: pale columns with marks of ink, as far as one sees, and ravens' nests between them.
namespace art {
namespace {

constexpr Material kFaint = flat(0xecead0, 0xdcdcc8);
constexpr Material kMark = flat(0xc4c8c4);

Figure birch(const Material& bark, double x, double wide, Scatter& some) {
  const double lean = some(-8, 8);
  Figure f;
  f.polygon(
      bark,
      {{x - wide + lean, -9}, {x + wide + lean, -9}, {x + wide * 1.2, 440}, {x - wide * 1.2, 440}});
  for (double y = some(6, 30); y < 396; y += some(16, 38)) {
    const double side = some(0, 1) < 0.5 ? -1 : 1, at = x + lean * (1 - y / 440);
    f.polygon(kMark, {{at + side * wide, y - 2.5},
                      {at + side * wide, y + 2.5},
                      {at + side * wide * some(-0.3, 0.4), y}});
  }
  return f;
}

Figure boughs(double x, double y, double side, double reach) {
  Figure f;
  f.path(kSlate,
         {{x, y + reach * 0.5},
          {x + side * reach * 0.5, y + reach * 0.12},
          {x + side * reach, y - reach * 0.3}},
         2.2, 0.8);
  for (double way : {0.45, 0.7, 1.0})
    for (double up : {-7.0, 6.0})
      f.ellipse(up < 0 ? kOchre : kPaleOchre, x + side * reach * way,
                y + reach * (0.25 - 0.55 * way) + up, 6.5, 3.6, side * up * 5);
  return f;
}

Figure nest(double x, double y) {
  Figure f;
  f.polygon(kSlate,
            {{x - 19, y - 17},
             {x - 4, y - 15},
             {x + 3, y - 20},
             {x + 8, y - 22},
             {x + 12, y - 19},
             {x + 20, y - 16},
             {x + 11, y - 14},
             {x + 9, y - 5},
             {x - 6, y - 5},
             {x - 16, y - 11}},
            0.8);
  f.circle(kFaint, x + 8, y - 18, 1).bare();
  return f.polygon(kClay, {{x - 15, y - 6}, {x + 15, y - 6}, {x + 9, y + 6}, {x - 9, y + 6}}, 1.5);
}

// By night it has clearings, where one sees the moon.
Figure wood(bool night) {
  auto hides_moon = [night](double x, double reach) {
    return night && std::abs(std::remainder(x - kPrintedMoon.x, kBetweenSuns)) < reach;
  };
  Figure f;
  repeat(18, 3, [&](double x, Scatter& some) {  // so far away that they have no marks
    const double wide = some(4, 7);
    f.polygon(kFaint, {{x - wide, -9}, {x + wide, -9}, {x + wide, 440}, {x - wide, 440}});
  });
  f.add(terrace(kSage, waves(352, {{6, 5, 0.2}, {3, 11, 0.4}}), 1));
  repeat(11, 9, [&](double x, Scatter& some) {
    if (hides_moon(x, 44)) return;
    const double wide = some(6, 9);
    f.add(boughs(x, some(236, 300), some(0, 1) < 0.5 ? -1 : 1, some(26, 40)));
    f.add(birch(kCream, x, wide, some));
  });
  f.add(terrace(kPaleSage, waves(368, {{5, 4, 0.6}, {3, 9, 0.1}}), 1));
  repeat(6, 14, [&](double x, Scatter& some) {
    if (hides_moon(x, 60)) return;
    const double wide = some(12, 17);
    f.add(boughs(x, some(250, 280), -1, 54)).add(boughs(x, some(270, 300), 1, 50));
    f.add(birch(kLightCream, x, wide, some));
    f.add(nest(x + wide + 12, some(306, 326)));
  });
  return f;
}

const Pictures pictures = {
    view(TESK, "forest",
         [](int) {
           return sheet(kPaleOchre)
               .add(Figure().circle(kLightCream, 220, 280, 52).circle(kLightCream, 830, 270, 44))
               .add(wood(false));
         }),
    view(TESK, "night_forest", [](int) { return print_night(wood(true), 0x1c6c80); }),
};

}  // namespace
}  // namespace art
