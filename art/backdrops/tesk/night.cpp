#include <cmath>

#include "art/backdrops/tesk/print.h"

// The sky of most nights is a chart: circles, lines from star to star, and a moon with rays.
namespace art {
namespace {

constexpr Material kChart = flat(0x2c4878), kStars = flat(0x90acb8);
constexpr double kMoon = 27, kAround = 7;  // its radius, and what is free of stars beside it

Figure night(int frame) {
  Figure f = radiant(0x0c2878, 0x123084, 0x1c3c90, kPrintedMoon);
  for (Point pole : {kPrintedMoon, {kPrintedMoon.x + kBetweenSuns, kPrintedMoon.y}}) {
    for (double r : {70.0, 110.0, 170.0, 250.0}) f.ring(kChart, pole.x, pole.y, r, r, 1).bare();
    f.circle(flat(0x9cb4b8), pole.x, pole.y, kMoon)
        .circle(flat(0x84a0ac), pole.x - 8, pole.y - 5, 6)
        .circle(flat(0x84a0ac), pole.x + 9, pole.y + 8, 8);
  }
  std::vector<Point> all;
  repeat(40, 5, [&](double x, Scatter& some) {
    const Point at = {std::floor(x), std::floor(some(14, 330))};
    const double aside = std::remainder(at.x - kPrintedMoon.x, kBetweenSuns);
    if (std::hypot(aside, at.y - kPrintedMoon.y) > kMoon + kAround) all.push_back(at);
  });
  for (std::size_t i = 0; i + 1 < all.size(); ++i)
    if (i % 5 < 3)
      f.limb(flat(0x2c4868), all[i].x, all[i].y, all[i + 1].x, all[i + 1].y, 0.5).bare();
  for (std::size_t i = 0; i < all.size(); ++i) {
    const bool large = i % 2 == static_cast<std::size_t>(frame);
    f.add(star(kStars, all[i], large ? 5 : 3, 1.2, 4));
  }
  return f;
}

const Pictures pictures = {view(TESK, "night", night, 2)};

}  // namespace
}  // namespace art
