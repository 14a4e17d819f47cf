#include "art/picture.h"

// One of three planks of light under a hero who starts in the air.
namespace art {
namespace {

Figure plank(Style, int) {
  Figure f;
  f.block(kCloud, 1, 1, 14, 6).bulge(2);
  return f.limb(kWhite, 3, 3, 8, 3, 0.5).bare().tone(1);
}

const Pictures pictures = {one_sheet("spr_platform_help", {.width = 16, .height = 8}, plank)};

}  // namespace
}  // namespace art
