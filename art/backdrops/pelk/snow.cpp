#include "art/backdrops/pelk/woven.h"

// Winter as it is knitted into jumpers: deer, firs and stars in rows.
namespace art {
namespace {

constexpr Material kWool = flat(0xdcdce8, 0xb4b4cc), kBlueWool = flat(0x98a8cc, 0x8090b8),
                   kGreyWool = flat(0xbcc4dc, 0xa0a8c8);

Figure deer(const Material& wool, double x, double y, double size, bool left) {
  Figure f = stitched(wool, x, y, size,
                      {"          x x x ",  //
                       "          x xx  ",  //
                       "         xxxx x ",  //
                       "          xxxx  ",  //
                       "           xxxx ",  //
                       "x         xxxxxx",  //
                       "xx       xxx    ",  //
                       " xxxxxxxxxxx    ",  //
                       " xxxxxxxxxxx    ",  //
                       " xxxxxxxxxxx    ",  //
                       " xx  xx  xxx    ",  //
                       "xx        xxx   ",  //
                       "x x       x x   ",  //
                       "x  x     x   x  ",  //
                       "x  x     x   x  "});
  return left ? f.mirror(x + 8 * size) : f;
}

Figure fir(const Material& wool, double x, double y, double size) {
  return stitched(
      wool, x - 5.5 * size, y, size,
      {"     x     ", "    xxx    ", "   xxxxx   ", "     x     ", "   xxxxx   ", "  xxxxxxx  ",
       "    xxx    ", "  xxxxxxx  ", " xxxxxxxxx ", "xxxxxxxxxxx", "     x     ", "     x     "});
}

Figure herd(const Material& wool) {
  Figure f;
  for (double x : {192.0, 576.0})
    f.add(deer(wool, x - 100, 304, 4, false)).add(deer(wool, x + 36, 304, 4, true));
  return f;
}

Figure rows() {
  Figure f = strip(kBlueWool, zigzag(318, 34, 8));
  f.add(strip(kGreyWool, zigzag(340, 34, 8, 0.5)));
  for (double x = 48; x < backdrop_width(); x += 192) f.add(fir(kWool, x - 48, 314, 4));
  f.add(herd(kWool));
  f.add(border(kBlueWool, kWool, 364, 14));
  return f.add(strip(kWool, [](double) { return 378.0; }));
}

Figure flakes(const Material& wool) {
  Figure f;
  for (double x : {0.0, 192.0, 384.0, 576.0})
    for (double y : {246.0, 110.0})
      f.add(star(wool, {x, y}, 27, 12, 8)).add(star(wool, {x + 96, y - 70}, 18, 8, 8));
  repeat(26, 6, [&](double x, Scatter& some) {
    f.box(wool, std::floor(x / 2) * 2, std::floor(some(10, 140)) * 2, 4, 4, 0).bare();
  });
  return f;
}

const Pictures pictures = {
    view(PELK, "snow",
         [](int) {
           return dusk({0xa0acd0, 0xacb0d4, 0xbcb8d8, 0xccc0d8, 0xd8c8d8})
               .add(flakes(kWool))

               .add(rows());
         }),
    view(PELK, "night_snow", [](int) { return moonlit(rows(), 0x191259, 0x6169bf, 0.5); }),
};

}  // namespace
}  // namespace art
