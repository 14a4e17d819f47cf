#pragma once
#include <array>

#include "art/hero/wanderer.h"

// Words that poses are made of.
namespace art {

inline constexpr Face blink = Face::blink, up = Face::up, strain = Face::strain, joy = Face::joy,
                      hurt = Face::hurt;

inline constexpr double kArmSwing = 1.2;

// A step of each foot in four frames: one foot, lifted, passes the other, they are apart, and the
// same with the other foot. `reach` is half a stride.
constexpr std::array<Pose, 4> steps(double reach, double lift, const Pose& body) {
  std::array<Pose, 4> frames{};
  for (int i = 0; i < 4; ++i) {
    double swing = i == 1 ? 1 : i == 3 ? -1 : 0, near = i == 0 ? lift : 0, far = i == 2 ? lift : 0;
    Pose& pose = frames[static_cast<std::size_t>(i)] = body;
    pose.near_foot = pose.near_foot + Point{reach * swing + 1.6 - near * 0.5, -near};
    pose.far_foot = pose.far_foot + Point{-reach * swing - 1.6 - far * 0.5, -far};
    pose.near_hand.x -= swing * kArmSwing;
    pose.far_hand.x += swing * kArmSwing;
    pose.near_hand = pose.near_hand + Point{-reach * swing * 0.7, swing == 0 ? 0 : -1.0};
    pose.far_hand = pose.far_hand + Point{reach * swing * 0.5, swing == 0 ? 0 : -1.0};
    pose.sink += swing == 0 ? -0.5 : 0.6;
    pose.wave *= i % 2 ? 1 : -1;
  }
  return frames;
}

constexpr Pose seen(View view, Pose pose) { return pose.view = view, pose; }
constexpr Pose front(const Pose& pose) { return seen(View::front, pose); }
constexpr Pose back(const Pose& pose) { return seen(View::back, pose); }
constexpr Pose mirrored(Pose pose) { return pose.mirrored = true, pose; }
constexpr Pose rolled(double quarters, Pose pose) { return pose.roll = quarters, pose; }
constexpr Pose pitched(double degrees, Pose pose) { return pose.pitch = degrees, pose; }
constexpr Pose lifting(decltype(Pose::trophy) what, Pose pose) { return pose.trophy = what, pose; }
// The head a little elsewhere, the trunk shorter.
constexpr Pose bowed(Point head, double fold, Pose pose) {
  pose.head = head;
  pose.fold = fold;
  return pose;
}

constexpr Pose swimming(Point hands, double kick, double scarf) {
  return pitched(52, {{kick, -1}, {-kick, 0}, hands, hands + Point{-3, -1}, -2, 0, scarf, 1.4});
}

}  // namespace art
