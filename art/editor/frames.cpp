#include "art/picture.h"

// The frames around placed things and around the cells that one is about to take: white, and red
// where it can't stay.
namespace art {
namespace {

enum { PLAIN, REFUSED };

constexpr Material kFine{{0xffffff, 0xffffff, 0xffffff, 0xffffff, 0xffffff}};
constexpr Material kNo{{0xff3040, 0xff3040, 0xff3040, 0xff3040, 0xff3040}};

// Strong corners, so that it is seen on any ground, around a faint sheet.
Drawing around(int width, int height) {
  return [width, height](Style, int refused) {
    const Material& ink = refused ? kNo : kFine;
    constexpr double kArm = 5;
    const double right = width - 1, bottom = height - 1;
    Figure f;
    f.box(ink, 0, 0, width, height, 0).tone(1).bare().opacity(refused ? 0.38 : 0.22);
    for (double x : {0.0, width - kArm})
      for (double y : {0.0, bottom}) f.dot(kDark, 0, x, y, kArm).dot(ink, 4, x, y, kArm);
    for (double x : {0.0, right})
      for (double y : {0.0, height - kArm}) f.dot(ink, 4, x, y, 1, kArm);
    return f;
  };
}

Entries frame(const std::string& name, int width, int height, int xorigin = 0, int yorigin = 0) {
  return in_style(
      KAVRA, "spr_grid_selected_" + name,
      {.width = width, .height = height, .xorigin = xorigin, .yorigin = yorigin, .frames = 2},
      around(width, height));
}

// A block holds something: a parcel with a bow.
Figure parcel(Style, int) {
  Figure f;
  f.box(kCoin, 7.6, 8.6, 7, 6, 0.6).bulge(1.2);
  f.dot(kRedShell, 2, 11, 9, 1, 6).dot(kRedShell, 2, 8, 11, 7);
  return f.ellipse(kRedShell, 9.4, 7.4, 1.5, 1.1, -25).ellipse(kRedShell, 12.8, 7.4, 1.5, 1.1, 25);
}

const Pictures pictures = {
    in_style(KAVRA, "spr_icon_hidden", {.width = 16, .height = 16}, parcel),
    frame("16x16", 16, 16),
    frame("16x32", 16, 32, 0, 16),
    frame("32x32", 32, 32),
    frame("48x48", 48, 48),
    frame("bouncycloud", 64, 24),
    frame("claw", 32, 48),
    frame("door", 16, 32),
    frame("icicle", 16, 32),
    // These stand around their place.
    frame("thudda", 32, 32, 16, 16),
    frame("lift", 64, 16, 32, 0),
    frame("zorbgiga", 64, 64, 32, 32),
};

}  // namespace
}  // namespace art
