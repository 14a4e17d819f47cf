#include <functional>
#include <numbers>
#include <string>

#include "art/enemies/parts.h"
#include "art/enemies/walkers/bones.h"
#include "art/picture.h"

// What is left of a flatfish: it creeps along on its own bones, and its back is smooth, until red
// spikes come out of it. Small, and a big one that shows every joint.
namespace art {
namespace {

// Frames in Kavra, as long as its rules wait for them.
constexpr int kPuttingOut = 30, kShaking = 19, kDrawingIn = 12, kFalling = 34;

struct Pose {
  double way = 0;     // of its walk
  double spikes = 0;  // 0 in, 1 out
  bool awake = true;
};

// In a cell; the big one has twice its size, and more bones.
std::vector<Part> fish(const Pose& pose, bool big) {
  const double size = big ? 2 : 1;
  const double up = pose.spikes > 0 ? -1.2 * pose.spikes : 0.7 * rise(pose.way);
  constexpr int kBones = 3;
  // Along its back, 0 at the tail.
  auto back = [up](double way) {
    return Point{3 + 7 * way, 8.4 - 3.6 * std::sin(way * 0.8 * std::numbers::pi) - up};
  };

  Figure legs, spine, head;
  legs.polygon(kDark, {back(0.1), back(0.4), back(0.8), {9.6, 12.4 - up}, {3.4, 12.4 - up}}, 0.3)
      .tone(0.1);
  for (int i = 0; i < kBones; ++i) {
    const double way = 0.16 + 0.3 * i;
    const Foot step = foot(pose.way + 0.5 * i);
    const Point top = back(way);
    legs.curve(kOldBone, top, {top.x + 0.8, 11},
               {top.x - 0.4 + 0.9 * step.reach, 14.3 - 0.9 * step.lift}, big ? 0.45 : 0.55, 0.5);
  }
  for (int i = 0; pose.spikes > 0 && i < kBones; ++i) {
    const double way = 0.1 + 0.35 * i, lean = 5 * (way - 0.5);
    const Point root = back(way);
    spine.polygon(kRedShell,
                  {{root.x - 1.8, root.y + 0.6},
                   {root.x + lean * pose.spikes, root.y - 6.4 * pose.spikes},
                   {root.x + 1.8, root.y + 0.6}},
                  0.1);
  }
  spine.polygon(kOldBone, {{3.4, 8.6 - up}, {1.5, 4.6 - up}, {2, 8.6 - up}, {1.5, 12 - up}}, 0.3);
  spine.path(kOldBone, {back(0), back(0.25), back(0.5), back(0.75), back(1)}, 0.9).soft();
  for (double way : {0.1, 0.3, 0.5, 0.7})
    if (big) spine.circle(kOldBone, back(way).x, back(way).y, 1);
  head.polygon(kOldBone,
               {{8.6, 7.2 - up},
                {11, 6 - up},
                {14.3, 9.4 - up},
                {12.6, 10.4 - up},
                {14, 12.6 - up},
                {10.8, 13 - up},
                {8.6, 12 - up}},
               0.4);
  legs.scale(size, size, 0, 0);
  spine.scale(size, size, 0, 0);
  head.scale(size, size, 0, 0);
  const double left = std::round(10 * size), top = std::round((7.6 - up) * size);
  if (big) {
    for (double x : {23.0, 25.0, 27.0}) head.dot(kDark, 1, x, std::round(22 - 2 * up), 1, 2);
    head.dot(kDark, 0, left, top, 5, 5);
  } else {
    head.dot(kDark, 0, left, top, 3, 3);
  }
  if (pose.awake) head.dot(kRedShell, 3, left + size, top + size, size, size);

  auto at = [size](double x, double y) { return Point{x * size, y * size}; };
  return {{legs, at(6.6, 14), at(7, 14), 0, 0.5, 0.2},
          {spine, at(6, 9 - up), at(7, 13.4), 6, 0.6, 0},
          {head, at(11, 13 - up), at(11.4, 14.4), 0, 0.9, 0.7}};
}
std::vector<Part> small(const Pose& pose) { return fish(pose, false); }
std::vector<Part> large(const Pose& pose) { return fish(pose, true); }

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
