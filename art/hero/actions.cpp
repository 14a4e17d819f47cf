#include "art/hero/actions.h"

#include <array>

namespace art {
namespace {

// A step of each foot in four frames: one foot passes the other, they are apart, and the same
// with the other foot. `reach` is half a stride.
constexpr std::array<Pose, 4> steps(double reach, double lift, const Pose& body) {
  std::array<Pose, 4> frames{};
  for (std::size_t i = 0; i < 4; ++i) {
    double swing = i == 1 ? 1 : i == 3 ? -1 : 0, near = i == 2 ? lift : 0, far = i == 0 ? lift : 0;
    Pose pose = body;
    pose.near_foot = pose.near_foot + Point{reach * swing + 1.6 - near * 0.5, -near};
    pose.far_foot = pose.far_foot + Point{-reach * swing - 1.6 - far * 0.5, -far};
    pose.near_hand = pose.near_hand + Point{-reach * swing * 0.7, swing == 0 ? 0 : -1.0};
    pose.far_hand = pose.far_hand + Point{reach * swing * 0.5, swing == 0 ? 0 : -1.0};
    pose.sink += swing == 0 ? -0.5 : 0.6;
    pose.wave *= i % 2 ? 1 : -1;
    frames[i] = pose;
  }
  return frames;
}

constexpr Pose kCarrying = {.near_hand = {7, -2.4}, .far_hand = {3.4, -3}};

}  // namespace

constexpr Pose kIdleFrames[] = {{}, {.face = Face::blink}};
const Action kIdle{"idle", kIdleFrames};
constexpr auto kWalkFrames = steps(3.2, 1.8, {.lean = 4, .scarf = 55, .wave = 1});
const Action kWalk{"walk", kWalkFrames};
constexpr auto kRunFrames = steps(
    5, 4, {.near_hand = {-4, -3}, .far_hand = {-8, -2.4}, .lean = 22, .scarf = 92, .wave = 1.6});
const Action kRun{"run", kRunFrames};
constexpr Pose kJumpFrames[] = {{.near_foot = {-3, 0},
                                 .far_foot = {1.6, -3.4},
                                 .near_hand = {-3, -1.6},
                                 .far_hand = {2.6, -6},
                                 .head = {0, -0.6},
                                 .sink = -1.6,
                                 .lean = 6,
                                 .scarf = 20,
                                 .wave = 1.4,
                                 .face = Face::up}};
const Action kJump{"jump", kJumpFrames};
constexpr Pose kDropFrames[] = {{.near_foot = {-1.4, -2.4},
                                 .far_foot = {2, -1},
                                 .near_hand = {-3.4, -6},
                                 .far_hand = {3, -6},
                                 .sink = -1.4,
                                 .scarf = 150,
                                 .wave = 1}};
const Action kDrop{"drop", kDropFrames};
constexpr Pose kRunJumpFrames[] = {{.near_foot = {-6, -1.4},
                                    .far_foot = {4.4, -2.6},
                                    .near_hand = {-6, -4},
                                    .far_hand = {4, -5},
                                    .sink = -1.6,
                                    .lean = 24,
                                    .scarf = 95,
                                    .wave = 1.6}};
const Action kRunJump{"runjump", kRunJumpFrames};
constexpr Pose kSkidFrames[] = {{.near_foot = {-4, 0},
                                 .far_foot = {-1, 0},
                                 .near_hand = {-5, -4},
                                 .far_hand = {3, -4},
                                 .head = {-1, 0.6},
                                 .sink = 1.4,
                                 .lean = 16,
                                 .scarf = -35,
                                 .wave = 1,
                                 .face = Face::strain}};
const Action kSkid{"skid", kSkidFrames};
constexpr Pose kDuckFrames[] = {{.near_foot = {-1.4, 0},
                                 .far_foot = {2.4, 0},
                                 .near_hand = {1, -0.6},
                                 .far_hand = {1, 0},
                                 .head = {0.6, 1.4},
                                 .sink = 3,
                                 .fold = 5.4,
                                 .lean = 12,
                                 .scarf = 40,
                                 .wave = 1}};
const Action kDuck{"duck", kDuckFrames};
constexpr Pose kUpFrames[] = {
    {.near_hand = {-1, 0}, .head = {-1.4, 0.6}, .lean = -6, .face = Face::up}};
const Action kUp{"up", kUpFrames};
constexpr Pose kKickFrames[] = {{.near_foot = {7, -4},
                                 .far_foot = {-2.4, 0},
                                 .near_hand = {-4, -3},
                                 .far_hand = {-3, -4},
                                 .head = {-0.6, 0},
                                 .lean = -16,
                                 .scarf = 70,
                                 .wave = 1.4,
                                 .face = Face::strain}};
const Action kKick{"kick", kKickFrames};
constexpr Pose kWarpFrames[] = {
    {.near_hand = {-2, -3}, .far_hand = {2, -3}, .scarf = 70},
    {.near_hand = {-2, -3}, .far_hand = {2, -3}, .scarf = 60, .view = View::front},
    {.near_hand = {-2, -3}, .far_hand = {2, -3}, .scarf = 70, .mirrored = true},
    {.near_hand = {-2, -3}, .far_hand = {2, -3}, .scarf = 50, .view = View::back}};
const Action kWarp{"warp", kWarpFrames};

constexpr Pose climbing(double side) {
  return {.near_foot = {0, -1.5 + side * 1.5},
          .far_foot = {0, -1.5 - side * 1.5},
          .near_hand = {-3, -9 + side * 2},
          .far_hand = {3, -9 - side * 2},
          .sink = -1,
          .scarf = 5,
          .view = View::back};
}
constexpr Pose kClimbFrames[] = {climbing(1), climbing(-1), climbing(0)};
const Action kClimb{"climb", kClimbFrames};
constexpr Pose hanging(double side) {
  return {.near_foot = {4.4, -1 + side},
          .far_foot = {1, -1 - side},
          .near_hand = {7.6, -5 + side * 1.6},
          .far_hand = {2, -5 - side * 1.6},
          .sink = -1,
          .lean = -6,
          .scarf = 8};
}
constexpr Pose kClimbBesideFrames[] = {hanging(1), hanging(-1)};
const Action kClimbBeside{"climb", kClimbBesideFrames};
constexpr Pose kThrowFrames[] = {{.near_hand = {6, -6}, .far_hand = {-2, -1}, .scarf = 40},
                                 {.near_foot = {-1.4, 0},
                                  .far_foot = {1.4, 0},
                                  .near_hand = {10, -5},
                                  .far_hand = {-3, -2},
                                  .lean = 10,
                                  .scarf = 70,
                                  .wave = 1.4,
                                  .face = Face::strain}};
const Action kThrow{"shoot", kThrowFrames};
constexpr Pose kDeadFrames[] = {{.near_foot = {-1, -1},
                                 .far_foot = {1, -2},
                                 .near_hand = {-4, -7},
                                 .far_hand = {4, -10},
                                 .sink = -1,
                                 .scarf = 150,
                                 .face = Face::hurt,
                                 .view = View::front},
                                {.near_foot = {-1, -2},
                                 .far_foot = {1, -1},
                                 .near_hand = {-4, -10},
                                 .far_hand = {4, -7},
                                 .sink = -1,
                                 .scarf = 170,
                                 .face = Face::hurt,
                                 .view = View::front}};
const Action kDead{"dead", kDeadFrames};
constexpr Pose kGoalFrames[] = {{.near_hand = {-4, -12},
                                 .far_hand = {4, -12},
                                 .scarf = 30,
                                 .face = Face::joy,
                                 .view = View::front}};
const Action kGoal{"goal", kGoalFrames};

constexpr auto kHoldFrames = steps(3, 1.8,
                                   {.near_hand = kCarrying.near_hand,
                                    .far_hand = kCarrying.far_hand,
                                    .lean = -4,
                                    .scarf = 45,
                                    .wave = 1});
const Action kHold{"hold", kHoldFrames};
constexpr Pose kDuckHoldFrames[] = {{.near_hand = {7, -2},
                                     .far_hand = {4, -2},
                                     .head = {0.6, 0},
                                     .sink = 3.4,
                                     .fold = 3,
                                     .scarf = 40}};
const Action kDuckHold{"duckhold", kDuckHoldFrames};
constexpr Pose kUpHoldFrames[] = {{.near_hand = {7, -2.4},
                                   .far_hand = {3.4, -3},
                                   .head = {-1.4, 0.6},
                                   .lean = -6,
                                   .face = Face::up}};
const Action kUpHold{"uphold", kUpHoldFrames};

constexpr Pose stroke(Point hands, double kick, double scarf) {
  return {.near_foot = {kick, -1},
          .far_foot = {-kick, 0},
          .near_hand = hands,
          .far_hand = hands + Point{-3, -1},
          .sink = -2,
          .pitch = 52,
          .scarf = scarf,
          .wave = 1.4};
}
constexpr Pose kStrokeFrames[] = {stroke({2, -10}, 1, 80), stroke({5, -4}, -2, 100),
                                  stroke({-2, 0}, 2, 85)};
const Action kStroke{"swim", kStrokeFrames};
constexpr Pose kLongStrokeFrames[] = {stroke({2, -10}, 1, 80), stroke({4, -7}, 2, 90),
                                      stroke({6, -4}, 0, 100), stroke({2, -1}, -2, 95),
                                      stroke({-2, 0}, -1, 85)};
const Action kLongStroke{"swim", kLongStrokeFrames};
constexpr Pose kPaddleFrames[] = {stroke({3, -8}, 1.6, 70), stroke({3, -8}, -1.6, 78)};
const Action kPaddle{"swimhold", kPaddleFrames};

// On the dinosaur, whose walk has four frames too.
constexpr Pose riding(double bob) {
  return {.near_foot = {5, 1 + bob},
          .near_hand = {5, -2},
          .far_hand = {1, -2},
          .sink = bob,
          .lean = 4,
          .scarf = 50,
          .wave = 1 - bob,
          .legs = 1,
          .seat = 6.5 - bob};
}
constexpr Pose kRideFrames[] = {riding(0), riding(1), riding(0), riding(1)};
const Action kRide{"ride", kRideFrames};
constexpr Pose kLickFrames[] = {{.near_foot = {5, 1},
                                 .near_hand = {-2, -5},
                                 .far_hand = {1, -2},
                                 .lean = -10,
                                 .scarf = 30,
                                 .legs = 1,
                                 .seat = 6.5},
                                {.near_foot = {5, 1},
                                 .near_hand = {8, -5},
                                 .far_hand = {1, -2},
                                 .lean = 14,
                                 .scarf = 70,
                                 .wave = 1,
                                 .face = Face::joy,
                                 .legs = 1,
                                 .seat = 6.5},
                                {.near_foot = {5, 0},
                                 .near_hand = {8, -7},
                                 .far_hand = {1, -2},
                                 .lean = 10,
                                 .scarf = 120,
                                 .wave = 1,
                                 .face = Face::joy,
                                 .legs = 1,
                                 .seat = 6.5}};
const Action kLick{"drovi_atack", kLickFrames};
constexpr Pose kRideDuckFrames[] = {{.near_foot = {5, 1},
                                     .near_hand = {4, 0},
                                     .far_hand = {1, 0},
                                     .head = {2, 2},
                                     .fold = 4,
                                     .lean = 30,
                                     .scarf = 60,
                                     .legs = 1,
                                     .seat = 5.4}};
const Action kRideDuck{"drovi_crouch", kRideDuckFrames};
constexpr Pose kRideGoalFrames[] = {{.near_foot = {5, 1},
                                     .near_hand = {-2, -12},
                                     .far_hand = {2, -12},
                                     .scarf = 30,
                                     .face = Face::joy,
                                     .legs = 1,
                                     .seat = 6.5}};
const Action kRideGoal{"drovi_goal", kRideGoalFrames};

// In something that hides his legs.
constexpr Pose inside(double crown, double fold = 0) {
  return {.near_hand = {1, -3},
          .far_hand = {2, -3},
          .fold = fold,
          .scarf = 60,
          .wave = 1,
          .legs = 0,
          .crown = crown};
}
constexpr Pose kInsideFrames[] = {inside(8), inside(11, 3)};
const Action kInShoe{"shoe", kInsideFrames}, kInShell{"ossel", kInsideFrames};
constexpr Pose kInShellJumpFrames[] = {inside(8), inside(7), inside(8), inside(7)};
const Action kInShellJump{"ossel_jump", kInShellJumpFrames};
constexpr Pose kInShellGoalFrames[] = {
    {.near_hand = {-1, -12}, .far_hand = {2, -12}, .face = Face::joy, .legs = 0, .crown = 8}};
const Action kInShellGoal{"ossel_goal", kInShellGoalFrames};

}  // namespace art
