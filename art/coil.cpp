#include "art/coil.h"

namespace art {

Figure coil(double x, double top, double bottom, double half) {
  constexpr double kTurn = 2, kWire = 0.5;
  const double core = half < 4 ? half : half - 1;  // a large one stands free: its wire sticks out
  std::vector<Point> wire;
  double side = 1;
  for (double y = top + kWire; y < bottom; y += kTurn, side = -side) {
    wire.push_back({x - side * half, y});
    wire.push_back({x + side * half, y});
  }
  Figure f;
  f.box(kDark, x - core, top, 2 * core, bottom - top, 0).tone(0.2).bare();
  return f.path(kWhite, wire, kWire).tone(1).bare().soft();
}

}  // namespace art
