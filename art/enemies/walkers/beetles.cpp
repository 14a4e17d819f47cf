#include "art/enemies/parts.h"
#include "art/enemies/walkers/husks.h"
#include "art/picture.h"

// The hard beetle under its dome, with a horn on its nose.
namespace art {
namespace {

struct Beetle {
  Material shell, legs;
};
const Beetle kHard{kBeetle, kSand}, kGloomy{kDarkBeetle, kSand};

Figure horn(const Beetle& b, double up) {
  Figure f;
  return f.curve(b.shell, {12, 10 - up}, {15.4, 8.6 - up}, {13.8, 3 - up}, 1.4, 0.6);
}

Figure beetle(const Beetle& b, double way) {
  const double up = 0.7 * rise(way);
  Figure f = feet(b.legs, way, 6.6, 5.6).add(horn(b, up));
  f.ellipse(b.shell, 5.9, 9 - up, 4.9, 4.3, 6).limb(b.shell, 2, 12 - up, 9.6, 12 - up, 1).soft();
  f.ellipse(b.legs, 10.8, 10.6 - up, 3, 2.9);
  f.arc(b.shell, 5.8, 10 - up, 4, 40, 140, 0.6).tone(0).bare();
  return f.add(glare(10, std::round(9 - up)));
}

// It carries the hero: its back is up, and the legs trail behind.
Figure flying(const Beetle& b, double way) {
  const double kick = 0.5 * foot(way).reach;
  Figure f;
  for (int side : {-1, 1})
    f.limb(b.legs, 6 + side * 2.6, 9, 3.8 + side * 2.8, 12.6 + side * kick, 1.2);
  f.add(horn(b, 2));
  f.ellipse(b.shell, 5.9, 5.4, 4.9, 4.4, 6).limb(b.shell, 2, 8.4, 9.6, 8.4, 1).soft();
  f.ellipse(b.legs, 10.8, 7.6, 3, 2.9);
  f.arc(b.shell, 5.8, 6.4, 4, 40, 140, 0.6).tone(0).bare();
  return f.add(glare(10, 6));
}

// Twice as large: the dome opens in two halves, and plates and knuckles show.
Figure large(const Beetle& b, double way, bool flies) {
  const double up = flies ? 3 : 1.4 * rise(way), kick = foot(way).reach;
  const double flat = flies ? 0.86 : 1;
  Figure f;
  if (flies)
    for (double x : {5.0, 10.0, 15.0})
      f.limb(b.legs, x + 2, 20, x - 2, 25 + kick, 2, 1.6)
          .limb(b.legs, x - 2, 25 + kick, x - 4, 27, 1.5);
  else
    f.add(feet(b.legs, way + 0.25, 13, 6, 31, 2)).add(feet(b.legs, way, 13, 13, 31, 2.2));
  f.curve(b.shell, {24, 19 - up}, {31, 17 - up}, {27.4, 5 - up}, 2.8, 1);
  f.curve(b.shell, {28.6, 14 - up}, {30.4, 12 - up}, {30, 9.4 - up}, 1, 0.6).soft();
  Figure dome;
  dome.ellipse(b.shell, 12, 17, 10.4, 9.6, 5).limb(b.shell, 4, 24.4, 19.6, 24.4, 1.9).soft();
  for (double x : {5.0, 18.6})
    dome.curve(b.shell, {12, 8.6}, {12 + (x - 12) * 0.8, 11}, {x, 22}, 0.5).tone(0).bare();
  dome.curve(b.shell, {11.4, 8.4}, {12.6, 15}, {12, 23}, 0.5).tone(0).bare();
  dome.ellipse(b.shell, 7.8, 12.6, 2, 1.3, 30).tone(0.95).bare();
  f.add(dome.scale(1, flat, 12, 7.6), 0, -up);
  f.ellipse(b.legs, 21.8, 21 - up, 6, 5.6);
  f.ellipse(b.legs, 26, 23 - up, 2.2, 1.8).soft();
  const double top = std::round(18 - up);
  for (double x : {20.0, 25.0}) f.dot(kWhite, 4, x, top, 3, 5).dot(kDark, 0, x + 1, top + 2, 2, 3);
  f.dot(kDark, 0, 19, top - 2, 3).dot(kDark, 0, 21, top - 1, 3);
  return f.dot(kDark, 0, 26, top - 2, 3).dot(kDark, 0, 25, top - 1, 2);
}

Drawing walk(const Beetle& b) {
  return in_stride([&b](double way) { return beetle(b, way); });
}
Drawing walk_large(const Beetle& b) {
  return in_stride([&b](double way) { return large(b, way, false); });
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
Entries on_wings(const std::string& name, Frame frame, Figure (*pose)(const Beetle&, double)) {
  Entries all = in_styles({PELK, KAVRA}, name, frame,
                          in_stride([pose](double way) { return pose(kHard, way); }));
  frame.frames = 2;
  return all += in_styles({ORVO, TESK}, name, frame,
                          [pose](Style, int dark) { return pose(dark ? kGloomy : kHard, 0); });
}

Entries placed(const std::string& name, int size, Figure (*pose)(const Beetle&, double)) {
  return placed_by_light(name, size, [pose](bool dark) { return pose(dark ? kGloomy : kHard, 0); });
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
             [](const Beetle& b, double way) { return large(b, way, true); }),
    placed("spr_hubbetbeetle_b_res", 32,
           [](const Beetle& b, double way) { return large(b, way, false); }),
};

}  // namespace
}  // namespace art
