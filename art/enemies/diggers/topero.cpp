#include "art/picture.h"

// A mole in his hole. He peeps out over two great paws, then there is a rock in them.
namespace art {
namespace {

enum Pose { PEEPING, THROWING, EMPTY };

Figure mole(Pose pose) {
  const double raised = pose == PEEPING ? 0 : 5;
  Figure f;
  if (pose == THROWING) f.ellipse(kStone, 8, 4, 5, 3);
  f.ellipse(kLeather, 8, 12, 5, 5.6 + raised * 0.2).circle(kRoseCloth, 8.5, 11.4, 1.5);
  for (int side : {-1, 1}) {
    const double x = 8 + side * 5.2, y = 13 - raised;
    f.limb(kLeather, 8 + side * 3.6, 13, x, y, 1.3).circle(kSand, x, y, 1.9);
    f.dot(kBone, 4, std::round(x) - 1, std::round(y) - 2)
        .dot(kBone, 4, std::round(x), std::round(y) - 2);
  }
  f.limb(kSoil, 2.4, 15, 13.6, 15, 1.5);  // the rim of the hole
  return f.dot(kDark, 0, 6, 8, 1, 2).dot(kDark, 0, 10, 8, 1, 2);
}

Drawing in(Pose pose) {
  return [pose](Style, int) { return mole(pose); };
}

constexpr Frame kMole{.width = 16, .height = 16, .xorigin = 8, .box = {2, 4, 13, 15}};

const Pictures pictures = {
    one_sheet("spr_topero_idle2", kMole, in(PEEPING)),
    one_sheet("spr_topero_throw", kMole, in(THROWING)),
    one_sheet("spr_topero_idle", kMole, in(EMPTY)),
    placeholder("spr_topero_res", kMole, in(THROWING)),
};

}  // namespace
}  // namespace art
