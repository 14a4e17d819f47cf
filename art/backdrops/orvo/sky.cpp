#include <cmath>

#include "art/backdrops/orvo/paper.h"

// Balloons and folded birds above scallops of cloud. The ships fly here, too.
namespace art {
namespace {

Figure balloon(std::uint32_t light, std::uint32_t dark, double size) {
  Figure f;
  for (double side : {-0.34, 0.34})
    f.limb(kString, side * size, size * 0.9, side * size * 0.5, size * 1.6, 0.5).bare();
  f.box(flat(0xd8b890), -size * 0.24, size * 1.55, size * 0.48, size * 0.36, 1);
  f.circle(flat(light), 0, 0, size)
      .polygon(flat(light), {{-size * 0.86, size * 0.5},
                             {size * 0.86, size * 0.5},
                             {size * 0.3, size * 1.12},
                             {-size * 0.3, size * 1.12}});
  f.ellipse(flat(dark), 0, 0, size * 0.66, size).ellipse(flat(light), 0, 0, size * 0.3, size);
  return f;
}

Figure bird(std::uint32_t light, std::uint32_t shade, double size) {
  auto at = [=](double x, double y) { return Point{x * size, y * size}; };
  Figure f;
  f.polygon(flat(shade), {at(-0.1, 0.1), at(0.3, -0.9), at(0.45, 0.15)});
  f.polygon(flat(shade), {at(-1.1, -0.45), at(-0.2, -0.1), at(0, 0.35)});
  f.polygon(flat(light), {at(-0.3, 0.2), at(-0.45, -1), at(0.4, 0.1), at(0.1, 0.45)});
  return f.polygon(flat(light), {at(0.3, 0.15), at(0.86, -0.42), at(1.16, -0.26), at(0.86, -0.24),
                                 at(0.36, 0.3)});
}

Figure cloud_banks() {
  Figure f = strip(flat(0xc8e6fb), scallops(352, 26, 9, 0.2));
  f.add(strip(flat(0xdcf0fc), scallops(368, 24, 12, 0.6)));
  return f.add(strip(flat(0xf2fafe), scallops(386, 20, 16)));
}

// By night one sees the moon between them.
Figure flight(bool night) {
  constexpr double kRoom = 60;
  Figure f;
  for (auto [x, y, size] : {std::array{200.0, 239.0, 20.0},
                            {412, 240, 16},
                            {770, 234, 20},
                            {968, 236, 16},
                            {400, 130, 24},
                            {790, 150, 20}})
    f.add(hung(bird(0xffffff, 0xc4dcf4, size), x, y));
  for (auto [x, y, size, kind] : {std::array{84.0, 270.0, 30.0, 0.0},
                                  {306, 252, 42, 1},
                                  {500, 290, 24, 2},
                                  {664, 254, 38, 0},
                                  {874, 272, 32, 2},
                                  {1060, 250, 44, 1},
                                  {200, 90, 40, 2},
                                  {600, 70, 46, 1},
                                  {960, 100, 40, 0}}) {
    if (night && std::hypot(x - kPaperMoon.x, y - kPaperMoon.y) < kRoom) continue;
    f.add(kind == 0   ? balloon(0xf8dcc0, 0xf0c0b4, size)
          : kind == 1 ? balloon(0xf6eebc, 0xb8dcc8, size)
                      : balloon(0xe4d8f4, 0xc4bcec, size),
          x, y);
  }
  return f;
}

const Pictures pictures = {
    view(ORVO, "sky",
         [](int) {
           return sheet(flat(0x94ccf8))
               .add(discs({0xa4d4f8, 0xb4dcf8, 0xc4e4f8}, {700, 330}, 150))
               .add(flight(false))
               .add(cloud_banks());
         }),
    view(ORVO, "night_sky",
         [](int) { return moonlit(flight(true).add(cloud_banks()), 0x0a0d23, 0x5583b0, 0.4); }),
};

}  // namespace
}  // namespace art
