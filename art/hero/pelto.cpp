#include <cmath>
#include <numbers>

#include "art/hero/wanderer.h"

// Pelto's first poses, small and big.
namespace art {
namespace {

constexpr int kWalkFrames = 4, kSmoothWalkFrames = 8;  // Kavra's walk runs at twice the frames
constexpr double kFeetApart = 1.9;                     // at ease; a stride starts from the middle

Frame frame(int frames = 1, int kavra_frames = 0) {
  return {.width = kHeroWidth,
          .height = kHeroHeight,
          .xorigin = kHeroWidth / 2,
          .frames = frames,
          .kavra_frames = kavra_frames};
}

Pose idle(Style, int) { return {.flutter = 0.4}; }

// One step of each foot; `way` runs from 0 to 1.
Pose stride(double way, double reach) {
  double swing = std::cos(way * 2 * std::numbers::pi), lift = std::sin(way * 2 * std::numbers::pi);
  return {.near_foot = {reach * swing + kFeetApart, -std::max(0.0, -lift) * 2},
          .far_foot = {-reach * swing - kFeetApart, -std::max(0.0, lift) * 2},
          .near_hand = {-reach * swing * 0.7, -std::abs(swing) * 0.8},
          .far_hand = {reach * swing * 0.5, -std::abs(swing) * 0.8},
          .sink = std::abs(swing) * 0.7 - 0.3,
          .lean = 3,
          .stream = 0.55,
          .flutter = lift * 1.2};
}

Pose walk(Style style, int frame) {
  return stride(frame / double(style == KAVRA ? kSmoothWalkFrames : kWalkFrames), 3.6);
}

Pose jump(Style, int) {
  return {.near_foot = {-2, -0.4},
          .far_foot = {2.2, -2.2},
          .near_hand = {-2.4, -1.6},
          .far_hand = {3.4, -5.4},
          .head = {0.4, -0.4},
          .sink = -1.4,
          .stream = 0.3,
          .flutter = -1.6};
}

using Posing = Pose (*)(Style, int);
Entries both_sizes(const std::string& pose, Frame frame, Posing posing) {
  Entries all = in_all_styles("pelto_small_" + pose, frame, [=](Style style, int i) {
    return small_wanderer(kPelto, posing(style, i));
  });
  Entries big = in_all_styles("pelto_big_" + pose, frame, [=](Style style, int i) {
    return big_wanderer(kPelto, posing(style, i));
  });
  all.insert(all.end(), big.begin(), big.end());
  return all;
}

const Pictures pictures = {
    both_sizes("idle", frame(), idle),
    both_sizes("walk", frame(kWalkFrames, kSmoothWalkFrames), walk),
    both_sizes("jump", frame(), jump),
};

}  // namespace
}  // namespace art
