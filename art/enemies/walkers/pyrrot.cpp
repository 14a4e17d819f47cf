#include <algorithm>

#include "art/enemies/parts.h"
#include "art/picture.h"

// A powder keg in boots. A match stands in its lid; once somebody has lit that, it burns down, the
// keg swells, and fire shows through a crack.
namespace art {
namespace {

struct Keg {
  Material staves, seams;
  Material mark;     // its hoop, or its eyes once it is lit
  double swell = 0;  // px to each side
};
constexpr Material kHot{{0x5c1810, 0xd84010, 0xff8a1c, 0xffc840, 0xfff0a8}};
constexpr Material kNightWood{{0x0c1430, 0x182850, 0x284478, 0x5080b8, 0xd0f0fc}};
constexpr Material kOakWood{{0x34180c, 0x58301c, 0x8c5430, 0xb47c48, 0xdcac74}};
constexpr Keg kOak{kOakWood, kOakWood, kIron}, kDarkOak{kNightWood, kNightWood, kSteel};
constexpr Material kCharcoal{{0x140608, 0x240e0a, 0x381610, 0x50281a, 0x78503c}};
constexpr Material kWhiteHot{{0xb06010, 0xf0a020, 0xffdc58, 0xfff0a0, 0xffffff}};
constexpr Keg kGlowing{kWhiteHot, kHot, kCharcoal, 0.9}, kCharred{kCharcoal, kHot, kWhiteHot, 0.9};

constexpr int kGlow = 2, kSmoothGlow = 16;  // its rules stop Kavra's at the 14th
constexpr int kPuff = 6;

enum class Match { fresh, burns };

Figure spark(double x, double y) {
  Figure f;
  f.limb(kCoin, x - 2.2, y, x + 2.2, y, 0.6).tone(0.75);
  f.limb(kCoin, x, y - 2.2, x, y + 2.2, 0.6).tone(0.75).soft();
  return f.box(kCoin, x - 1.5, y - 1.5, 3, 3, 0).tone(1).soft();
}

// Its lid is at `top`; `left` is the length of its match, 0 to 1.
Figure barrel(const Keg& keg, double top, double sway, Match match, double left = 1,
              bool awake = true) {
  const double row = std::round(top), wide = 5 + keg.swell, aside = std::round(sway);
  Figure f;
  if (match == Match::fresh)
    f.limb(kSand, 6.5, row, 6.5, row - 1, 0.6)
        .box(kRedShell, 5 + aside, row - 4, 3, 3, 1)
        .tone(0.5);
  f.polygon(keg.staves, {{9 - wide, row},
                         {7 + wide, row},
                         {8 + wide, row + 2.4},
                         {8 + wide, row + 5.6},
                         {7 + wide, row + 8},
                         {9 - wide, row + 8},
                         {8 - wide, row + 5.6},
                         {8 - wide, row + 2.4}});
  if (match == Match::burns) {  // without its hoop: with that it would be a parcel
    f.dots(keg.seams, "..#", 8, row, {".#", "#.", ".#", "##", "#.", ".#", "#.", ".#"});
    for (double x : {6.0, 11.0}) f.dot(keg.mark, 2, x, row + 2, 2, 2);
    return f.add(spark(6.5 + aside, std::max(row - 1 - left, 3.5))).as_drawn();
  }
  f.dot(keg.mark, 1, 3, row + 5, 10);
  for (double x : {5.0, 12.0}) f.dot(keg.seams, 1, x, row + 1, 1, 4).dot(keg.seams, 1, x, row + 6);
  for (double x : {7.0, 10.0})
    if (awake)
      f.dot(kWhite, 4, x, row + 2, 2, 3).dot(kDark, 0, x + 1, row + 3, 1, 2);
    else
      f.dot(kDark, 0, x, row + 3, 2);
  return f.as_drawn();
}

using Pose = Figure (*)(const Keg& keg, double way, Match match);

Figure walking(const Keg& keg, double way, Match match) {
  return feet(kLeather, way, 8, 5, 15, 1.1).add(barrel(keg, 5, foot(way).reach * 0.4, match));
}

// On wings or a parachute the legs trail behind.
Figure flying(const Keg& keg, double way, Match match) {
  const double kick = foot(way).reach;
  Figure f;
  for (int side : {-1, 1})
    f.limb(kLeather, 8 + side * 2.4, 11, 8 + side * 2.6, 14 + side * kick * 0.5, 1.2);
  return f.add(barrel(keg, 5, 0.4 * kick, match));
}

// Sits and flashes, and swells with it.
Figure about_to_burst(bool pale, double burnt) {
  const double swell = pale ? 1.05 : 1;
  Figure f;
  for (int side : {-1, 1}) f.limb(kLeather, 8 + side * 3.4, 13.8, 8 + side * 4.6, 13.8, 1.1);
  return f.add(barrel(pale ? kGlowing : kCharred, 5, 0, Match::burns, 1 - 0.6 * burnt)
                   .scale(swell, swell, 8, 14.4));
}
Figure hold(Style style, int frame) {
  if (style != KAVRA) return about_to_burst(frame > 0, 0.4);
  return about_to_burst(frame % 8 >= 4, frame / double(kSmoothGlow));
}

// Its embers are out.
Figure corpse(const Keg& keg, Match match) {
  Figure f;
  for (int side : {-1, 1}) f.limb(kLeather, 8 + side * 2.6, 12, 8 + side * 3.2, 13.8, 1.1);
  return f.add(barrel(keg, 6, 0, match, 1, false)).flip(8);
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
  return in_stride(
      [=](double way) { return pose(way < 0.5 ? kCharred : kGlowing, way, Match::burns); });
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
              [](Style, int) { return corpse(kCharred, Match::burns); }),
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
