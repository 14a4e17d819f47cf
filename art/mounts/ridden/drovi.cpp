#include "art/mounts/ridden/drovi.h"

#include <cmath>

#include "art/picture.h"

// The companion: an anteater out of the sewing box, with a clothes brush for a tail; on the button
// on its back one sits. Its walk has as many frames as its rider's.
namespace art {
namespace {

constexpr Material kBlanket{{0x1c2a6a, 0x2f48ac, 0x4f78e4, 0x8ab0fa, 0xd4e6ff}};

constexpr int kWidth = 44, kHeight = 32, kMiddle = 20, kGround = 31;
constexpr Box kBody = {8, 14, 33, 31};  // one jumps onto his back

enum Mouth { shut, open, full, glad, crying };

struct Pose {
  double near_fore = 0, near_hind = 0, far_fore = 0, far_hind = 0;  // feet, forward
  double lift = 0;                                                  // of the feet off the ground
  double sink = 0;                                                  // of the body
  double reach = 0;                                                 // of the head, forward and down
  Mouth mouth = shut;
};

Figure leg(const Material& skin, double x, double hip, double step, double lift) {
  double foot = kGround - 1.7 - lift;
  Figure f;
  f.limb(skin, x, hip, x + step, foot, 2.5, 1.9);
  return f.limb(kGold, x + step + 1.2, foot + 0.8, x + step + 1.8, foot + 0.8, 0.8).soft();
}

// A wooden back, and bristles that stand off from it.
Figure brush(double x, double y) {
  constexpr int kTufts = 5;
  Figure f;
  for (int i = 0; i < kTufts; ++i) {
    const double way = i / (kTufts - 1.0), fx = x - 2.8 * std::sqrt(way), fy = y - 2 - 8.6 * way;
    f.limb(kWhite, fx, fy, fx - 4.2, fy + 1.6 - 3 * way, 1.5, 1.1);
  }
  return f.curve(kBlanket, {x + 1, y}, {x - 2.6, y - 4}, {x - 2.4, y - 11}, 1.7, 1.5);
}

// Its snout is as long as its head, and narrow.
Figure head(const Material& skin, double x, double y, Mouth mouth) {
  Figure f;
  f.circle(skin, x - 3.6, y - 3.2, 2.1).circle(kRoseCloth, x - 3.6, y - 3.2, 0.9).bare();
  if (mouth == open) f.limb(skin, x, y + 3, x + 4.6, y + 5, 1.5, 0.9);
  if (mouth == crying)
    f.limb(kRoseCloth, x + 1, y + 2.6, x + 4, y + 4, 1.2)
        .limb(skin, x, y + 3.6, x + 4.4, y + 6.2, 1.3, 0.9);
  f.circle(skin, x - 1, y, 3.7).limb(skin, x, y + 0.6, x + 7.6, y + 2, 2.8, 1).soft();
  if (mouth == full) f.circle(skin, x + 2, y + 2.4, 3.8).soft();
  f.dot(kDark, 0, x + 7, y + 1, 2, 1);
  if (mouth == glad)  // he has shut his eyes and grins
    return f.dot(kDark, 0, x - 0.5, y - 1)
        .dot(kDark, 0, x + 0.5, y - 2, 2)
        .dot(kDark, 0, x + 2.5, y - 1)
        .dot(kDark, 0, x + 1, y + 2)
        .dot(kDark, 0, x + 2, y + 3, 3);
  if (mouth == crying)  // with eyes wide open
    return f.dot(kWhite, 4, x - 1.5, y - 4, 4, 4).dot(kDark, 0, x + 0.5, y - 2, 1, 1);
  return f.dot(kWhite, 4, x - 0.5, y - 3, 3, 3).dot(kDark, 0, x + 1.5, y - 2, 1, 2);
}

Figure drovi(const Material& skin, const Pose& pose, bool ridden) {
  const double y = 22.4 + pose.sink, hip = y + 2;
  Figure f;
  f.add(leg(skin, 27, hip, pose.far_fore, pose.lift))
      .add(leg(skin, 15, hip, pose.far_hind, pose.lift));
  f.add(brush(10, y - 0.4));
  f.limb(skin, 26, y - 1, 31 + pose.reach * 0.6, y - 8 + pose.reach * 0.7, 4.4, 3.2).soft();
  f.ellipse(skin, 19.5, y, 10.6, 5.4).soft();
  for (double x : {26.4, 28.6})  // a dark band across its shoulder
    f.limb(skin, x, y - 4, x - 4, y + 3.4, 0.9).bare().tone(0.05);
  f.add(leg(skin, 24, hip, pose.near_fore, pose.lift))
      .add(leg(skin, 12.5, hip, pose.near_hind, pose.lift));
  if (ridden) {  // one sits on a button
    f.limb(kBlanket, 17, y - 5, 24, y - 5, 1.7).bulge(1);
    f.dot(kDark, 0, 19, y - 6, 1, 1).dot(kDark, 0, 21, y - 6, 1, 1);
  }
  return f.add(
      head(skin, std::round(33 + pose.reach), std::round(y - 10 + pose.reach * 0.8), pose.mouth));
}

Pose walking(int frame, double reach = 2.6) {
  constexpr double kSwing[] = {0, 1, 0, -1};
  double swing = kSwing[frame % 4] * reach;
  return {.near_fore = swing,
          .near_hind = -swing,
          .far_fore = -swing,
          .far_hind = swing,
          .sink = frame % 2 ? 1.0 : 0.0};
}
Pose jumping(int falling) {
  return falling ? Pose{.near_fore = 3, .near_hind = 1, .far_fore = 4, .far_hind = 2, .lift = 1.6}
                 : Pose{.near_fore = -2,
                        .near_hind = -4,
                        .far_fore = -1,
                        .far_hind = -3,
                        .lift = 1,
                        .sink = -0.6};
}
Pose waiting(int frame) {
  return {.near_fore = 2,
          .near_hind = 1,
          .far_fore = 2.4,
          .far_hind = 1,
          .sink = 4,
          .reach = frame == 1 ? 1.0 : 0.0};
}
// About to snap, snapping, and glad of what he has swallowed.
constexpr Mouth kSnapping[] = {shut, open, glad};
Pose licking(int frame) {
  return {.near_fore = 1, .far_fore = 1, .sink = 3, .reach = 2, .mouth = kSnapping[frame]};
}
Pose licking_in_air(int frame) {
  Pose pose = jumping(frame == 2);
  pose.mouth = frame == 0 ? glad : open;
  return pose;
}

struct Pictured {
  const char* name;
  int frames;
  Pose (*pose)(int);
  Mouth mouth = shut;
  bool ridden = true;
};
constexpr Pictured kAll[] = {
    {"", 4, [](int i) { return walking(i); }},
    {"_jump", 2, jumping},
    {"_wait", 3, waiting},
    {"_fm", 4, [](int i) { return walking(i); }, full},
    {"_fm_jump", 2, jumping, full},
    {"_fm_wait", 3, waiting, full},
    {"_lick", 3, licking},
    {"_swallow", 3, licking_in_air},
    {"_runaway", 4, [](int i) { return walking(i, 4); }, crying},
};

Entries all(const std::string& ending, const Material& skin) {
  Entries made;
  for (const Pictured& one : kAll)
    made.push_back({std::string("spr_drovi") + one.name + ending,
                    {.width = kWidth,
                     .height = kHeight,
                     .xorigin = kMiddle,
                     .yorigin = 16,
                     .frames = one.frames,
                     .box = kBody},
                    [&one, &skin](Style, int i) {
                      Pose pose = one.pose(i);
                      if (one.mouth != shut) pose.mouth = one.mouth;
                      return drovi(skin, pose, one.ridden);
                    },
                    PELK});
  return made;
}

// It comes out of its box and grows, while the sides fall away from it.
constexpr int kHatching = 6;
Drawing hatching(const Material& skin) {
  return [&skin](Style, int frame) {
    const double grown = (frame + 1.0) / kHatching, size = 0.4 + 0.6 * grown;
    Figure f = drovi(skin, Pose{}, false).scale(size, size, kMiddle, kGround);
    for (double side : {-1.0, 1.0}) {
      const double x = kMiddle + side * (4 + 9 * grown);
      f.box(kTealCloth, x - 3, 25, 6, 5).bulge(1);
    }
    return f;
  };
}
// Its tip, and what follows it.
Figure tongue(Style, int frame) {
  Figure f;
  f.limb(kRoseCloth, -3, 4, frame == 0 ? 3 : 12, 4, 1.4);
  if (frame == 0) f.circle(kRoseCloth, 4, 4, 2.6).soft();
  return f.runs_on();
}

constexpr Frame kHatch = {
    .width = kWidth, .height = kHeight, .xorigin = kMiddle, .frames = kHatching, .box = kBody};

const Pictures pictures = {
    all("", kHoney),
    all("_red", kRed),
    in_style(PELK, "spr_hatch", kHatch, hatching(kHoney)),
    in_style(PELK, "spr_hatch_red", kHatch, hatching(kRed)),
    in_style(PELK, "spr_tongue", {.width = 8, .height = 8, .yorigin = 4, .frames = 2}, tongue),
};

}  // namespace
}  // namespace art
