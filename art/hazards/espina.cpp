#include "art/enemies/walkers/brush.h"
#include "art/picture.h"

// A bristle that a spiny has shot, pointing up.
namespace art {
namespace {

Figure bristle(Style, int) {
  Figure f;
  f.polygon(kBone, {{2.2, 10}, {3.6, 1.4}, {4.4, 1.4}, {5.8, 10}}, 0.1);
  return f.limb(kBrush, 4, 10, 4, 7.6, 2, 0.9).soft();
}

const Pictures pictures = {one_sheet(
    "spr_espina", {.width = 8, .height = 13, .xorigin = 4, .yorigin = 6, .box = {2, 2, 5, 10}},
    bristle)};

}  // namespace
}  // namespace art
