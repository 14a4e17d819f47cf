#include "art/picture.h"

// The smith's hammer, of iron and of gold. It spins about its middle.
namespace art {
namespace {

Drawing hammer(const Material& head) {
  return [&head](Style, int) {
    Figure f;
    f.limb(kWood, 8, 5, 8, 13.6, 1.1);
    f.box(head, 2.6, 2.2, 10.8, 5, 0.9);
    return f.limb(head, 3.4, 4.7, 3.4, 4.7, 1.2).soft().tone(1);
  };
}

constexpr Frame kHammer = {
    .width = 16, .height = 16, .xorigin = 8, .yorigin = 8, .box = {3, 3, 12, 12}};

const Pictures pictures = {in_style(TESK, "spr_TESK_hammer", kHammer, hammer(kIron)),
                           in_style(TESK, "spr_TESK_gold_hammer", kHammer, hammer(kCoin))};

}  // namespace
}  // namespace art
