/*
 * Draws a snapping padlock in two metals from one function. The frame number opens or shuts it,
 * and the same drawing serves both the enemy's sheets and its placeholders.
 */
#include "art/picture.h"

// A padlock that nobody could close: it snaps at all that comes near.
namespace art {
namespace {

constexpr int kSnap = 4;
constexpr Material kBrass{{0x54280c, 0x985c18, 0xd89c30, 0xf8d468, 0xfff8c0}};
constexpr Material kMoonBrass{{0x14284c, 0x28548c, 0x4c90c4, 0x90ccec, 0xe4faff}};

Figure lock(const Material& brass, int frame) {
  // Even frames are open. This 1 px lifts the shackle, the upper jaw with its teeth and the eye;
  // the lower jaw stays put.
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
Drawing snapping(const Material& brass) {
  // Holds a reference, so the metal has to outlive the drawing, as the constants above do.
  return [&brass](Style, int frame) { return lock(brass, frame); };
}

constexpr Frame kLock{
    .width = 16, .height = 16, .xorigin = 8, .yorigin = 8, .frames = kSnap, .box = {2, 3, 13, 15}};

const Pictures pictures = {
    in_all_styles("chainvrask", kLock, snapping(kBrass)),
    in_styles({ORVO, TESK}, "chainvrask_night", kLock, snapping(kMoonBrass)),
    placeholder("spr_chainvrask_res", kLock, snapping(kBrass), 8, 8),
    placeholder("spr_chainvrask_night_res", kLock, snapping(kMoonBrass), 8, 8),
};

}  // namespace
}  // namespace art
