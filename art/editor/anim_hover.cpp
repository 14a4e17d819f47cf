#include <cmath>
#include <numbers>

#include "art/picture.h"

// The upper left of the four marks around a button under the pointer; they breathe in and out.
namespace art {
namespace {

constexpr int kFrames = 8, kSize = 12, kCorner = 4;  // the button's corner in the frame
constexpr double kBreath = 0.9, kArm = 5;

Figure mark(Style, int frame) {
  double at = kCorner - 0.5 - kBreath * std::sin(2 * std::numbers::pi * frame / kFrames);
  Figure f;
  return f.path(kGold, {{at, at + kArm}, {at, at}, {at + kArm, at}}, 1);
}

const Pictures pictures = {in_style(
    KAVRA, "spr_nm_buttons_hover",
    {.width = kSize, .height = kSize, .xorigin = kCorner, .yorigin = kCorner, .frames = kFrames},
    mark)};

}  // namespace
}  // namespace art
