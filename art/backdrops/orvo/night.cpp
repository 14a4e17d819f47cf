#include "art/backdrops/orvo/paper.h"

// The sky of most nights: stars on threads, each of which turns a little.
namespace art {
namespace {

Figure night(int frame) {
  Figure f = sheet(flat(0x0c4454));
  f.add(discs({0x105464, 0x186474}, {kPaperMoon.x, 300}, 130))
      .add(discs({0x105464, 0x186474}, {860, 280}, 110));
  const Material thread = flat(0x2c7480);
  auto hang = [&](const Figure& thing, double x, double y) {
    f.limb(thread, x, -9, x, y, 0.5).add(thing, x, y);
  };
  Figure moon;
  moon.circle(flat(0xd0e8ec), 0, 0, 34).circle(flat(0x186474), 13, -8, 27);
  hang(moon, kPaperMoon.x, kPaperMoon.y);
  hang(moon.scale(0.8, 0.8, 0, 0), 890, 120);
  repeat(24, 7, [&](double x, Scatter& some) {
    const double y = some(20, 330), size = some(5, 11);
    hang(star(flat(0xb0d8d4), {0, 0}, size, size * 0.45, 5, some(-0.2, 0.2) + 0.3 * frame), x, y);
  });
  return f;
}

const Pictures pictures = {view(ORVO, "night", night, 2)};

}  // namespace
}  // namespace art
