#include <algorithm>

#include "art/enemies/parts.h"
#include "art/picture.h"

// A powder keg on legs that looks out from under its lid. A match is its fuse; once somebody has
// lit that, it flashes white and black.
namespace art {
namespace {

struct Keg {
  Material staves, hoops;
};
constexpr Keg kOak{kLeather, kCoin};
constexpr Keg kDarkOak{{{0x0c1430, 0x182850, 0x284478, 0x5080b8, 0xd0f0fc}}, kSteel};
constexpr Keg kPale{kWhite, kIron}, kBlack{kDark, kIron};

constexpr int kGlow = 2, kSmoothGlow = 16;  // its rules stop Kavra's at the 14th
constexpr int kPuff = 6;

enum class Match { fresh, burns };

Figure spark(double x, double y) {
  Figure f;
  for (double turn : {0.0, 90.0, 180.0, 270.0})
    f.add(Figure()
              .polygon(kCoin, {{x - 1.3, y}, {x, y - 2.6}, {x + 1.3, y}})
              .tone(0.7)
              .soft()
              .turn(turn, x, y));
  return f.circle(kCoin, x, y, 1.6).tone(0.7).soft().circle(kWhite, x, y, 1).tone(1).bare();
}

// Its lid, hinged at the back, is at `top`; `left` is the length of its match, 0 to 1.
Figure barrel(const Keg& keg, double top, double sway, Match match, double left = 1,
              bool awake = true) {
  const double row = std::round(top), tip = 9 + 1.8 * left + sway;
  Figure f;
  f.polygon(keg.staves, {{4, row},
                         {12, row},
                         {13, row + 3},
                         {13, row + 7},
                         {12, row + 9.4},
                         {4, row + 9.4},
                         {3, row + 7},
                         {3, row + 3}});
  for (double x : {5.0, 8.0, 11.0}) f.dot(keg.staves, 1, x, row + 3, 1, 6);
  f.dot(keg.hoops, 2, 3, row + 4, 10).dot(keg.hoops, 2, 3, row + 7, 10);
  f.dot(keg.staves, 3, 4, row, 9).dot(kDark, 0, 4, row + 2, 2).dot(kDark, 0, 6, row + 1, 7, 2);
  if (awake)
    for (double x : {7.0, 10.0}) f.dot(kCoin, 3, x, row + 1, 2, 2);
  if (match == Match::burns) return f.add(spark(tip, std::max(top - 2 * left, 3.6))).as_drawn();
  const double flame = std::max(top - 3.4 * left, 2.2);
  return f.limb(kSand, 8, top - 0.4, tip, flame, 0.6).circle(kBrick, tip, flame, 1.2).as_drawn();
}

using Pose = Figure (*)(const Keg& keg, double way, Match match);

Figure walking(const Keg& keg, double way, Match match) {
  return feet(kIron, way, 8, 5.4)
      .add(barrel(keg, 4.8 - 0.8 * rise(way), foot(way).reach * 0.4, match));
}

// On wings or a parachute the legs trail behind.
Figure flying(const Keg& keg, double way, Match match) {
  const double kick = foot(way).reach;
  Figure f;
  for (int side : {-1, 1})
    f.limb(kIron, 8 + side * 2.4, 11, 8 + side * 2.6, 14 + side * kick * 0.5, 1.2);
  return f.add(barrel(keg, 4.2, 0.4 * kick, match));
}

// Sits and flashes, and swells with it.
Figure about_to_burst(bool pale, double burnt) {
  const double swell = pale ? 1.05 : 1;
  Figure f;
  for (int side : {-1, 1}) f.limb(kIron, 8 + side * 3.4, 13.8, 8 + side * 4.6, 13.8, 1.1);
  return f.add(barrel(pale ? kPale : kBlack, 4.8, 0, Match::burns, 1 - 0.6 * burnt)
                   .scale(swell, swell, 8, 14.4));
}
Figure hold(Style style, int frame) {
  if (style != KAVRA) return about_to_burst(frame > 0, 0.4);
  return about_to_burst(frame % 8 >= 4, frame / double(kSmoothGlow));
}

// Its embers are out.
Figure corpse(const Keg& keg, Match match) {
  Figure f;
  for (int side : {-1, 1}) f.limb(kIron, 8 + side * 2.6, 12, 8 + side * 3.2, 13.8, 1.1);
  return f.add(barrel(keg, 4.4, 0, match, 1, false)).flip(8);
}

Figure puff(Style, int frame) {
  const double t = frame / double(kPuff);
  Figure f;
  f.circle(kIron, 4 - t, 5 - 2 * t, 1.4 + 1.6 * t).circle(kStone, 5 - t, 4 - 2 * t, 1 + t).soft();
  return f.ghostly(1 - 0.8 * t);
}

Drawing moving(Pose pose, const Keg& keg) {
  return in_stride([=, &keg](double way) { return pose(keg, way, Match::fresh); });
}
Drawing flashing(Pose pose) {
  return in_stride([=](double way) { return pose(way < 0.5 ? kPale : kBlack, way, Match::burns); });
}

constexpr Frame kWalker = striding(16, 16, {3, 3, 12, 15});
constexpr Frame kHeld{.width = 16,
                      .height = 16,
                      .xorigin = 8,
                      .frames = kGlow,
                      .kavra_frames = kSmoothGlow,
                      .box = {2, 3, 13, 15}};
constexpr Frame corpses(int frames) {
  return {.width = 16, .height = 16, .xorigin = 8, .yorigin = 8, .frames = frames};
}

const Pictures pictures = {
    in_all_styles("pyrrot", kWalker, moving(walking, kOak)),
    in_styles({ORVO, TESK}, "pyrrot_night", kWalker, moving(walking, kDarkOak)),
    in_all_styles("pyrrot_wings", kWalker, moving(flying, kOak)),
    in_styles({ORVO, TESK}, "pyrrot_wings_night", kWalker, moving(flying, kDarkOak)),
    with_placeholder("pyrrot_ready", kWalker, flashing(walking)),
    in_styles({ORVO, TESK, PELK}, "pyrrot_ready_wings", kWalker, flashing(flying)),
    in_all_styles("pyrrot_hold", kHeld, hold),
    // By day, and where it is dark.
    in_styles({ORVO, TESK}, "pyrrot_deads", corpses(2),
              [](Style, int dark) { return corpse(dark ? kDarkOak : kOak, Match::fresh); }),
    in_styles({PELK, KAVRA}, "pyrrot_deads", corpses(1),
              [](Style, int) { return corpse(kOak, Match::fresh); }),
    one_sheet("spr_pyrrot_ready_deads", corpses(1),
              [](Style, int) { return corpse(kPale, Match::burns); }),
    one_sheet("spr_pyrrot_hold_deads", corpses(1),
              [](Style, int) { return about_to_burst(false, 0.4).flip(8); }),
    in_style(KAVRA, "spr_KAVRA_smoke_pyrrot",
             {.width = 10, .height = 10, .xorigin = 5, .yorigin = 1, .frames = kPuff}, puff),
    placed_by_light(
        "spr_pyrrot_res", 16,
        [](Style, bool dark) { return walking(dark ? kDarkOak : kOak, 0, Match::fresh); }),
};

}  // namespace
}  // namespace art
