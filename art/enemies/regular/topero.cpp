#include <algorithm>
#include <cmath>
#include <numbers>

#include "art/picture.h"

// Somebody lives in a sewing tin that digs itself in. He peeps out under its lid, then there is a
// pin in his paw.
namespace art {
namespace {

constexpr int kThrow = 24, kTumble = 8;

// He is `raised` px out of the tin; his paw swings forward, 0 to 1.
struct Pose {
  double raised = 0, swing = 0;
  bool armed = false;
};

Figure tin(const Pose& pose) {
  const bool open = pose.raised > 0;
  const double ahead = 5 * pose.swing;
  Figure f;
  if (open) {  // the lid stands up behind him
    f.limb(kBulb, 2.6, 9, 2.4, 3.6, 1.5).bulge(1);
    f.ellipse(kLeather, 7, 7.4, 3.8, 4.6);
  } else {
    f.box(kDark, 3.4, 4, 9.2, 6, 0.4).tone(0.2).bare();
    f.limb(kBulb, 2.8, 2.8, 13.2, 2.8, 1.5).bulge(1);
  }
  f.box(kBulb, 2, 9, 12, 6, 0.4).bulge(2).box(kCoin, 2, 11, 12, 1.6, 0.1).soft();
  if (open) {
    const double x = 12.8 + ahead * 0.6, y = 9 - 0.2 * pose.raised + 1.4 * pose.swing;
    if (pose.armed)
      f.limb(kWhite, x + 0.4, y + 1, x + 0.4, y - 4, 0.5).tone(1).circle(kOrangeCloth, x, y - 5, 2);
    f.limb(kSand, 10, 10.4, x - 0.6, y + 1, 1, 1.2).soft();
  }
  for (double x : {5.0, 8.0}) f.dot(kWhite, 4, x, 6, 2, 2).dot(kDark, 0, x + 1, 6, 1, 2);
  return f;
}

Drawing in(const Pose& pose) {
  return [pose](Style, int) { return tin(pose); };
}
constexpr Pose kPeeping, kArmed{.raised = 5, .armed = true}, kEmpty{.raised = 5, .swing = 0.6};

// Kavra: he lifts it, leans back, and lets it go in the seventeenth frame.
Figure throwing(Style, int frame) {
  constexpr int kLetsGo = 16, kLeans = 10;
  const double lifted = std::min(1.0, frame / 6.0);
  if (frame >= kLetsGo) return tin({5, std::max(0.0, 1 - (frame - kLetsGo) / 8.0), false});
  const double lean = frame < kLeans ? 0 : (frame - kLeans) / double(kLetsGo - kLeans);
  return tin({5 * lifted + 1.5 * lean, -0.3 * lean, true});
}

Figure corpse(double turn) { return tin({}).scale(0.72, 0.72, 8, 8).turn(turn, 8, 8); }

constexpr Frame kTin{.width = 16, .height = 16, .xorigin = 8, .box = {2, 3, 13, 15}};
constexpr Frame kKavraTin{
    .width = 24, .height = 16, .xorigin = 8, .frames = kThrow, .box = {2, 3, 13, 15}};
constexpr Frame kCorpse{.width = 16, .height = 16, .xorigin = 8, .yorigin = 8};

const Pictures pictures = {
    one_sheet("spr_topero_idle2", kTin, in(kPeeping)),
    one_sheet("spr_topero_throw", kTin, in(kArmed)),
    one_sheet("spr_topero_idle", kTin, in(kEmpty)),
    in_style(KAVRA, "spr_KAVRA_topero_throw", kKavraTin, throwing),
    one_sheet("spr_topero_deads", kCorpse, [](Style, int) { return corpse(180); }),
    in_style(KAVRA, "spr_KAVRA_topero_deads", centred(16, kTumble),
             [](Style, int frame) { return corpse(frame * 360.0 / kTumble); }),
    placeholder("spr_topero_res", kTin, in(kArmed)),
};

}  // namespace
}  // namespace art
