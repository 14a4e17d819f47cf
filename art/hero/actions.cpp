#include "art/hero/actions.h"

#include "art/hero/posing.h"

namespace art {
namespace {

// In the saddle only the near leg shows.
constexpr Pose seated(double height, Pose pose) {
  pose.near_foot = {5, 1};
  pose.legs = 1;
  pose.seat = height;
  return pose;
}
// In something that hides his legs.
constexpr Pose inside(double crown, Pose pose) {
  pose.legs = 0;
  pose.crown = crown;
  return pose;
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

// clang-format off
//           near foot     far foot     near hand   far hand   sink  lean scarf wave face
constexpr Pose
  kLeap      {{-3, 0},      {1.6, -3.4}, {-3, -1.6}, {2.6, -6}, -1.6,   6,   20, 1.4, up},
  kFall      {{-1.4, -2.4}, {2, -1},     {-3.4, -6}, {3, -6},   -1.4,   0,  150,   1},
  kBound     {{-6, -1.4},   {4.4, -2.6}, {-6, -4},   {4, -5},   -1.6,  24,   95, 1.6},
  kBrake     {{-4, 0},      {-1, 0},     {-5, -4},   {3, -4},    1.4,  16,  -35,   1, strain},
  kSeated    {{9, -1},      {6.4, 0},    {-6, -1},   {-4, -1},   2.4, -16,   75, 1.4, joy},
  kCrouch    {{-1.4, 0},    {2.4, 0},    {1, -0.6},  {1, 0},       3,  12,   40,   1},
  kCurled    {{3, -3},      {4, -3},     {5, -1},    {4, -1},      0,  40,   95, 1.4, joy},
  kSpread    {{},           {},          {-2, -3},   {2, -3},      0,   0,   60,   1},
  kSpreadBack{{},           {},          {-2, -3},   {2, -3},      0,   0,   50,   1},
  kShot      {{9, -4},      {-2.4, 0},   {-4, -3},   {-3, -4},     0, -16,   70, 1.4, strain},
  kWindUp    {{},           {},          {6, -6},    {-2, -1},     0,   0,   40},
  kThrown    {{-1.4, 0},    {1.4, 0},    {10, -5},   {-3, -2},     0,  10,   70, 1.4, strain},
  kCheer     {{},           {},          {-4, -12},  {4, -12},     0,   0,   30,   0, joy},
  kFlailLeft {{-1, -1},     {1, -2},     {-4, -7},   {4, -10},    -1,   0,  150,   0, hurt},
  kFlailRight{{-1, -2},     {1, -1},     {-4, -10},  {4, -7},     -1,   0,  170,   0, hurt},
  kLooksUp   {{},           {},          {-1, 0},    {},           0,  -6,   12,   0, up},
  kCarries   {{},           {},          {7, -2.4},  {3.4, -3},    0,  -4,   45,   1},
  kCarriesUp {{},           {},          {7, -2.4},  {3.4, -3},    0,  -6,   12,   0, up},
  kCarriesLow{{},           {},          {7, -2},    {4, -2},    3.4,   0,   40},
  kRider     {{},           {},          {5, -2},    {1, -2},      0,   4,   50,   1},
  kRiderLow  {{},           {},          {5, -1},    {1, -1},      0,   8,   60,  -1},
  kRiderWaits{{},           {},          {-2, -5},   {1, -2},      0, -10,   30},
  kRiderCalls{{},           {},          {8, -5},    {1, -2},      0,  14,   70,   1, joy},
  kRiderFalls{{},           {},          {8, -7},    {1, -2},      0,  10,  120,   1, joy},
  kRiderDucks{{},           {},          {4, 0},     {1, 0},       0,  30,   60},
  kRiderCheer{{},           {},          {-2, -12},  {2, -12},     0,   0,   30,   0, joy},
  kInside    {{},           {},          {1, -3},    {2, -3},      0,   0,  115,   1},
  kInsideLow {{},           {},          {1, -3},    {2, -3},      0,   0,  120,   1},
  kAtRim     {{},           {},          {6, -1},    {4, -1},      0,   5,   60,   1},
  kAtRimLow  {{},           {},          {6, -1},    {4, -1},      0,   5,   40,   1};
// clang-format on

constexpr Pose climbing(double reach) {
  return back(
      {{0, -1.5 + reach}, {0, -1.5 - reach}, {-3, -9 + reach * 2}, {3, -9 - reach * 2}, -1, 0, 5});
}
constexpr Pose hanging(double reach) {
  return {{4.4, -1 + reach},
          {1, -1 - reach},
          {7.6, -5 + reach * 1.6},
          {2, -5 - reach * 1.6},
          -1,
          -6,
          8};
}
// The frog's strokes: `pitch` is where he heads, 0 up and 90 forwards.
constexpr Pose frog(double pitch, double kick, Point hands, double scarf) {
  return pitched(pitch,
                 {{-kick, -kick}, {kick, -kick}, hands, hands + Point{-4, 0}, -2, 0, scarf, 1.2});
}
constexpr Pose flying(double pitch, double open, Face face = Face::calm) {
  return with(pitched(pitch, {{-1, 2}, {1, 2}, {3, -9}, {-1, -9}, 1, 0, pitch, 0.6, face}),
              open)[0];
}

}  // namespace

constexpr Action kIdle("idle", {{}, {{}, {}, {}, {}, 0, 0, 12, 0, blink}});
constexpr Action kUp("up", {bowed({-1.4, 0.6}, 0, kLooksUp)});
constexpr Action kDuck("duck", {bowed({0.6, 1.4}, 5.4, kCrouch)});
constexpr Action kWalk("walk", steps(3.2, 1.8, {{}, {}, {}, {}, 0, 4, 55, 1}));
constexpr Action kRun("run", steps(5, 4, {{}, {}, {-4, -3}, {-8, -2.4}, 0, 22, 92, 1.6}));
constexpr Action kSkid("skid", {bowed({-1, 0.6}, 0, kBrake)});
constexpr Action kSlide("slide", {bowed({-2, 0.6}, 3, kSeated)});

constexpr Action kJump("jump", {bowed({0, -0.6}, 0, kLeap)});
constexpr Action kDrop("drop", {kFall});
constexpr Action kRunJump("runjump", {kBound});
constexpr Action kWarp("warp", {kSpread, front(kSpread), mirrored(kSpread), back(kSpreadBack)});
constexpr Pose kBall = bowed({0, 3}, 4, kCurled);
constexpr Action kSomersault("jumpstar",
                             {kBall, rolled(1, kBall), rolled(2, kBall), rolled(3, kBall)});

constexpr Action kClimb("climb", {climbing(1.5), climbing(-1.5)});
constexpr Action kClimbAndRest("climb", {climbing(1.5), climbing(-1.5), climbing(0)});
constexpr Action kClimbBeside("climb", {hanging(1), hanging(-1)});
constexpr Action kKick("kick", {bowed({-0.6, 0}, 0, kShot)});
constexpr Action kThrow("shoot", {kWindUp, kThrown});
constexpr Action kGoal("goal", {front(kCheer), lifting(Pose::shell, front(kCheer)),
                                lifting(Pose::spiny_shell, front(kCheer))});
// At the end of a castle: he stretches, with what he wore in his hands.
constexpr Pose kCheerHigh = bowed({0, -1}, 0, kCheer);
constexpr Action kVictory("victory", {front(kCheer), front(kCheerHigh)});
constexpr Action kVictoryHelmet("victory_helmet", {lifting(Pose::shell, front(kCheer)),
                                                   lifting(Pose::shell, front(kCheerHigh))});
constexpr Action kVictorySpiny("victory_helmet2", {lifting(Pose::spiny_shell, front(kCheer)),
                                                   lifting(Pose::spiny_shell, front(kCheerHigh))});
constexpr Action kDead("dead", {front(kFlailLeft), front(kFlailRight)});

constexpr Action kHold("hold", steps(3, 1.8, kCarries));
constexpr Action kUpHold("uphold", {bowed({-1.4, 0.6}, 0, kCarriesUp)});
constexpr Action kDuckHold("duckhold", {bowed({0.6, 0}, 3, kCarriesLow)});

constexpr Action kStroke("swim", {swimming({2, -10}, 1, 80), swimming({5, -4}, -2, 100),
                                  swimming({-2, 0}, 2, 85)});
constexpr Action kLongStroke("swim", {swimming({2, -10}, 1, 80), swimming({4, -7}, 2, 90),
                                      swimming({6, -4}, 0, 100), swimming({2, -1}, -2, 95),
                                      swimming({-2, 0}, -1, 85)});
constexpr Action kPaddle("swimhold", {swimming({3, -8}, 1.6, 70), swimming({3, -8}, -1.6, 78)});

// The anteater's walk has four frames too.
constexpr Action kRide("ride", {seated(6.5, kRider), seated(5.5, kRiderLow), seated(6.5, kRider),
                                seated(5.5, kRiderLow)});
constexpr Action kLick("drovi_atack", {seated(6.5, kRiderWaits), seated(6.5, kRiderCalls),
                                       seated(6.5, kRiderFalls)});
constexpr Action kRideDuck("drovi_crouch", {seated(5.4, bowed({2, 2}, 4, kRiderDucks))});
constexpr Action kRideGoal("drovi_goal", {seated(6.5, kRiderCheer)});

constexpr Pose kStanding = inside(8, kInside), kLow = inside(11, bowed({}, 3, kInsideLow));
constexpr Action kInShoe("shoe", {kStanding, kLow});
// The shell is narrower: he holds on to its rim.
constexpr Pose kInRim = inside(8, kAtRim), kSunkInRim = inside(7, kAtRim);
constexpr Action kInShell("ossel", {kInRim, inside(11, bowed({}, 3, kAtRimLow))});
constexpr Action kInShellJump("ossel_jump", {kInRim, kSunkInRim, kInRim, kSunkInRim});
constexpr Action kInShellThrow("shoot_ossel", {inside(8, kWindUp), inside(8, kThrown)});
constexpr Action kInShellGoal("ossel_goal", {inside(8, kGoal.poses[0]), inside(8, kGoal.poses[1]),
                                             inside(8, kGoal.poses[2])});

constexpr Action kWagDuck("duck", with(kDuck.poses[0], -8, 4, 16, 34));
constexpr Action kWagJump("jump", wagging(kJump.poses[0]));
constexpr Action kWagRunJump("runjump", with(kBound, 30, -30, 0, 30));
constexpr Action kWagJumpHold("jumphold", wagging(kHold.poses[2]));
constexpr Action kWagInShoe("shoe_fall", wagging(kStanding));
constexpr Action kWagInShell("ossel_jump", wagging(kInRim));
constexpr Action kTailSpin("attack", {kSpread, front(kSpread), mirrored(kSpread), back(kSpreadBack),
                                      kSpread});

// clang-format off
constexpr Action kSquat("idle", {bowed({}, 0, {{-1, 0}, {1, 0}, {2, 0}, {1, 0}, 0.8, 8, 20})});
constexpr Action kHop("walk",   {bowed({}, 0.4, {{-1, 0}, {1, 0}, {2, 1}, {1, 1}, 1, 8, 30}),
                                 {{-4, 0}, {-4, 0}, {6, -3}, {3, -3}, -1, 26, 60, 1},
                                 {{-5, -4}, {-5, -5}, {6, -4}, {3, -5}, -3, 30, 100, 1},
                                 {{2, -1}, {3, -1}, {4, 0}, {2, 0}, -0.6, 12, 130, 1}});
constexpr Action kHopHold("run", steps(4.4, 3, {{}, {}, {7, -2.4}, {3.4, -3}, 0, 6, 80, 1.4}));
constexpr Action kFrogKick("swim",  {frog(78, 4, {2, 0}, 90),    frog(78, 0, {2, -11}, 90),
                                     frog(78, 0, {2, -11}, 96),  frog(78, 2, {4, -6}, 84)});
constexpr Action kFrogUp("swim2",   {frog(12, 4, {2, 0}, 10),    frog(12, 0, {-1, 1}, 4),
                                     frog(12, 0, {-1, 1}, 0),    frog(12, 2, {4, -6}, 14)});
constexpr Action kFrogDown("swim3", {frog(140, 4, {2, 0}, 160),  frog(140, 0, {2, -12}, 165),
                                     frog(140, 0, {2, -12}, 170), frog(140, 2, {4, -6}, 160)});
constexpr Action kFrogHold("swimhold", {frog(64, 4, {3, -7}, 90), frog(64, 0, {3, -7}, 94),
                                        frog(64, 0, {3, -7}, 88), frog(64, 2, {3, -7}, 92)});
constexpr Action kFrogTread("swim_idle", {frog(30, 1, {4, -4}, 40), frog(30, 3, {3, -2}, 50)});
constexpr Action kFrogTreadHold("swim_hold_idle", {frog(24, 1, {6, -5}, 40),
                                                   frog(24, 3, {6, -5}, 50)});
// clang-format on

constexpr Action kGlide("cap_fly", {flying(50, 0.4), flying(66, 0.7), flying(80, 1)});
constexpr Action kSoar("cap_fly_acender",
                       {flying(64, 1, up), flying(46, 0.9, up), flying(34, 0.8, up)});
constexpr Action kDive("cap_fly_decender",
                       {flying(92, 0.8), flying(108, 0.5), flying(122, 0.3, strain)});
constexpr Action kPullUp("cap_fly_acender_decender",
                         {flying(108, 0.6, strain), flying(90, 0.9), flying(70, 1)});

constexpr Action kFlapJump("jump", with(kJump.poses[0], -40, 30));
constexpr Action kFlapDrop("drop", with(kFall, 50, -20));
constexpr Action kHenDuck("duck",
                          {bowed({0.6, 0}, 4, {{-3, 0}, {3, 0}, {2, 0}, {1, 0}, 9, 12, 40, 1})});
constexpr Action kGiantDuck("duck",
                            {bowed({0.6, 0}, 4,
                                   {{-1.4, 0}, {2.4, 0}, {1, -0.6}, {1, 0}, 2, 12, 40, 1})});
constexpr Action kGiantInShoe("shoe", {inside(-7, kInside), inside(-1, kLow)});
constexpr Action kGiantInShell("ossel", {inside(-7, kAtRim), inside(-1, kInShell.poses[1])});

constexpr Pose kAiming = {{}, {}, {-1, -4}, {5, -4}, 0, 0, 20};
constexpr Action kAim("arrow_idle", with(kAiming, -50, 0, 35));
constexpr Action kAimWalk("arrow_walk", steps(2.4, 1.4, {{}, {}, {-1, -4}, {5, -4}, 0, 0, 45, 1}));
constexpr Action kAimStroke("arrow_swim", {swimming({5, -5}, 1, 80), swimming({5, -5}, -2, 90),
                                           swimming({5, -5}, 2, 85)});
constexpr Action kAimJump("arrow_jump",
                          {{{-3, 0}, {1.6, -3.4}, {-1, -4}, {5, -4}, -1.6, 0, 20, 1.4},
                           {{-1.4, -2.4}, {2, -1}, {-1, -4}, {5, -4}, -1.4, 0, 140, 1}});
constexpr Action kShield("shield",
                         {bowed({}, 1.4,
                                {{-1.4, 0}, {2.4, 0}, {4, -2}, {4, -1}, 1.4, 8, 30, 1, strain})});
constexpr Action kKestHoldSwim("hold_swim",
                               {swimming({7, -4}, 1.6, 70), swimming({7, -4}, -1.6, 78)});
// The bomb, over his head.
constexpr Action kKestHold("hold", steps(2.4, 1.4, {{}, {}, {3, -10}, {0, -10}, 0, 0, 40, 1, up}));
constexpr Action kKestHoldJump("hold_jump", {kKestHold.poses[1], kKestHold.poses[2]});
constexpr Action kKestTransform("transform", {kSpread, front(kSpread), mirrored(kSpread),
                                              back(kSpreadBack), kSpread, front(kCheer)});

}  // namespace art
