#include "art/enemies/parts.h"
#include "art/picture.h"

// A pile of dishes that nobody washed, each another one, askew. Who lives in it looks out below the
// lemon squeezer on top, whose point stands up: nobody lands on it.
namespace art {
namespace {

constexpr Material kChina{{0x50142c, 0x8c2440, 0xcc3c58, 0xf47c80, 0xffd0bc}};
constexpr Material kPlate{{0x7c6878, 0xb8a4ac, 0xe8d8d0, 0xfcf4e4, 0xffffff}};

enum Piece { HEAD, TRUNK };

Figure squeezer(bool snow) {
  Figure f;
  f.polygon(kPlate, {{3.2, 14.6}, {1.8, 11.6}, {13.6, 11.6}, {12.2, 14.6}}, 0.3);  // his bowl
  f.box(kDark, 3.4, 7.4, 8.6, 4, 0.2).bare().tone(0);
  f.polygon(kSteel, {{3.6, 6.4}, {7.6, 0.9}, {11.6, 6.4}}, 0.1).tone(0.8);
  f.limb(kSteel, 7.6, 3, 7.6, 5.6, 0.4).bare().tone(0.25);
  f.limb(snow ? kCloud : kChina, 2.6, 7, 13, 6.6, snow ? 1.2 : 0.8);
  return f.add(face(4, 8, {"yy...yy", "yyy.yyy", ".yy.yy."}));
}
// A pan whose handle stands out, and two plates that have slipped.
Figure dishes(bool snow) {
  Figure f;
  f.limb(kDark, 10, 10.6, 14.2, 9.4, 0.9);
  f.polygon(kChina, {{1.6, 9}, {11.6, 9}, {10.6, 14.4}, {2.6, 14.4}}, 0.5);
  f.limb(kPlate, 3.6, 6.8, 13.6, 6.8, 1);
  return f.limb(snow ? kCloud : kPlate, 1.9, 3.4, 10.6, 3.4, snow ? 1.5 : 1);
}
Drawing dry(bool snow) {
  return
      [snow](Style, int part) { return (part == HEAD ? squeezer(snow) : dishes(snow)).as_drawn(); };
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
