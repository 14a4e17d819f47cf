#include "art/enemies/walkers/shards.h"
#include "art/picture.h"

// Broken saucers, as the milk jug throws them and the companion spits them back.
namespace art {
namespace {

Figure saucer(Style, int) {
  Figure f;
  f.circle(kCobalt, 8, 8, 6.2).bulge(1).circle(kPorcelain, 8, 8, 2.8).bulge(1);
  return f.polygon(kCobalt, {{17, 3}, {11.6, 6.4}, {13, 8}, {11.2, 10}, {17, 11}}).cut();
}

constexpr Frame kThrown = {.width = 16, .height = 16, .xorigin = 8, .yorigin = 8};
// Spat from so high up, it also strikes who walks on the ground.
constexpr Frame kSpat = {
    .width = 16, .height = 16, .xorigin = 8, .yorigin = 8, .box = {1, 1, 14, 23}};

const Pictures pictures = {in_style(PELK, "spr_bones_drovi", kSpat, saucer),
                           as(Role::danger, in_style(PELK, "spr_bone", kThrown, saucer))};

}  // namespace
}  // namespace art
