#include "art/ui/sewn_land.h"

#include <cmath>

namespace art {

Figure stitched(const std::vector<Point>& line, const Material& thread, double thick) {
  constexpr double kStitch = 4, kStep = 7;
  Figure f;
  double way = 0, left = 0;  // since the last stitch began, and of this one
  for (std::size_t i = 1; i < line.size(); ++i) {
    const Point from = line[i - 1], to = line[i];
    const double length = std::hypot(to.x - from.x, to.y - from.y);
    if (left > 0 || way >= kStep) {
      if (way >= kStep) way = 0, left = kStitch;
      f.limb(thread, from.x, from.y, to.x, to.y, thick).bare().tone(0.7);
      left -= length;
    }
    way += length;
  }
  return f;
}

Figure felt_hill(const Material& felt, const Material& thread, double x, double foot, double rx,
                 double ry) {
  constexpr double kHem = 4, kTurn = 3.1416;
  std::vector<Point> edge, hem;
  for (double way = 0; way <= 1; way += 1 / rx) {
    const double across = -std::cos(way * kTurn), up = std::sin(way * kTurn);
    edge.push_back({x + rx * across, foot - ry * up});
    if (ry * up > kHem) hem.push_back({x + (rx - kHem) * across, foot - (ry - kHem) * up});
  }
  return Figure().polygon(felt, edge).bulge(3).add(stitched(hem, thread, 0.6));
}

Figure reel_house(const Material& thread, double x, double foot, double size) {
  Figure f;
  f.box(thread, -8, -20, 16, 17, 1).bulge(4);
  for (double y : {-17.0, -14.0, -11.0, -8.0, -5.0})
    f.limb(thread, -7, y, 7, y - 1, 0.4).bare().tone(0.25);
  f.box(kWood, -10.4, -3.6, 20.8, 3.6, 1)
      .bulge(1.4)
      .box(kWood, -10.4, -22.6, 20.8, 3.6, 1)
      .bulge(1.4);
  f.polygon(kOrangeCloth, {{-8, -23.4}, {8, -23.4}, {4.6, -31}, {-2, -32}}, 2).bulge(3);
  f.curve(kOrangeCloth, {1.6, -31}, {5, -37}, {11, -33.6}, 2.6, 1).soft();
  f.box(kDark, -2.6, -10.4, 5.2, 7, 2)
      .bare()
      .tone(0.2)
      .circle(kCoin, 0, -14.6, 1.7)
      .bare()
      .tone(0.8);
  return f.scale(size, size, 0, 0).move(x, foot);
}

Figure pin_tree(const Material& glass, double x, double foot, double height, double lean) {
  Figure f;
  f.limb(kIron, x, foot, x + lean, foot - height, 0.7);
  return f.circle(glass, x + lean, foot - height, 3.6).bulge(2);
}

}  // namespace art
