#include "art/enemies/parts.h"
#include "art/enemies/walkers/husks.h"
#include "art/picture.h"

// Beetles under a dome, with a horn on their nose: the hard one, and one that is nothing but bones.
namespace art {
namespace {

struct Beetle {
  Material shell, legs;
  bool bones;
};
const Beetle kHard{kBeetle, kSand, false}, kGloomy{kDarkBeetle, kSand, false},
    kSkeleton{kBone, kBone, true};

Figure beetle(const Beetle& b, double way) {
  const double up = 0.7 * rise(way);
  Figure f = feet(b.legs, way, 6.6, 5.6);
  f.curve(b.shell, {12, 10 - up}, {15.4, 8.6 - up}, {13.8, 3 - up}, 1.4, 0.6);  // the horn
  f.ellipse(b.shell, 5.9, 9 - up, 4.9, 4.3, 6).limb(b.shell, 2, 12 - up, 9.6, 12 - up, 1).soft();
  f.ellipse(b.legs, 10.8, 10.6 - up, 3, 2.9);
  const double top = std::round(9 - up);
  if (b.bones) {
    for (double x : {3.4, 6.4}) f.limb(kDark, x, 7 - up, x - 0.4, 10 - up, 0.7, 0.5).bare();
    return f.dot(kDark, 0, 10, top, 2, 3).dot(kRedShell, 3, 11, top + 1);
  }
  f.arc(b.shell, 5.8, 10 - up, 4, 40, 140, 0.6).tone(0).bare();
  return f.add(glare(10, top));
}

Drawing walk(const Beetle& b) {
  return [&b](Style style, int frame) { return beetle(b, stride(style, frame)); };
}

constexpr Frame kWalker = striding(16, 16, {2, 3, 13, 15});

const Pictures pictures = {
    in_all_styles("hubbetbeetle", kWalker, walk(kHard)),
    in_styles({ORVO, TESK}, "hubbetbeetle_night", kWalker, walk(kGloomy)),
    in_styles({PELK, KAVRA}, "hubbetbeetle_res", {.width = 16, .height = 16}, walk(kHard)),
    in_all_styles("cralk", kWalker, walk(kSkeleton)),
    placeholder("spr_cralk_res", kWalker, walk(kSkeleton)),
};

}  // namespace
}  // namespace art
