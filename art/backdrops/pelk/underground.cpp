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
  if (lit) lozenge(flat(0x7060a1), size * 1.5);
  lozenge(lit ? flat(0xb5a2b0, 0x8b75a1) : flat(0x8272b0, 0x645495), size);
  lozenge(lit ? flat(0xc1b1c2) : flat(0x9484bc), size * 0.5);
  return f;
}

Figure cave(int frame) {
  constexpr Material kFar = flat(0x55488c, 0x493c80), kMiddle = flat(0x493c80, 0x3d3074),
                     kNear = flat(0x41347a, 0x34276c);
  Figure f = sheet(flat(0x615498));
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
    f.add(medallion(flat(0x7666a7, 0x615498), flat(0x8878b3), {x, 292}, 34))
        .add(jewel(x, 292, 11, frame % 2 == (x < 300)));
  f.add(border(kNear, flat(0x7666a7), 366, 12));
  return f.add(strip(kNear, [](double) { return 378.0; }));
}

const Pictures pictures = {
    view(
        PELK, "underground", [](int frame) { return cave(frame); }, 4),
    view(PELK, "night_underground", [](int) { return moonlit(cave(1), 0x0c0c28, 0x6c98b8, 0.5); }),
};

}  // namespace
}  // namespace art
