#include "art/hero/shots/glow.h"
#include "art/picture.h"

// The juggler's ball and the dots that fade behind it.
namespace art {
namespace {

Figure ball(Style, int) {
  Figure f;
  f.circle(kVioletCloth, 5, 5, 3.4);
  f.limb(kCoin, 2.2, 6.6, 7.8, 3.4, 0.7).bare().tone(1);
  return f.dot(kWhite, 4, 3, 2, 1, 1);
}

Figure dot(Style, int) { return Figure().circle(kVioletCloth, 5, 5, 1.8).tone(0.75).bare(); }

constexpr Frame kBall = {
    .width = 10, .height = 10, .xorigin = 5, .yorigin = 5, .box = {1, 1, 8, 8}};

const Pictures pictures = {in_style(ORVO, "spr_ORVO_superball", kBall, ball),
                           in_style(ORVO, "spr_ORVO_superball_trail", kBall, dot)};

}  // namespace
}  // namespace art
