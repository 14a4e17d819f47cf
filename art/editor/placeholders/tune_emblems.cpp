/*
 * Draws the large emblems: a console and a boss at 112 px, and a paper wheel at 80 px in three
 * versions chosen by the frame number. They are still pictures, built from back to front, so the
 * order of the shapes decides what covers what.
 */
#include <cmath>
#include <numbers>

#include "art/bosses/enamel.h"
#include "art/lettering.h"
#include "art/picture.h"

// What fills the view for a moment when a placed tune begins.
namespace art {
namespace {

// The shapes are placed in literal numbers for these sizes, around 56 and 40 as the middles.
constexpr int kEmblem = 112, kWheel = 80;
constexpr double kRound = 2 * std::numbers::pi;

// clang-format off
constexpr Material kScreen {{0x1c3a2a, 0x2f6a3c, 0x5cb04a, 0xa4e05a, 0xe8ffa8}};
// clang-format on

// A little console that plays a tune of its own.
Figure console(Style, int) {
  Figure f;
  f.limb(kIron, 82, 30, 97, 10, 1.6).circle(kRedShell, 98, 9, 5).bulge(3);
  for (double x : {16.0, 84.0}) f.box(kIron, x, 84, 12, 11, 3).bulge(2);
  f.box(kVioletCloth, 4, 26, 104, 64, 16).bulge(6);
  f.box(kDark, 28, 32, 56, 52, 6).bulge(2).box(kScreen, 33, 37, 46, 42, 1).fade(0.85, 0.6);
  f.add(big_text("Q48", 35, 41, 15, 3.6, kDark));
  for (int bar = 0; bar < 8; ++bar) {
    // The sine gives uneven heights between 4 and 14 that are the same on every drawing; the first
    // is about 9.6. Taking the height off 76 stands the bars on one line.
    const double height = 4 + 10 * std::abs(std::sin(bar * 1.3 + 0.6));
    f.box(kDark, 36 + 5.2 * bar, 76 - height, 3.4, height, 0.2).bare().tone(0.2);
  }
  f.ring(kIron, 17, 50, 8, 8, 2)
      .circle(kCoin, 17, 50, 5.6)
      .bulge(3)
      .limb(kDark, 17, 50, 20, 46, 0.9);
  for (double y : {68.0, 74.0}) f.limb(kDark, 11, y, 23, y, 1.1);
  const Material* kKeys[] = {&kRedShell, &kLeaf, &kPipe};
  for (int i = 0; i < 3; ++i) f.box(*kKeys[i], 90, 40 + 13.0 * i, 11, 9, 3).bulge(3);
  return f;
}

// The great boss looks out of a ring of fire.
Figure boss(Style, int) {
  Figure f;
  for (int i = 0; i < 14; ++i) {
    // The tips lie 0.16 radians further round than the roots, so the flames lean, and they
    // alternate between a long and a short reach. Their roots at radius 40 vanish under the disc
    // of radius 44 that follows.
    const double angle = kRound * i / 14, lean = angle + 0.16, out = i % 2 ? 54 : 49;
    f.limb(kCoin, 56 + 40 * std::sin(angle), 57 - 40 * std::cos(angle), 56 + out * std::sin(lean),
           57 - out * std::cos(lean), 8, 0.8)
        .soft();
  }
  f.circle(kRedShell, 56, 57, 44).bulge(6).circle(kDark, 56, 57, 38).bulge(10);
  f.box(kIron, 47, 10, 18, 22, 2).bulge(4).box(kIron, 43, 8, 26, 8, 2).bulge(3);
  f.ellipse(kEnamel, 56, 60, 33, 30).bulge(12).box(kIron, 30, 28, 52, 9, 4).bulge(3);
  for (double side : {-1.0, 1.0}) {
    // The pupils sit 3 px closer to the middle than the eyes do, which gives the stare its squint.
    f.ellipse(kCoin, 56 + side * 14, 51, 8, 7).bulge(2);
    f.ellipse(kDark, 56 + side * 11, 52, 2.6, 4.4).bare().tone(0);
  }
  f.path(kIron, {{33, 39}, {56, 48}, {79, 39}}, 3.6);
  f.box(kIron, 34, 62, 44, 23, 5).bulge(2).box(kCoals, 38, 66, 36, 15, 2).soft().fade(0.9, 0.6);
  // Three teeth of 12 px fill the 36 px of the coals from edge to edge.
  for (double left : {38.0, 50.0, 62.0})
    f.polygon(kIron, {{left, 65}, {left + 12, 65}, {left + 6, 76}}).bare().tone(0.1);
  return f;
}

// Paper wheels with a star, a gift and a sweet.
Figure wheel(Style, int which) {
  // Indexed by the frame, so it needs one entry for each of the sheet's three frames.
  const Material* kInks[] = {&kRoseCloth, &kLeaf, &kPipe};
  constexpr int kParts = 10;
  constexpr double kMiddle = kWheel / 2.0, kRim = 37;
  // Turns are counted from the top and clockwise: at(0.25, 10) is (50, 40).
  auto at = [](double turns, double far) {
    return Point{kMiddle + far * std::sin(kRound * turns),
                 kMiddle - far * std::cos(kRound * turns)};
  };
  Figure f;
  f.circle(kWhite, kMiddle, kMiddle, kRim).bulge(4);
  // Steps of two colour five of the ten parts and leave the white disc showing between them.
  for (int i = 0; i < kParts; i += 2)
    f.polygon(*kInks[which],
              {at(0, 2), at(double(i) / kParts, kRim - 3), at((i + 0.5) / kParts, kRim - 1.4),
               at((i + 1.0) / kParts, kRim - 3)},
              0.3)
        .bulge(2);
  f.ring(kCoin, kMiddle, kMiddle, kRim, kRim, 3.4).circle(kCoin, kMiddle, kMiddle, 19).bulge(4);
  if (which == 0) {
    std::vector<Point> star;
    // Ten corners, alternately far and near, make five points with the first one upright.
    for (int i = 0; i < 10; ++i) star.push_back(at(i / 10.0, i % 2 ? 6 : 13.6));
    return f.polygon(kRoseCloth, star, 1.2).bulge(4);
  }
  if (which == 1) {
    f.box(kLeaf, 30, 38, 20, 14, 1).bulge(2).box(kLeaf, 28, 33, 24, 6, 1).bulge(2);
    f.box(kWhite, 37.6, 33, 4.8, 19, 0.2);
    return f.ring(kWhite, 35.6, 30, 4, 3, 2).ring(kWhite, 44.4, 30, 4, 3, 2);
  }
  f.polygon(kPipe, {{33, 40}, {25, 33}, {25, 47}}, 1)
      .polygon(kPipe, {{47, 40}, {55, 33}, {55, 47}}, 1);
  f.circle(kPipe, 40, 40, 9).bulge(5);
  return f.curve(kWhite, {36, 33.6}, {43, 40}, {36, 46.4}, 1.4)
      .curve(kWhite, {42, 32.6}, {49, 40}, {42, 47.4}, 1.4);
}

const Pictures pictures = {
    in_style(KAVRA, "spr_Q48", centred(kEmblem), console),
    in_style(KAVRA, "spr_vorgo", centred(kEmblem), boss),
    in_style(KAVRA, "spr_bonus", centred(kWheel, 3), wheel),
};

}  // namespace
}  // namespace art
