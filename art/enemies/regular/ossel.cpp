#include "art/enemies/parts.h"
#include "art/enemies/walkers/bones.h"
#include "art/picture.h"

// What is left of a herring: head, backbone and tail, on two long thin legs.
namespace art {
namespace {

constexpr double kGround = 23;
constexpr int kFalling = 38, kRising = 40;  // frames in Kavra

// Its backbone with the bones above and below, and its tail.
Figure ribs(double x, double y) {
  Figure f;
  f.limb(kOldBone, x - 4, y, x + 4, y, 0.9)
      .polygon(kOldBone, {{x - 3.4, y}, {x - 6.4, y - 3.6}, {x - 5.4, y}, {x - 6.4, y + 3.6}}, 0.4)
      .soft();
  for (int i = 0; i < 2; ++i)
    for (double side : {-1.0, 1.0})
      f.limb(kOldBone, x + 1.2 - 2.8 * i, y, x + 0.2 - 2.8 * i, y + side * (4 - i), 0.8, 0.5)
          .soft();
  return f;
}

// With an open mouth, and an eye that glows while somebody is at home.
Figure skull(double x, double y, bool awake = true) {
  Figure f;
  f.polygon(kOldBone,
            {{x - 2.4, y - 2.6},
             {x + 0.4, y - 3.6},
             {x + 4.6, y - 0.2},
             {x + 1.8, y + 0.8},
             {x + 3.6, y + 2.8},
             {x, y + 3.4},
             {x - 2.4, y + 2.4}},
            0.5);
  const double top = std::round(y - 2), left = std::round(x - 1);
  f.dot(kDark, 0, left, top, 3, 3);
  return awake ? f.dot(kRedShell, 3, left + 1, top + 1, 1, 1) : f;
}

Figure leg(double way, bool near) {
  const Foot step = foot(way + (near ? 0 : 0.5));
  const double hip = near ? 8.4 : 6, toe = hip + step.reach * 2.2;
  const double y = kGround - 1 - step.lift * 1.6;
  Figure f;
  return f.path(kOldBone, {{hip, 11.4}, {0.5 * (hip + toe) - 0.8, 17}, {toe, y}}, 0.7)
      .limb(kOldBone, toe, y, toe + 1.8, y, 0.8)
      .soft();
}

std::vector<Part> parts(double way, bool awake = true) {
  const double up = 0.8 * rise(way);
  return {{leg(way, false), {5, 20}, {5, 21}, -70, 0.9, 0.4},
          {leg(way, true), {8.4, 20}, {10.6, 21}, 80, 0.9, 0.2},
          {ribs(7.4, 8.6 - up), {7.4, 11.6 - up}, {8.4, 21.6}, 8, 0.7, 0},
          {skull(10.4, 8.2 - up, awake), {10.4, 11 - up}, {9.2, 21.8}, 0, 1, 0.6}};
}

Figure walking(double way) { return fallen(parts(way), 0); }

Figure heap(Style style, int frame) {
  const double way = fall_of(style, frame);
  return fallen(parts(0, way < 1), way).move(rattle(style, frame), 0);
}
// Kavra: it trembles, and the bones find each other.
Figure rising(Style, int frame) {
  constexpr int kTrembles = 14, kWhole = 36;
  const double way = 1 - std::clamp((frame - kTrembles) / double(kWhole - kTrembles), 0.0, 1.0);
  return fallen(parts(0), way).move(frame < kTrembles ? (frame / 2 % 2 ? 0.5 : -0.5) : 0, 0);
}

// Pelk: a bone of its own, lifted and thrown.
Figure throwing(Style, int thrown) {
  Figure f;
  if (thrown)
    f.limb(kOldBone, 7, 13.4, 11, 14.6, 0.9).limb(kOldBone, 11, 14.6, 14, 12, 0.9).soft();
  else
    f.limb(kOldBone, 6, 13, 3, 7.4, 0.9);
  Figure body = walking(0).move(thrown ? 0.4 : -0.6, 0);
  body.add(f);
  if (thrown) return body;
  body.limb(kOldBone, 1.8, 6.4, 5.6, 3, 0.9);
  for (Point knob : {Point{1.8, 5.6}, {2.4, 7}, {5, 2.4}, {6.2, 3.6}})
    body.circle(kOldBone, knob.x, knob.y, 1).soft();
  return body;
}

Figure bit(Style, int piece) {
  if (piece == 0) return skull(7.4, 8);
  if (piece == 1) return ribs(8, 8);
  Figure f;
  f.limb(kOldBone, 4.4, 10, 11.6, 6, 1);
  for (Point knob : {Point{3.6, 9.4}, {4.8, 11.2}, {11, 4.8}, {12.4, 6.6}})
    f.circle(kOldBone, knob.x, knob.y, 1.3).soft();
  return f;
}

constexpr Frame kWalker = striding(16, 24, {3, 9, 12, 23});
constexpr Frame lying(int frames, int kavra_frames) {
  return {.width = 16,
          .height = 24,
          .xorigin = 8,
          .yorigin = 8,
          .frames = frames,
          .kavra_frames = kavra_frames,
          .box = {2, 15, 13, 23}};
}
constexpr Frame kThrowing{
    .width = 16, .height = 24, .xorigin = 8, .yorigin = 8, .frames = 2, .box = kWalker.box};
constexpr Frame kBits{.width = 16, .height = 16, .xorigin = 8, .yorigin = 8, .frames = 3};

const Pictures pictures = {
    with_placeholder("ossel", kWalker, in_stride(walking)),
    in_style(PELK, "spr_ossel_throw", kThrowing, throwing),
    in_all_styles("ossel_bits", kBits, bit),
    in_all_styles("crumblebones", lying(2, kFalling), heap),
    in_style(KAVRA, "spr_KAVRA_crumblebones_rise", lying(kRising, kRising), rising),
};

}  // namespace
}  // namespace art
