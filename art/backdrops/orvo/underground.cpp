#include "art/backdrops/orvo/paper.h"

// A cave like a box of paper sheets with holes: light comes from the farthest one.
namespace art {
namespace {

constexpr std::uint32_t kSheets[] = {0x58a8cc, 0x4488bc, 0x346ca8, 0x305c9c, 0x2c5498};

// From `top` to `foot`; its floor lies around `y`.
Figure hollow(double top, double foot, double y) {
  Figure f = strip(
      flat(0x78c8d8), [=](double) { return top; }, foot);
  const double turn = y / 300;
  for (auto [x, low, r] : {std::array{250.0, 0.0, 64.0}, {690, -18, 50}, {1000, 8, 54}})
    f.add(discs({0x90d8dc, 0xa8e8e0, 0xc4f4e4}, {x * turn, y + low}, r * turn));
  unsigned i = 0;
  for (std::uint32_t colour : kSheets) {
    const Material paper = flat(colour);
    const double shift = turn + 0.17 * i, open = 58 - 11.0 * i;
    const Line floor = waves(y + open * 0.5 + 6 * i, {{12, 4, shift + 0.3}, {7, 9, shift}});
    const Line roof = waves(y - 18 - open - 8 * i, {{14, 3, shift}, {9, 7, 2 * shift}});
    f.add(strip(paper, floor, foot));
    Figure above = strip(
        paper, [=](double x) { return kBackdropHeight - roof(x); }, kBackdropHeight - top);
    f.add(above.flip(kBackdropHeight / 2.0));
    if (i++ % 2 == 0) continue;
    repeat(8, 3 + i, [&](double x, Scatter& some) {  // what drips has grown long
      const double high = some(30, 58), wide = some(5, 9);
      f.polygon(paper, {{x - wide, roof(x) - 20}, {x + wide, roof(x) - 20}, {x, roof(x) + high}});
    });
  }
  return f;
}

Figure caves(bool night) {
  constexpr double kBetween = 196;
  Figure f = hollow(0, kBetween, 100).add(hollow(kBetween, kBackdropHeight, 318));
  repeat(8, 9, [&](double x, Scatter& some) {  // folded crystals
    for (double lean : {-14.0, 13.0, 0.0}) {
      const double high = some(24, 34) + (lean == 0 ? 20 : 0);
      const std::uint32_t light = night ? 0x98f0dc : 0x68b4d8, shade = night ? 0x58bcc8 : 0x4c8cc4;
      f.add(folded(light, shade, {x + lean, 372 - high}, 6 + lean / 3, 6 - lean / 3, 388));
    }
  });
  return f.add(strip(flat(0x4080b4), waves(376, {{7, 3, 0.4}, {4, 4, 0.1}})));
}

const Pictures pictures = {
    view(ORVO, "underground", [](int) { return moonlit(caves(false), 0x000828, 0x5c80e0, 0.5); }),
    view(ORVO, "night_underground",
         [](int) { return moonlit(caves(true), 0x000c20, 0x489cb0, 0.5); }),
};

}  // namespace
}  // namespace art
