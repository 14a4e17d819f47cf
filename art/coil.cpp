#include "art/coil.h"

namespace art {

Figure coil(double x, double top, double bottom, double half) {
  constexpr double kTurn = 2, kWire = 0.5;
  std::vector<Point> wire;
  double side = 1;
  for (double y = top + kWire; y < bottom; y += kTurn, side = -side) {
    wire.push_back({x - side * half, y});
    wire.push_back({x + side * half, y});
  }
  Figure f;
  f.box(kDark, x - half, top, 2 * half, bottom - top, 0).tone(0.2).bare();
  return f.path(kWhite, wire, kWire).tone(1).bare().soft();
}

}  // namespace art
