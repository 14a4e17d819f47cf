#include "art/picture.h"

// A nightshirt with nobody in it. Looked at, it hides behind its sleeves.
namespace art {
namespace {

enum Look { CHASING, HIDING, kLooks };
constexpr Material kLinen{{0x4c6c8c, 0x84acb8, 0xbcdcd4, 0xe4f8e8, 0xffffff}};

Figure shirt(Style, int look) {
  Figure f;
  f.curve(kLinen, {7, 10}, {4.4, 14.4}, {1.8, 12.6}, 3.2, 0.7);  // the hem trails behind
  f.ellipse(kLinen, 8.6, 7.6, 5, 5.6).soft();
  f.limb(kBlueCloth, 6, 3.4, 2.6, 2.4, 1.7, 0.8)
      .limb(kBlueCloth, 5.4, 3.8, 11.4, 3, 1.4)
      .soft()
      .circle(kCoin, 2.4, 3, 1.2);
  if (look == HIDING)
    return f.limb(kLinen, 5.6, 10, 9.4, 7.6, 1.6).limb(kLinen, 13.4, 10, 11.4, 7.4, 1.6);
  f.limb(kLinen, 6.4, 10, 9.2, 11.6, 1.3).limb(kLinen, 12.4, 9.6, 14.4, 8.4, 1.3);
  return f.dot(kDark, 0, 8, 6, 2, 3)
      .dot(kDark, 0, 11, 6, 2, 3)
      .dot(kRedShell, 3, 9, 7)
      .dot(kRedShell, 3, 12, 7);
}

constexpr Frame kFloating{
    .width = 16, .height = 16, .xorigin = 8, .yorigin = 8, .frames = kLooks, .box = {3, 3, 12, 12}};
constexpr Frame kPlaced{.width = 16, .height = 16};

const Pictures pictures = {
    in_all_styles("espectro", kFloating, shirt),
    in_styles({ORVO, TESK, PELK}, "espectro_res", kPlaced, shirt),
    in_styles({KAVRA}, "espectro_ghost_res", kPlaced, shirt),
    in_styles({KAVRA}, "espectro_overworld_res", kPlaced, shirt),
};

}  // namespace
}  // namespace art
