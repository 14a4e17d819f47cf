#include "art/enemies/walkers/husks.h"
#include "art/picture.h"

// A spine that a spiny has shot, pointing up.
namespace art {
namespace {

Figure spine(Style, int) {
  Figure f;
  return f.polygon(kBone, {{2.4, 10}, {4, 1.4}, {5.6, 10}}, 0.3).box(kHusk, 2, 9.4, 4, 2, 0.5);
}

const Pictures pictures = {
    one_sheet("spr_espina",
              {.width = 8, .height = 13, .xorigin = 4, .yorigin = 6, .box = {2, 2, 5, 10}}, spine)};

}  // namespace
}  // namespace art
