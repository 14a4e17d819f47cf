#include <cmath>
#include <numbers>
#include <vector>

#include "art/enemies/parts.h"
#include "art/picture.h"

// A purse that bites. It gapes upwards, and long needles stand in it, so nobody lands on it; behind
// it trails the string on which it hung.
namespace art {
namespace {

constexpr int kSnap = 4;
constexpr Material kBrass{{0x54280c, 0x985c18, 0xd89c30, 0xf8d468, 0xfff8c0}};
constexpr Material kThroat{{0x2c0818, 0x5c1024, 0x9c1c30, 0xc83040, 0xf05858}};
constexpr Material kMoonBrass{{0x14284c, 0x28548c, 0x4c90c4, 0x90ccec, 0xe4faff}};
constexpr Material kPin{{0x485478, 0x8c98b8, 0xd0d8e8, 0xf4f8ff, 0xffffff}};
constexpr Material kVelvet{{0x340c3c, 0x641c5c, 0xa03484, 0xdc6cac, 0xffc4dc}};

// Its dark mouth takes half of it. The needles in it are of all lengths and lean every way: a row
// of equal ones would be a crown.
Figure purse(const Material& brass, bool shut) {
  struct Needle {
    double foot, tip, height;
  };
  constexpr Needle kNeedles[] = {{4, 2, 3.4}, {6.6, 6, 1}, {9.6, 11, 2.6}, {12, 14.4, 1.4}};
  const double lip = shut ? 7.4 : 9;
  Figure f;
  f.polygon(kVelvet,
            {{2.4, 6.4}, {13.6, 6.4}, {14.2, 11.6}, {11.6, 14.2}, {4.4, 14.2}, {1.8, 11.6}}, 0.5);
  f.ellipse(kThroat, 8, lip - (shut ? 0.6 : 1.8), 5.4, shut ? 0.9 : 2.2).tone(0);
  for (const Needle& one : kNeedles)
    f.polygon(kPin,
              {{one.foot - 0.9, lip - 0.6},
               {one.tip, one.height + (shut ? 1 : 0)},
               {one.foot + 0.9, lip - 0.6}},
              0.1)
        .tone(1);
  f.curve(kVelvet, {2.4, 7}, {8, lip + 1.6}, {13.6, 7}, 0.8);
  return f.circle(brass, 2.6, 7, 1.1).circle(brass, 13.4, 7, 1.1);
}
Figure small(const Material& brass, int frame) {
  return purse(brass, frame % 2).add(face(6, 10, {"##..##", "yy##yy", "yy..yy"}));
}
// The big one is embroidered.
Figure great(const Material& brass, int frame) {
  Figure f = purse(brass, frame % 2).scale(2, 2, 0, 0);
  for (double x : {7.0, 25.0})
    f.curve(kRoseCloth, {x, 20}, {x + (x < 16 ? -2.0 : 2.0), 24}, {x, 27}, 0.6).bare().tone(0.8);
  return f.add(face(10, 20,
                    {"###......###", "#####..#####", "yyy######yyy", "yyyy#..#yyyy", "yyyy....yyyy",
                     ".yy......yy."}));
}

Drawing snapping(const Material& brass, Figure (*drawing)(const Material&, int)) {
  return [&brass, drawing](Style, int frame) { return drawing(brass, frame); };
}

// The moon changes it in the two oldest styles only.
Drawing in_moonlight(Figure (*drawing)(const Material&, int)) {
  return [drawing](Style style, int frame) {
    return drawing(style == ORVO || style == TESK ? kMoonBrass : kBrass, frame);
  };
}

// Slack, as thread is that was wound up. By day and in the dark; its pieces join.
Drawing string(double size) {
  return [size](Style, int dark) {
    constexpr double kThick = 0.55, kCurl = 1.5;
    constexpr int kJoints = 16;
    std::vector<Point> curl;  // one wave long
    for (int i = -2; i <= kJoints + 2; ++i) {
      const double way = i / double(kJoints);
      curl.push_back({10 * size * way, size * (5 + kCurl * std::sin(2 * std::numbers::pi * way))});
    }
    Figure f;
    return f.path(dark ? kMoonBrass : kBone, curl, kThick).tone(0.85).runs_on().as_drawn();
  };
}
constexpr Frame link(int size) {
  return {.width = 10 * size,
          .height = 10 * size,
          .xorigin = 5 * size,
          .yorigin = 5 * size,
          .frames = 2};
}

constexpr Frame kGreatPurse{.width = 32,
                            .height = 32,
                            .xorigin = 16,
                            .yorigin = 16,
                            .frames = kSnap,
                            .box = {4, 5, 27, 31}};
constexpr Frame kPurse{
    .width = 16, .height = 16, .xorigin = 8, .yorigin = 8, .frames = kSnap, .box = {2, 3, 13, 15}};

const Pictures pictures = {
    with_placeholder("chainvrask", kPurse, snapping(kBrass, small), 8, 8),
    in_styles({ORVO, TESK}, "chainvrask_night", kPurse, in_moonlight(small)),
    placeholder("spr_chainvrask_night_res", kPurse, in_moonlight(small), 8, 8),
    with_placeholder("chainvrask_b", kGreatPurse, snapping(kBrass, great), 16, 16),
    in_styles({ORVO, TESK}, "chainvrask_night_b", kGreatPurse, in_moonlight(great)),
    placeholder("spr_chainvrask_night_b_res", kGreatPurse, in_moonlight(great), 16, 16),
    in_all_styles("vrask_chain", link(1), string(1)),
    in_all_styles("vrask_chain_b", link(2), string(2)),
};

}  // namespace
}  // namespace art
