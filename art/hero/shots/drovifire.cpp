#include "art/hero/shots/glow.h"
#include "art/picture.h"

// The flames that the anteater breathes, heading right.
namespace art {
namespace {

// clang-format off
constexpr Material kVenom {{0x3c1464, 0x6c249c, 0xa844d4, 0xdc84f4, 0xfce0ff}};
// clang-format on

constexpr int kFlicker = 4;

Figure flame(const Material& fire, const Material& seed, int frame) {
  double lick = frame % 2 ? 1.4 : -1.4, reach = frame < 2 ? 1 : 0;
  Figure f;
  f.curve(fire, {16, 8}, {8, 8 - lick}, {2 - reach, 6 + lick}, 4.2, 0.6);
  f.curve(fire, {16, 9}, {9, 11}, {4 + reach, 12.4 - lick}, 2.6, 0.5).soft();
  f.ellipse(seed, 16.4, 8, 3.4, 2.7).soft().tone(0.75);
  return f.circle(seed, 17.4, 7.6, 1.5).soft().bare().tone(1);
}

// Its place is over the mouth that it comes out of: so it also meets who walks on the ground.
constexpr Frame kFlame = {.width = 24,
                          .height = 16,
                          .xorigin = 12,
                          .yorigin = -2,
                          .frames = kFlicker,
                          .box = {5, 3, 18, 13}};

const Pictures pictures = {
    in_style(PELK, "spr_drovifire", kFlame,
             [](Style, int frame) { return flame(kFire, kSeed, frame); }),
    in_style(PELK, "spr_drovifire_purple", kFlame,
             [](Style, int frame) { return flame(kVenom, kVenom, frame); }),
};

}  // namespace
}  // namespace art
