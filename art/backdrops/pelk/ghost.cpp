#include "art/backdrops/pelk/woven.h"

// Heavy curtains, moths as large as cats, and candles that nobody lit.
namespace art {
namespace {

constexpr Material kSilk = flat(0x4c3c89, 0x40307a), kFold = flat(0x433380, 0x3a2a74),
                   kRoom = flat(0x3a2d74, 0x312468), kMoth = flat(0x7666aa, 0x5b4b95),
                   kSpot = flat(0x9484b6, 0x6a5a9e), kBrass = flat(0x7f6c95, 0x5e4e86);

Figure moth(double x, double y, double size) {
  Figure f;
  for (double side : {-1.0, 1.0}) {
    auto at = [=](double dx, double dy) { return Point{x + side * dx * size, y + dy * size}; };
    f.polygon(kMoth, {at(0.1, 0.1), at(0.9, 0.3), at(0.8, 1), at(0.3, 0.8)}, size * 0.06);
    f.polygon(kMoth, {at(0.08, -0.2), at(0.9, -0.9), at(1.5, -0.75), at(1.2, 0.1), at(0.5, 0.3)},
              size * 0.06);
    f.circle(kSpot, at(0.95, -0.4).x, at(0, -0.4).y, size * 0.24)
        .circle(kRoom, at(0.95, -0.4).x, at(0, -0.4).y, size * 0.12);
    f.circle(kSpot, at(0.6, 0).x, at(0, 0.56).y, size * 0.14);
    f.curve(kSpot, at(0.05, -0.5), at(0.3, -0.8), at(0.34, -1.15), size * 0.05);
  }
  return f.ellipse(kSpot, x, y + size * 0.1, size * 0.14, size * 0.56);
}

Figure curtain(double x, double side) {  // gathered at its middle
  Figure f;
  for (int i = 0; i < 5; ++i) {
    auto at = [=](double across, double y) { return Point{x + side * across, y}; };
    const double top = i * 15.0, tied = i * 5.0, foot = i * 9.0;
    f.polygon(i % 2 ? kFold : kSilk,
              {at(top, -9), at(top + 15, -9), at(tied + 5 + (i > 2 ? 12 : 4), 250),
               at(tied + 5, 318), at(foot + 9, 384), at(foot, 384), at(tied, 318), at(tied, 250)});
  }
  return f.box(kBrass, side < 0 ? x - 28 : x - 2, 314, 30, 6, 2);
}

Figure candles(double x, int frame) {
  Figure f;
  f.limb(kBrass, x, 384, x, 334, 1.8)
      .path(kBrass, {{x - 22, 330}, {x - 20, 342}, {x, 348}, {x + 20, 342}, {x + 22, 330}}, 1.5);
  for (double at : {-22.0, 0.0, 22.0}) {
    const double y = at == 0 ? 322 : 318, lean = frame - 1 + at / 22 * (frame % 2);
    f.circle(flat(0x52428c), x + at, y - 7, 12 + frame).bare().box(kSpot, x + at - 2, y, 4, 13, 0);
    f.polygon(flat(0xb59fa1), {{x + at - 3, y - 3},
                               {x + at + lean * 1.5, y - 12 - frame},
                               {x + at + 3, y - 3},
                               {x + at, y}})
        .bare();
  }
  return f;
}

Figure room(int frame) {
  Figure f = sheet(kRoom);
  for (double x = 32; x < backdrop_width(); x += 64)
    for (double y = 24; y < 380; y += 48)
      f.add(medallion(flat(0x40337a), flat(0x40337a),
                      {x + (static_cast<int>(y) / 48 % 2 ? 32 : 0), y}, 13));
  for (double x : {0.0, 256.0, 512.0})
    f.add(curtain(x, 1)).add(curtain(x, -1)).add(candles(x + 128, frame));
  for (auto [x, y, size] : {std::array{128.0, 264.0, 30.0},
                            {384, 256, 36},
                            {640, 268, 28},
                            {128, 96, 34},
                            {384, 88, 30},
                            {640, 100, 34}})
    f.add(moth(x, y, size));
  return f.add(border(kFold, kBrass, 374, 12));
}

const Pictures pictures = {
    view(
        PELK, "ghost", [](int frame) { return room(frame); }, 3),
    view(PELK, "ghost_night", [](int) { return moonlit(room(0), 0x0c0830, 0x8484cc, 0.5); }),
};

}  // namespace
}  // namespace art
