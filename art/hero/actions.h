#pragma once
#include <algorithm>
#include <array>

#include "art/hero/wanderer.h"

// What the heroes do, as poses. An action's word stands in the names of its pictures. The rules
// count on its frames: a throw has two movements, a stroke lasts as long as its pictures.
namespace art {

struct Action {
  const char* word;
  std::array<Pose, 6> poses{};
  int frames = 0;

  constexpr Action(const char* name, std::initializer_list<Pose> list)
      : word(name), frames(static_cast<int>(list.size())) {
    std::copy(list.begin(), list.end(), poses.begin());
  }
  template <std::size_t N>
  constexpr Action(const char* name, const std::array<Pose, N>& list) : word(name), frames(N) {
    std::copy(list.begin(), list.end(), poses.begin());
  }
};

extern const Action kIdle, kUp, kDuck, kWalk, kRun, kSkid, kSlide;
extern const Action kJump, kDrop, kRunJump, kWarp, kSomersault;
extern const Action kClimb, kClimbAndRest, kClimbBeside, kKick, kThrow, kGoal, kDead;
extern const Action kHold, kUpHold, kDuckHold;
extern const Action kStroke, kLongStroke, kPaddle;
// In the anteater's saddle, in the shoe and in the sauce boat.
extern const Action kRide, kLick, kRideDuck, kRideGoal;
extern const Action kInShoe, kInShell, kInShellJump, kInShellThrow, kInShellGoal;

// The leaf's tail: the rules choose its height by the frame.
extern const Action kWagDuck, kWagJump, kWagRunJump, kWagJumpHold, kWagInShoe, kWagInShell;
extern const Action kTailSpin;
// The frog on land and in water.
extern const Action kSquat, kHop, kHopHold, kFrogKick, kFrogUp, kFrogDown, kFrogTread;
extern const Action kFrogHold, kFrogTreadHold;
// The cape in flight.
extern const Action kGlide, kSoar, kDive, kPullUp;
// The hen's wings; she and the giant crouch in their own way.
extern const Action kFlapJump, kFlapDrop, kHenDuck, kGiantDuck, kGiantInShoe, kGiantInShell;
// The costume's bow at its three aims, and its other arms.
extern const Action kAim, kAimWalk, kAimStroke, kAimJump;
extern const Action kShield, kKestHold, kKestHoldSwim, kKestHoldJump, kKestTransform;
extern const Action kVictory, kVictoryHelmet, kVictorySpiny;
}  // namespace art
