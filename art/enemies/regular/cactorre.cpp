#include "art/enemies/parts.h"
#include "art/picture.h"

// A tower of cactus, each piece on top of the other; the highest has a flower and the face.
namespace art {
namespace {

enum Piece { HEAD, TRUNK };

Figure piece(int part, bool snow) {
  Figure f;
  for (int side : {-1, 1})
    for (double y : {6.0, 11.0})
      f.polygon(kBone, {{8 + side * 5.4, y - 1.2}, {8 + side * 7.2, y}, {8 + side * 5.4, y + 1.2}},
                0.1);
  f.box(kLeaf, 2.6, part == HEAD ? 4 : 1.6, 10.8, part == HEAD ? 11 : 13.4, 3);
  for (double x : {5.4, 10.6})
    f.limb(kLeaf, x, part == HEAD ? 6.4 : 4, x, 12.8, 0.45).tone(0.1).bare();
  if (snow) f.limb(kCloud, 4.4, part == HEAD ? 4.6 : 2.4, 11.6, part == HEAD ? 4.6 : 2.4, 1.3);
  if (part == TRUNK) return f;
  for (double angle : {-60.0, 0.0, 60.0}) {
    Figure petal;
    f.add(petal.ellipse(kRoseCloth, 8, 2.2, 1.1, 1.5).turn(angle, 8, 4.2));
  }
  f.circle(kCoin, 8, 3.8, 1.1);
  return f.add(glare(6, 8)).add(glare(10, 8)).dot(kDark, 0, 7, 12, 4);
}
Drawing dry(bool snow) {
  return [snow](Style, int part) { return piece(part, snow); };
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
