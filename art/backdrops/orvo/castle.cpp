#include <cmath>

#include "art/backdrops/orvo/paper.h"

// The throne room of a castle that one unfolds from a book: screens, crowns on threads, garlands.
namespace art {
namespace {

constexpr Material kLight = flat(0x8c5ca0), kShade = flat(0x744890), kHole = flat(0x5c3880),
                   kGold = flat(0xc8a070), kDullGold = flat(0xa88078);

// Screens stand in folds; each has something cut out of it.
Figure screens() {
  constexpr double kWide = 48, kFold = 12;
  Figure f = sheet(kHole);
  for (int i = 0; i * kWide < backdrop_width(); ++i) {
    const double x = (i + 0.5) * kWide, high = i / 4 % 2 ? 232 : 214, step = i % 2 ? kFold : 0;
    f.polygon(i % 2 ? kShade : kLight,
              {{x, high + step}, {x + kWide, high + kFold - step}, {x + kWide, 440}, {x, 440}});
    const Point middle{x + kWide / 2, high + 64};
    switch (i % 4) {
      case 0:
        f.add(star(kHole, middle, 15, 7, 6));
        break;
      case 1:  // a keyhole
        f.circle(kHole, middle.x, middle.y - 5, 8)
            .polygon(kHole, {{middle.x - 3, middle.y},
                             {middle.x + 3, middle.y},
                             {middle.x + 8, middle.y + 20},
                             {middle.x - 8, middle.y + 20}});
        break;
      case 2:  // a heart
        f.path(
            kHole,
            {{middle.x - 7, middle.y - 5}, {middle.x, middle.y + 7}, {middle.x + 7, middle.y - 5}},
            6);
        break;
      default:
        f.polygon(kHole, {{middle.x, middle.y - 18},
                          {middle.x + 12, middle.y},
                          {middle.x, middle.y + 18},
                          {middle.x - 12, middle.y}});
    }
    f.polygon(kHole, {{x + 12, 384}, {x + 12, 346}, {x + 24, 330}, {x + 36, 346}, {x + 36, 384}});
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

Figure garland(double from, double to, double sag) {
  constexpr int kFlags = 8;
  Figure f;
  for (int i = 0; i < kFlags; ++i) {
    auto at = [=](double way) {
      return Point{std::lerp(from, to, way), 222 + sag * 4 * way * (1 - way)};
    };
    const Point left = at((i + 0.1) / kFlags), right = at((i + 0.9) / kFlags);
    f.polygon(i % 2 ? kGold : kLight, {left, right, {(left.x + right.x) / 2, left.y + 19}});
  }
  return f;
}

Figure hall() {
  Figure f = screens();
  for (int i = 0; i < 6; ++i) f.add(garland(i * 192.0, i * 192.0 + 192, 30));
  for (auto [x, y, size] : {std::array{192.0, 286.0, 25.0}, {576, 276, 30}, {960, 290, 22}})
    f.add(hung(crown(size), x, y));
  return f;
}

const Pictures pictures = {
    view(ORVO, "day_castle",
         [](int) {
           return moonlit(hall(), 0x080420, 0x8c74d8, 0.5).add(paper_depths(0x584090, 0x9c84c4));
         }),
    view(ORVO, "night_castle",
         [](int) {
           return moonlit(hall(), 0x000428, 0x4c64c8, 0.4).add(paper_depths(0x2c3c84, 0x6c80bc));
         }),
};

}  // namespace
}  // namespace art
