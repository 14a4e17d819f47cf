#include <cmath>

#include "art/backdrops/scenery.h"

// Meadows on a fresh morning: windmills on soft hills, a river of mist between them.
namespace art {
namespace {

constexpr Material kMorning{{0x2f62c8, 0x4b86e4, 0x74aef2, 0xa6d4fa, 0xe4f6ff}};
constexpr Material kPeaks{{0x5a8fd0, 0x6ea4dd, 0x8abbe9, 0xa9d2f4, 0xcbe7fb}};
constexpr Material kFarMeadow{{0x5aa3ac, 0x70b8b4, 0x8dcdbf, 0xaee0cb, 0xcdeedd}};
constexpr Material kNearMeadow{{0x4f9e78, 0x66b57e, 0x86ca88, 0xa8dd98, 0xc9edb4}};
constexpr Material kFarWood{{0x3f8c80, 0x559f88, 0x70b592, 0x92cba0, 0xb6dfb4}};
constexpr Material kFarTrunk{{0x6d8a8c, 0x7f9a96, 0x95aca2, 0xaebfb0, 0xc8d2c2}};

constexpr Material kTower{{0x7f8fb4, 0xa3b4d0, 0xc8d6e6, 0xe4edf4, 0xfdfdf8}};
constexpr Material kRoof{{0xa45a6a, 0xc0737a, 0xd9918c, 0xeab0a2, 0xf8d2c0}};

constexpr double kFoot = kBackdropHeight;

Figure sky(Style style) {
  Figure f;
  f.fill(kMorning, kBackdropWidth, kBackdropHeight);
  return style == ORVO ? f.tone(0.5) : f.fade(-0.35, 1.15);
}

Figure clouds() {
  Figure f;
  unsigned seed = 3;
  for (auto [x, y, width] : {std::array{70.0, 96.0, 84.0},
                             {236, 52, 60},
                             {372, 128, 110},
                             {548, 70, 76},
                             {690, 142, 92},
                             {150, 236, 74},
                             {470, 254, 66},
                             {640, 268, 90},
                             {310, 290, 50}})
    f.add(cloud(kCloud, x, y, width, ++seed));
  return f;
}

Figure peaks() {
  Line top = waves(286, {{16, 3, 0.1}, {12, 5, 0.45}, {7, 11, 0.2}, {3, 23, 0.7}});
  return land(kPeaks, top, kFoot, {.strength = 0.8, .air = 60});
}

Figure windmill(double x, double y, double size, double turn) {
  Figure f;
  f.polygon(kTower, {{x - size * 0.2, y},
                     {x - size * 0.12, y - size},
                     {x + size * 0.12, y - size},
                     {x + size * 0.2, y}});
  f.polygon(kRoof,
            {{x - size * 0.19, y - size * 0.94},
             {x, y - size * 1.26},
             {x + size * 0.19, y - size * 0.94}},
            0.5);
  for (int i = 0; i < 4; ++i) {
    double angle = turn + i * 1.5708, c = std::cos(angle), s = std::sin(angle);
    f.limb(kTower, x, y - size, x + c * size * 0.75, y - size + s * size * 0.75, size * 0.03,
           size * 0.07);
  }
  return f;
}

Figure far_meadow() {
  Line top = waves(328, {{14, 2, 0.3}, {9, 5, 0.1}});
  Figure f = land(kFarMeadow, top, kFoot, {.marks = tufts(-0.2, 30, 5)});
  Scatter some(7);
  for (double x = 14; x < kBackdropWidth; x += some(14, 52))
    f.add(round_tree(kFarWood, kFarTrunk, x, top(x) + some(1, 7), some(12, 21)));
  f.add(windmill(206, top(206) + 2, 34, 0.5)).add(windmill(586, top(586) + 2, 26, 1.1));
  return f;
}

Figure near_meadow() {
  Line top = waves(366, {{13, 3, 0.65}, {6, 7, 0.3}});
  Figure f =
      land(kNearMeadow, top, kFoot, {.marks = both(tufts(-0.24, 24, 11), pebbles(0.3, 38, 4))});
  Scatter some(21);
  for (double x = 20; x < kBackdropWidth; x += some(40, 120)) {
    double high = some(26, 46), y = top(x) + some(3, 9);
    f.add(round_tree(kNearMeadow, kFarTrunk, x, y, high));
    f.ellipse(kNearMeadow, x + high * 0.4, y, high * 0.2, high * 0.13);
  }
  return f;
}

Figure whole(Style style, int) {
  Figure f = sky(style);
  f.add(clouds());
  if (style != ORVO) f.add(peaks());
  f.add(far_meadow());
  if (style != ORVO) f.add(near_meadow());
  return f.distant().join_sides();
}

const Pictures pictures = {
    in_style(ORVO, "bg_ORVO_ground", backdrop(), whole),
    in_style(TESK, "bg_TESK_ground", backdrop(), whole),
    in_style(PELK, "bg_PELK_ground", backdrop(), whole),
    in_style(KAVRA, "bg_KAVRA_ground", backdrop(), whole),
};

}  // namespace
}  // namespace art
