#include "art/picture.h"

// Bones, as skeletons throw them and the companion spits them back: two knobs at either end.
namespace art {
namespace {

Figure bone(Style, int) {
  Figure f;
  f.limb(kBone, 4.4, 11.6, 11.6, 4.4, 1.5);
  for (double end : {3.8, 12.2})
    f.circle(kBone, end - 1, 15 - end, 1.9).soft().circle(kBone, end + 1, 17 - end, 1.9).soft();
  return f;
}

constexpr Frame kThrown = {.width = 16, .height = 16, .xorigin = 8, .yorigin = 8};
// Spat from so high up, it also strikes who walks on the ground.
constexpr Frame kSpat = {
    .width = 16, .height = 16, .xorigin = 8, .yorigin = 8, .box = {1, 1, 14, 23}};

const Pictures pictures = {in_style(PELK, "spr_bones_drovi", kSpat, bone),
                           as(Role::danger, in_style(PELK, "spr_bone", kThrown, bone))};

}  // namespace
}  // namespace art
