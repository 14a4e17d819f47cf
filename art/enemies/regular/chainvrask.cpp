#include "art/picture.h"

// A padlock that nobody could close: it snaps at all that comes near.
namespace art {
namespace {

constexpr int kSnap = 4;
constexpr Material kBrass{{0x54280c, 0x985c18, 0xd89c30, 0xf8d468, 0xfff8c0}};
constexpr Material kMoonBrass{{0x14284c, 0x28548c, 0x4c90c4, 0x90ccec, 0xe4faff}};

Figure lock(const Material& brass, int frame) {
  const int open = frame % 2 ? 0 : 1;
  Figure f;
  f.ring(kIron, 7.5, 5 - open, 4, 3.6, 1.7);
  f.box(kRedShell, 3, 8, 10, 5, 0.5).tone(0.1);
  f.box(brass, 2, 5 - open, 12, 4, 1).box(brass, 2, 12, 12, 2.4, 1);
  for (int x : {3, 6, 9, 12}) f.dot(kWhite, 4, x, 9 - open, 1, 2);
  for (int x : {4, 7, 10}) f.dot(kWhite, 4, x, 11, 2);
  return f.dot(kWhite, 4, 9, 6 - open, 3, 2)
      .dot(kDark, 0, 11, 6 - open, 1, 2)
      .dot(kDark, 0, 8, 5 - open, 2);
}
// The big one is a strongbox's: studded, with a dial on its belly and a tongue.
Figure great_lock(const Material& brass, int frame) {
  const double open = frame % 2 ? 0 : 2;
  Figure f;
  f.ring(kIron, 16, 10 - open, 8, 7, 3).ring(kIron, 16, 10 - open, 8, 7, 1).bare().tone(0.8);
  f.box(kRedShell, 5, 15, 22, 10, 1).tone(0.1);
  f.ellipse(kRoseCloth, 19, 23, 5, 2.2 + open / 2).bare();
  f.box(brass, 4, 8 - open, 24, 8, 2).box(brass, 4, 24, 24, 6, 2);
  for (int x : {6, 12, 18, 23})
    f.polygon(kBone, {{x + 0.2, 16 - open}, {x + 3.8, 16 - open}, {x + 2.0, 20 - open}}, 0.1);
  for (int x : {9, 15, 21}) f.polygon(kBone, {{x + 0.2, 24}, {x + 3.8, 24}, {x + 2.0, 20.6}}, 0.1);
  for (double x : {6.4, 25.6})
    f.circle(kIron, x, 27, 1.1).bare().circle(kIron, x, 10 - open, 1.1).bare();
  f.circle(kIron, 16, 27, 1.8).dot(kDark, 0, 15, 26, 1, 2);
  return f.dot(kWhite, 4, 17, 10 - open, 5, 4)
      .dot(kDark, 0, 20, 11 - open, 2, 3)
      .dot(kDark, 0, 15, 8 - open, 5, 2)
      .dot(kDark, 0, 19, 10 - open, 3);
}

Drawing snapping(const Material& brass, Figure (*drawing)(const Material&, int)) {
  return [&brass, drawing](Style, int frame) { return drawing(brass, frame); };
}

// The moon changes it in the two oldest styles only.
Drawing in_moonlight(Figure (*drawing)(const Material&, int)) {
  return [drawing](Style style, int frame) {
    return drawing(style == ORVO || style == TESK ? kMoonBrass : kBrass, frame);
  };
}

// By day and in the dark.
Drawing links(double size) {
  return [size](Style, int dark) {
    const Material& iron = dark ? kMoonBrass : kIron;
    Figure f;
    return f.ring(iron, 5 * size, 5 * size, 3.5 * size, 3.5 * size, 1.4 * size);
  };
}
constexpr Frame link(int size) {
  return {.width = 10 * size,
          .height = 10 * size,
          .xorigin = 5 * size,
          .yorigin = 5 * size,
          .frames = 2};
}

constexpr Frame kGreatLock{.width = 32,
                           .height = 32,
                           .xorigin = 16,
                           .yorigin = 16,
                           .frames = kSnap,
                           .box = {4, 5, 27, 31}};
constexpr Frame kLock{
    .width = 16, .height = 16, .xorigin = 8, .yorigin = 8, .frames = kSnap, .box = {2, 3, 13, 15}};

const Pictures pictures = {
    with_placeholder("chainvrask", kLock, snapping(kBrass, lock), 8, 8),
    in_styles({ORVO, TESK}, "chainvrask_night", kLock, in_moonlight(lock)),
    placeholder("spr_chainvrask_night_res", kLock, in_moonlight(lock), 8, 8),
    with_placeholder("chainvrask_b", kGreatLock, snapping(kBrass, great_lock), 16, 16),
    in_styles({ORVO, TESK}, "chainvrask_night_b", kGreatLock, in_moonlight(great_lock)),
    placeholder("spr_chainvrask_night_b_res", kGreatLock, in_moonlight(great_lock), 16, 16),
    in_all_styles("vrask_chain", link(1), links(1)),
    in_all_styles("vrask_chain_b", link(2), links(2)),
};

}  // namespace
}  // namespace art
