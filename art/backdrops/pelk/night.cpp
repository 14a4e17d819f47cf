#include "art/backdrops/pelk/woven.h"

// The cloth of most nights: moons and stars in rows, which glitter one after the other.
namespace art {
namespace {

Figure night(int frame) {
  Figure f = dusk({0x2c1840, 0x341c48, 0x402450, 0x4c2c58, 0x583460});
  for (double x : {192.0, 576.0}) {
    f.circle(flat(0x442854), x, 262, 74).bare();
    f.add(crescent(flat(0xc4bccc), {x, 262}, 46, 0x442854))
        .add(medallion(flat(0x8c7090), flat(0x745878), {x + 192, 252}, 26));
    f.add(medallion(flat(0x8c7090), flat(0x745878), {x, 100}, 40));
  }
  int i = 0;
  for (double y = 24; y < 350; y += 40, ++i)
    for (double x = i % 2 ? 24 : 72; x < backdrop_width(); x += 96) {
      const bool lit = (static_cast<int>(x / 96) + i) % 4 == frame;
      f.add(star(lit ? flat(0xc8c0cc) : flat(0x7c6084), {x, y}, lit ? 7 : 5, 2.2, 4));
    }
  return f.add(woven_depths(0x6c4068, 0x5c6498));
}

const Pictures pictures = {view(PELK, "night", night, 4)};

}  // namespace
}  // namespace art
