#include <algorithm>
#include <cmath>
#include <numbers>

#include "art/enemies/parts.h"
#include "art/picture.h"

// A mole in a tin that digs itself in. He draws a pin back beside his head, which is round and
// bare.
namespace art {
namespace {

constexpr int kThrow = 24, kTumble = 8;
constexpr Material kMole{{0x1c1428, 0x382848, 0x5c446c, 0x8c7098, 0xccb4d0}};
constexpr Material kLabel{{0x4c1428, 0x8c2034, 0xcc3c40, 0xf07c60, 0xffc8a0}};

// He is `raised` px out of the tin; his paw swings forward, 0 to 1.
struct Pose {
  double raised = 0, swing = 0;
  bool armed = false;
};

Figure tin(const Pose& pose) {
  const double up = 0.2 * pose.raised;
  const Point paw{3.2 + (pose.swing > 0 ? 10 : 1) * pose.swing,
                  8.4 - up - 3 * pose.swing * (1 - pose.swing)};
  Figure f;
  f.ellipse(kMole, 8.8, 8.6 - up, 4.1, 4.2)
      .fade(0.45, 0.1)  // dark fur in every hand
      .limb(kRoseCloth, 11.6, 9.4 - up, 13.4, 8.8 - up, 1.3, 0.9);
  if (pose.armed || pose.swing > 0) f.limb(kMole, 5.6, 11, paw.x, paw.y, 1.2);
  if (pose.armed) {
    Figure pin;
    pin.limb(kSteel, paw.x - 0.2, 10.2 - up, paw.x - 0.7, 2.8 - up, 0.7)
        .circle(kRedShell, paw.x - 0.8, 2.8 - up, 1.5);
    f.add(pin.held()).circle(kMole, paw.x, paw.y, 1.1);
  }
  f.box(kSteel, 1.8, 11.4, 12.2, 3.4, 0.4).bulge(1.2).limb(kLabel, 4, 13.2, 11.8, 13.2, 0.9).bare();
  return f.add(face(7, std::round(7 - up), {"##..##", "y##y#y", "yy.yy."}));
}

Drawing in(const Pose& pose) {
  return [pose](Style, int) { return tin(pose); };
}
constexpr Pose kPeeping{.armed = true}, kArmed{.raised = 5, .armed = true},
    kEmpty{.raised = 5, .swing = 0.6};

// Kavra: he lifts it, leans back, and lets it go in the seventeenth frame.
Figure throwing(Style, int frame) {
  constexpr int kLetsGo = 16, kLeans = 10;
  const double lifted = std::min(1.0, frame / 6.0);
  if (frame >= kLetsGo) return tin({5, std::max(0.0, 1 - (frame - kLetsGo) / 8.0), false});
  const double lean = frame < kLeans ? 0 : (frame - kLeans) / double(kLetsGo - kLeans);
  return tin({5 * lifted + 1.5 * lean, -0.3 * lean, true});
}

Figure corpse(double turn) { return tin({.armed = true}).scale(0.72, 0.72, 8, 8).turn(turn, 8, 8); }

constexpr Frame kTinFrame{.width = 16, .height = 16, .xorigin = 8, .box = {2, 3, 13, 15}};
constexpr Frame kKavraTin{
    .width = 24, .height = 16, .xorigin = 8, .frames = kThrow, .box = {2, 3, 13, 15}};
constexpr Frame kCorpse{.width = 16, .height = 16, .xorigin = 8, .yorigin = 8};

const Pictures pictures = {
    one_sheet("spr_topero_idle2", kTinFrame, in(kPeeping)),
    one_sheet("spr_topero_throw", kTinFrame, in(kArmed)),
    one_sheet("spr_topero_idle", kTinFrame, in(kEmpty)),
    in_style(KAVRA, "spr_KAVRA_topero_throw", kKavraTin, throwing),
    one_sheet("spr_topero_deads", kCorpse, [](Style, int) { return corpse(180); }),
    in_style(KAVRA, "spr_KAVRA_topero_deads", centred(16, kTumble),
             [](Style, int frame) { return corpse(180 + frame * 360.0 / kTumble); }),
    placeholder("spr_topero_res", kTinFrame, in(kArmed)),
};

}  // namespace
}  // namespace art
