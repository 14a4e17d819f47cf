#include "art/enemies/parts.h"
#include "art/picture.h"

// A toad with a mouth as wide as itself: there is a ball in it, of spikes or of snow.
namespace art {
namespace {

constexpr Material kToad{{0x243c1c, 0x44682c, 0x749c3c, 0xb0cc64, 0xecf4b4}};

Figure toad(double way) {
  const double up = 0.7 * rise(way);
  Figure f = feet(kToad, way, 7.6, 7, 15, 1.5);
  f.ellipse(kToad, 7.6, 9.4 - up, 6, 4.8);
  for (double x : {6.0, 11.0}) f.circle(kToad, x, 4.8 - up, 2.3);
  f.ellipse(kRedShell, 9, 10.6 - up, 4.6, 2.2).ellipse(kDark, 9, 10.4 - up, 3.4, 1.3).bare();
  const double top = std::round(4 - up);
  return f.add(eye(6, top, 2)).add(eye(11, top, 2));
}

const Pictures pictures = {
    with_placeholder("spike", striding(16, 16, {2, 3, 13, 15}), in_stride(toad))};

}  // namespace
}  // namespace art
