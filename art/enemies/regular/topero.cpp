#include <algorithm>
#include <cmath>
#include <numbers>

#include "art/picture.h"

// A mole in his hole. He peeps out over two great paws, then there is a wrench in them.
namespace art {
namespace {

constexpr int kThrow = 24, kTumble = 8;

// His paws are `raised` px over the hole; one swings forward, 0 to 1.
struct Pose {
  double raised = 0, swing = 0;
  bool armed = false, in_hole = true;
};

Figure wrench(double x, double y) {
  Figure f;
  f.limb(kIron, x - 3.4, y + 1.6, x + 2.4, y - 1, 1);
  return f.ring(kIron, x + 4, y - 1.8, 2, 2, 1.5)
      .limb(kDark, x + 4.6, y - 2, x + 6, y - 2.6, 0.7)
      .cut();
}

Figure mole(const Pose& pose) {
  Figure f;
  const double up = pose.raised, ahead = 5 * pose.swing;
  if (pose.armed) f.add(wrench(8 + ahead * 0.6, 4.6 + pose.swing * 3));
  f.ellipse(kLeather, 8, 12, 5, 5.6 + up * 0.2).circle(kRoseCloth, 8.5, 11.4, 1.5);
  for (int side : {-1, 1}) {
    const double reach = side > 0 ? ahead * 0.4 : ahead;
    const double x = 8 + side * 5.2 + reach, y = 13 - up + 2 * pose.swing;
    f.limb(kLeather, 8 + side * 3.6, 13, x, y, 1.3).circle(kSand, x, y, 1.9);
    f.dot(kBone, 4, std::round(x) - 1, std::round(y) - 2)
        .dot(kBone, 4, std::round(x), std::round(y) - 2);
  }
  if (pose.in_hole) f.limb(kSoil, 2.4, 15, 13.6, 15, 1.5).runs_on();  // its rim
  return f.dot(kDark, 0, 6, 8, 1, 2).dot(kDark, 0, 10, 8, 1, 2);
}

Drawing in(const Pose& pose) {
  return [pose](Style, int) { return mole(pose); };
}
constexpr Pose kPeeping, kArmed{.raised = 5, .armed = true}, kEmpty{.raised = 5, .swing = 0.6};

// Kavra: he lifts it, leans back, and lets it go in the seventeenth frame.
Figure throwing(Style, int frame) {
  constexpr int kLetsGo = 16, kLeans = 10;
  const double lifted = std::min(1.0, frame / 6.0);
  if (frame >= kLetsGo) return mole({5, std::max(0.0, 1 - (frame - kLetsGo) / 8.0), false});
  const double lean = frame < kLeans ? 0 : (frame - kLeans) / double(kLetsGo - kLeans);
  return mole({5 * lifted + 1.5 * lean, -0.3 * lean, true});
}

Figure corpse(double turn) {
  Figure f = mole({.raised = 3, .in_hole = false});
  f.dot(kWhite, 4, 5, 8, 2, 2).dot(kWhite, 4, 10, 8, 2, 2).dot(kDark, 0, 5, 9).dot(kDark, 0, 11, 8);
  return f.scale(0.82, 0.82, 8, 11.6).move(0, -3.6).turn(turn, 8, 8);
}

constexpr Frame kMole{.width = 16, .height = 16, .xorigin = 8, .box = {2, 3, 13, 15}};
constexpr Frame kKavraMole{
    .width = 24, .height = 16, .xorigin = 8, .frames = kThrow, .box = {2, 3, 13, 15}};
constexpr Frame kCorpse{.width = 16, .height = 16, .xorigin = 8, .yorigin = 8};

const Pictures pictures = {
    one_sheet("spr_topero_idle2", kMole, in(kPeeping)),
    one_sheet("spr_topero_throw", kMole, in(kArmed)),
    one_sheet("spr_topero_idle", kMole, in(kEmpty)),
    in_style(KAVRA, "spr_KAVRA_topero_throw", kKavraMole, throwing),
    one_sheet("spr_topero_deads", kCorpse, [](Style, int) { return corpse(180); }),
    in_style(KAVRA, "spr_KAVRA_topero_deads", centred(16, kTumble),
             [](Style, int frame) { return corpse(frame * 360.0 / kTumble); }),
    placeholder("spr_topero_res", kMole, in(kArmed)),
};

}  // namespace
}  // namespace art
