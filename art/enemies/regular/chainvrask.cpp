#include <cmath>
#include <numbers>

#include "art/enemies/parts.h"
#include "art/picture.h"

// A toaster on fire, so nobody lands on it. It hops after its toast, and behind it flies the plug
// that it has torn out of the wall, on a short cord.
namespace art {
namespace {

constexpr int kFlicker = 4;
// clang-format off
constexpr Material kEnamel {{0x1c4440, 0x2c7468, 0x58b8a0, 0x98e4c4, 0xe8fff0}};
constexpr Material kMoonlit{{0x14284c, 0x28548c, 0x4c90c4, 0x90ccec, 0xe4faff}};
constexpr Material kFlex   {{0x1c1828, 0x342c48, 0x544868, 0x8c80a0, 0xd4cce0}};
constexpr Material kBlaze  {{0xa02010, 0xe04810, 0xff8c1c, 0xffcc3c, 0xfff4b0}};
// clang-format on

// Its flames are of all lengths and lean back: it goes to the right.
Figure toaster(const Material& enamel, int frame) {
  struct Tongue {
    double foot, tip, height;
  };
  constexpr Tongue kTongues[2][3] = {{{4.6, 2.4, 3.6}, {7.8, 6.2, 1.3}, {11, 10.8, 4}},
                                     {{4.6, 3.2, 1.6}, {7.8, 6.6, 4}, {11, 9.6, 1.8}}};
  Figure f;
  for (double x : {4.4, 11.6}) f.limb(kDark, x - 0.6, 14, x + 0.6, 14, 0.9);
  for (const auto& [foot, tip, height] : kTongues[frame % 2])
    f.curve(kBlaze, {foot, 7.4}, {foot + 0.4, 5}, {tip, height}, 1.8, 0.4).tone(0.5).soft();
  for (const auto& [foot, tip, height] : kTongues[frame % 2])
    f.limb(kBlaze, foot, 7, std::lerp(foot, tip, 0.5), std::lerp(7, height, 0.5), 0.9, 0.5)
        .tone(0.9)
        .bare();
  f.limb(kDark, 13, 9.4, 14.2, 9.4, 0.8);
  f.box(enamel, 2.4, 7.4, 11, 6.4, 1.4).bulge(2);
  return f.box(kDark, 3.6, 7, 8.6, 1, 0.2).tone(0.1).soft();
}
Figure small(const Material& enamel, int frame) {
  return toaster(enamel, frame).add(face(5, 9, {"##....##", "oo#..#oo", "o#o..o#o"}));
}
Figure great(const Material& enamel, int frame) {
  Figure f = toaster(enamel, frame).scale(2, 2, 0, 0);
  return f.add(face(10, 18,
                    {"###........###", "#####....#####", "ooo###..###ooo", "ooo##o..o##ooo",
                     "ooo##o..o##ooo", ".oooo....oooo."}));
}

Drawing burning(const Material& enamel, Figure (*drawing)(const Material&, int)) {
  return [&enamel, drawing](Style, int frame) { return drawing(enamel, frame); };
}

// The moon changes it in the two oldest styles only.
Drawing in_moonlight(Figure (*drawing)(const Material&, int)) {
  return [drawing](Style style, int frame) {
    return drawing(style == ORVO || style == TESK ? kMoonlit : kEnamel, frame);
  };
}

// By day and in the dark; its pieces join. The last one ends at the left, in the plug.
Figure cord(int dark, double size, bool ends) {
  Figure f;
  f.limb(dark ? kMoonlit : kFlex, ends ? 6 : -2, 5, 12, 5, 0.7).tone(0.35);
  if (ends) {
    for (double y : {3.0, 7.0}) f.limb(kCoin, 1.4, y, 4, y, 0.6).tone(0.75);
    f.polygon(kBone, {{3.6, 2.2}, {5.6, 2.2}, {8, 4}, {8, 6}, {5.6, 7.8}, {3.6, 7.8}}, 0.5)
        .tone(0.9);
  }
  return f.scale(size, size, 0, 0).runs_on().as_drawn();
}
Drawing cords(double size, bool ends) {
  return [=](Style, int dark) { return cord(dark, size, ends); };
}
constexpr Frame link(int size) {
  return {.width = 10 * size,
          .height = 10 * size,
          .xorigin = 5 * size,
          .yorigin = 5 * size,
          .frames = 2};
}

constexpr Frame kGreatToaster{.width = 32,
                              .height = 32,
                              .xorigin = 16,
                              .yorigin = 16,
                              .frames = kFlicker,
                              .box = {4, 5, 27, 31}};
constexpr Frame kToaster{.width = 16,
                         .height = 16,
                         .xorigin = 8,
                         .yorigin = 8,
                         .frames = kFlicker,
                         .box = {2, 3, 13, 15}};

const Pictures pictures = {
    with_placeholder("chainvrask", kToaster, burning(kEnamel, small), 8, 8),
    in_styles({ORVO, TESK}, "chainvrask_night", kToaster, in_moonlight(small)),
    placeholder("spr_chainvrask_night_res", kToaster, in_moonlight(small), 8, 8),
    with_placeholder("chainvrask_b", kGreatToaster, burning(kEnamel, great), 16, 16),
    in_styles({ORVO, TESK}, "chainvrask_night_b", kGreatToaster, in_moonlight(great)),
    placeholder("spr_chainvrask_night_b_res", kGreatToaster, in_moonlight(great), 16, 16),
    in_all_styles("vrask_chain", link(1), cords(1, false)),
    in_all_styles("vrask_chain_b", link(2), cords(2, false)),
    in_all_styles("vrask_plug", link(1), cords(1, true)),
    in_all_styles("vrask_plug_b", link(2), cords(2, true)),
};

}  // namespace
}  // namespace art
