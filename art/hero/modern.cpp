#include <cmath>

#include "art/hero/actions.h"
#include "art/hero/outfits.h"
#include "art/hero/posing.h"

// The hero's pictures in style Kavra, where he looks alike whoever plays. Each move is a few key
// poses at even distances, and as many frames as the rules count.
namespace art {
namespace {

enum Course { loops, ends };

struct Move {
  const char* word;
  int frames;
  Course course;
  std::vector<Pose> keys;
  double turns = 0;  // about himself, in the whole move
};
using Moves = std::vector<Move>;
constexpr int kBeat = 6;  // frames in which a flame flickers

std::vector<Pose> list(const std::array<Pose, 4>& poses) { return {poses.begin(), poses.end()}; }

Pose mixed(const Pose& from, const Pose& to, double way) {
  Pose pose = from;
  auto mix = [way](double& mine, double other) { mine += (other - mine) * way; };
  for (Point Pose::*point :
       {&Pose::near_foot, &Pose::far_foot, &Pose::near_hand, &Pose::far_hand, &Pose::head}) {
    mix((pose.*point).x, (to.*point).x);
    mix((pose.*point).y, (to.*point).y);
  }
  for (double Pose::*part : {&Pose::sink, &Pose::lean, &Pose::scarf, &Pose::wave, &Pose::fold,
                             &Pose::pitch, &Pose::roll, &Pose::seat, &Pose::crown, &Pose::prop})
    mix(pose.*part, to.*part);
  return pose;
}

// He shows his side, his front, the other side and his back, each for a quarter of the turn.
Pose turned_about(Pose pose, double turns) {
  double quarters = turns * 4, nearest = std::round(quarters);
  int side = static_cast<int>(nearest) % 4;
  pose.view = side == 1 ? View::front : side == 3 ? View::back : View::side;
  pose.mirrored = side == 2;
  pose.width = 1 - 0.5 * std::abs(quarters - nearest);
  return pose;
}

Pose pose_of(const Move& move, int frame) {
  std::size_t keys = move.keys.size();
  double way = double(frame) / (move.course == ends ? std::max(1, move.frames - 1) : move.frames);
  double at = way * double(move.course == ends ? keys - 1 : keys);
  auto from = static_cast<std::size_t>(at);
  Pose pose = mixed(move.keys[from % keys], move.keys[(from + 1) % keys], at - double(from));
  pose.beat = way * std::max(1, move.frames / kBeat);
  return move.turns == 0 ? pose : turned_about(pose, way * move.turns);
}

// --- Key poses -------------------------------------------------------------------------------

// clang-format off
//                near foot     far foot     near hand   far hand   sink  lean scarf  wave  face
constexpr Pose
  kStands      {{},           {},          {},         {},          0,   0,   12},
  kBreathesIn  {{},           {},          {-0.8, -0.6},{0.6, -0.6},-0.3, 0,   18,  0.8},
  kBlinks      {{},           {},          {},         {},          0,   0,   14,  0.4, blink},
  kLandsLow    {{-2, 0},      {2.4, 0},    {3, -1},    {3, -2},     2.6,  14,  120, 1.4, strain},
  kGetsUp      {{-1, 0},      {1.2, 0},    {1, 0},     {1, 0},      1,    6,   60,  1},
  kLooksBack   {{},           {},          {-3, -1},   {-2, 0},     0,  -8,   20,  1},
  kStretches   {{},           {},          {-2, -13},  {2, -13},  -0.8, -6,   30,  1.2, joy},
  kTapsFoot    {{},           {2, -2},     {-3, -4},   {3, -4},     0,   4,   14,  0.6},
  kPushesOff   {{-3, 0},      {1.6, -1},   {-3, 1},    {2, -1},     1.4,  10,  10,  1.2, strain},
  kReachesUp   {{-3, 0.6},    {2, -4},     {-4, 0},    {4, -13},   -1.8,  4,   14,  1.4, up},
  kAtTop       {{-3, -2},     {3, -4},     {-4, -5},   {4, -9},    -1.4,  0,   60,  1.2},
  kTreadsAir   {{2, -2},      {-1.4, -1},  {-6, -7},   {6, -7},    -1.4,  2,  125, -1.2},
  kFalls       {{-1.4, -2.4}, {2, -1},     {-4, -9},   {4, -9},    -1.4, -4,  150,  1.2},
  kLandsSoon   {{-1, -1},     {2.4, 0.4},  {-5, -5},   {5, -6},    -1,    6,  165,  1.6},
  kLeapsOpen   {{-6, -2},     {5, -4},     {-7, -6},   {6, -8},    -1.8, 10,   70,  1.6, joy},
  kKneesUp     {{2, -5},      {4, -6},     {-3, -6},   {5, -6},    -1.4, -8,   40,  1.4},
  kTucked      {{3, -3},      {4, -3},     {5, -1},    {4, -1},       0, 40,   95,  1.4, joy},
  kStar        {{-5, -1},     {5, -1},     {-7, -9},   {7, -9},    -1.6,  0,  120,  1.4, joy},
  kStarWide    {{-6, -2},     {6, -2},     {-8, -6},   {8, -6},    -2,    0,  140, -1.4, joy},
  kSpins       {{-1, -1},     {1, -1},     {-6, -6},   {6, -6},    -0.8,  0,   80,  1.6},
  kSpinsLow    {{-1, -1},     {1, -1},     {-5, -3},   {5, -3},    -0.4,  0,  100, -1.6},
  kPounds      {{3, -4},      {5, -4},     {5, -4},    {6, -3},    -1,   20,  178,  1.6, strain},
  kCrouches    {{-1.4, 0},    {2.4, 0},    {1, -0.6},  {1, 0},       3,  12,   40,  1},
  kCrouchesDeep{{-1.4, 0},    {2.4, 0},    {2, 0},     {2, 0.4},   3.4,  15,   34, -1},
  kCrouchLeaps {{-2, -2},     {1, -3},     {-3, -3},   {3, -4},    1.6,  12,   30,  1.4, up},
  kCrouchHangs {{-1, -3.4},   {2.4, -3},   {-5, -4},   {5, -5},    1.4,   6,   80, -1.4},
  kCrouchFalls {{-1, -2},     {2, -1},     {-4, -6},   {4, -6},    1.8,   6,  140,  1.4},
  kBrakes      {{-4, 0},      {-1, 0},     {-5, -4},   {3, -4},    1.4,  16,  -35,  1, strain},
  kBrakesHard  {{-5, 0},      {-1.6, 0},   {-6, -5},   {4, -5},    1.8,  20,  -30, -1, strain},
  kTurnsBack   {{4, 0},       {-3, -1},    {-4, -2},   {4, -4},    1.2, -18,  -20,  1, strain},
  kStartsOff   {{-5, 0},      {4, -3},     {-5, -4},   {3, -4},    0.6,  22,   90,  1.4},
  kHangsOnWall {{6, -4},      {3, -1},     {9, -5},    {5, -13},  -0.6, -12,  160,  1, strain},
  kSlipsOnWall {{5, -5},      {3.4, -2},   {9, -6},    {5, -12},  -0.4, -14,  172, -1, strain},
  kHolds       {{},           {},          {7, -4},    {5, -5},      0,  -4,   14,  0.4},
  kHoldsHigh   {{},           {},          {7, -5},    {5, -6},   -0.4,  -6,   20,  1},
  kHoldsLow    {{-2, 0},      {2.4, 0},    {7, -2},    {5, -3},    2.4,   6,  110,  1.2, strain},
  kLeapsHolding{{-3, 0},      {2, -4},     {7, -5},    {5, -6},   -1.6,   0,   20,  1.2, up},
  kHangsHolding{{-1, -3},     {3, -3},     {7, -6},    {5, -7},    -1.8, -2,   70, -1.4, up},
  kFallsHolding{{-1.4, -2.4}, {2, -1},     {7, -7},    {5, -8},   -1.4,  -4,  140,  1.2},
  kDropsHolding{{1.6, -1},    {-1, -2},    {7, -8},    {5, -9},    -1.2, -6,  155, -1.2},
  kDrawsBack   {{-3, -2},     {0.6, 0},    {3, -4},    {-2, -3},   0.4,  10,   30,  1},
  kShoots      {{9, -4},      {-2.4, 0},   {-4, -3},   {-3, -4},     0, -16,   70,  1.4, strain},
  kFollowsOn   {{7, -7},      {-2, 0},     {-5, -5},   {4, -5},   -0.4, -20,   84, -1.4, joy},
  kStunned     {{-1, 0},      {1, 0},      {-2, 1},    {2, 1},     1.4,  -8,    0,  1, hurt},
  kStaggers    {{-1, 0},      {1, 0},      {-1, 1},    {1, 1},     1.8,  10,    8, -1, hurt},
  kHangsOn     {{3, -2},      {1, -1},     {7, -9},    {6, -5},     -1,  -6,   20,  1},
  kSwingsOn    {{4, -5},      {2, -3},     {7, -5},    {6, -9},     -1,  -2,   60, -1},
  kWaves       {{},           {},          {-2, -3},   {5, -13},     0,   0,   20,  1, joy};
// clang-format on

// On his belly, or flat in the air.
Pose lying(double pitch, Point hands, double kick, double scarf) {
  return pitched(pitch, {{kick, -1}, {-kick, 0}, hands, hands + Point{-2, 0}, 2, 0, scarf, 1.2});
}
Pose curled(double rolls, double fold = 4) {
  return rolled(rolls * 4, bowed({0, fold * 0.75}, fold, kTucked));
}
Pose with_prop(double prop, Pose pose) { return pose.prop = prop, pose; }
// Arms and legs wide, so that the cloth bears him.
Pose gliding(double pitch, double wave, double spread = 1) {
  return pitched(
      pitch,
      {{7 * spread, 3}, {-7 * spread, 2}, {11 * spread, -9}, {-15 * spread, -4}, -1, 0, 90, wave});
}
// The plate before his belly bears him.
Pose sliding(double pitch, double kick, double scarf) {
  Pose pose = pitched(pitch, {{kick, -1}, {-kick, 0}, {-3, 0}, {-3, 0}, 2, 0, scarf, 1.2, joy});
  pose.seat = 4.6;
  return pose;
}
Pose climbs(double reach) {
  return back(
      {{0, -1.5 + reach}, {0, -1.5 - reach}, {-3, -9 + reach * 2}, {3, -9 - reach * 2}, -1, 0, 5});
}

const Pose kSquat = bowed({0.6, 1.4}, 5.4, kCrouches),
           kDeepSquat = bowed({1, 2}, 5.8, kCrouchesDeep),
           kSquatLeap = bowed({0.4, 1}, 4.6, kCrouchLeaps),
           kSquatHang = bowed({0.4, 0.8}, 4.5, kCrouchHangs),
           kSquatFall = bowed({0.4, 0.6}, 4.4, kCrouchFalls);

std::vector<Pose> walking(double reach, double lift, const Pose& body) {
  return list(steps(reach, lift, body));
}

// --- What he does in every form --------------------------------------------------------------

const Moves kUsual = {
    {"idle", 24, loops, {kStands, kBreathesIn, kStands, kBreathesIn, kBlinks, kBreathesIn}},
    {"ground_idle", 12, ends, {kLandsLow, kGetsUp, kStands}},
    {"flip_start", 6, ends, {kStands, kLooksBack, kTapsFoot}},
    {"flip", 24, loops, {kTapsFoot, kStands, kTapsFoot, kLooksBack, kStretches, kBreathesIn}},
    {"walk", 24, loops, walking(3.4, 2, {{}, {}, {}, {}, 0, 4, 55, 1})},
    {"walkpipes", 24, loops, walking(2.6, 1.6, {{}, {}, {}, {}, 0, 2, 40, 0.8})},
    {"walkhome", 10, ends, {steps(2, 1, {{}, {}, {}, {}, 0, 2, 50, 1})[1], kGetsUp, kStands}},
    {"run", 18, loops, walking(4.8, 3.4, {{}, {}, {-2, -2}, {-3, -2}, 0, 14, 80, 1.4})},
    {"runmax", 12, loops, walking(5.6, 4.6, {{}, {}, {-5, -4}, {-9, -3}, 0, 26, 95, 1.8})},
    {"jump1", 36, ends, {kPushesOff, kReachesUp, kAtTop, kFalls, kLandsSoon}},
    {"jump2", 36, ends, {kPushesOff, kLeapsOpen, kAtTop, kTreadsAir, kFalls, kLandsSoon}},
    {"jump3", 36, ends, {kPushesOff, kKneesUp, kStar, kFalls, kLandsSoon}},
    {"triple_jump0", 37, ends, {kPushesOff, curled(0), curled(0.5), curled(1), kFalls}},
    {"triple_jump1",
     37,
     ends,
     {kPushesOff, curled(0), curled(-0.5), curled(-1), rolled(-4, kStar), rolled(-4, kFalls)}},
    {"triple_jump2",
     37,
     ends,
     {kReachesUp, curled(0.5), curled(1), curled(1.5), curled(2), rolled(8, kStar),
      rolled(8, kStarWide)}},
    {"triple_jump3", 37, ends, {kPushesOff, kSpins, kStar, kSpinsLow, kFalls}, 2},
    {"jump_star", 20, loops, {curled(0), curled(0.25), curled(0.5), curled(0.75)}},
    {"airspin1", 13, loops, {kSpins, kSpinsLow, kSpins}, 1},
    {"spinjump", 16, loops, {kSpins, kSpinsLow}, 1},
    {"spincrouch", 13, loops, {kSquatLeap, kSquatFall}, 1},
    {"groundpound",
     13,
     ends,
     {kAtTop, curled(0.5), curled(1), bowed({0, 2}, 3, rolled(4, kPounds))}},
    {"groundpound_canceled", 10, ends, {bowed({0, 2}, 3, kPounds), kStar, kFalls}},
    {"standup", 16, ends, {bowed({0, 2}, 4, kLandsLow), kLandsLow, kGetsUp, kStretches, kStands}},
    {"crouch", 4, ends, {kGetsUp, kSquat}},
    {"acrouch", 12, ends, {kSquat, kGetsUp, kStretches, kStands}},
    {"crouch_idle", 20, loops, {kSquat, kDeepSquat}},
    {"crouch_jump", 27, ends, {kDeepSquat, kSquatLeap, kSquatHang, kSquatFall}},
    {"crouch_fall", 9, ends, {kSquatFall, kDeepSquat, kSquat}},
    {"skid", 2, ends, {kBrakesHard, kBrakes}},
    {"skid_right", 8, ends, {kTurnsBack, kStartsOff}},
    {"skid_left", 8, ends, {kTurnsBack, kPushesOff, kStartsOff}},
    {"wall_slide", 2, ends, {kHangsOnWall, kSlipsOnWall}},
    {"hold", 16, loops, {kHolds, kHoldsHigh}},
    {"hold_ground", 12, ends, {kHoldsLow, kHoldsHigh, kHolds}},
    {"walkhold", 24, loops, walking(3, 1.8, {{}, {}, {7, -4}, {5, -5}, 0, -4, 50, 1})},
    {"hold_jump", 24, ends, {kLeapsHolding, kHangsHolding, kFallsHolding, kDropsHolding}},
    {"hold_spinjump", 16, loops, {kLeapsHolding, kFallsHolding}, 1},
    {"hold_airspin", 13, loops, {kFallsHolding, kLeapsHolding}, 1},
    {"kick", 14, ends, {kDrawsBack, kShoots, kFollowsOn, kGetsUp}},
    {"peltoclimb_start", 5, ends, {kReachesUp, climbs(0.5)}},
    {"climb", 12, loops, {climbs(0), climbs(1.5), climbs(0), climbs(-1.5)}},
    {"climb_pole", 12, ends, {kLeapsOpen, kHangsOn, kSwingsOn, kHangsOn}},
    {"goal_pole", 15, ends, {kHangsOn, kLeapsOpen, curled(0.5), rolled(4, kFalls)}},
    {"standup_pole", 12, ends, {kLandsLow, kGetsUp, kStretches, kWaves}},
    {"stun", 10, loops, {kStunned, kStaggers}},
    {"idle_swim", 20, loops, {lying(14, {2, -5}, 1, 40), lying(18, {4, -2}, -1, 50)}},
    {"ground_idle_swim", 12, ends, {lying(30, {3, -6}, 1, 80), lying(14, {2, -5}, 1, 40)}},
    {"walk_swim", 24, loops, walking(3, 2.4, {{}, {}, {2, -5}, {1, -4}, -0.6, 12, 70, 1.4})},
    {"kick_swim", 14, ends, {pitched(30, kDrawsBack), pitched(-10, kShoots), pitched(20, kGetsUp)}},
    {"swim",
     20,
     ends,
     {swimming({2, -10}, 1, 80), swimming({5, -6}, 2, 90), swimming({5, -1}, -2, 100),
      swimming({-3, 1}, 1, 88), swimming({-1, -3}, -1, 80)}},
    {"swim2", 16, loops, {swimming({4, -12}, 3, 92), swimming({4, -12}, -3, 84)}},
    {"swim_fall", 20, loops, {swimming({3, -8}, 1.6, 70), swimming({2, -6}, -1.6, 80)}},
    {"swim_hold", 20, loops, {swimming({7, -5}, 1.6, 70), swimming({7, -4}, -1.6, 78)}},
    // His arms are long: hands on the boat's rim would hang out below it.
    {"ossel", 2, ends, {kInShoe.poses[0], kInShoe.poses[1]}},
};

const Pose kFlailsLeft = front({{-1, -1}, {1, -2}, {-4, -7}, {4, -10}, -1, 0, 150, 0, hurt}),
           kFlailsRight = front({{-1, -2}, {1, -1}, {-4, -10}, {4, -7}, -1, 0, 170, 0, hurt}),
           kShocked = front({{}, {}, {-3, -6}, {3, -6}, -2, 0, 120, 0, hurt}),
           kShockedMore = front({{}, {}, {-4, -8}, {4, -8}, -3, 0, 160, 1, hurt}),
           kGivesUp = front({{}, {}, {-2, -2}, {2, -2}, 0.6, 0, 20, 0, hurt}),
           kSlumps = front({{-1, 0}, {1, 0}, {-1, 1}, {1, 1}, 2.2, 0, 6, 1, hurt});
const Moves kDies = {
    {"dead1", 40, ends, {kShocked, kShockedMore, kGivesUp, kSlumps}},
    {"dead2",
     24,
     ends,
     {kGivesUp, kFlailsLeft, kFlailsRight, kFlailsLeft, kFlailsRight, kFlailsLeft}},
};

// --- What only one form does -----------------------------------------------------------------

const Pose kWindsUp{{}, {}, {6, -6}, {-2, -1}, 0, -4, 40},
    kThrows{{-1.4, 0}, {1.4, 0}, {10, -5}, {-3, -2}, 0, 10, 70, 1.4, strain},
    kHasThrown{{-2, 0}, {2, 0}, {8, 0}, {-4, -4}, 0.8, 18, 90, -1.4, joy};
const Moves kThrowing = {
    {"shoot", 16, ends, {kWindsUp, kThrows, kHasThrown, kGetsUp}},
    {"shoot_swim",
     16,
     ends,
     {swimming({8, -8}, 1, 80), swimming({11, -9}, -2, 100), swimming({6, -6}, 1, 80)}},
};
const Pose kDrills =
               bowed({0, 1}, 1, {{0.6, 1}, {-0.6, 1}, {-1, -2}, {1, -2}, 0, 0, 175, 1.6, strain}),
           kDrillsOn =
               bowed({0, 1}, 1, {{-0.6, 1}, {0.6, 1}, {1, -3}, {-1, -3}, 0, 0, 172, -1.6, strain}),
           kHangsBelow{{-1, 1}, {1, 0}, {-4, -11}, {4, -11}, -1.6, 0, 30, 1.4},
           kHangsAside{{-2, 0}, {0, 1}, {-4, -12}, {4, -10}, -1.6, 4, 50, -1.4};
const Moves kDrilling = {{"drill_spin", 12, loops, {kDrills, kDrillsOn}, 1}};
const Pose kFliesUp = with_prop(1, kHangsBelow), kFliesAside = with_prop(1, kHangsAside),
           kWhirls = with_prop(1, kSpins), kWhirlsLow = with_prop(1, kSpinsLow),
           kLiftsLoad = with_prop(1, kLeapsHolding), kBearsLoad = with_prop(1, kFallsHolding);
const Moves kPropelling = {
    {"drill_spin", 12, loops, {with_prop(1, kDrills), with_prop(1, kDrillsOn)}, 1},
    {"drill_spin_end", 26, ends, {with_prop(1, kDrills), kWhirls, kFliesAside, kFliesUp}, 2},
    {"fly", 12, loops, {kFliesUp, kFliesAside}},
    {"fall", 20, loops, {kFliesUp, kFliesAside}},
    {"down_spin", 24, loops, {kFliesUp, kWhirlsLow, kWhirls}, 2},
    {"hold_fly", 16, loops, {kLiftsLoad, kBearsLoad}},
    {"fall_hold", 20, loops, {kBearsLoad, kLiftsLoad}},
    {"down_spin_hold", 25, loops, {kBearsLoad, kLiftsLoad, kBearsLoad}, 2},
};
const Moves kGliding = {
    {"doblejump",
     41,
     ends,
     {kPushesOff, curled(0), curled(1), curled(2), rolled(8, gliding(20, 1)),
      rolled(8, gliding(70, 1))}},
    {"fly_start", 13, ends, {kAtTop, gliding(20, 1), gliding(74, 1)}},
    {"fly", 16, loops, {gliding(74, 1), gliding(78, -1, 0.9)}},
    {"fly_d", 16, loops, {gliding(70, 1.4), gliding(64, -1.4, 0.85)}},
    {"fly_turn", 17, ends, {gliding(74, 1), gliding(20, 1), gliding(74, 1)}, -0.5},
    {"fly_fall", 19, ends, {gliding(50, 1), kFalls, kLandsSoon}},
    {"flyhold_start", 13, ends, {kLeapsHolding, kFallsHolding}},
    {"flyhold", 16, loops, {kFallsHolding, kHangsHolding}},
    {"airspin", 13, loops, {kSpins, kSpinsLow}, 1},
    {"wallslide_r", 8, loops, {kHangsOnWall, kSlipsOnWall}},
    {"wallslide_l", 8, loops, {kSlipsOnWall, kHangsOnWall}},
};
const Moves kSliding = {
    {"swim",
     17,
     ends,
     {lying(84, {2, -10}, 2, 92), lying(80, {-2, 0}, -2, 88), lying(84, {1, -6}, 1, 80)}},
    {"swim_idle", 16, loops, {lying(70, {1, -5}, 1.6, 80), lying(74, {2, -2}, -1.6, 86)}},
    {"swim_shoot",
     14,
     ends,
     {lying(70, {8, -8}, 1, 80), lying(70, {10, -10}, -2, 100), lying(70, {1, -5}, 1.6, 80)}},
    {"slide_start", 7, ends, {kSquat, sliding(84, 1, 95)}},
    {"slide", 12, loops, {sliding(84, 1.4, 95), sliding(87, -1.4, 88)}},
    {"slide_jump", 35, ends, {sliding(76, 1, 95), sliding(64, 2, 60), sliding(98, -1, 140)}},
    {"slide_airspin", 13, loops, {sliding(76, 1, 95), sliding(76, 2, 60)}, 1},
};

// --- The forms -------------------------------------------------------------------------------

struct Suit {
  const char* word;
  const Build& build;
  const Outfit& outfit;
  std::vector<const Moves*> own;
  std::vector<std::string_view> never{};  // he shows another picture then, or does no such thing
};
const Outfit kPlain{};
// He steps out further than in the older styles: here one sees it.
const Build kNimble{10.5, 5.8, 3.9, {5.3, 4.6}, 2.6, 1, 1.15, 7.5, 0.94, false, true};
const std::vector<Suit> kSuits = {
    {"small", kNimble, kPlain, {}},
    {"big", kBig, kPlain, {&kDrilling}},
    {"fire", kBig, kBlaze, {&kThrowing}},
    {"helice", kBig, kWhisk, {&kPropelling}, {"spincrouch"}},
    {"arcon",
     kLight,
     kTowels,
     {&kGliding},
     {"spincrouch", "wall_slide", "peltoclimb_start", "kick_swim"}},
    {"penguin",
     kPlump,
     kDishes,
     {&kThrowing, &kSliding},
     {"flip_start", "flip", "idle_swim", "ground_idle_swim", "walk_swim", "swim", "swim2"}},
};

// Somersaults, cloths and whisks need room around him.
constexpr int kBeside = 4, kAround = 6;

Frame frame_of(int frames) {
  return {.width = kHeroWidth + 2 * kBeside,
          .height = kHeroHeight + 2 * kAround,
          .xorigin = kHeroWidth / 2 + kBeside,
          .yorigin = kAround,
          .frames = frames,
          .box = {kBeside, kAround, kBeside + kHeroWidth - 1, kAround + kHeroHeight - 1}};
}
Figure dressed(const Suit& suit, const Pose& pose) {
  return wanderer(kPelto, suit.build, pose, suit.outfit).move(kBeside, kAround);
}

Entry picture(const Suit& suit, const Move& move) {
  return {std::string("spr_KAVRA_pelto_") + suit.word + "_" + move.word, frame_of(move.frames),
          [&suit, &move](Style, int frame) { return dressed(suit, pose_of(move, frame)); }, KAVRA};
}

Entries wardrobe() {
  Entries made;
  for (const Suit& suit : kSuits) {
    for (const Moves* moves : {&kUsual, &kDies})
      for (const Move& move : *moves)
        if (std::ranges::count(suit.never, move.word) == 0) made.push_back(picture(suit, move));
    for (const Moves* moves : suit.own)
      for (const Move& move : *moves) made.push_back(picture(suit, move));
  }
  return made;
}

// One frame for each form.
Figure impact(Style, int form) {
  return dressed(kSuits[static_cast<std::size_t>(form)], bowed({0, 2}, 4, kLandsLow));
}
// At a door he turns his back.
Figure turned_away(Style, int form) {
  const Suit& suit = kSuits[static_cast<std::size_t>(form)];
  return dressed(suit, back({{-0.6, 0}, {0.6, 0}, {-1, -2}, {3, -8}, 0, 0, 4}));
}
// Between the propeller and the plain form while he loses it: rising or diving, and gliding.
Figure changes(Style, int frame) {
  constexpr std::size_t kBigSuit = 1, kWhiskSuit = 3;
  return dressed(kSuits[frame % 2 ? kBigSuit : kWhiskSuit], frame < 2 ? kSpins : kHangsBelow);
}

const Pictures pictures = {
    wardrobe(), in_style(KAVRA, "spr_KAVRA_pelto_groundpound_stop", frame_of(6), impact),
    in_style(KAVRA, "spr_KAVRA_pelto_turn", frame_of(6), turned_away),
    in_style(KAVRA, "spr_KAVRA_pelto_helice_transform", frame_of(4), changes)};

}  // namespace
}  // namespace art
