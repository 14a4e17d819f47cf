#include <algorithm>

#include "art/enemies/parts.h"
#include "art/picture.h"

// A hamster that has been at the larder. His ears come out of the ground first, then his cheeks,
// which swell; then he spits a sunflower seed. Only his upper nine rows ever leave the ground.
namespace art {
namespace {

constexpr int kThrow = 24, kTumble = 8;
constexpr Material kFur{{0x5c3420, 0x945c30, 0xcc8c48, 0xecb468, 0xffdca0}};
constexpr Material kPouch{{0x8c3c3c, 0xc86058, 0xf49080, 0xffc0a8, 0xffe4d0}};

// His cheeks are `full`, 0 to 1; `lips`: a seed sticks out between them.
struct Pose {
  double full = 0.5;
  bool lips = false;
};

Figure hamster(const Pose& pose) {
  const double full = pose.full;
  Figure f;
  f.ellipse(kFur, 8, 8.2, 5.6, 6.2).fade(0.75, 0.4);
  for (double x : {4.0, 12.0}) f.circle(kFur, x, 2.4, 1.4).tone(0.5).soft();
  for (double side : {-1.0, 1.0})
    f.ellipse(kPouch, 8.5 + side * (1 + 3.2 * full), 7.8, 1.4 + 1.5 * full, 1.3 + 0.9 * full)
        .tone(0.9)
        .soft();
  f.add(face(5, 4, {"#.....#", "##...##"}));
  return f.add(pose.lips ? face(7, 6, {".#.", "#o#", "#o#"}) : face(8, 7, {"#"})).as_drawn();
}

Drawing in(const Pose& pose) {
  return [pose](Style, int) { return hamster(pose); };
}
constexpr Pose kPeeping{}, kArmed{.full = 1, .lips = true}, kEmpty{.full = 0};

// Kavra: they swell until he lets go in the seventeenth frame.
Figure throwing(Style, int frame) {
  constexpr int kLetsGo = 16;
  if (frame >= kLetsGo) return hamster({.full = 0.5 * (frame - kLetsGo) / (kThrow - kLetsGo)});
  return hamster({.full = 0.5 + 0.5 * std::min(1.0, frame / 10.0), .lips = frame > 8});
}

Figure corpse(double turn) { return hamster({}).scale(0.72, 0.72, 8, 8).turn(turn, 8, 8); }

constexpr Frame kOut{.width = 16, .height = 16, .xorigin = 8, .box = {2, 3, 13, 15}};
constexpr Frame kSpits{
    .width = 24, .height = 16, .xorigin = 8, .frames = kThrow, .box = {2, 3, 13, 15}};
constexpr Frame kCorpse{.width = 16, .height = 16, .xorigin = 8, .yorigin = 8};

const Pictures pictures = {
    one_sheet("spr_topero_idle2", kOut, in(kPeeping)),
    one_sheet("spr_topero_throw", kOut, in(kArmed)),
    one_sheet("spr_topero_idle", kOut, in(kEmpty)),
    in_style(KAVRA, "spr_KAVRA_topero_throw", kSpits, throwing),
    one_sheet("spr_topero_deads", kCorpse, [](Style, int) { return corpse(180); }),
    in_style(KAVRA, "spr_KAVRA_topero_deads", centred(16, kTumble),
             [](Style, int frame) { return corpse(180 + frame * 360.0 / kTumble); }),
    placeholder("spr_topero_res", kOut, in(kArmed)),
};

}  // namespace
}  // namespace art
