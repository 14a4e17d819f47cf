#include <algorithm>

#include "art/enemies/parts.h"
#include "art/picture.h"

// A padlock that nobody could close: its bow is a jaw, and snaps at all that comes near.
namespace art {
namespace {

constexpr int kSnap = 4;
constexpr Material kBrass{{0x54280c, 0x985c18, 0xd89c30, 0xf8d468, 0xfff8c0}};
constexpr Material kThroat{{0x2c0818, 0x5c1024, 0x9c1c30, 0xc83040, 0xf05858}};
constexpr Material kMoonBrass{{0x14284c, 0x28548c, 0x4c90c4, 0x90ccec, 0xe4faff}};

// Hinged on the case, open by so many degrees: it has spikes, and ends in a hook.
Figure bow(double open) {
  Figure f;
  for (double x : {5.6, 8.4, 11.0})  // nobody steps on it
    f.polygon(kIron, {{x - 1.4, 4.4}, {x - 0.4, 1.3 + 0.16 * (x - 5)}, {x + 1.4, 4.4}}, 0.1);
  f.polygon(kThroat, {{6, 5}, {12.4, 5}, {13, 11}, {6, 11}}, 0.2).tone(0.3);
  f.path(kSteel, {{4.6, 7}, {4.6, 5.2}, {6.4, 4.1}, {11.6, 4.1}, {13.2, 5.4}}, 1.3, 1.1)
      .limb(kSteel, 13.2, 5.4, 13, 9.6, 1.1, 0.2)
      .soft();
  return f.turn(open, 5, 7).move(0, 0.05 * std::max(open, 0.0));
}
Figure case_of(const Material& brass, std::initializer_list<double> teeth) {
  Figure f;
  for (double x : teeth) f.box(brass, x - 0.9, 9.4, 1.8, 3, 0).tone(0.9);
  return f.box(brass, 1.8, 6.6, 7, 7.8, 1).bulge(2).box(brass, 6, 11.6, 8, 2.8, 1).soft();
}
Figure lock(const Material& brass, int frame) {
  Figure f = bow(frame % 2 ? -2 : 12).add(case_of(brass, {11.8}));
  f.limb(kDark, 3.5, 11, 3.5, 12, 0.5).bare();
  return f.add(face(6, 7, {"##.", "o##", "oo#", "oo#"}));
}
// The big one is a strongbox's: studded, with a keyhole and more wards.
Figure great_lock(const Material& brass, int frame) {
  Figure f = bow(frame % 2 ? -2 : 12).add(case_of(brass, {10.6, 12.8})).scale(2, 2, 0, 0);
  for (double x : {5.6, 25.4}) f.circle(kIron, x, 26.4, 1.1).bare();
  f.circle(kIron, 5.6, 15.4, 1.1).bare();
  f.circle(kDark, 9, 22, 1.6).bare().limb(kDark, 9, 22, 9, 25, 0.8).bare();
  return f.add(face(13, 14, {"###..", ".###.", "ooo##", "oooo#", "oooo#", ".ooo#"}));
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
    return f.ring(iron, 5 * size, 5 * size, 3.5 * size, 3.5 * size, 1.4 * size).as_drawn();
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
