#include "art/hero/shots/glow.h"
#include "art/picture.h"

// The flame that the dinosaur breathes, heading right.
namespace art {
namespace {

constexpr int kFlicker = 4;

Figure flame(Style, int frame) {
  double lick = frame % 2 ? 1.4 : -1.4, reach = frame < 2 ? 1 : 0;
  Figure f;
  f.curve(kFire, {16, 8}, {8, 8 - lick}, {2 - reach, 6 + lick}, 4.2, 0.6);
  f.curve(kFire, {16, 9}, {9, 11}, {4 + reach, 12.4 - lick}, 2.6, 0.5).soft();
  f.ellipse(kSeed, 16.4, 8, 3.4, 2.7).soft().tone(0.75);
  return f.circle(kSeed, 17.4, 7.6, 1.5).soft().bare().tone(1);
}

const Pictures pictures = {in_style(PELK, "spr_drovifire",
                                    {.width = 24,
                                     .height = 16,
                                     .xorigin = 12,
                                     .yorigin = 8,
                                     .frames = kFlicker,
                                     .box = {5, 4, 18, 12}},
                                    flame)};

}  // namespace
}  // namespace art
