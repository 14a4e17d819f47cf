#include "art/core/remains/wings.h"

#include <cmath>
#include <numbers>

#include "art/picture.h"

// The wings of enemies, on their backs and lost.
namespace art {
namespace {

constexpr Material kFeather{{0x5a6490, 0x9ca4cc, 0xe4e4f4, 0xf8f8fe, 0xffffff}};
constexpr int kBeat = 4, kSmoothBeat = 8;
constexpr double kHigh = 62, kLow = 8;

int beat(Style style) { return style == KAVRA ? kSmoothBeat : kBeat; }

// One on each side of the scissors, whose body is the middle 16 px.
Figure pair(Style style, int frame) {
  Figure left = wing(10, 16, 8.5, wing_beat(frame, beat(style)));
  Figure right = left;
  return left.add(right.mirror(16));
}

// One on the back of what walks to the right. It hangs far below its origin, which lies over the
// wearer's head.
Figure single(Style style, int frame) {
  const double root = style == TESK ? 21 : 19.5;  // they are slender there
  return wing(root, 33, 13, wing_beat(frame, beat(style)));
}
Figure big(Style style, int frame) { return wing(24, 30, 21, wing_beat(frame, beat(style))); }

Figure lost(Style, int) { return wing(13, 13, 10, 45).mirror(8); }
Figure lost_other(Style, int) { return wing(13, 13, 10, 45); }

constexpr Frame kPair{
    .width = 32, .height = 24, .xorigin = 16, .yorigin = 8, .frames = kBeat, .box = kNoBox};
constexpr Frame kSingle{.width = 26,
                        .height = 41,
                        .xorigin = 17,
                        .frames = kBeat,
                        .kavra_frames = kSmoothBeat,
                        .box = kNoBox};
constexpr Frame kBig{.width = 31,
                     .height = 43,
                     .xorigin = 28,
                     .yorigin = 16,
                     .frames = kBeat,
                     .kavra_frames = kSmoothBeat,
                     .box = kNoBox};
constexpr Frame kLost{.width = 16, .height = 16, .xorigin = 8, .yorigin = 8};

const Pictures pictures = {
    in_style(ORVO, "spr_ORVO_wings_16x16", kPair, pair),
    in_style(TESK, "spr_TESK_wings2", kPair, pair),
    in_style(PELK, "spr_wings2", kPair, pair),
    in_all_styles("wings_enemigos", kSingle, single),
    in_all_styles("wings_enemigos_b", kBig, big),
    placeholder("spr_wings_editor", kSingle, single, 0),
    placeholder("spr_wings_pair_editor", kPair, pair),
    placeholder("spr_wings_b_editor", kBig, big, 0),
    one_sheet("spr_wings_deads", kLost, lost),
    one_sheet("spr_wings_dead2", kLost, lost_other),
};

}  // namespace

Figure wing(double xroot, double yroot, double length, double lift) {
  struct Feather {
    double turn, length, thickness;  // degrees under the first; parts of the wing's length
  };
  constexpr Feather kFeathers[] = {{48, 0.55, 0.15}, {24, 0.8, 0.17}, {0, 1, 0.19}};
  Figure f;
  for (const Feather& feather : kFeathers) {
    double angle = (lift - feather.turn) * std::numbers::pi / 180;
    double reach = length * feather.length, thickness = length * feather.thickness;
    double xtip = xroot - reach * std::cos(angle), ytip = yroot - reach * std::sin(angle);
    f.curve(kFeather, {xroot, yroot}, {(xroot + xtip) / 2, (yroot + ytip) / 2 - reach * 0.2},
            {xtip, ytip}, thickness, thickness * 0.7);
  }
  return f;
}

double wing_beat(int frame, int frames) {
  double way = std::cos(frame * 2 * std::numbers::pi / frames);
  return (kHigh + kLow) / 2 + way * (kHigh - kLow) / 2;
}

}  // namespace art
