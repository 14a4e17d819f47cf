#include <cmath>
#include <numbers>

#include "art/backdrops/orvo/paper.h"

// Leaves as large as houses, cut with scissors, sheet behind sheet.
namespace art {
namespace {

constexpr std::uint32_t kAir = 0xd2f0c8;
constexpr Material kFar = flat(0xbfe6bc), kBlue = flat(0xa4d8c4), kGreen = flat(0x9cd49c),
                   kLime = flat(0xd3e68c), kNear = flat(0x86c8a4), kRosy = flat(0xf2d3bc);

// Fingers on both sides of a stem that leaves 0, 0 upwards.
Figure frond(const Material& material, double high, double wide, int fingers, double thick) {
  std::vector<Point> line = {{0, 0}, {0, -high}};
  for (int i = 0; i < fingers; ++i) {
    const double way = (i + 0.6) / fingers, y = -high * way;
    const double reach = wide * std::sin(std::numbers::pi * (0.18 + 0.8 * way));
    for (double side : {-1.0, 1.0})
      line.insert(
          line.end(),
          {kLift, {0, y}, {side * reach * 0.6, y - reach * 0.2}, {side * reach, y - reach * 0.62}});
  }
  Figure f;
  return f.path(material, line, thick);
}

// An oval leaf, slit between its ribs.
Figure slit_leaf(const Material& material, double high, double wide) {
  constexpr int kFingers = 5;
  std::vector<Point> edge = {{0, 0}};
  auto side = [=](double way, double share) {
    return Point{wide * share * std::sin(std::numbers::pi * std::pow(way, 0.7)), -high * way};
  };
  for (int i = 0; i < kFingers; ++i) {
    const double from = (i + 0.5) / (kFingers + 0.5), to = (i + 0.95) / (kFingers + 0.5);
    edge.insert(edge.end(), {side(from, 1), side(to, 1), side(to + 0.02, 0.3)});
  }
  edge.push_back({0, -high});
  for (std::size_t i = edge.size() - 2; i > 0; --i) edge.push_back({-edge[i].x, edge[i].y});
  Figure f;
  return f.polygon(material, edge, 1);
}

// By night one sees the moon between them.
Figure leaves_of_paper(bool night) {
  constexpr double kRoom = 70;
  auto hides_moon = [night](double x) { return night && std::abs(x - kPaperMoon.x) < kRoom; };
  Figure f;
  repeat(9, 3, [&](double x, Scatter& some) {  // far
    if (hides_moon(x)) return;
    f.add(frond(kFar, some(120, 180), some(50, 66), 5, 6).turn(some(-14, 14), 0, 0), x, 410);
  });
  repeat(7, 11, [&](double x, Scatter& some) {  // from above
    if (hides_moon(x)) return;
    Figure leaf = frond(kBlue, some(90, 130), some(46, 58), 4, 5.5);
    f.add(hung(leaf.turn(180 + some(-20, 20), 0, 0), x, 130));
  });
  repeat(8, 5, [&](double x, Scatter& some) {
    if (hides_moon(x)) return;
    const Figure leaf = some(0, 1) < 0.5 ? slit_leaf(kLime, some(100, 136), some(38, 50))
                                         : frond(kGreen, some(100, 130), some(48, 58), 4, 6);
    f.add(Figure(leaf).turn(some(-24, 24), 0, 0), x, 404);
  });
  f.add(strip(kFar, waves(394, {{4, 5, 0.2}, {3, 11, 0.6}})));
  repeat(12, 21, [&](double x, Scatter& some) {
    const Material& paper = some(0, 1) < 0.3 ? kRosy : kNear;
    f.add(frond(paper, some(40, 62), some(26, 36), 3, 3.8).turn(some(-30, 30), 0, 0), x, 402);
  });
  return f;
}

const Pictures pictures = {
    view(ORVO, "forest",
         [](int) {
           return sheet(flat(kAir))
               .add(discs({0xdcf4cc, 0xe8f8d4, 0xf6fbdc}, {236, 270}, 92))
               .add(discs({0xdcf4cc, 0xe8f8d4}, {820, 250}, 70))
               .add(leaves_of_paper(false));
         }),
    view(ORVO, "night_forest",
         [](int) {
           Figure f = moonlit(leaves_of_paper(true), 0x091a34, 0x2b5f76, 0.4);
           repeat(30, 4, [&](double x, Scatter& some) {  // glow-worms
             f.dot(kWindow, 4, std::floor(x), std::floor(some(236, 372)), 2, 2);
           });
           return f;
         }),
};

}  // namespace
}  // namespace art
