#include "art/backdrops/pelk/woven.h"

// The cloth of most nights: moons and stars in rows, which glitter one after the other.
namespace art {
namespace {

Figure night(int frame) {
  Figure f = dusk({0x2e185c, 0x341b62, 0x3d2168, 0x46276e, 0x4f2d74});
  for (double x : {192.0, 576.0}) {
    f.circle(flat(0x40246b), x, 262, 74).bare();
    f.add(crescent(flat(0xa093c5), {x, 262}, 46, 0x40246b))
        .add(medallion(flat(0x765a98), flat(0x644886), {x + 192, 252}, 26));
    f.add(medallion(flat(0x765a98), flat(0x644886), {x, 100}, 40));
  }
  int i = 0;
  for (double y = 24; y < 350; y += 40, ++i)
    for (double x = i % 2 ? 24 : 72; x < backdrop_width(); x += 96) {
      const bool lit = (static_cast<int>(x / 96) + i) % 4 == frame;
      f.add(star(lit ? flat(0xa396c5) : flat(0x6a4e8f), {x, y}, lit ? 7 : 5, 2.2, 4));
    }
  return f;
}

const Pictures pictures = {view(PELK, "night", night, 4)};

}  // namespace
}  // namespace art
