#include "art/enemies/walkers/shards.h"
#include "art/picture.h"

// Broken saucers, as the milk jug throws them and the companion spits them back.
namespace art {
namespace {

Figure saucer(Style, int) {
  Figure f;
  f.circle(kCobalt, 8, 8, 6.4).bulge(1).circle(kPorcelain, 8, 8, 4.4).bulge(1).soft();
  f.path(kDark, {{13, 3}, {10.4, 4.6}, {10.8, 7.4}, {7.4, 8.4}, {7.6, 10.6}}, 0.5).bare().tone(0);
  return f.polygon(kDark, {{16, 4}, {10.8, 5}, {11, 0}}).cut();  // and a chip is off
}

constexpr Frame kThrown = {.width = 16, .height = 16, .xorigin = 8, .yorigin = 8};
// Spat from so high up, it also strikes who walks on the ground.
constexpr Frame kSpat = {
    .width = 16, .height = 16, .xorigin = 8, .yorigin = 8, .box = {1, 1, 14, 23}};

const Pictures pictures = {in_style(PELK, "spr_bones_drovi", kSpat, saucer),
                           as(Role::danger, in_style(PELK, "spr_bone", kThrown, saucer))};

}  // namespace
}  // namespace art
