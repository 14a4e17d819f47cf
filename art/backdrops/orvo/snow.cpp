#include <cmath>
#include <numbers>

#include "art/backdrops/orvo/paper.h"

// Snowflakes as one cuts them from folded paper, larger than the mountains.
namespace art {
namespace {

constexpr std::uint32_t kAir = 0xb4cdf4;

Figure flake(const Material& material, double size) {
  Figure f;
  std::vector<Point> line;
  for (int arm = 0; arm < 6; ++arm) {
    const double turn = (arm + 0.5) * std::numbers::pi / 3;
    auto at = [=](double out, double aside) {
      return Point{(out * std::cos(turn) - aside * std::sin(turn)) * size,
                   (out * std::sin(turn) + aside * std::cos(turn)) * size};
    };
    line.insert(line.end(), {kLift, {0, 0}, at(1, 0)});
    for (auto [from, reach] : {std::array{0.42, 0.3}, {0.7, 0.22}})
      line.insert(line.end(), {kLift, at(from + reach * 0.7, -reach), at(from, 0),
                               at(from + reach * 0.7, reach)});
  }
  return f.path(material, line, size * 0.07)
      .add(star(material, {0, 0}, size * 0.4, size * 0.24, 6));
}

Figure mountains() {
  Figure f;
  repeat(11, 4, [&](double x, Scatter& some) {
    f.add(folded(0xd8e2fa, 0xa8bcec, {x, some(262, 306)}, some(60, 96), some(56, 90), 410));
  });
  repeat(13, 8, [&](double x, Scatter& some) {
    f.add(folded(0xf2f2fd, 0xc0ccf0, {x, some(312, 344)}, some(46, 70), some(40, 66), 410));
  });
  return f.add(strip(flat(0xe4ecfc), waves(376, {{5, 5, 0.2}})));
}

Figure snowfall(const Material& paper, int frame) {
  Figure f;
  for (auto [x, y, size, lean] : {std::array{92.0, 264.0, 38.0, 8.0},
                                  {286, 254, 54, 0},
                                  {455, 270, 30, 20},
                                  {610, 250, 50, 12},
                                  {780, 274, 36, 0},
                                  {930, 252, 58, 6},
                                  {1085, 262, 34, 16},
                                  {180, 110, 50, 4},
                                  {520, 90, 60, 10},
                                  {850, 120, 52, 0}})
    f.add(hung(flake(paper, size).turn(lean + 6 * frame, 0, 0), x, y));
  return f;
}

const Pictures pictures = {
    view(ORVO, "snow",
         [](int) { return sheet(flat(kAir)).add(snowfall(flat(0xd4e4fc), 0)).add(mountains()); }),
    view(
        ORVO, "snow_night",
        [](int frame) {
          return sheet(flat(0x10206c))
              .add(snowfall(flat(0x2c4898), frame).recolour(kString, flat(0x2c4898)))
              .add(moonlit(mountains(), 0x081440, 0x5080d0, 0.3));
        },
        2),
};

}  // namespace
}  // namespace art
