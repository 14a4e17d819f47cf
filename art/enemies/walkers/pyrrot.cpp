#include <algorithm>

#include "art/enemies/parts.h"
#include "art/picture.h"

// A round black charge on legs. Its fuse smoulders once somebody has lit it.
namespace art {
namespace {

constexpr Material kPowder{{0x0c0a18, 0x1c1a30, 0x302c48, 0x5c5878, 0xe0dcf0}};
constexpr Material kDarkPowder{{0x0c1430, 0x182850, 0x284478, 0x5080b8, 0xd0f0fc}};
constexpr Material kBoots{{0x54101c, 0x94202c, 0xd83c38, 0xf87858, 0xffc0a0}};
constexpr Material kHotPowder{{0x581414, 0x982418, 0xdc4c28, 0xfc9440, 0xffe49c}};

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

// The charge and its fuse, which curls up out of its neck. That is at `top`.
Figure barrel(const Material& powder, double top, double sway, const Fuse& fuse) {
  const double xend = 8 + 3.6 * fuse.left + sway,
               yend = std::max(top - 0.8 - 2 * fuse.left, fuse.burns ? 5.0 : 2.0);
  Figure f;
  f.ellipse(powder, 8, top + 4.6, 5.6, 4.7);
  if (!fuse.burns) f.box(kIron, 6, top - 0.6, 4, 1.6, 0.3).tone(0.6);
  f.curve(fuse.burns ? kLeather : kSand, {8, top - 0.4}, {7.4, top - 4 * fuse.left}, {xend, yend},
          0.9);
  if (fuse.burns) {
    f.add(spark(xend + 0.2, yend));
  } else {
    f.circle(kBoots, xend, yend, 1.3);  // waits for a flame
  }
  return f.as_drawn();  // a ball in every hand
}

// Below the spark, where there is one.
Figure scowl(double top, bool lit) {
  const double y = std::round(top + (lit ? 5.4 : 3.4));
  if (!lit) return face(7, y, {"y....y", "yy..yy", ".y..y."});  // embers in the dark
  return glare(7, y).add(glare(10, y));
}

Figure walking(const Material& powder, double way, bool lit) {
  const double top = 4.8 - 0.8 * rise(way);
  Figure f = feet(kBoots, way, 8, 5.4);
  return f.add(barrel(powder, top, foot(way).reach * 0.6, {1, lit})).add(scowl(top, lit));
}

// On wings or a parachute the legs trail behind.
Figure flying(const Material& powder, double way, bool lit) {
  const double kick = foot(way).reach;
  Figure f;
  for (int side : {-1, 1})
    f.limb(kBoots, 8 + side * 2.4, 11, 5.4 + side * 2.6, 14 + side * kick * 0.5, 1.2);
  return f.add(barrel(powder, 4.4, 0.5 * kick, {1, lit})).add(scowl(4.4, lit));
}

// Sits and glows; its eyes turn to the fuse as that grows shorter.
Figure about_to_burst(double glow, double burnt) {
  const Material skin = mixed(kHotPowder, 0xffe8a0, 0.5 * glow);
  const double top = 6.6, swell = 1 + 0.07 * glow;
  Figure f;
  for (int side : {-1, 1}) f.limb(kBoots, 8 + side * 3.4, 13.8, 8 + side * 4.6, 13.8, 1.1);
  f.add(barrel(skin, top, 0, {1 - 0.6 * burnt, true}).scale(swell, swell, 8, 14.4));
  for (double x : {6.0, 9.0}) f.dot(kWhite, 4, x, 9, 2, 3).dot(kDark, 0, x, 9, 1, 2);
  return f.dot(kDark, 0, 8, 13, 1, 1);
}
Figure hold(Style style, int frame) {
  if (style != KAVRA) return about_to_burst(frame, 0.4);
  const double way = frame / double(kSmoothGlow);
  return about_to_burst(0.5 - 0.5 * std::cos(way * 8 * std::numbers::pi), way);
}

Figure corpse(const Material& powder, bool lit) {
  Figure f;
  for (int side : {-1, 1}) f.limb(kBoots, 8 + side * 2.6, 12, 8 + side * 3.2, 13.8, 1.1);
  f.add(barrel(powder, 4.4, 0, {1, lit}));
  for (double x : {6.0, 9.0}) f.dot(kWhite, 4, x, 7, 2, 3).dot(kDark, 0, x, 8);
  return f.flip(8);
}

Figure puff(Style, int frame) {
  const double t = frame / double(kPuff);
  Figure f;
  f.circle(kIron, 4 - t, 5 - 2 * t, 1.4 + 1.6 * t).circle(kStone, 5 - t, 4 - 2 * t, 1 + t).soft();
  return f.ghostly(1 - 0.8 * t);
}

using Pose = Figure (*)(const Material& powder, double way, bool lit);
Drawing moving(Pose pose, const Material& powder, bool lit = false) {
  return in_stride([=, &powder](double way) { return pose(powder, way, lit); });
}
Drawing dead(const Material& powder, bool lit = false) {
  return [=, &powder](Style, int) { return corpse(powder, lit); };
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
    in_all_styles("pyrrot", kWalker, moving(walking, kPowder)),
    in_styles({ORVO, TESK}, "pyrrot_night", kWalker, moving(walking, kDarkPowder)),
    in_all_styles("pyrrot_wings", kWalker, moving(flying, kPowder)),
    in_styles({ORVO, TESK}, "pyrrot_wings_night", kWalker, moving(flying, kDarkPowder)),
    with_placeholder("pyrrot_ready", kWalker, moving(walking, kHotPowder, true)),
    in_styles({ORVO, TESK, PELK}, "pyrrot_ready_wings", kWalker, moving(flying, kHotPowder, true)),
    in_all_styles("pyrrot_hold", kHeld, hold),
    // By day, and where it is dark.
    in_styles({ORVO, TESK}, "pyrrot_deads", corpses(2),
              [](Style, int dark) { return corpse(dark ? kDarkPowder : kPowder, false); }),
    in_styles({PELK, KAVRA}, "pyrrot_deads", corpses(1), dead(kPowder)),
    one_sheet("spr_pyrrot_ready_deads", corpses(1), dead(kHotPowder, true)),
    one_sheet("spr_pyrrot_hold_deads", corpses(1),
              [](Style, int) { return about_to_burst(0, 0.4).flip(8); }),
    in_style(KAVRA, "spr_KAVRA_smoke_pyrrot",
             {.width = 10, .height = 10, .xorigin = 5, .yorigin = 1, .frames = kPuff}, puff),
    placed_by_light(
        "spr_pyrrot_res", 16,
        [](Style, bool dark) { return walking(dark ? kDarkPowder : kPowder, 0, false); }),
};

}  // namespace
}  // namespace art
