#include <cmath>
#include <numbers>

#include "art/backdrops/tesk/print.h"

// The works of a tower clock that a whole castle was built around.
namespace art {
namespace {

constexpr Material kWall = kCream;

Figure cog(const Material& metal, double x, double y, double r, int teeth, double turn) {
  std::vector<Point> edge;
  for (int i = 0; i < 4 * teeth; ++i) {
    const double angle = (i + turn) * std::numbers::pi / (2 * teeth),
                 out = i % 4 < 2 ? r : r * (1 - 3.2 / teeth);
    edge.push_back({x + out * std::cos(angle), y + out * std::sin(angle)});
  }
  Figure f;
  f.polygon(metal, edge).circle(kWall, x, y, r * 0.62);
  for (int i = 0; i < 3; ++i) {
    const double angle = (turn * 8 + i * 60) * std::numbers::pi / 180,
                 c = std::cos(angle) * r * 0.66, s = std::sin(angle) * r * 0.66;
    f.limb(metal, x - c, y - s, x + c, y + s, r * 0.06);
  }
  return f.circle(metal, x, y, r * 0.2).circle(kWall, x, y, r * 0.08);
}

Figure chain(double x, double to) {
  Figure f;
  for (double y = -4; y < to; y += 12)
    f.ring(kPaleSlate, x, y, 3.4, 6.5, 2).limb(kPaleSlate, x, y + 5, x, y + 8, 1);
  return f.polygon(kOchre, {{x - 9, to}, {x + 9, to}, {x + 12, to + 32}, {x - 12, to + 32}}, 1)
      .limb(kInked, x - 9, to + 10, x + 9, to + 10, 0.5);
}

Figure works(double turn) {
  Figure f = sheet(kWall);
  for (double x = 40; x < backdrop_width(); x += 192) {  // beams
    f.box(kLightCream, x, -4, 14, 440, 0)
        .box(kPaleSlate, x + 14, 226, 178, 9, 0)
        .box(kPaleSlate, x + 14, 96, 178, 9, 0);
    f.limb(kPaleSlate, x + 12, 270, x + 52, 232, 3).limb(kPaleSlate, x + 194, 270, x + 154, 232, 3);
  }
  for (auto [x, y, r] : {std::array{100.0, 330.0, 62.0},
                         {286, 296, 46},
                         {480, 344, 74},
                         {676, 290, 54},
                         {860, 336, 66},
                         {1052, 300, 50},
                         {190, 150, 70},
                         {600, 160, 60},
                         {960, 130, 74}})
    f.add(cog(static_cast<int>(r) % 4 ? kPaleOchre : kClay, x, y, r, static_cast<int>(r / 3.6),
              turn));
  for (auto [x, y, r] : {std::array{184.0, 352.0, 26.0},
                         {360, 332, 30},
                         {576, 342, 28},
                         {756, 352, 30},
                         {954, 350, 26},
                         {1126, 344, 24}})
    f.add(cog(kOchre, x, y, r, 11, turn + 1));
  for (auto [x, to] : {Point{232, 268}, {414, 252}, {800, 274}, {1000, 246}}) f.add(chain(x, to));
  return f;
}

const Pictures pictures = {
    view(TESK, "castle", [](int) { return works(0); }),
    view(TESK, "night_castle", [](int) { return print_night(works(1), 0x344c74); }),
};

}  // namespace
}  // namespace art
