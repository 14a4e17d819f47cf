#include <cmath>

#include "art/backdrops/orvo/paper.h"

// The throne room of a castle that one unfolds from a book: screens, crowns on threads, garlands.
namespace art {
namespace {

constexpr Material kLight = flat(0xa8dcd0), kShade = flat(0x90ccc4), kHole = flat(0xf4e8c8),
                   kGold = flat(0xf0dca4), kDullGold = flat(0xe0c890);

// Screens stand in folds; each has something cut out of it.
Figure emblem(int kind, double x, double y) {
  Figure f;
  switch (kind) {
    case 0:
      return star(kHole, {x, y}, 15, 7, 6);
    case 1:  // a keyhole
      return f.circle(kHole, x, y - 5, 8)
          .polygon(kHole, {{x - 3, y}, {x + 3, y}, {x + 8, y + 20}, {x - 8, y + 20}});
    case 2:  // a heart
      return f.path(kHole, {{x - 7, y - 5}, {x, y + 7}, {x + 7, y - 5}}, 6);
    default:
      return f.polygon(kHole, {{x, y - 18}, {x + 12, y}, {x, y + 18}, {x - 12, y}});
  }
}
Figure screens(double top) {
  constexpr double kWide = 48, kFold = 12, kEmblem = 64;
  Figure f;
  for (int i = 0; i * kWide < backdrop_width(); ++i) {
    const double x = (i + 0.5) * kWide, y = top + (i / 4 % 2 ? 18 : 0), step = i % 2 ? kFold : 0;
    const double foot = top + 170;  // of its door
    f.polygon(i % 2 ? kShade : kLight,
              {{x, y + step}, {x + kWide, y + kFold - step}, {x + kWide, 440}, {x, 440}});
    f.add(emblem(i % 4, x + kWide / 2, y + kEmblem));
    f.polygon(kHole, {{x + 12, foot},
                      {x + 12, foot - 38},
                      {x + 24, foot - 54},
                      {x + 36, foot - 38},
                      {x + 36, foot}});
  }
  return f;
}

Figure crown(double size) {
  Figure f;
  std::vector<Point> edge = {{-size, size * 0.5}};
  for (int i = 0; i < 5; ++i)
    edge.insert(edge.end(), {{(-1.1 + 0.55 * i) * size, -size * (i % 2 ? 0.55 : 0.75)},
                             {(-0.83 + 0.55 * i) * size, -size * 0.05}});
  edge.pop_back();
  edge.push_back({size, size * 0.5});
  f.polygon(kGold, edge).box(kDullGold, -size, size * 0.42, 2 * size, size * 0.24, 0);
  for (int i = 0; i < 5; ++i)
    f.circle(kDullGold, (-1.1 + 0.55 * i) * size, -size * (i % 2 ? 0.6 : 0.8), size * 0.13);
  return f;
}

Figure garland(double from, double to, double top) {
  constexpr int kFlags = 8;
  constexpr double kSag = 120;
  Figure f;
  for (int i = 0; i < kFlags; ++i) {
    auto at = [=](double way) {
      return Point{std::lerp(from, to, way), top + kSag * way * (1 - way)};
    };
    const Point left = at((i + 0.1) / kFlags), right = at((i + 0.9) / kFlags);
    f.polygon(i % 2 ? kGold : kHole, {left, right, {(left.x + right.x) / 2, left.y + 19}});
  }
  return f;
}

Figure hall() {
  Figure f = sheet(kHole);
  for (double top : {20.0, 214.0}) {
    f.add(screens(top));
    for (double x = 0; x < backdrop_width(); x += 192) f.add(garland(x, x + 192, top + 8));
  }
  for (auto [x, y, size] : {std::array{192.0, 286.0, 25.0}, {576, 276, 30}, {960, 290, 22}})
    f.add(hung(crown(size), x, y));
  return f;
}

// The screens are darker then, or one would not see what is cut out of them.
Figure hall_by_night() {
  Figure f = hall().recolour(kShade, flat(0x6ca09c)).recolour(kLight, kShade);
  return moonlit(f, 0x000c20, 0x2c7484, 0.16);
}

const Pictures pictures = {
    view(ORVO, "day_castle", [](int) { return hall(); }),
    view(ORVO, "night_castle", [](int) { return hall_by_night(); }),
};

}  // namespace
}  // namespace art
