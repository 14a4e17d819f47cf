#include <cmath>

#include "art/mounts/ridden/drovi.h"
#include "art/picture.h"

// The companion comes as a gift: it looks out of a hat box with a bow and air holes.
namespace art {
namespace {

constexpr int kRest = 4;  // the frame that the placed ones rest on

enum Inside { NOBODY, RESTS, RISES };

// Its lid leans behind it.
Figure hat_box(const Material& skin, Inside inside, double size = 1) {
  constexpr double kRim = 9;
  const double risen = inside == RISES ? 1 : 0;
  const Material& ribbon = skin == kRed ? kCoin : kRoseCloth;
  Figure f;
  f.limb(kTealCloth, 2.3, 8, 4 - 0.6 * risen, 2.6, 1.1);
  if (inside != NOBODY) {
    f.limb(skin, 7.4, 7 - risen, 7, kRim, 2);
    f.circle(skin, 6.4, 4 - risen, 1.3).ellipse(skin, 8.2, 6.6 - risen, 2.9, 3).soft();
    f.limb(skin, 9, 7 - risen, 13.6, 7.8 - risen, 1.7, 0.7).soft();
  } else {
    f.ellipse(kDark, 7.6, kRim, 5, 1.2).tone(0);
  }
  f.polygon(kTealCloth, {{2.2, kRim + 0.6}, {13, kRim + 0.6}, {12.4, 14.4}, {2.8, 14.4}}, 0.4)
      .bulge(1);
  for (double side : {-1.0, 1.0})
    f.polygon(ribbon, {{7.5, 11}, {7.5 + 2.8 * side, 9.6}, {7.5 + 2.8 * side, 12.6}, {7.5, 11.8}},
              0.2)
        .soft()
        .tone(0.6);
  f.box(ribbon, 7, 11, 1, 3, 0).soft().tone(0.5);
  f.scale(size, size, 0, 0);
  for (double hole : {3.0, 11.0}) f.dot(kDark, 0, hole * size, 13 * size, size, size);
  if (inside == NOBODY) return f;
  const double left = 8 * size, top = std::round((5 - risen) * size);
  return f.dot(kWhite, 4, left, top, 2 * size, 2 * size)
      .dot(kDark, 0, left + size, top, size, 2 * size);
}

// It rocks once and is still; in Pelk the second frame opens, in Kavra nobody is in it.
Figure egg(const Material& skin, Style style, int frame) {
  constexpr double kRocking[] = {0, 8, 0, -8, 0};
  if (style == PELK) return hat_box(skin, frame == 1 ? RISES : RESTS);
  return hat_box(skin, NOBODY).turn(kRocking[frame], 8, 14);
}
Drawing small(const Material& skin) {
  return [&skin](Style style, int frame) { return egg(skin, style, frame); };
}
Figure large(Style, int frame) { return hat_box(kRed, frame == 1 ? RISES : RESTS, 2); }
Figure bits(Style, int frame) {
  Figure f;
  return f.polygon(kTealCloth, {{1.6, 2}, {5, 1.4}, {6.6, 4}, {4, 6.6}, {3.4, 4.4}}, 0.2)
      .dot(kRoseCloth, 2, 4, 3)
      .turn(90 * frame, 4, 4);
}

constexpr Frame kEgg = {.width = 16, .height = 16, .frames = kRest + 1};
constexpr Frame kLarge = {.width = 32,
                          .height = 32,
                          .xorigin = 16,
                          .yorigin = 16,
                          .frames = kRest + 1,
                          .box = {4, 3, 27, 31}};
constexpr Frame kBits = {.width = 8, .height = 8, .xorigin = 4, .yorigin = 4, .frames = 4};

const Pictures pictures = {
    as(Role::item, in_styles({PELK, KAVRA}, "egg", kEgg, small(kHoney))),
    as(Role::item, in_style(PELK, "spr_egg_red", kLarge, large)),
    as(Role::item, in_style(KAVRA, "spr_KAVRA_egg_red", kEgg, small(kRed))),
    as(Role::plain, in_styles({PELK, KAVRA}, "egg_bits", kBits, bits)),
};

}  // namespace
}  // namespace art
