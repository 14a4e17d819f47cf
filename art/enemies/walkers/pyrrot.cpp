#include <algorithm>

#include "art/enemies/parts.h"
#include "art/picture.h"

// A powder keg on legs. Its fuse smoulders once somebody has lit it.
namespace art {
namespace {

constexpr Material kKeg{{0x28142c, 0x503450, 0x84587c, 0xbc8cac, 0xf0d4e4}};
constexpr Material kBand{{0x54101c, 0x94202c, 0xd83c38, 0xf87858, 0xffc0a0}};
constexpr Material kDarkKeg{{0x122444, 0x20487c, 0x3878b0, 0x70b4dc, 0xd0f0fc}};
constexpr Material kHotKeg{{0x581414, 0x982418, 0xdc4c28, 0xfc9440, 0xffe49c}};

constexpr int kGlow = 2, kSmoothGlow = 16;  // its rules stop Kavra's at the 14th
constexpr int kPuff = 6;

struct Fuse {
  double left = 1;  // of its length
  bool burns = false;
};

Figure spark(double x, double y) {
  Figure f;
  for (double turn : {0.0, 90.0, 180.0, 270.0})
    f.add(Figure()
              .polygon(kCoin, {{x - 1.8, y}, {x, y - 3.9}, {x + 1.8, y}})
              .tone(0.7)
              .soft()
              .turn(turn, x, y));
  return f.circle(kCoin, x, y, 2.4).tone(0.7).soft().circle(kWhite, x, y, 1.1).tone(1).bare();
}

// The keg and its fuse, which curls up out of the lid. That is at `top`.
Figure barrel(const Material& wood, double top, double sway, const Fuse& fuse) {
  const double xend = 8 + 3.6 * fuse.left + sway,
               yend = std::max(top - 0.8 - 2 * fuse.left, fuse.burns ? 5.0 : 2.0);
  Figure f;
  if (fuse.burns) {  // swollen: a ball that is about to burst
    f.ellipse(wood, 8, top + 4.6, 5.8, 4.5);
  } else {
    f.polygon(wood,
              {{4, top + 1},
               {12, top + 1},
               {13.2, top + 4.4},
               {12, top + 8.2},
               {4, top + 8.2},
               {2.8, top + 4.4}},
              0.3);
    f.limb(kBand, 4, top + 7.4, 12, top + 7.4, 0.7).soft();
    f.ellipse(kBand, 8, top + 0.8, 5, 1.7).ellipse(kWood, 8, top + 0.7, 3.8, 0.9).bare().tone(0.9);
  }
  f.curve(fuse.burns ? kLeather : kBone, {8, top + 0.6}, {7.4, top - 4 * fuse.left}, {xend, yend},
          0.9);
  if (fuse.burns) {
    f.add(spark(xend + 0.2, yend));
  } else {
    f.circle(kRedShell, xend, yend, 1.3);  // waits for a flame
  }
  return f;
}

// Below the spark, where there is one.
Figure scowl(double top, bool lit) {
  const double y = std::round(top + (lit ? 5.4 : 3.4));
  return glare(7, y).add(glare(10, y));
}

Figure walking(const Material& wood, double way, bool lit) {
  const double top = 4.8 - 0.8 * rise(way);
  Figure f = feet(kSand, way, 8, 5.4);
  return f.add(barrel(wood, top, foot(way).reach * 0.6, {1, lit})).add(scowl(top, lit));
}

// On wings or a parachute the legs trail behind.
Figure flying(const Material& wood, double way, bool lit) {
  const double kick = foot(way).reach;
  Figure f;
  for (int side : {-1, 1})
    f.limb(kSand, 8 + side * 2.4, 11, 5.4 + side * 2.6, 14 + side * kick * 0.5, 1.2);
  return f.add(barrel(wood, 4.4, 0.5 * kick, {1, lit})).add(scowl(4.4, lit));
}

// Sits and glows; its eyes turn to the fuse as that grows shorter.
Figure about_to_burst(double glow, double burnt) {
  const Material skin = mixed(kHotKeg, 0xffe8a0, 0.5 * glow);
  const double top = 6.6, swell = 1 + 0.07 * glow;
  Figure f;
  for (int side : {-1, 1}) f.limb(kSand, 8 + side * 3.4, 13.8, 8 + side * 4.6, 13.8, 1.1);
  f.add(barrel(skin, top, 0, {1 - 0.6 * burnt, true}).scale(swell, swell, 8, 14.4));
  for (double x : {6.0, 9.0}) f.dot(kWhite, 4, x, 9, 2, 3).dot(kDark, 0, x, 9, 1, 2);
  return f.dot(kDark, 0, 8, 13, 1, 1);
}
Figure hold(Style style, int frame) {
  if (style != KAVRA) return about_to_burst(frame, 0.4);
  const double way = frame / double(kSmoothGlow);
  return about_to_burst(0.5 - 0.5 * std::cos(way * 8 * std::numbers::pi), way);
}

Figure corpse(const Material& wood, bool lit) {
  Figure f;
  for (int side : {-1, 1}) f.limb(kSand, 8 + side * 2.6, 12, 8 + side * 3.2, 13.8, 1.1);
  f.add(barrel(wood, 4.4, 0, {1, lit}));
  for (double x : {6.0, 9.0}) f.dot(kWhite, 4, x, 7, 2, 3).dot(kDark, 0, x, 8);
  return f.flip(8);
}

Figure puff(Style, int frame) {
  const double t = frame / double(kPuff);
  Figure f;
  f.circle(kIron, 4 - t, 5 - 2 * t, 1.4 + 1.6 * t).circle(kStone, 5 - t, 4 - 2 * t, 1 + t).soft();
  return f.ghostly(1 - 0.8 * t);
}

using Pose = Figure (*)(const Material& wood, double way, bool lit);
Drawing moving(Pose pose, const Material& wood, bool lit = false) {
  return in_stride([=, &wood](double way) { return pose(wood, way, lit); });
}
Drawing dead(const Material& wood, bool lit = false) {
  return [=, &wood](Style, int) { return corpse(wood, lit); };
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
    in_all_styles("pyrrot", kWalker, moving(walking, kKeg)),
    in_styles({ORVO, TESK}, "pyrrot_night", kWalker, moving(walking, kDarkKeg)),
    in_all_styles("pyrrot_wings", kWalker, moving(flying, kKeg)),
    in_styles({ORVO, TESK}, "pyrrot_wings_night", kWalker, moving(flying, kDarkKeg)),
    with_placeholder("pyrrot_ready", kWalker, moving(walking, kHotKeg, true)),
    in_styles({ORVO, TESK, PELK}, "pyrrot_ready_wings", kWalker, moving(flying, kHotKeg, true)),
    in_all_styles("pyrrot_hold", kHeld, hold),
    // By day, and where it is dark.
    in_styles({ORVO, TESK}, "pyrrot_deads", corpses(2),
              [](Style, int dark) { return corpse(dark ? kDarkKeg : kKeg, false); }),
    in_styles({PELK, KAVRA}, "pyrrot_deads", corpses(1), dead(kKeg)),
    one_sheet("spr_pyrrot_ready_deads", corpses(1), dead(kHotKeg, true)),
    one_sheet("spr_pyrrot_hold_deads", corpses(1),
              [](Style, int) { return about_to_burst(0, 0.4).flip(8); }),
    in_style(KAVRA, "spr_KAVRA_smoke_pyrrot",
             {.width = 10, .height = 10, .xorigin = 5, .yorigin = 1, .frames = kPuff}, puff),
    placed_by_light("spr_pyrrot_res", 16,
                    [](Style, bool dark) { return walking(dark ? kDarkKeg : kKeg, 0, false); }),
};

}  // namespace
}  // namespace art
