#include "art/picture.h"

// A small cloud with full cheeks. It holds its breath, then blows fog.
namespace art {
namespace {

constexpr Material kMist{{0x4c4c84, 0x7c80b8, 0xb0b8e0, 0xdce4f8, 0xffffff}};

Figure blower(Style, int blows) {
  Figure f;
  f.circle(kMist, 4.4, 9.6, 2.9)
      .circle(kMist, 5.6, 6, 3.2)
      .soft()
      .circle(kMist, 9.4, 5.6, 3.4)
      .soft();
  f.ellipse(kMist, 8, 9.4, 5, 4.2).soft().circle(kRoseCloth, 9.8, 11, blows ? 1.6 : 2.3).soft();
  f.circle(kMist, 13, 10.6, blows ? 1.9 : 1.3).dot(kDark, 0, 13, 10, blows ? 2 : 1, blows ? 2 : 1);
  return f.dot(kDark, 0, 7, 7, 1, 2)
      .dot(kDark, 0, 11, 7, 1, 2)
      .dot(kDark, 0, 6, 5, 2)
      .dot(kDark, 0, 11, 5, 2);
}

constexpr Frame kCloudlet{
    .width = 16, .height = 16, .xorigin = 8, .frames = 2, .box = {2, 3, 13, 13}};

const Pictures pictures = {
    with_placeholder("soplon", kCloudlet, blower),
};

}  // namespace
}  // namespace art
