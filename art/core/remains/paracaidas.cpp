#include "art/picture.h"

// The parachute of enemies and items. Its lines meet at the wearer's head.
namespace art {
namespace {

constexpr double kMiddle = 14, kRim = 13, kHead = 26;

Figure parachute(Style, int) {
  Figure f;
  for (double x : {4.0, 9.5, 18.5, 24.0}) f.limb(kBone, x, kRim, kMiddle, kHead, 0.5).soft();
  // Gores of cloth between scalloped ends.
  f.ellipse(kOrangeCloth, kMiddle, kRim, 12, 10.5);
  f.ellipse(kBone, kMiddle, kRim, 7.4, 10.5).soft();
  f.ellipse(kOrangeCloth, kMiddle, kRim, 2.8, 10.5).soft();
  for (double x : {4.2, 9.2, 14.0, 18.8, 23.8}) f.ellipse(kWhite, x, kRim + 2.4, 2.7, 3).cut();
  f.box(kWhite, 0, kRim + 1.4, 28, 12, 0).cut();
  for (double x : {4.0, 9.5, 18.5, 24.0}) f.limb(kBone, x, kRim, kMiddle, kHead, 0.5).soft();
  return f;
}

const Pictures pictures = {
    one_sheet("spr_paracaidas",
              {.width = 28, .height = 28, .xorigin = 14, .yorigin = 26, .box = kNoBox}, parachute),
    one_sheet("spr_paracaidas_editor",
              {.width = 28, .height = 28, .xorigin = 6, .yorigin = 10, .box = kNoBox}, parachute),
};

}  // namespace
}  // namespace art
