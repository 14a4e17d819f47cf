#include <cmath>

#include "art/backdrops/tesk/print.h"

// The wind has ground holes into the mountains: arches, and stones that balance on one another.
namespace art {
namespace {

// A rock with a hole: around it, and back along the hole's edge.
Figure arch(double x, double y, double r) {
  constexpr double kBed = 11;  // px of rock between two lines
  const double foot = 400;
  std::vector<Point> edge = {
      {x - r * 2.1, foot},         {x - r * 1.8, y + r * 0.3}, {x - r * 1.9, y - r * 0.5},
      {x - r * 1.3, y - r * 0.75}, {x - r * 1.1, y - r * 1.3}, {x + r * 0.7, y - r * 1.42},
      {x + r * 1.2, y - r * 1.05}, {x + r * 2, y - r * 0.9},   {x + r * 1.7, y},
      {x + r * 2.2, foot},         {x + r * 0.95, foot}};
  for (double turn : {0.1, 0.5, 0.9, 1.4, 1.9, 2.4, 2.8, 3.1})
    edge.push_back({x + r * std::cos(turn), y + r * 0.2 - r * std::sin(turn)});
  edge.push_back({x - r * 1.05, foot});
  Figure f;
  return f.polygon(kClay, edge, 1).paint([](double px, double py) {
    return std::fmod(py + 2 * std::sin(px / 17), kBed) < 1 ? 0.0 : 0.5;
  });
}

Figure stones(double x, double y, Scatter& some) {
  Figure f;
  const Material beds[] = {kOchre, kClay, kPaleOchre};
  double wide = some(15, 22);
  for (int i = 0; i < 4; ++i) {
    const double high = wide * some(0.42, 0.6);
    y -= high;
    f.ellipse(beds[i % 3], x + some(-4, 4), y, wide, high + 1);
    y -= high;
    wide *= some(0.6, 1);
  }
  return f;
}

Figure desert() {
  Figure f = terrace(kPaleOchre, waves(336, {{8, 3, 0.2}, {3, 8, 0.5}}), 2);
  f.add(arch(128, 318, 38)).add(arch(566, 304, 48)).add(arch(938, 316, 40));
  f.add(terrace(kCream, waves(358, {{8, 2, 0.6}, {3, 7, 0.1}}), 2));
  repeat(7, 4, [&](double x, Scatter& some) { f.add(stones(x + 40, 374, some)); });
  return f.add(terrace(kPaleOchre, waves(376, {{4, 4, 0.1}}), 1));
}

const Pictures pictures = {
    view(TESK, "desert",
         [](int) {
           return sunny(0xf4e4c0, {312, 300}, 56).add(desert());
         }),
    view(
        TESK, "night_desert", [](int) { return print_night(desert(), 0x484c80); }, 1, 216),
};

}  // namespace
}  // namespace art
