#include "art/hero/wanderer.h"

// The hero's collision boxes by size and posture: nothing to see. All stand on the ground, 32 px
// below the origin, and are even about his middle line.
namespace art {
namespace {

Entries mask(const char* name, double width, double height) {
  double side = (kHeroWidth - width) / 2;
  return in_style(PELK, name,
                  {.width = kHeroWidth,
                   .height = kHeroHeight,
                   .xorigin = kHeroWidth / 2,
                   .box = {side, kHeroHeight - height, side + width - 1, kHeroHeight - 1}},
                  [](Style, int) { return Figure(); });
}

const Pictures pictures = {mask("spr_smallmask", 10, 14), mask("spr_smallduckmask", 10, 10),
                           mask("spr_bigmask", 10, 26)};

}  // namespace
}  // namespace art
