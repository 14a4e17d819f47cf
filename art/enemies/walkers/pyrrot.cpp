#include <algorithm>

#include "art/enemies/parts.h"
#include "art/picture.h"

// A powder keg in boots, with two hoops. A long match stands in its lid; once somebody has lit
// that, it burns down, and the keg's staves flash red.
namespace art {
namespace {

constexpr Material kOak{{0x34180c, 0x6c3c20, 0xb47440, 0xd89c60, 0xf4cc94}};
constexpr Material kHot{{0x5c1810, 0xd84010, 0xff6a10, 0xffa030, 0xfff0a8}};
constexpr Material kDarkOak{{0x0c1430, 0x182850, 0x3c5c98, 0x6890c8, 0xd0f0fc}};
constexpr Material kCharred{{0x180808, 0x281008, 0x3c1c10, 0x603820, 0x906048}};
constexpr Material kRed{{0x900818, 0xf03038, 0xff7868, 0xff9c8c, 0xffccc0}};

constexpr int kGlow = 2, kSmoothGlow = 16;  // its rules stop Kavra's at the 14th
constexpr int kPuff = 6;

enum class Match { fresh, burns };

// Four white rays, with embers between them: a round one would be a flower.
Figure spark(double x, double y, bool bright) {
  const double left = std::floor(x), top = std::floor(y);
  Figure f;
  f.box(kHot, left - 1, top - 1, 3, 3, 0).tone(0.5).soft();
  if (!bright) return f;
  f.box(kWhite, left - 2, top, 5, 1, 0).tone(1).soft();
  return f.box(kWhite, left, top - 2, 1, 5, 0).tone(1).soft();
}

constexpr double kHigh = 7;  // px

// Its lid is at `top`. Its match leans forward; `left` is the length of it, 0 to 1.
Figure barrel(const Material& staves, double top, double sway, Match match, double left = 1,
              bool awake = true) {
  const bool burns = match == Match::burns, flashes = burns && staves == kRed;
  const double row = std::round(top), tip = 7.5 + 2 * left + std::round(sway),
               high = row - (burns ? 3 : 4) * left;
  Figure f;
  f.limb(burns ? kDark : kBone, 7.5, row, tip, high, 0.5).tone(burns ? 0 : 1);
  if (!burns) f.circle(kRedShell, tip, high, 0.9).tone(0.5);
  f.polygon(staves, {{4, row},
                     {12, row},
                     {13, row + 2},
                     {13, row + 5},
                     {12, row + kHigh},
                     {4, row + kHigh},
                     {3, row + 5},
                     {3, row + 2}})
      .tone(0.5);
  for (double x : {5.0, 12.0}) f.dot(staves, 1, x, row + 2, 1, 3);
  for (double hoop : {1.0, 5.0}) f.dot(kDark, 0, 3, row + hoop, 10);
  for (double x : {7.0, 10.0})
    if (awake && (flashes || !burns))  // it blinks
      f.dot(kWhite, 4, x, row + 2, 2, 2).dot(kDark, 0, x + 1, row + 2, 1, 2);
    else
      f.dot(kDark, 0, x, row + 3, 2);
  if (burns) f.add(spark(tip, std::max(high, 3.0), flashes));
  return f.as_drawn();
}

using Pose = Figure (*)(const Material& staves, double way, Match match);

Figure walking(const Material& staves, double way, Match match) {
  return feet(kLeather, way, 8, 4.4, 15, 0.9).add(barrel(staves, 6, foot(way).reach * 0.4, match));
}

// On wings or a parachute the legs trail behind.
Figure flying(const Material& staves, double way, Match match) {
  const double kick = foot(way).reach;
  Figure f;
  for (int side : {-1, 1})
    f.limb(kLeather, 8 + side * 2.4, 11, 8 + side * 2.6, 14 + side * kick * 0.5, 1.2);
  return f.add(barrel(staves, 6, 0.4 * kick, match));
}

// Sits and flashes, and swells with it.
Figure about_to_burst(bool red, double burnt) {
  const double swell = red ? 1.05 : 1;
  Figure f;
  for (int side : {-1, 1}) f.limb(kLeather, 8 + side * 3.4, 13.8, 8 + side * 4.6, 13.8, 1.1);
  return f.add(barrel(red ? kRed : kCharred, 7, 0, Match::burns, 1 - 0.6 * burnt)
                   .scale(swell, swell, 8, 14.4));
}
Figure hold(Style style, int frame) {
  if (style != KAVRA) return about_to_burst(frame > 0, 0.4);
  return about_to_burst(frame % 8 >= 4, frame / double(kSmoothGlow));
}

// Its embers are out.
Figure corpse(const Material& staves, Match match) {
  Figure f;
  for (int side : {-1, 1}) f.limb(kLeather, 8 + side * 2.6, 12, 8 + side * 3.2, 13.8, 1.1);
  return f.add(barrel(staves, 6.5, 0, match, 1, false)).flip(8);
}

Figure puff(Style, int frame) {
  const double t = frame / double(kPuff);
  Figure f;
  f.circle(kCloud, 5 - t, 5 - 2 * t, 1.4 + 1.8 * t).bare();
  return f.ghostly(0.6 * (1 - t));
}

Drawing moving(Pose pose, const Material& staves) {
  return in_stride([=, &staves](double way) { return pose(staves, way, Match::fresh); });
}
Drawing flashing(Pose pose) {
  return in_stride(
      [=](double way) { return pose(way < 0.5 ? kRed : kCharred, way, Match::burns); });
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
              [](Style, int) { return corpse(kRed, Match::burns); }),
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
