#include "art/backdrops/orvo/paper.h"

// Paper boats that fly: each hangs from sails like fans.
namespace art {
namespace {

Figure boat(double size, bool night) {
  auto at = [=](double x, double y) { return Point{x * size, y * size}; };
  Figure f;
  for (double mast : {-0.62, 0.0, 0.62}) {  // fans of folded paper
    for (int i = 0; i < 6; ++i) {
      const double left = -1.05 + 0.35 * i, right = left + 0.35, high = mast == 0 ? -1.7 : -1.15;
      auto rim = [=](double way) { return at(mast + way * 0.5, high + way * way * 0.42); };
      f.polygon(flat(i % 2 ? 0xf0c4cc : 0xfadcdc), {at(mast, -0.1), rim(left), rim(right)});
    }
  }
  f.polygon(flat(0xc8d4ec),
            {at(-1.3, -0.3), at(0, 0.12), at(1.3, -0.3), at(0.8, 0.5), at(-0.8, 0.5)});
  f.polygon(flat(0xe6ecf8), {at(-1.3, -0.3), at(0, 0.5), at(-0.8, 0.5)});
  f.polygon(flat(0xd6e0f4), {at(1.3, -0.3), at(0, 0.5), at(0.8, 0.5)});
  if (night)
    for (double x : {-0.5, 0.0, 0.5}) f.circle(kWindow, x * size, 0.3 * size, 2.2);
  return f;
}

Figure fleet(bool night) {
  Figure f;
  for (auto [x, y, size] : {std::array{195.0, 300.0, 30.0},
                            {405, 306, 34},
                            {584, 290, 26},
                            {772, 310, 38},
                            {966, 298, 32},
                            {1136, 288, 24}})
    f.add(boat(size, night), x, y);
  return f;
}

const Pictures pictures = {
    view(
        ORVO, "day_airship", [](int) { return fleet(false); }, 1, 216),
    view(
        ORVO, "night_airship", [](int) { return moonlit(fleet(true), 0x0a0d23, 0x5e90bd, 0.4); }, 1,
        216),
};

}  // namespace
}  // namespace art
