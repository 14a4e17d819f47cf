#include <cmath>

#include "art/backdrops/pelk/woven.h"

// Fish that meet nose to nose, and medusas that open and close.
namespace art {
namespace {

constexpr Material kSea = flat(0x6c94b0, 0x5c80a0), kFin = flat(0xb8a4c4, 0x8c84ac),
                   kScale = flat(0xa0b8c8, 0x7c9cb4), kPearl = flat(0xd0ccd4, 0x9ca4bc),
                   kWeed = flat(0x5c889c, 0x4c7490);

Figure fish(double x, double y, double size, double side) {
  Figure f;
  auto at = [=](double dx, double dy) { return Point{x + dx * size, y + dy * size}; };
  f.polygon(kFin, {at(-0.8, 0), at(-1.6, -0.55), at(-1.35, 0), at(-1.6, 0.55)}, 1)
      .polygon(kFin, {at(-0.3, -0.4), at(0.1, -0.85), at(0.5, -0.35)}, 1);
  f.polygon(
      kScale,
      {at(1.1, 0), at(0.5, -0.46), at(-0.3, -0.46), at(-0.95, 0), at(-0.3, 0.46), at(0.5, 0.46)},
      2);
  for (double bar : {-0.4, -0.05, 0.3})
    f.limb(kFin, x + bar * size, y - size * 0.34, x + bar * size, y + size * 0.34, size * 0.07)
        .bare();
  f.circle(kPearl, x + size * 0.7, y - size * 0.1, size * 0.11);
  if (side < 0) f.mirror(x);
  return f;
}

Figure medusa(double x, double y, double size, int frame) {
  const double open = 1 + 0.1 * (frame == 3 ? 1 : frame);
  Figure f;
  for (double arm : {-0.6, -0.2, 0.2, 0.6}) {
    std::vector<Point> line;
    for (int i = 0; i <= 6; ++i)
      line.push_back({x + arm * size * open + size * 0.1 * std::sin(i * 1.3 + frame * 1.57),
                      y + i * size * 0.3});
    f.path(kFin, line, size * 0.07);
  }
  f.add(star(kPearl, {x, y - size * 0.1}, 0.1, 0.1, 4));
  f.polygon(kPearl,
            {{x - size * open, y},
             {x - size * 0.8 * open, y - size * 0.6},
             {x, y - size / open},
             {x + size * 0.8 * open, y - size * 0.6},
             {x + size * open, y}},
            2);
  for (double dot : {-0.5, 0.0, 0.5})
    f.circle(kFin, x + dot * size, y - size * 0.36, size * 0.12).bare();
  return f;
}

Figure deep(int frame) {
  Figure f = sheet(kSea);
  for (double y = 30; y < 380; y += 56) f.add(border(kSea, flat(0x7ca0b8), y, 12));
  for (double x : {192.0, 576.0}) {
    f.add(medusa(x, 262, 27, frame))
        .add(medusa(x + 192, 250, 19, frame))
        .add(medusa(x - 96, 110, 30, frame));
    for (double side : {-1.0, 1.0})
      f.add(fish(x - side * 84, 292, 29, side))
          .add(fish(x - side * 50, 336, 20, side))
          .add(fish(x + side * 150, 322, 16, side))
          .add(fish(x + side * 60, 160, 30, -side));
  }
  for (double x = 24; x < backdrop_width(); x += 48) {
    const double high = 40 + 22 * std::abs(std::fmod(x / 48, 4) - 2);
    f.limb(kWeed, x, 384, x, 384 - high, 2);
    for (double y = 372; y > 388 - high; y -= 12)
      f.path(kWeed, {{x - 10, y - 8}, {x, y}, {x + 10, y - 8}}, 2.2);
  }
  return f.add(border(kWeed, kScale, 372, 14));
}

const Pictures pictures = {
    view(
        PELK, "underwater", [](int frame) { return deep(frame); }, 4),
    view(
        PELK, "underwater_night",
        [](int frame) { return moonlit(deep(frame), 0x131250, 0x6775c8, 0.5); }, 4),
};

}  // namespace
}  // namespace art
