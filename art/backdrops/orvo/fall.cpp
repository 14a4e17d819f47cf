#include <cmath>
#include <numbers>

#include "art/backdrops/orvo/paper.h"

// The wind has taken everybody's umbrella. Strips of torn paper are the fields.
namespace art {
namespace {

Figure umbrella(std::uint32_t light, std::uint32_t dark, double size) {
  constexpr int kPanels = 6;
  Figure f;
  f.path(flat(0xc0a8a0),
         {{0, -size * 0.8}, {0, size * 0.9}, {size * 0.1, size * 1.05}, {size * 0.25, size}}, 1.1);
  auto rim = [=](double at) { return Point{-size * std::cos(std::numbers::pi * at / kPanels), 0}; };
  for (int i = 0; i < kPanels; ++i) {
    std::vector<Point> panel;
    for (double up : {0.0, 0.3, 0.6, 0.85})
      panel.push_back({rim(i).x * std::sqrt(1 - up * up), -up * size * 0.8});
    panel.push_back({0, -size * 0.82});
    for (double up : {0.85, 0.6, 0.3, 0.0})
      panel.push_back({rim(i + 1).x * std::sqrt(1 - up * up), -up * size * 0.8});
    panel.push_back({rim(i + 0.5).x, -size * 0.1});
    f.polygon(flat(i % 2 ? light : dark), panel);
  }
  return f;
}

Figure leaf(std::uint32_t colour, double size) {
  Figure f;
  return f
      .polygon(flat(colour),
               {{-size, 0}, {-size * 0.2, -size * 0.5}, {size, 0}, {-size * 0.2, size * 0.5}}, 1)
      .limb(flat(colour), size, 0, size * 1.4, -size * 0.2, 0.6);
}

Line torn(double top, double tilt, unsigned seed) {
  return
      [=,
       rough = waves(
           top, {{tilt, 1, seed * 0.3}, {3, 13, seed * 0.7}, {2, 31, seed * 0.2}, {1.5, 67, 0.4}})](
          double x) { return rough(x); };
}

Figure fields() {
  Figure f;
  unsigned seed = 1;
  for (auto [top, colour] : {std::pair{318.0, 0xf6d5d8},
                             {334, 0xf0c5bc},
                             {350, 0xf8ddcc},
                             {364, 0xe8b5b4},
                             {378, 0xf4cdc0}}) {
    f.add(strip(flat(0xfffaf0), torn(top - 3, 10, seed)));  // torn paper is white at its edge
    f.add(strip(flat(static_cast<std::uint32_t>(colour)), torn(top, 10, seed)));
    ++seed;
  }
  return f;
}

Figure flight() {
  Figure f;
  for (auto [x, y, size, lean] : {std::array{70.0, 292.0, 30.0, 20.0},
                                  {238, 270, 44, -14},
                                  {420, 298, 26, 34},
                                  {556, 262, 40, 12},
                                  {742, 290, 34, -28},
                                  {926, 268, 46, 18},
                                  {1070, 300, 28, -10},
                                  {330, 100, 44, 16},
                                  {780, 80, 50, -20}})
    f.add((static_cast<int>(x) % 4 ? umbrella(0xfce9ea, 0xf0bdc0, size)
                                   : umbrella(0xfcefec, 0xa8d0cc, size))
              .turn(lean, 0, 0),
          x, y);
  repeat(26, 6, [&](double x, Scatter& some) {
    const std::uint32_t colour = some(0, 1) < 0.5 ? 0xf0c1a8 : 0xf4d1c8;
    f.add(leaf(colour, some(5, 9)).turn(some(0, 360), 0, 0), x, some(20, 350));
  });
  return f;
}

const Pictures pictures = {
    view(ORVO, "fall", [](int) { return sheet(flat(0xc8e4ec)).add(flight()).add(fields()); }),
    view(ORVO, "night_fall",
         [](int) { return moonlit(flight().add(fields()), 0x0e0d20, 0x5f86ac, 0.5); }),
};

}  // namespace
}  // namespace art
