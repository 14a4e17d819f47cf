#include <array>

#include "art/enemies/parts.h"
#include "art/picture.h"

// A tower of pincushions, full of needles; the highest has the face, and a crest of them.
namespace art {
namespace {

constexpr Material kVelvet{{0x50142c, 0x8c2440, 0xcc3c58, 0xf47c80, 0xffd0bc}};

constexpr std::array<double, kStyles> kWide = {5.8, 4.5, 6.6, 5.8};  // they stand on each other

enum Piece { HEAD, TRUNK };

Figure piece(Style style, int part, bool snow) {
  Figure f;
  const double top = part == HEAD ? 4 : 1.8, middle = (top + 15) / 2;
  for (int side : {-1, 1})
    for (double y : {middle - 2.4, middle + 2.6})
      f.polygon(kWhite,
                {{8 + side * 4.0, y - 1.4}, {8 + side * 7.4, y - 0.6}, {8 + side * 4.0, y + 1.4}},
                0.1);
  f.ellipse(kVelvet, 8, middle, kWide[style], 15 - middle).as_drawn();
  for (int side : {-1, 1})
    f.curve(kVelvet, {8 + side * 1.2, top + 0.8}, {8 + side * 4.6, middle}, {8 + side * 1.2, 14.2},
            0.45)
        .tone(0.1)
        .bare();
  if (snow) f.limb(kCloud, 5, top + 0.6, 11, top + 0.6, 1.3);
  if (part == TRUNK) return f;
  for (double x : {4.8, 8.0, 11.2})
    f.polygon(kWhite, {{x - 1.2, 5.6}, {x + 0.3 * (x - 8), 1}, {x + 1.2, 5.6}}, 0.1);
  return f.add(slits(4, 7)).add(face(5, 11, {"#o##o#", ".#..#."}));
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
