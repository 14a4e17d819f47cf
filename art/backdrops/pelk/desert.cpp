#include "art/backdrops/pelk/woven.h"

// A caravan passes before the moon, over dunes in chevrons.
namespace art {
namespace {

Figure camel(const Material& wool, double x, double y, double size) {
  return stitched(wool, x, y, size,
                  {"               xxx ",  //
                   "     xx        xxxx",  //
                   "    xxxx       xx  ",  //
                   "   xxxxxx  x   xx  ",  //
                   "  xxxxxxxxxxx xxx  ",  //
                   " xxxxxxxxxxxxxxx   ",  //
                   "x xxxxxxxxxxxxx    ",  //
                   "x xxxxxxxxxxx      ",  //
                   "  xx xx   x xx     ",  //
                   "  x  x    x  x     ",  //
                   "  x  x    x  x     ",  //
                   "  x  x    x  x     ",  //
                   "  xx xx   xx xx    "});
}

Figure palm(double x, double foot, double high) {
  Figure f;
  f.limb(kWine, x, foot, x, foot - high, 2.4, 1.8);
  for (double side : {-1.0, 1.0})
    for (auto [out, down] : {Point{24, 14}, {27, -2}, {17, -16}})
      f.curve(kDeepTeal, {x, foot - high}, {x + side * out * 0.6, foot - high - 14 + down * 0.2},
              {x + side * out, foot - high + down}, 3, 1);
  return f.circle(kOldGold, x - 4, foot - high + 5, 3).circle(kOldGold, x + 4, foot - high + 5, 3);
}

Figure caravan() {
  Figure f = strip(kMauve, zigzag(330, 20, 6, 0.2));
  f.add(strip(kRose, zigzag(337, 20, 6, 0.2)));
  for (double x = 20; x < backdrop_width(); x += 128)
    f.add(camel(x > 380 ? kWine : kDeepTeal, x, 302, 3));
  f.add(strip(kMauve, [](double) { return 341.0; })).add(border(kRose, kMauve, 343, 12));
  f.add(strip(kMauve, zigzag(366, 10, 12))).add(strip(kFlax, zigzag(373, 10, 12)));
  for (double x : {130.0, 384.0, 640.0}) f.add(palm(x, 386, 92)).add(palm(x + 30, 386, 66));
  return f.add(strip(kRose, zigzag(384, 10, 12)));
}

const Pictures pictures = {
    view(PELK, "desert",
         [](int) {
           Figure f = dusk({0x94a8c8, 0xa8acc8, 0xc0b4c8, 0xd4bcc4, 0xe0c8c0});
           for (double x : {256.0, 640.0})
             f.add(medallion(kFlax, kFlax, {x, 100}, 30))
                 .circle(kOldGold, x, 284, 58)
                 .tone(0.5)
                 .circle(kFlax, x, 284, 46)
                 .tone(0.5)
                 .add(medallion(kOldGold, kOldGold, {x, 284}, 30));
           return f.add(caravan());
         }),
    view(
        PELK, "night_desert", [](int) { return woven_night(caravan()); }, 1, 216),
};

}  // namespace
}  // namespace art
