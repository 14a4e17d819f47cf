#include <cmath>

#include "art/backdrops/pelk/woven.h"

// A cave in steps, as cloth has them, with lozenges that light up one after the other.
namespace art {
namespace {

Figure steps(const Material& rock, double x, double y, double wide, double high, double down) {
  constexpr int kSteps = 6;
  Figure f;
  for (int i = 0; i < kSteps; ++i) {
    const double half = wide * (kSteps - i) / kSteps, near = y + down * high * i / kSteps;
    f.box(rock, x - half, std::min(near, near + down * high / kSteps), 2 * half,
          high / kSteps + 0.5, 0)
        .soft();
  }
  return f;
}

Figure jewel(double x, double y, double size, bool lit) {
  Figure f;
  auto lozenge = [&](const Material& material, double r) {
    f.polygon(material, {{x, y - r * 1.5}, {x + r, y}, {x, y + r * 1.5}, {x - r, y}});
  };
  if (lit) lozenge(flat(0x84789c), size * 1.5);
  lozenge(lit ? flat(0xe0d0b0, 0xa8949c) : flat(0x9c90b0, 0x74688c), size);
  lozenge(lit ? flat(0xf0e4c8) : flat(0xb4a8c0), size * 0.5);
  return f;
}

Figure cave(int frame) {
  constexpr Material kFar = flat(0x605880, 0x504870), kMiddle = flat(0x504870, 0x403860),
                     kNear = flat(0x403860, 0x302850);
  Figure f = sheet(flat(0x706890));
  f.add(strip(
            kFar, [](double) { return 0.0; }, 200)
            .tone(0.5)
            .bare());
  int i = 0;
  for (double x = 24; x < backdrop_width(); x += 48, ++i) {
    f.add(steps(kFar, x, 200, 26, 60 + 34 * std::abs(i % 8 - 4), 1))
        .add(steps(kFar, x, 400, 26, 40 + 18 * std::abs(i % 8 - 4), -1));
  }
  i = 0;
  for (double x = 0; x < backdrop_width(); x += 96, ++i) {
    f.add(steps(kMiddle, x, 180, 44, i % 4 == 2 ? 76 : 150, 1))
        .add(steps(kMiddle, x + 48, 404, 44, i % 4 < 2 ? 62 : 92, -1));
    f.add(jewel(x + 48, i % 4 < 2 ? 322 : 292, 9, i % 4 == frame));
  }
  f.add(strip(
            kMiddle, [](double) { return 0.0; }, 180)
            .tone(0.5)
            .bare());
  for (double x = 96; x < backdrop_width(); x += 192)
    f.add(medallion(kFar, kFar, {x, 92}, 40)).add(jewel(x, 92, 10, i % 4 == frame)), ++i;
  for (double x : {192.0, 576.0})
    f.add(medallion(flat(0x8c80a4, 0x706890), flat(0xa498b4), {x, 292}, 34))
        .add(jewel(x, 292, 11, frame % 2 == (x < 300)));
  f.add(border(kNear, flat(0x8c80a4), 366, 12));
  return f.add(strip(kNear, [](double) { return 378.0; }));
}

const Pictures pictures = {
    view(
        PELK, "underground",
        [](int frame) { return cave(frame).add(woven_depths(0x504870, 0x8480b0)); }, 4),
    view(PELK, "night_underground",
         [](int) {
           return moonlit(cave(1), 0x0c0c28, 0x70a0b4, 0.5).add(woven_depths(0x2c4460, 0x5c7c98));
         }),
};

}  // namespace
}  // namespace art
