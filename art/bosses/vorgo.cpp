#include "art/bosses/hide.h"
#include "art/enemies/parts.h"
#include "art/picture.h"

// The great boss: a tusked brute who carries his stove on his back, and breathes what burns in it.
namespace art {
namespace {

constexpr int kHop = 2, kFine = 34;  // frames; his feet are heard with the first and the 17th
constexpr double kGround = 39;

Figure stove(double x, double y) {
  Figure f;
  f.box(kIron, x + 3, y - 9, 5, 12, 0.5).box(kIron, x + 1.6, y - 10, 7.8, 2.8, 0.6);
  f.box(kIron, x, y, 18, 19, 3).box(kCoin, x - 0.6, y + 3, 18.6, 1.6, 0.5);
  f.box(kRedShell, x + 2, y + 7.4, 9, 7.6, 1.4).tone(0.7);
  for (double bar : {4.4, 7.0, 9.4})
    f.limb(kIron, x + bar, y + 7.6, x + bar, y + 14.6, 0.6).tone(0.1);
  return f;
}

Figure head(double x, double y) {
  Figure f;
  f.limb(kBone, x - 3, y - 5, x - 5, y - 11, 2, 0.7);
  f.ellipse(kHide, x, y, 8.4, 7).ellipse(kHide, x + 4, y + 4.6, 8, 4.4).soft();
  for (double tusk : {2.0, 9.0})
    f.curve(kBone, {x + tusk, y + 6}, {x + tusk + 2.4, y + 4}, {x + tusk + 1.6, y - 0.4}, 1.5, 0.7);
  f.ellipse(kHide, x + 9.4, y + 1.4, 2.6, 1.9).dot(kDark, 0, x + 10, y + 1, 1, 1);
  f.limb(kHide, x - 1.6, y - 4.6, x + 7, y - 2.4, 1.6);  // one heavy brow
  return f.dot(kWhite, 4, x + 1, y - 1, 4, 3).dot(kDark, 0, x + 3, y - 1, 2, 3);
}

Figure vorgo(double way) {
  const double up = 1.2 * rise(way), swing = foot(way).reach;
  Figure f;
  f.limb(kHide, 30, 24 - up, 36 - swing * 2, 30 - up, 3, 3.4);
  for (double late : {0.5, 0.0}) {
    const Foot step = foot(way + late);
    const double hip = late > 0 ? 18 : 27, toe = hip + step.reach * 2.6;
    const double y = kGround - 2.6 - step.lift * 2.6;
    f.limb(kHide, hip, 30, toe, y, 4.2, 3.2).limb(kHide, toe, y, toe + 4, y + 0.4, 2.6, 2.1).soft();
  }
  f.add(stove(4, 13 - up))
      .ellipse(kHide, 25, 25 - up, 8.6, 9.6)
      .ellipse(kSand, 29, 27.6 - up, 4.6, 6.4)
      .soft();
  f.limb(kLeather, 18, 17 - up, 31, 31 - up, 1.3);  // the strap
  f.add(head(32, 13 - std::round(up)));
  return f.limb(kHide, 22, 22 - up, 24 + swing * 2, 29 - up, 3.2)
      .limb(kHide, 24 + swing * 2, 29 - up, 28 + swing * 2, 30 - up, 3.4)
      .soft();
}

// In Tesk he moves in hops: the second frame is in the air.
Figure walking(Style style, int frame) {
  if (style == TESK) return vorgo(frame ? 0.75 : 0);
  return vorgo(frame / double(style == KAVRA ? kFine : kStride));
}

Frame frame(int frames) {
  return {.width = 48,
          .height = 40,
          .xorigin = 24,
          .yorigin = 24,
          .frames = frames,
          .box = {8, 8, 39, 39}};
}

const Pictures pictures = {
    in_style(ORVO, "spr_ORVO_vorgo", frame(kStride), walking),
    in_style(TESK, "spr_TESK_vorgo_walk", frame(kHop), walking),
    in_style(PELK, "spr_vorgo_walk", frame(kStride), walking),
    in_style(KAVRA, "spr_KAVRA_vorgo_walk", frame(kFine), walking),
    placeholder("spr_vorgo_res", frame(1), walking, 16, 16),
};

}  // namespace
}  // namespace art
