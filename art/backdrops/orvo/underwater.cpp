#include <cmath>
#include <numbers>

#include "art/backdrops/orvo/paper.h"

// Fish on threads and fans of coral: an aquarium made from a shoe box.
namespace art {
namespace {

Figure fish(std::uint32_t light, std::uint32_t dark, double size) {
  auto at = [=](double x, double y) { return Point{x * size, y * size}; };
  Figure f;
  f.polygon(flat(dark), {at(-0.7, 0), at(-1.5, -0.6), at(-1.25, 0), at(-1.5, 0.6)});
  f.polygon(flat(dark), {at(-0.4, -0.5), at(0.1, -1), at(0.4, -0.5)});
  f.ellipse(flat(light), 0, 0, size, size * 0.6);
  for (double x : {-0.55, -0.15, 0.25})
    f.arc(flat(dark), x * size, 0, size * 0.34, -80, 80, size * 0.1);
  return f.circle(flat(0xf4ffff), size * 0.7, -size * 0.12, size * 0.13);
}

Figure coral(const Material& material, double size) {  // half a wheel of fingers
  std::vector<Point> line;
  for (int i = 0; i <= 6; ++i) {
    const double turn = std::numbers::pi * (0.08 + 0.14 * i), c = std::cos(turn),
                 s = -std::sin(turn);
    line.insert(line.end(), {kLift,
                             {0, 0},
                             {c * size, s * size},
                             kLift,
                             {c * size * 0.6, s * size * 0.6},
                             {(c * 0.84 - s * 0.2) * size, (s * 0.84 + c * 0.2) * size}});
  }
  Figure f;
  return f.path(material, line, size * 0.075);
}

Figure reef(int frame) {
  Figure f;
  for (auto [x, y, size, side] : {std::array{78.0, 264.0, 30.0, 1.0},
                                  {300, 292, 42, -1},
                                  {470, 256, 24, 1},
                                  {640, 282, 46, 1},
                                  {840, 262, 32, -1},
                                  {1010, 296, 38, 1},
                                  {180, 130, 40, 1},
                                  {540, 110, 36, -1},
                                  {900, 120, 44, 1}})
    f.add(hung(
        (static_cast<int>(x) % 4 ? fish(0x9cd8e8, 0x78b8d8, size) : fish(0xc4ccf0, 0x9cb0e0, size))
            .scale(side, 1, 0, 0)
            .turn(4 * frame, 0, 0),
        x, y));
  repeat(9, 5,
         [&](double x, Scatter& some) { f.add(coral(flat(0x70b4d8), some(60, 92)), x, 400); });
  f.add(strip(flat(0x80c4dc), scallops(366, 12, 18)));
  repeat(11, 9, [&](double x, Scatter& some) {
    f.add(coral(flat(some(0, 1) < 0.5 ? 0xb0a8dc : 0x98d8d4), some(28, 46)), x, 386);
  });
  return f.add(strip(flat(0x98d4e0), scallops(386, 10, 24, 0.5)));
}

Figure deep(int frame) {
  Figure f = sheet(flat(0x58a8dc));
  for (double x = 0; x < backdrop_width(); x += 128)  // light from above
    f.polygon(flat(0x68b4e0), {{x, -9}, {x + 40, -9}, {x - 60, 440}, {x - 150, 440}});
  f.add(reef(frame));
  return f;
}

const Pictures pictures = {
    view(ORVO, "underwater", [](int) { return deep(0); }),
    view(
        ORVO, "underwater_night",
        [](int frame) { return moonlit(deep(frame), 0x000830, 0x4088c0, 0.4); }, 2),
};

}  // namespace
}  // namespace art
