#include "art/backdrops/tesk/print.h"

// Mountains as old maps have them: row upon row, each with its shaded side. The north wind blows.
namespace art {
namespace {

Figure mountain(const Material& snow, double x, double y, double high, double wide) {
  Figure f;
  f.polygon(snow,
            {{x - wide, y},
             {x - wide * 0.42, y - high * 0.52},
             {x - wide * 0.3, y - high * 0.6},
             {x, y - high},
             {x + wide * 0.24, y - high * 0.7},
             {x + wide * 0.4, y - high * 0.62},
             {x + wide, y}},
            1);
  for (int i = 0; i < 4; ++i) {  // the shaded side
    const double way = 0.12 + 0.2 * i;
    f.limb(kPaleSlate, x + wide * way, y - high * (0.86 - 0.8 * way), x + wide * way * 0.9 - 4,
           y - high * 0.05 * (5 - i), 1.2, 0.4);
  }
  return f;
}

Figure gust(double x, double y, double size) {
  Figure f;
  for (auto [dy, way] : {Point{0, 1}, {9, 0.7}, {18, 0.86}}) {
    const Point middle{x + size * way, y + dy * size / 60 - size * 0.12};
    f.limb(kSlate, x - size, y + dy * size / 60, middle.x, y + dy * size / 60, 0.9);
    f.add(spiral(kSlate, middle, size * 0.12, 1.2, 0.9, 1.57).mirror(middle.x));
  }
  return f;
}

Figure range() {
  Figure f;
  unsigned seed = 2;
  for (auto [y, high, times] : {std::array{318.0, 50.0, 9.0}, {344, 58, 8}, {372, 66, 7}}) {
    f.add(strip(seed % 2 ? kPaleSlate : kCream, waves(y - 8, {{3, 5, 0.1}})));
    repeat(static_cast<int>(times), seed++, [&, y = y, high = high](double x, Scatter& some) {
      f.add(mountain(kLightCream, x, y + 8, high * some(0.8, 1.25), high * some(0.8, 1.05)));
    });
  }
  f.add(terrace(kLightCream, waves(374, {{4, 5, 0.3}}), 1));
  repeat(26, 8, [&](double x, Scatter& some) {  // firs are signs on the map, too
    const double y = some(366, 382), high = some(12, 20);
    f.polygon(kSage, {{x - high * 0.3, y}, {x, y - high}, {x + high * 0.3, y}});
  });
  return f;
}

Figure winds() {
  Figure f;
  for (auto [x, y, size] : {std::array{112.0, 250.0, 70.0},
                            {480, 262, 90},
                            {790, 244, 74},
                            {1030, 266, 60},
                            {300, 110, 100},
                            {880, 120, 90}})
    f.add(gust(x, y, size));
  return f;
}

const Pictures pictures = {
    view(TESK, "snow",
         [](int) {
           return sunny(0xd6dedc, {300, 270}, 28).add(winds()).add(range());
         }),
    view(
        TESK, "snow_night",
        [](int frame) {
          Figure f = sheet(flat(0x0c2878));
          repeat(60, 5, [&](double x, Scatter& some) {  // it snows
            const double y = some(10, 330), size = some(0, 1) < 0.3 ? 2 : 1;
            f.dot(flat(0x7c9cb8), 2, std::floor(x), std::floor(y) + 3 * frame, size, size);
          });
          return f.add(print_night(winds(), 0x345c80)).add(print_night(range(), 0x345c84));
        },
        2),
};

}  // namespace
}  // namespace art
