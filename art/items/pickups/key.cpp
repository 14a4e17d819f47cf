#include <cmath>
#include <numbers>

#include "art/items/blocks/blocks.h"
#include "art/picture.h"

// The key: a heart-shaped grip, a shaft and two teeth. It sways; broken, it is two pieces.
namespace art {
namespace {

constexpr int kFrames = 6;

Figure grip() {
  Figure f;
  f.ring(kCoin, 8, 4.6, 3.8, 3.4, 1.9);
  return f.circle(kRoseCloth, 8, 4.6, 1.3);
}

Figure shaft() {
  Figure f;
  f.limb(kCoin, 8, 8, 8, 14, 1.1);
  return f.limb(kCoin, 8, 13.4, 10.8, 13.4, 0.9).limb(kCoin, 8, 10.8, 10.2, 10.8, 0.9);
}

Figure key(Style, int frame) {
  double sway = std::sin(frame * 2 * std::numbers::pi / kFrames);
  return shaft().add(grip()).turn(sway * 14, 8, 2);
}

Figure broken(Style, int) {
  Figure f = shaft().turn(35, 8, 12).move(2, 1);
  return f.add(grip().turn(20, 8, 5).move(-2.5, 0));
}

// A little bolt of light.
Figure glitter(Style, int frame) { return glint(kCoin, frame); }

constexpr Frame kBolt = {.width = 8, .height = 8, .frames = 4};

const Pictures pictures = {
    in_all_styles("key", {.width = 16, .height = 16, .frames = kFrames}, key),
    in_all_styles("key_deads", {.width = 16, .height = 16, .xorigin = 8, .yorigin = 8}, broken),
    in_style(TESK, "spr_TESK_boltspark", kBolt, glitter),
    in_style(PELK, "spr_boltspark2", kBolt, glitter)};

}  // namespace
}  // namespace art
