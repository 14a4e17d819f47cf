#include "art/picture.h"

// The pointer. Its tip is the pixel at 1, 1.
namespace art {
namespace {

// The tip of a wanderer's hood: it points, and folds up when it holds something.
Figure pointer(Style, int holding) {
  Figure f;
  if (!holding) {
    f.polygon(kWhite, {{1.6, 1.6}, {11.4, 6.6}, {7.4, 8.2}, {5.6, 12}}, 0.6).bulge(3);
    f.limb(kOrangeCloth, 7.6, 8.6, 11.6, 12.6, 1.7, 1.4);
    return f;
  }
  f.polygon(kWhite, {{2.4, 2.4}, {9.6, 5.4}, {6.9, 7}, {5.4, 9.8}}, 0.8).bulge(3);
  f.limb(kOrangeCloth, 7.6, 8, 10.8, 11.2, 2, 1.7);
  f.limb(kCoin, 12.4, 3.4, 13.6, 2.2, 0.8).limb(kCoin, 3.4, 12.4, 2.2, 13.6, 0.8);
  return f;
}

Figure eraser(Style, int erasing) {
  Figure f;
  f.add(Figure()
            .box(kRoseCloth, -3, -7, 6, 7, 1.5)
            .bulge(2)
            .box(kBlueCloth, -3, -1, 6, 8, 1)
            .bulge(2));
  f.turn(erasing ? 62 : 45, 0, 0).move(erasing ? 7.4 : 7, erasing ? 6.4 : 7);
  if (erasing)
    f.dot(kRoseCloth, 3, 2, 13, 2).dot(kRoseCloth, 4, 6, 14).dot(kRoseCloth, 3, 9, 13, 2);
  return f;
}

constexpr Frame kFrame{.width = 16, .height = 16, .frames = 2, .box = {1, 1, 1, 1}};
const Pictures pictures = {in_style(KAVRA, "spr_cursor", kFrame, pointer),
                           in_style(KAVRA, "spr_cursor_eraser", kFrame, eraser)};

}  // namespace
}  // namespace art
