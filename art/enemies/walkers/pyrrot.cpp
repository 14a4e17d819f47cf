#include <cmath>

#include "art/enemies/parts.h"
#include "art/picture.h"
#include "core/words/frame_names.h"

// A pressure cooker that has walked off the hob. Its valve trembles. Once somebody has trodden on
// it the lid strains at its latch, fire and steam shoot out of the valve and its walls flash red.
namespace art {
namespace {

constexpr Material kTin{{0x242c48, 0x5a6c90, 0xa4bcd4, 0xdcecf4, 0xffffff}};
constexpr Material kHot{{0x5c1810, 0xd84010, 0xff6a10, 0xffa030, 0xfff0a8}};
constexpr Material kDarkTin{{0x0c1430, 0x182850, 0x3c5c98, 0x6890c8, 0xd0f0fc}};
constexpr Material kCharred{{0x180808, 0x281008, 0x3c1c10, 0x603820, 0x906048}};
constexpr Material kRed{{0x900818, 0xf03038, 0xff7868, 0xff9c8c, 0xffccc0}};

constexpr int kGlow = 2, kSmoothGlow = 16;  // its rules stop Kavra's at the 14th
constexpr int kPuff = 6;

constexpr double kHigh = 7;        // px
constexpr double kStrained = 0.4;  // once it has been trodden on; at 1 it bursts

// The rim of its pot is at `top`, its handle behind it. Its valve leans to one side and the other.
Figure cooker(const Material& metal, double top, double sway, double pressure, bool awake = true) {
  const bool strains = pressure > 0, flashes = strains && metal == kRed;
  const double row = std::round(top), gap = std::round(5 * pressure) + (flashes ? 1 : 0);
  Figure f;
  f.box(kDark, 1, row, 4, 3, 0.3);
  f.box(metal, 4, row, 9, kHigh, 0.4).bulge(1);
  if (flashes) f.ellipse(metal, 8.5, row + 4, 5.8, 3).soft();  // it swells
  if (strains)
    f.polygon(kHot, {{4, row + 1}, {4, row}, {13, row - gap}, {13, row + 1}})
        .soft()
        .tone(flashes ? 1 : 0.6);
  f.polygon(metal, {{3, row},
                    {3, row - 1},
                    {5, row - 2 - 0.2 * gap},
                    {12, row - 2 - gap},
                    {14, row - 1 - gap},
                    {14, row - gap}});
  f.box(kRedShell, 8 + std::round(sway), row - 4 - std::round(0.6 * gap), 2, 2, 0).tone(0.5);
  for (double x : {6.0, 10.0})
    if (awake && (flashes || !strains))  // it blinks
      f.dot(kWhite, 4, x, row + 2, 2, 2).dot(kDark, 0, x + 1, row + 2, 1, 2);
    else
      f.dot(kDark, 0, x, row + 3, 2);
  return f.as_drawn();
}

using Pose = Figure (*)(const Material& metal, double way, double pressure);

Figure walking(const Material& metal, double way, double pressure) {
  return feet(kLeather, way, 8.4, 4.4, 15, 0.9).add(cooker(metal, 6, foot(way).reach, pressure));
}

// On wings or a parachute the legs trail behind.
Figure flying(const Material& metal, double way, double pressure) {
  const double kick = foot(way).reach;
  Figure f;
  for (int side : {-1, 1})
    f.limb(kLeather, 8 + side * 2.4, 11, 8 + side * 2.6, 14 + side * kick * 0.5, 1.2);
  return f.add(cooker(metal, 6, kick, pressure));
}

// Sits and flashes, and swells with it.
Figure about_to_burst(bool red, double pressure) {
  const double swell = red ? 1.05 : 1;
  Figure f;
  for (int side : {-1, 1}) f.limb(kLeather, 8.5 + side * 2.6, 13.8, 8.5 + side * 3.8, 13.8, 1.1);
  return f.add(cooker(red ? kRed : kCharred, 7, 0, pressure).scale(swell, swell, 8, 14.4));
}
Figure hold(Style style, int frame) {
  if (style != KAVRA) return about_to_burst(frame > 0, kStrained);
  return about_to_burst(frames::is_flash(frame),
                        std::lerp(kStrained, 0.7, frame / double(kSmoothGlow)));
}

// Its eyes are shut.
Figure corpse(const Material& metal, double pressure) {
  Figure f;
  for (int side : {-1, 1}) f.limb(kLeather, 8 + side * 2.6, 12, 8 + side * 3.2, 13.8, 1.1);
  return f.add(cooker(metal, 6.5, 0, pressure, false)).flip(8);
}

// Fire and one thick plume out of its valve, blown back. It swells when the lid jumps.
Figure bursting(Style, int jumps) {
  struct Ball {
    double x, y, radius;
    bool glows = false;
  };
  constexpr Ball kPlume[] = {{12.4, 11.4, 2.8},
                             {15, 8, 2.8},
                             {10.8, 7.6, 3.2},
                             {17, 13.4, 3, true},
                             {19.4, 17, 2.6, true}};
  Figure f;
  for (const auto& [x, y, radius, glows] : kPlume)
    f.circle(glows ? kHot : kCloud, x - jumps, y - jumps, radius + 0.8 * jumps).tone(1).soft();
  return f.limb(kHot, 20.4, 23, 19.4, 18, 1, 1.8).tone(0.6).soft().as_drawn();
}

Figure puff(Style, int frame) {
  const double t = frame / double(kPuff);
  Figure f;
  f.circle(kCloud, 5 - t, 5 - 2 * t, 1.4 + 1.8 * t).bare();
  return f.ghostly(0.6 * (1 - t));
}

Drawing moving(Pose pose, const Material& metal) {
  return in_stride([=, &metal](double way) { return pose(metal, way, 0); });
}
Drawing flashing(Pose pose) {
  return in_stride([=](double way) { return pose(way < 0.5 ? kRed : kCharred, way, kStrained); });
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
    in_all_styles("pyrrot", kWalker, moving(walking, kTin)),
    in_styles({ORVO, TESK}, "pyrrot_night", kWalker, moving(walking, kDarkTin)),
    in_all_styles("pyrrot_wings", kWalker, moving(flying, kTin)),
    in_styles({ORVO, TESK}, "pyrrot_wings_night", kWalker, moving(flying, kDarkTin)),
    with_placeholder("pyrrot_ready", kWalker, flashing(walking)),
    in_styles({ORVO, TESK, PELK}, "pyrrot_ready_wings", kWalker, flashing(flying)),
    in_all_styles("pyrrot_hold", kHeld, hold),
    in_all_styles(
        "pyrrot_bursting",
        {.width = 40, .height = 40, .xorigin = 20, .yorigin = 24, .frames = 2, .box = kNoBox},
        bursting),
    // By day, and where it is dark.
    in_styles({ORVO, TESK}, "pyrrot_deads", corpses(2),
              [](Style, int dark) { return corpse(dark ? kDarkTin : kTin, 0); }),
    in_styles({PELK, KAVRA}, "pyrrot_deads", corpses(1),
              [](Style, int) { return corpse(kTin, 0); }),
    one_sheet("spr_pyrrot_ready_deads", corpses(1),
              [](Style, int) { return corpse(kRed, kStrained); }),
    one_sheet("spr_pyrrot_hold_deads", corpses(1),
              [](Style, int) { return about_to_burst(false, kStrained).flip(8); }),
    in_style(KAVRA, "spr_KAVRA_smoke_pyrrot",
             {.width = 10, .height = 10, .xorigin = 5, .yorigin = 1, .frames = kPuff}, puff),
    placed_by_light("spr_pyrrot_res", 16,
                    [](Style, bool dark) { return walking(dark ? kDarkTin : kTin, 0, 0); }),
};

}  // namespace
}  // namespace art
