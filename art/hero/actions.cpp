#include "art/hero/actions.h"

#include <cmath>

namespace art {
namespace {

constexpr Face calm = Face::calm, up = Face::up, strain = Face::strain, joy = Face::joy,
               hurt = Face::hurt;
constexpr View side = View::side, front = View::front, back = View::back;

// A step of each foot in four frames: one foot passes the other, they are apart, and the same
// with the other foot. `reach` is half a stride.
constexpr std::array<Pose, 4> steps(double reach, double lift, const Pose& body) {
  std::array<Pose, 4> frames{};
  for (int i = 0; i < 4; ++i) {
    double swing = i == 1 ? 1 : i == 3 ? -1 : 0, near = i == 2 ? lift : 0, far = i == 0 ? lift : 0;
    Pose& pose = frames[static_cast<std::size_t>(i)] = body;
    pose.near_foot = pose.near_foot + Point{reach * swing + 1.6 - near * 0.5, -near};
    pose.far_foot = pose.far_foot + Point{-reach * swing - 1.6 - far * 0.5, -far};
    pose.near_hand = pose.near_hand + Point{-reach * swing * 0.7, swing == 0 ? 0 : -1.0};
    pose.far_hand = pose.far_hand + Point{reach * swing * 0.5, swing == 0 ? 0 : -1.0};
    pose.sink += swing == 0 ? -0.5 : 0.6;
    pose.wave *= i % 2 ? 1 : -1;
  }
  return frames;
}

// The same pose with a prop in several positions.
template <class... Props>
constexpr std::array<Pose, sizeof...(Props)> with(Pose pose, Props... props) {
  std::array<Pose, sizeof...(Props)> frames{};
  std::size_t i = 0;
  ((pose.prop = props, frames[i++] = pose), ...);
  return frames;
}
constexpr std::array<Pose, 4> wagging(const Pose& pose) { return with(pose, -50, -25, 0, 30); }

constexpr Pose mirrored(Pose pose) { return pose.mirrored = true, pose; }
constexpr Pose lifting(Pose pose, decltype(Pose::trophy) trophy) {
  return pose.trophy = trophy, pose;
}
constexpr Pose rolled(Pose pose, int quarters) { return pose.roll = quarters, pose; }

}  // namespace

// clang-format off
// near foot, far foot, near hand, far hand, sink, lean, scarf, wave, face, view, head, fold, pitch
constexpr Action kIdle("idle", {{}, {{}, {}, {}, {}, 0, 0, 12, 0, Face::blink}});
constexpr Action kUp("up",     {{{}, {}, {-1, 0}, {}, 0, -6, 12, 0, up, side, {-1.4, 0.6}}});
constexpr Action kDuck("duck", {{{-1.4, 0}, {2.4, 0}, {1, -0.6}, {1, 0}, 3, 12, 40, 1, calm, side, {0.6, 1.4}, 5.4}});
constexpr Action kWalk("walk", steps(3.2, 1.8, {{}, {}, {}, {}, 0, 4, 55, 1}));
constexpr Action kRun("run",   steps(5, 4, {{}, {}, {-4, -3}, {-8, -2.4}, 0, 22, 92, 1.6}));
constexpr Action kSkid("skid", {{{-4, 0}, {-1, 0}, {-5, -4}, {3, -4}, 1.4, 16, -35, 1, strain, side, {-1, 0.6}}});

constexpr Action kJump("jump",       {{{-3, 0}, {1.6, -3.4}, {-3, -1.6}, {2.6, -6}, -1.6, 6, 20, 1.4, up, side, {0, -0.6}}});
constexpr Action kDrop("drop",       {{{-1.4, -2.4}, {2, -1}, {-3.4, -6}, {3, -6}, -1.4, 0, 150, 1}});
constexpr Action kRunJump("runjump", {{{-6, -1.4}, {4.4, -2.6}, {-6, -4}, {4, -5}, -1.6, 24, 95, 1.6}});
constexpr Pose kSpread = {{}, {}, {-2, -3}, {2, -3}, 0, 0, 60, 1};
constexpr Pose kSpreadFront = {{}, {}, {-2, -3}, {2, -3}, 0, 0, 60, 1, calm, front};
constexpr Pose kSpreadBack = {{}, {}, {-2, -3}, {2, -3}, 0, 0, 50, 1, calm, back};
constexpr Action kWarp("warp", {kSpread, kSpreadFront, mirrored(kSpread), kSpreadBack});
constexpr Pose kCurled = {{3, -3}, {4, -3}, {5, -1}, {4, -1}, 0, 40, 95, 1.4, joy, side, {0, 3}, 4};
constexpr Action kSomersault("jumpstar", {kCurled, rolled(kCurled, 1), rolled(kCurled, 2), rolled(kCurled, 3)});

constexpr Pose climbing(double s) { return {{0, -1.5 + s}, {0, -1.5 - s}, {-3, -9 + s * 2}, {3, -9 - s * 2}, -1, 0, 5, 0, calm, back}; }
constexpr Pose hanging(double s) { return {{4.4, -1 + s}, {1, -1 - s}, {7.6, -5 + s * 1.6}, {2, -5 - s * 1.6}, -1, -6, 8}; }
constexpr Action kClimb("climb",       {climbing(1.5), climbing(-1.5), climbing(0)});
constexpr Action kClimbBeside("climb", {hanging(1), hanging(-1)});
constexpr Action kKick("kick",   {{{9, -4}, {-2.4, 0}, {-4, -3}, {-3, -4}, 0, -16, 70, 1.4, strain, side, {-0.6, 0}}});
constexpr Action kThrow("shoot", {{{}, {}, {6, -6}, {-2, -1}, 0, 0, 40},
                                  {{-1.4, 0}, {1.4, 0}, {10, -5}, {-3, -2}, 0, 10, 70, 1.4, strain}});
constexpr Pose kCheer = {{}, {}, {-4, -12}, {4, -12}, 0, 0, 30, 0, joy, front};
constexpr Action kGoal("goal",   {kCheer, lifting(kCheer, Pose::shell), lifting(kCheer, Pose::spiny_shell)});
constexpr Action kDead("dead",   {{{-1, -1}, {1, -2}, {-4, -7}, {4, -10}, -1, 0, 150, 0, hurt, front},
                                  {{-1, -2}, {1, -1}, {-4, -10}, {4, -7}, -1, 0, 170, 0, hurt, front}});

constexpr Action kHold("hold",         steps(3, 1.8, {{}, {}, {7, -2.4}, {3.4, -3}, 0, -4, 45, 1}));
constexpr Action kUpHold("uphold",     {{{}, {}, {7, -2.4}, {3.4, -3}, 0, -6, 12, 0, up, side, {-1.4, 0.6}}});
constexpr Action kDuckHold("duckhold", {{{}, {}, {7, -2}, {4, -2}, 3.4, 0, 40, 0, calm, side, {0.6, 0}, 3}});

constexpr Pose swimming(Point hands, double kick, double scarf) {
  return {{kick, -1}, {-kick, 0}, hands, hands + Point{-3, -1}, -2, 0, scarf, 1.4, calm, side, {}, 0, 52};
}
constexpr Action kStroke("swim",     {swimming({2, -10}, 1, 80), swimming({5, -4}, -2, 100), swimming({-2, 0}, 2, 85)});
constexpr Action kLongStroke("swim", {swimming({2, -10}, 1, 80), swimming({4, -7}, 2, 90), swimming({6, -4}, 0, 100),
                                      swimming({2, -1}, -2, 95), swimming({-2, 0}, -1, 85)});
constexpr Action kPaddle("swimhold", {swimming({3, -8}, 1.6, 70), swimming({3, -8}, -1.6, 78)});
// clang-format on

// In the saddle only the near leg shows. The dinosaur's walk has four frames too.
constexpr Pose seated(Pose pose, double height) {
  pose.near_foot = {5, 1};
  pose.legs = 1;
  pose.seat = height;
  return pose;
}
// clang-format off
constexpr Pose kRider = seated({{}, {}, {5, -2}, {1, -2}, 0, 4, 50, 1}, 6.5), kRiderLow = seated({{}, {}, {5, -1}, {1, -1}, 0, 8, 60, -1}, 5.5);
constexpr Action kRide("ride",              {kRider, kRiderLow, kRider, kRiderLow});
constexpr Action kLick("drovi_atack",       {seated({{}, {}, {-2, -5}, {1, -2}, 0, -10, 30}, 6.5),
                                             seated({{}, {}, {8, -5}, {1, -2}, 0, 14, 70, 1, joy}, 6.5),
                                             seated({{}, {}, {8, -7}, {1, -2}, 0, 10, 120, 1, joy}, 6.5)});
constexpr Action kRideDuck("drovi_crouch",  {seated({{}, {}, {4, 0}, {1, 0}, 0, 30, 60, 0, calm, side, {2, 2}, 4}, 5.4)});
constexpr Action kRideGoal("drovi_goal",    {seated({{}, {}, {-2, -12}, {2, -12}, 0, 0, 30, 0, joy}, 6.5)});
// clang-format on

// In something that hides his legs.
constexpr Pose inside(Pose pose, double crown) {
  pose.legs = 0;
  pose.crown = crown;
  return pose;
}
// clang-format off
constexpr Pose kInside = {{}, {}, {1, -3}, {2, -3}, 0, 0, 60, 1};
constexpr Pose kInsideLow = {{}, {}, {1, -3}, {2, -3}, 0, 0, 40, 1, calm, side, {}, 3};
constexpr Action kInShoe("shoe",            {inside(kInside, 8), inside(kInsideLow, 11)});
constexpr Action kInShell("ossel",          {inside(kInside, 8), inside(kInsideLow, 11)});
constexpr Action kInShellJump("ossel_jump", {inside(kInside, 8), inside(kInside, 7), inside(kInside, 8), inside(kInside, 7)});
constexpr Action kInShellThrow("shoot_ossel", {inside(kThrow.poses[0], 8), inside(kThrow.poses[1], 8)});
constexpr Action kInShellGoal("ossel_goal", {inside(kCheer, 8), inside(kGoal.poses[1], 8), inside(kGoal.poses[2], 8)});

constexpr Action kWagDuck("duck",          wagging(kDuck.poses[0]));
constexpr Action kWagJump("jump",          wagging(kJump.poses[0]));
constexpr Action kWagRunJump("runjump",    with(kRunJump.poses[0], 30, -30, 0, 30));
constexpr Action kWagJumpHold("jumphold",  wagging(kHold.poses[2]));
constexpr Action kWagInShoe("shoe_fall",   wagging(inside(kInside, 8)));
constexpr Action kWagInShell("ossel_jump", wagging(inside(kInside, 8)));
constexpr Action kTailSpin("attack",       {kSpread, kSpreadFront, mirrored(kSpread), kSpreadBack, kSpread});

constexpr Action kSquat("idle", {{{-1, 0}, {1, 0}, {3, 1}, {2, 1}, 2.4, 14, 20, 0, calm, side, {}, 1}});
constexpr Action kHop("walk",   {{{-1, 0}, {1, 0}, {2, 1}, {1, 1}, 2.6, 14, 30, 0, calm, side, {}, 1.4},
                                 {{-4, 0}, {-4, 0}, {6, -3}, {3, -3}, -1, 26, 60, 1},
                                 {{-5, -4}, {-5, -5}, {6, -4}, {3, -5}, -3, 30, 100, 1},
                                 {{2, -1}, {3, -1}, {4, 0}, {2, 0}, -0.6, 12, 130, 1}});
constexpr Action kHopHold("run", steps(4.4, 3, {{}, {}, {7, -2.4}, {3.4, -3}, 0, 6, 80, 1.4}));
constexpr Pose diving(double pitch, double kick, Point hands, double scarf) {
  return {{-kick, -kick}, {kick, -kick}, hands, hands + Point{-4, 0}, -2, 0, scarf, 1.2, calm, side, {}, 0, pitch};
}
constexpr Action kFrogKick("swim", {diving(78, 4, {2, 0}, 90), diving(78, 0, {2, -11}, 90), diving(78, 0, {2, -11}, 96), diving(78, 2, {4, -6}, 84)});
constexpr Action kFrogUp("swim2",  {diving(12, 4, {2, 0}, 10), diving(12, 0, {-1, 1}, 4), diving(12, 0, {-1, 1}, 0), diving(12, 2, {4, -6}, 14)});
constexpr Action kFrogDown("swim3", {diving(140, 4, {2, 0}, 160), diving(140, 0, {2, -12}, 165), diving(140, 0, {2, -12}, 170), diving(140, 2, {4, -6}, 160)});
constexpr Action kFrogTread("swim_idle", {diving(30, 1, {4, -4}, 40), diving(30, 3, {3, -2}, 50)});
constexpr Action kFrogHold("swimhold", {diving(64, 4, {3, -7}, 90), diving(64, 0, {3, -7}, 94), diving(64, 0, {3, -7}, 88), diving(64, 2, {3, -7}, 92)});
constexpr Action kFrogTreadHold("swim_hold_idle", {diving(24, 1, {6, -5}, 40), diving(24, 3, {6, -5}, 50)});

constexpr Pose flying(double pitch, double open, Face face = calm) {
  return with({{-1, 4}, {1, 4}, {3, -9}, {-1, -9}, 1, 0, pitch, 0.6, face, side, {}, 0, pitch}, open)[0];
}
constexpr Action kGlide("cap_fly",                 {flying(50, 0.4), flying(66, 0.7), flying(80, 1)});
constexpr Action kSoar("cap_fly_acender",          {flying(64, 1, up), flying(46, 0.9, up), flying(34, 0.8, up)});
constexpr Action kDive("cap_fly_decender",         {flying(92, 0.8), flying(108, 0.5), flying(122, 0.3, strain)});
constexpr Action kPullUp("cap_fly_acender_decender", {flying(108, 0.6, strain), flying(90, 0.9), flying(70, 1)});

constexpr Action kFlapJump("jump", with(kJump.poses[0], -40, 30));
constexpr Action kFlapDrop("drop", with(kDrop.poses[0], 50, -20));
constexpr Action kHenDuck("duck",   {{{-3, 0}, {3, 0}, {2, 0}, {1, 0}, 9, 12, 40, 1, calm, side, {0.6, 0}, 4}});
constexpr Action kGiantDuck("duck", {{{-1.4, 0}, {2.4, 0}, {1, -0.6}, {1, 0}, 2, 12, 40, 1, calm, side, {0.6, 0}, 4}});
constexpr Action kGiantInShoe("shoe", {inside(kInside, -7), inside(kInsideLow, -1)});
constexpr Action kGiantInShell("ossel", {inside(kInside, -7), inside(kInsideLow, -1)});

constexpr Pose kAiming = {{}, {}, {-1, -4}, {5, -4}, 0, 0, 20};
constexpr Action kAim("arrow_idle",         with(kAiming, -50, 0, 35));
constexpr Action kAimWalk("arrow_walk",     steps(2.4, 1.4, {{}, {}, {-1, -4}, {5, -4}, 0, 0, 45, 1}));
constexpr Action kAimStroke("arrow_swim",   {swimming({5, -5}, 1, 80), swimming({5, -5}, -2, 90), swimming({5, -5}, 2, 85)});
constexpr Action kAimJump("arrow_jump",     {{{-3, 0}, {1.6, -3.4}, {-1, -4}, {5, -4}, -1.6, 0, 20, 1.4}, {{-1.4, -2.4}, {2, -1}, {-1, -4}, {5, -4}, -1.4, 0, 140, 1}});
constexpr Action kShield("shield",          {{{-1.4, 0}, {2.4, 0}, {4, -2}, {4, -1}, 1.4, 8, 30, 1, strain, side, {}, 1.4}});
constexpr Action kKestHoldSwim("hold_swim", {kPaddle.poses[0], kPaddle.poses[1]});
constexpr Action kKestHoldJump("hold_jump", {kHold.poses[1], kHold.poses[2]});
constexpr Action kKestTransform("transform", {kSpread, kSpreadFront, mirrored(kSpread), kSpreadBack, kSpread, kCheer});

constexpr Pose kBreath = {{}, {}, {-0.6, -0.4}, {0.4, -0.4}, 0, 0, 16, 0.8, calm, side, {0, 0.7}, 0.5};
constexpr Action kBreathe("ground_idle",  {kIdle.poses[0], kBreath, kIdle.poses[0], kBreath, kIdle.poses[1], kBreath});
constexpr Action kBreatheIdle("idle",     kBreathe.poses);
constexpr Action kShock("dead1",          {{{0, 0}, {0, 0}, {-3, -6}, {3, -6}, -2, 0, 120, 0, hurt, front}, {{0, 0}, {0, 0}, {-4, -8}, {4, -8}, -3, 0, 160, 1, hurt, front},
                                           {{0, 0}, {0, 0}, {-3, -4}, {3, -4}, 0, 0, 40, 0, hurt, front}, {{0, 0}, {0, 0}, {-2, -2}, {2, -2}, 0.6, 0, 20, 0, hurt, front}});
constexpr Action kTumble("dead2",         {kShock.poses[3], kDead.poses[0], kDead.poses[1], kDead.poses[0], kDead.poses[1], kDead.poses[0]});
constexpr Action kSwimThrow("shoot_swim", {swimming({8, -8}, 1, 80), swimming({11, -9}, -2, 100)});
// clang-format on

Pose between(const Action& action, double at, bool ends) {
  auto from = static_cast<std::size_t>(at);
  std::size_t frames = static_cast<std::size_t>(action.frames), to = (from + 1) % frames;
  if (ends && to == 0) to = from;
  const Pose& next = action.poses[to];
  double way = at - std::floor(at);
  Pose pose = action.poses[from];
  auto mix = [way](double& mine, double other) { mine += (other - mine) * way; };
  for (Point Pose::*point :
       {&Pose::near_foot, &Pose::far_foot, &Pose::near_hand, &Pose::far_hand, &Pose::head}) {
    mix((pose.*point).x, (next.*point).x);
    mix((pose.*point).y, (next.*point).y);
  }
  for (double Pose::*part : {&Pose::sink, &Pose::lean, &Pose::scarf, &Pose::wave, &Pose::fold,
                             &Pose::pitch, &Pose::seat, &Pose::crown, &Pose::prop})
    mix(pose.*part, next.*part);
  return pose;
}

}  // namespace art
