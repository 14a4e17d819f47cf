#pragma once
#include <span>

#include "art/hero/wanderer.h"

// What the heroes do, as poses. An action's word stands in the names of its pictures, and the
// rules count on its frames: a stroke is as long as its pictures, a throw has two movements.
namespace art {

struct Action {
  const char* word;
  std::span<const Pose> frames;
};

extern const Action kIdle, kWalk, kRun, kJump, kDrop, kRunJump, kSkid, kDuck, kUp, kKick;
extern const Action kWarp;
extern const Action kClimb, kClimbBeside, kThrow, kDead, kGoal;
extern const Action kHold, kDuckHold, kUpHold;
extern const Action kStroke, kLongStroke, kPaddle;
extern const Action kRide, kLick, kRideDuck, kRideGoal;
extern const Action kInShoe, kInShell, kInShellJump, kInShellGoal;

}  // namespace art
