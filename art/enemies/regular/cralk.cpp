#include <algorithm>
#include <functional>
#include <numbers>
#include <string>
#include <utility>

#include "art/enemies/parts.h"
#include "art/enemies/walkers/shards.h"
#include "art/picture.h"

// A cracked teapot that creeps about, mended with staples. Its lid is round and bare, until
// spikes come out of it. Small, and a big one.
namespace art {
namespace {

// Frames in Kavra, as long as its rules wait for them.
constexpr int kPuttingOut = 30, kShaking = 19, kDrawingIn = 12, kFalling = 34;

struct Pose {
  double way = 0;     // of its walk
  double spikes = 0;  // 0 in, 1 out
  bool awake = true;
};

// In a cell; the big one has twice its size, and frowns.
enum Piece { LEGS, POINTS, SPOUT, BACK, BASE, FRONT, LID, HANDLE };
std::vector<Part> pot(const Pose& pose, bool big) {
  constexpr double kMiddle = 7.4;
  const double size = big ? 2 : 1;
  const double up = pose.spikes > 0 ? -1.2 * pose.spikes : 0.7 * rise(pose.way);

  Figure legs, points, lid, handle, spout;
  for (int i = 0; i < 3; ++i) {
    const Foot step = foot(pose.way + 0.5 * i);
    const double x = 4.6 + 2.8 * i;
    legs.limb(kCobalt, x, 12, x + 0.9 * step.reach, 14 - 0.9 * step.lift, 0.9);
  }
  for (double side : {-1.0, 1.0, 0.0}) {
    const double x = kMiddle + 3 * side, high = 7.4 - std::abs(side);
    if (pose.spikes > 0)
      points.polygon(
          kIron,
          {{x - 2.3, 7.4}, {x + 3.4 * side * pose.spikes, 5 - high * pose.spikes}, {x + 2.3, 7.4}},
          0.1);
  }
  // Round and bare, until they push through it.
  if (pose.spikes == 0) lid.circle(kCobalt, kMiddle, 2.6, 0.9);
  lid.ellipse(kPorcelain, kMiddle, 4.9, 3.7, 2.3).bulge(2);
  lid.limb(kCobalt, 4.3, 5.8, 10.5, 5.8, 0.6).soft();
  handle.path(kCobalt, {{4, 6.6}, {1.8, 6}, {1.6, 9}, {3.4, 11.2}}, 0.7);
  spout.path(kPorcelain, {{10.6, 10.4}, {12.4, 9.4}, {13.4, 7.6}}, 1.2, 0.7);

  // Its belly has a crack from the lid down.
  const Point a{6, 5.6}, b{4.6, 7.4}, c{6.6, 9.2}, d{4.6, 11}, e{6.4, 13.4};
  auto piece = [big](std::vector<Point> corners, std::vector<Point> crack) {
    return shard(std::move(corners), kMiddle, 4.6)
        .path(kDark, std::move(crack), big ? 0.5 : 0.6)
        .bare()
        .tone(0);
  };
  Figure back = piece({a, b, c, d, e, {3.4, 11.4}, {3, 8}, {4.6, 5.6}}, {a, b, c, d, e});
  Figure front = piece({a, b, c, {8, 11.6}, {11.8, 10}, {11.8, 8}, {10, 5.6}}, {a, b, c});
  Figure base = piece({c, d, e, {9.4, 13.4}, {11.4, 11.4}, {11.8, 10}, {8, 11.6}}, {c, d, e});

  for (Figure* part : {&points, &lid, &handle, &spout, &back, &front, &base}) part->move(0, -up);
  for (Figure* part : {&legs, &points, &lid, &handle, &spout, &back, &front, &base})
    part->scale(size, size, 0, 0);
  const double top = std::round((8 - up) * size);
  if (pose.awake && big)
    front.dots(kDark, "#", 14, top,
               {"##......##", "####..####", "####..####", "####..####", ".##....##."});
  else if (pose.awake)
    front.dot(kDark, 0, 8, top, 1, 3).dot(kDark, 0, 10, top, 1, 3);

  front.add(staple(5 * size, std::round((7 - up) * size)));
  if (big) base.add(staple(5 * size, std::round((11 - up) * size)));

  std::vector<Part> all = {
      {legs, {8, 14}, {8, 14.2}, 0, 0.3, 0.2},       {points, {8, 9}, {8, 13}, 0, 0.5, 0},
      {spout, {12.4, 8}, {8, 11}, -100, 0.6, 0.1},   {back, {4.4, 10}, {8, 12}, 80, 0.6, 0.1},
      {base, {8, 12}, {8, 13}, 0, 0.5, 0},           {front, {8, 8}, {11.8, 11.6}, 120, 0.75, 0.5},
      {lid, {kMiddle, 6}, {4, 12.4}, 50, 0.75, 0.1}, {handle, {2, 9}, {8, 12}, -60, 0.8, 0.1}};
  for (Part& part : all)
    for (Point* at : {&part.joint, &part.lies}) *at = {at->x * size, at->y * size};
  return all;
}
std::vector<Part> small(const Pose& pose) { return pot(pose, false); }
std::vector<Part> large(const Pose& pose) { return pot(pose, true); }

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

// Each in the middle of its frame.
Drawing bits(Body body, double middle) {
  return [=](Style, int bit) {
    constexpr Piece kPieces[] = {FRONT, LID, HANDLE};
    const Part part = body({.awake = false})[kPieces[bit]];
    return Figure(part.figure).move(middle - part.joint.x, middle - part.joint.y);
  };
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
                   spiked(body, margin, [](int frame) { return std::max(0.3, frame / 2.0); }));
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
    in_all_styles("cralk_bits", kBits, bits(small, 8)),
    in_style(KAVRA, "spr_KAVRA_cralk_b_bits", centred(32, 3), bits(large, 16)),
};

}  // namespace
}  // namespace art
