#include <array>
#include <cmath>
#include <vector>

#include "art/enemies/parts.h"
#include "art/enemies/walkers/husks.h"
#include "art/enemies/walkers/thimble.h"
#include "art/picture.h"

// The hard beetle, who lives in a thimble.
namespace art {

namespace {

// Where its wall is, by its height and half its width: from the rim to the middle of its top.
using Wall = std::vector<Point>;
const std::array<Wall, kStyles> kWalls = {
    {{{0.86, 0}, {0.62, 1}, {0, 1}},                                // a cup, upside down
     {{0.98, 0}, {0.66, 0.34}, {0.58, 0.74}, {0.3, 0.94}, {0, 1}},  // a bell
     {{0.86, 0}, {0.92, 0.4}, {0.76, 0.76}, {0.42, 0.95}, {0, 1}},  // a cosy
     {{0.9, 0}, {0.68, 0.85}, {0.46, 1}, {0, 1}}}};                 // a thimble

}  // namespace

Figure thimble(Style style, const Material& metal, double x, double y, double wide, double high,
               double turn) {
  constexpr double kAcross = 3, kDown = 3;
  std::vector<Point> edge;
  for (const Point& at : kWalls[style]) edge.push_back({x + wide * at.x, y - high * at.y});
  for (auto at = kWalls[style].rbegin(); at != kWalls[style].rend(); ++at)
    edge.push_back({x - wide * at->x, y - high * at->y});
  Figure f;
  f.polygon(metal, edge, 0.3).as_drawn();
  for (int row = 0; row * kDown < high * 0.52; ++row)
    for (int i = -4; i <= 4; ++i) {
      // Dimples; creases in paper, one line around a bell, stitches.
      const bool apart = style == KAVRA || style == PELK;
      const double aside = (i + turn + (apart ? 0.5 * (row % 2) : 0)) * kAcross;
      if (std::abs(aside) > wide * (style == KAVRA ? 0.68 : 0.56) || (style == TESK && row != 1))
        continue;
      f.dot(metal, 1, std::floor(x + aside), std::floor(y - high * 0.84 + row * kDown),
            style == TESK || style == PELK ? 2 : 1, style == ORVO ? kDown : 1);
    }
  return f.limb(metal, x - wide, y - 0.6, x + wide, y - 0.6, style == PELK ? 1.3 : 0.9);
}

namespace {

struct Beetle {
  Material shell, legs;
};
const Beetle kHard{kBeetle, kSand}, kGloomy{kDarkBeetle, kSand};

Figure beetle(Style style, const Beetle& b, double way) {
  const double up = 0.7 * rise(way);
  Figure f = feet(b.legs, way, 7, 5.6);
  f.add(thimble(style, b.shell, 7.4, 13.2 - up, 5.2, 10.4, 0));
  return f.ellipse(b.legs, 11, 11.2 - up, 2.9, 2.7).add(glare(10, std::round(10 - up)));
}

// It carries the hero: its back is up, and the legs trail behind.
Figure flying(Style style, const Beetle& b, double way) {
  const double kick = 0.5 * foot(way).reach;
  Figure f;
  for (int side : {-1, 1})
    f.limb(b.legs, 6 + side * 2.6, 9, 3.8 + side * 2.8, 13 + side * kick, 1.2);
  f.add(thimble(style, b.shell, 7.4, 10.6, 5.2, 9.2, 0));
  return f.ellipse(b.legs, 11, 8.6, 2.9, 2.7).add(glare(10, 7));
}

// Twice as large: with a seam along its rim, and a nose.
Figure large(Style style, const Beetle& b, double way, bool flies) {
  const double up = flies ? 3 : 1.4 * rise(way), kick = foot(way).reach;
  Figure f;
  if (flies)
    for (double x : {5.0, 10.0, 15.0})
      f.limb(b.legs, x + 2, 20, x - 2, 25 + kick, 2, 1.6)
          .limb(b.legs, x - 2, 25 + kick, x - 4, 27, 1.5);
  else
    f.add(feet(b.legs, way + 0.25, 13, 6, 31, 2)).add(feet(b.legs, way, 13, 13, 31, 2.2));
  f.add(thimble(style, b.shell, 14.6, 26.4 - up, 11, flies ? 18 : 20.6, 0));
  f.limb(b.shell, 5.4, 22.6 - up, 23.8, 22.6 - up, 0.6).tone(0.85).bare();
  f.ellipse(b.legs, 21.8, 22 - up, 6, 5.6);
  f.ellipse(b.legs, 26, 24 - up, 2.2, 1.8).soft();
  const double top = std::round(19 - up);
  for (double x : {20.0, 25.0}) f.dot(kWhite, 4, x, top, 3, 5).dot(kDark, 0, x + 1, top + 2, 2, 3);
  f.dot(kDark, 0, 19, top - 2, 3).dot(kDark, 0, 21, top - 1, 3);
  return f.dot(kDark, 0, 26, top - 2, 3).dot(kDark, 0, 25, top - 1, 2);
}

Drawing walk(const Beetle& b) {
  return [&b](Style style, int frame) { return beetle(style, b, stride(style, frame)); };
}
Drawing walk_large(const Beetle& b) {
  return [&b](Style style, int frame) { return large(style, b, stride(style, frame), false); };
}

constexpr Frame kWalker = striding(16, 16, {2, 3, 13, 15});
// The hero stands on the box of those that fly.
constexpr Frame kFlying = striding(16, 16, {2, 0, 13, 15});
constexpr Frame kLarge = [] {
  Frame frame = striding(32, 32, {4, 6, 27, 31});
  frame.yorigin = 16;
  return frame;
}();

// Two frames in the oldest styles: by day, and where it is dark.
Entries on_wings(const std::string& name, Frame frame,
                 Figure (*pose)(Style, const Beetle&, double)) {
  Entries all = in_styles({PELK, KAVRA}, name, frame, [pose](Style style, int step) {
    return pose(style, kHard, stride(style, step));
  });
  frame.frames = 2;
  return all += in_styles({ORVO, TESK}, name, frame, [pose](Style style, int dark) {
           return pose(style, dark ? kGloomy : kHard, 0);
         });
}

Entries placed(const std::string& name, int size, Figure (*pose)(Style, const Beetle&, double)) {
  return placed_by_light(name, size, [pose](Style style, bool dark) {
    return pose(style, dark ? kGloomy : kHard, 0);
  });
}

const Pictures pictures = {
    in_all_styles("hubbetbeetle", kWalker, walk(kHard)),
    in_styles({ORVO, TESK}, "hubbetbeetle_night", kWalker, walk(kGloomy)),
    on_wings("hubbetbeetle_wings", kFlying, flying),
    placed("spr_hubbetbeetle_res", 16, beetle),
    placed("spr_hubbet_wings_res", 16, flying),

    in_all_styles("hubbetbeetle_b", kLarge, walk_large(kHard)),
    in_styles({ORVO, TESK}, "hubbetbeetle_night_b", kLarge, walk_large(kGloomy)),
    on_wings("hubbetbeetle_b_wings", kLarge,
             [](Style style, const Beetle& b, double way) { return large(style, b, way, true); }),
    placed("spr_hubbetbeetle_b_res", 32,
           [](Style style, const Beetle& b, double way) { return large(style, b, way, false); }),
};

}  // namespace
}  // namespace art
