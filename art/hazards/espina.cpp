#include "art/enemies/walkers/husks.h"
#include "art/picture.h"

// A spine that a spiny has shot, pointing up.
namespace art {
namespace {

Figure spine(Style, int) {
  Figure f;
  f.polygon(kBone, {{2.2, 10}, {3.6, 1.4}, {4.4, 1.4}, {5.8, 10}}, 0.1);
  return f.limb(kHusk, 4, 10, 4, 7.6, 2, 0.9).soft();
}

const Pictures pictures = {
    one_sheet("spr_espina",
              {.width = 8, .height = 13, .xorigin = 4, .yorigin = 6, .box = {2, 2, 5, 10}}, spine)};

}  // namespace
}  // namespace art
