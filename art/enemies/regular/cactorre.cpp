#include <array>

#include "art/enemies/parts.h"
#include "art/picture.h"

// A tower of teacups. Forks stand in the highest, which has the face: nobody lands on it.
namespace art {
namespace {

constexpr Material kChina{{0x50142c, 0x8c2440, 0xcc3c58, 0xf47c80, 0xffd0bc}};

constexpr std::array<double, kStyles> kWide = {5.6, 4.8, 6, 5.6};  // they stand on each other

enum Piece { HEAD, TRUNK };

Figure piece(Style style, int part, bool snow) {
  Figure f;
  const double top = part == HEAD ? 5.4 : 2.2, wide = kWide[style], left = 7.2 - wide,
               right = 7.2 + wide;
  f.ring(kChina, right - 0.4, 0.6 * top + 5, 2.3, 2.8, 1.2);  // its handle
  if (part == HEAD)
    for (double x : {3.6, 7.2, 10.8})
      f.polygon(kSteel, {{x - 1.3, 6.4}, {x + 0.2 * (x - 7.2), 1}, {x + 1.3, 6.4}}, 0.1);
  f.limb(kWhite, 4, 14.2, 10.4, 14.2, 0.8)  // its foot
      .polygon(kChina,
               {{left + 0.4, top},
                {right - 0.4, top},
                {right - 1.4, 10.4},
                {9.8, 13},
                {4.6, 13},
                {left + 1.4, 10.4}},
               0.5)
      .limb(snow ? kCloud : kWhite, left + 0.5, top, right - 0.5, top, snow ? 1.4 : 0.8)
      .as_drawn();
  if (part == TRUNK) return f.limb(kWhite, left + 1.7, 8.6, right - 1.7, 8.6, 0.6).bare().tone(0.8);
  return f.add(slits(4, 7)).add(face(5, 11, {"#o##o#"}));
}
Drawing dry(bool snow) {
  return [snow](Style style, int part) { return piece(style, part, snow); };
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
