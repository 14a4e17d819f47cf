#include <functional>
#include <numbers>
#include <string>

#include "art/enemies/parts.h"
#include "art/enemies/walkers/bones.h"
#include "art/picture.h"

// A beetle of which only the bones are left: an empty dome of ribs, and jaws. Its spikes are red.
// Small, and a big one that shows every joint.
namespace art {
namespace {

// Frames in Kavra, as long as its rules wait for them.
constexpr int kPuttingOut = 30, kShaking = 19, kDrawingIn = 12, kFalling = 34;

struct Pose {
  double way = 0;     // of its walk
  double spikes = 0;  // 0 in, 1 out
  bool awake = true;
};

Figure spike(double angle, double x, double y, double root, double length, double width) {
  Figure f;
  return f
      .polygon(kRedShell, {{x - width, y - root}, {x, y - root - length}, {x + width, y - root}},
               0.1)
      .turn(angle, x, y);
}

// --- Small -----------------------------------------------------------------------------------

std::vector<Part> small(const Pose& pose) {
  const double up = pose.spikes > 0 ? -1.2 * pose.spikes : 0.7 * rise(pose.way);
  Figure dome;
  if (pose.spikes > 0)
    for (double angle : {64.0, 16.0, -32.0})
      dome.add(spike(angle, 5.6, 8.6 - up, 3.4, 5.4 * pose.spikes, 2.2));
  dome.ellipse(kDark, 5.8, 8.6 - up, 4.8, 4.4);
  for (double x : {2.0, 5.0, 8.0})  // three ribs, with the dark between them
    dome.limb(kOldBone, x, 12 - up, x, 6.8 - up + std::abs(x - 5) * 0.4, 0.9).soft();
  dome.path(kOldBone, {{2.4, 6.8 - up}, {5.4, 4.6 - up}, {8.4, 6.4 - up}}, 1).soft();

  Figure head, jaw;
  jaw.ellipse(kOldBone, 12, 12.8 - up, 2.2, 1.1);
  head.ellipse(kOldBone, 11.2, 8.8 - up, 3.7, 3.5);
  const double top = std::round(7.4 - up);
  head.dot(kDark, 0, 11, top, 3, 3);
  if (pose.awake) head.dot(kRedShell, 3, 12, top + 1, 1, 1);

  return {{feet(kOldBone, pose.way, 6.6, 6.4, 15, 1.1), {6.6, 14}, {7, 14}, 0, 0.8, 0.2},
          {jaw, {12, 12.8 - up}, {3.6, 13.4}, 0, 1, 0.3},
          {dome, {5.9, 12.6 - up}, {7, 14}, 10, 0.5, 0},
          {head, {11, 13.4 - up}, {11.4, 14.4}, 0, 0.9, 0.7}};
}

// --- Big -------------------------------------------------------------------------------------

std::vector<Part> large(const Pose& pose) {
  const double up = pose.spikes > 0 ? -2.4 * pose.spikes : 1.4 * rise(pose.way);
  Figure dome;
  if (pose.spikes > 0)
    for (double angle : {74.0, 44.0, 14.0, -16.0})
      dome.add(spike(angle, 12, 18 - up, 7.6, 9.8 * pose.spikes, 3));
  dome.ellipse(kDark, 12, 18 - up, 9.4, 8.4);
  for (double side : {-8.6, -4.4, 0.0, 4.4, 8.2})
    dome.curve(kOldBone, {12 + side, 24.4 - up}, {12 + side * 1.25, 13 - up},
               {12 + side * 0.34, 9.6 - up}, 1.1, 0.9);
  for (double x : {6.6, 10.2, 13.8, 17.4})  // its spine, joint by joint
    dome.circle(kOldBone, x, 9.8 - up + std::abs(x - 12) * 0.16, 1.9);
  dome.limb(kOldBone, 3.6, 24.6 - up, 20.4, 24.6 - up, 1.7);

  Figure upper, lower, head;
  upper.curve(kOldBone, {25, 18 - up}, {30.6, 15.4 - up}, {27.2, 6.4 - up}, 2.2, 0.8);
  upper.limb(kOldBone, 28.8, 12.6 - up, 26.4, 11 - up, 0.9, 0.6).soft();
  lower.curve(kOldBone, {25, 25 - up}, {29, 25.6 - up}, {30, 21.6 - up}, 1.5, 0.7);
  head.ellipse(kOldBone, 22, 21.4 - up, 5.8, 5.2);
  for (double x : {23.0, 25.0, 27.0}) head.dot(kDark, 1, x, std::round(24 - up), 1, 2);
  const double top = std::round(18 - up);
  head.dot(kDark, 0, 22, top, 4, 5).dot(kDark, 0, 19, top + 1, 2, 4);
  if (pose.awake) head.dot(kRedShell, 3, 24, top + 2, 2, 2).dot(kRedShell, 3, 20, top + 2, 1, 2);

  Figure legs = feet(kOldBone, pose.way + 0.25, 13, 6, 31, 1.7);
  legs.add(feet(kOldBone, pose.way, 13, 13, 31, 1.9));
  return {{legs, {13, 29}, {13, 29.4}, 0, 0.8, 0.2},
          {upper, {27, 14 - up}, {8, 27}, 76, 1, 0.3},
          {lower, {27, 24 - up}, {25, 28.6}, -30, 1, 0.2},
          {dome, {12, 25 - up}, {13, 29}, 9, 0.52, 0},
          {head, {22, 26.4 - up}, {22, 29}, 0, 0.92, 0.7}};
}

// --- Its pictures ----------------------------------------------------------------------------

using Body = std::vector<Part> (*)(const Pose&);

Drawing walking(Body body) {
  return in_stride([body](double way) { return fallen(body({.way = way}), 0); });
}

// The spikes need room above and beside it.
Drawing spiked(Body body, int margin, std::function<double(int frame)> spikes) {
  return [=](Style, int frame) {
    return fallen(body({.spikes = spikes(frame)}), 0).move(margin, margin);
  };
}
// It ducks and trembles first.
double coming(int frame) {
  constexpr double kDucks = 14;
  return frame < kDucks ? 0.08 * (frame / 2 % 2) : (frame - kDucks + 1) / (kPuttingOut - kDucks);
}
double shaken(int frame) { return 0.9 + 0.1 * std::cos(frame * 2 * std::numbers::pi / kShaking); }
double going(int frame) { return 1 - frame / double(kDrawingIn); }

Drawing heap(Body body) {
  return [body](Style style, int frame) {
    const double way = fall_of(style, frame);
    return fallen(body({.awake = way < 1}), way).move(rattle(style, frame), 0);
  };
}

Figure bit(int piece) {
  Figure f;
  if (piece == 0)
    return f.ellipse(kOldBone, 8, 8, 4, 3.6).dot(kDark, 0, 8, 7, 2, 3).dot(kRedShell, 3, 9, 8);
  if (piece == 1) return f.curve(kOldBone, {3.4, 10.6}, {6, 2.6}, {12.6, 7}, 1.4, 0.8);
  f.limb(kOldBone, 3, 10.4, 13, 10.4, 1.1);
  for (double x : {4.6, 8.0, 11.4}) f.limb(kOldBone, x, 10, x - 0.8, 5.4, 0.8);
  return f;
}
Figure large_bit(int piece) {
  Figure f;
  if (piece == 0) {
    f.ellipse(kOldBone, 15, 16, 8, 7).dot(kDark, 0, 16, 12, 5, 6).dot(kDark, 0, 12, 13, 2, 5);
    for (double x : {15.0, 18.0, 21.0}) f.dot(kDark, 1, x, 20, 1, 2);
    return f.dot(kRedShell, 3, 18, 14, 2, 2);
  }
  if (piece == 1)
    return f.curve(kOldBone, {6, 22}, {12, 5}, {26, 14}, 2.6, 1)
        .limb(kOldBone, 15, 11, 17, 15, 1.1, 0.7)
        .soft();
  f.limb(kOldBone, 5, 21, 27, 21, 1.9);
  for (double x : {8.0, 13.0, 18.0, 23.0})
    f.curve(kOldBone, {x, 20}, {x - 3, 14}, {x - 0.6, 9}, 1.2, 0.9);
  return f;
}
Drawing bits(Figure (*bit)(int)) {
  return [bit](Style, int piece) { return bit(piece); };
}

struct Size {
  std::string name, heap;
  Body body;
  Frame walking;
  int margin;
};
const Size kSmall{"cralk", "crumblebony", small, striding(16, 16, {2, 3, 13, 15}), 4};
const Size kLarge{"cralk_b",
                  "crumblebony_b",
                  large,
                  {.width = 32,
                   .height = 32,
                   .xorigin = 16,
                   .yorigin = 16,
                   .frames = kStride,
                   .kavra_frames = kSmoothStride,
                   .box = {4, 6, 27, 31}},
                  8};

Frame roomy(const Size& size, int frames) {
  const auto [width, height, xorigin, yorigin, walk, smooth, box, exact] = size.walking;
  const int margin = size.margin;
  return {.width = width + 2 * margin,
          .height = height + margin,
          .xorigin = xorigin + margin,
          .yorigin = yorigin + margin,
          .frames = frames,
          .box = {box.left + margin, box.top + margin, box.right + margin, box.bottom + margin}};
}
Frame lying(const Size& size) {
  Frame frame = size.walking;
  frame.frames = 2;
  frame.kavra_frames = kFalling;
  frame.box.top = (frame.box.top + frame.box.bottom) / 2;
  return frame;
}

Entries all_of(const Size& size) {
  const auto& [name, heap_name, body, walk, margin] = size;
  auto in_kavra = [&](const char* part, int frames, double (*spikes)(int)) {
    return in_style(KAVRA, "spr_KAVRA_" + name + part, roomy(size, frames),
                    spiked(body, margin, spikes));
  };
  Entries all = in_all_styles(name, walk, walking(body));
  all += in_styles({ORVO, TESK, PELK}, name + "_spikes", roomy(size, 3),
                   spiked(body, margin, [](int frame) { return frame / 2.0; }));
  all += in_kavra("_putting_out", kPuttingOut, coming);
  all += in_kavra("_spikes", kShaking, shaken);
  all += in_kavra("_drawing_in", kDrawingIn, going);
  return all += in_all_styles(heap_name, lying(size), heap(body));
}

constexpr Frame kBits{.width = 16, .height = 16, .xorigin = 8, .yorigin = 8, .frames = 3};

const Pictures pictures = {
    all_of(kSmall),
    all_of(kLarge),
    placeholder("spr_cralk_res", kSmall.walking, walking(small)),
    placeholder("spr_cralk_b_res", kLarge.walking, walking(large), 16, 16),
    in_all_styles("cralk_bits", kBits, bits(bit)),
    in_style(KAVRA, "spr_KAVRA_cralk_b_bits", centred(32, 3), bits(large_bit)),
};

}  // namespace
}  // namespace art
