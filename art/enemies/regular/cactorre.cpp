#include "art/enemies/parts.h"
#include "art/picture.h"

// Cups on saucers, one on top of the other, that nobody has cleared away. In the uppermost stand
// forks and knives, and their points: nobody lands on it. It looks where it goes.
namespace art {
namespace {

constexpr Material kChina{{0x50142c, 0x8c2440, 0xcc3c58, 0xf47c80, 0xffd0bc}};
constexpr Material kSaucer{{0x7c6878, 0xb8a4ac, 0xe8d8d0, 0xfcf4e4, 0xffffff}};

enum Piece { HEAD, TRUNK };

// Its rim is at `rim`.
Figure cup(double rim, bool snow) {
  Figure f;
  f.ring(kChina, 3.2, rim + 3.6, 2.2, 2.6, 1.1);
  f.polygon(kChina, {{3.6, rim}, {13, rim}, {11.6, 12.6}, {5, 12.6}}, 0.3);
  f.limb(kSaucer, 4, rim + 0.4, 12.6, rim + 0.4, 0.5).soft().tone(1);
  return f.limb(snow ? kCloud : kSaucer, 2.4, 13.4, 14, 13.4, snow ? 1.5 : 1);
}
Figure cutlery(bool snow) {
  Figure f;
  f.limb(kSteel, 5.6, 7, 4.4, 3, 0.6).tone(0.75);
  f.polygon(kSteel, {{7, 7}, {7, 3}, {8.6, 1}, {9, 7}}, 0.1).tone(1);
  f.limb(kSteel, 11, 7, 12.4, 3.4, 0.6).tone(0.75);
  return f.add(cup(6.4, snow)).add(glare(7, 8, 2)).add(glare(10, 8, 2));
}
Drawing dry(bool snow) {
  return [snow](Style, int part) {
    return (part == HEAD ? cutlery(snow) : cup(1.6, snow)).as_drawn();
  };
}

constexpr Frame kPieces{
    .width = 16, .height = 16, .xorigin = 8, .yorigin = 8, .frames = 2, .box = {2, 2, 13, 15}};
constexpr Frame kPlaced{.width = 16, .height = 16, .frames = 2};

const Pictures pictures = {
    in_all_styles("cactorre", kPieces, dry(false)),
    in_all_styles("cactorre_snow", kPieces, dry(true)),
    in_all_styles("cactorre_res", kPlaced, dry(false)),
    in_all_styles("cactorre_snow_res", kPlaced, dry(true)),
};

}  // namespace
}  // namespace art
