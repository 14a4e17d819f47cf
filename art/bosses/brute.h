#pragma once
#include <span>
#include <vector>

#include "art/picture.h"

// The great boss: a tusked brute who carries his stove on his back, and breathes what burns in it.
// A picture of his, or of the young one, is a pose, or a way from one pose to the next.
namespace art {

struct Brute {
  double way = -1;    // 0 to 1 through his walk; below 0 his feet stand
  double rise = 0;    // px that his hips are higher; below 0 he crouches
  double lean = 0;    // px that his shoulders are ahead of his hips
  double look = 0;    // degrees that he looks up
  double jaw = 0;     // 0 shut, 1 wide open
  double heat = 0.2;  // of the stove, 0 to 1; above 0.5 flames leave its chimney
  double arms = 0;    // 0 they hang, 1 they are raised
  double legs = 0;    // px that his feet are off the ground
  double turn = 0;    // degrees: 0 faces right, 90 the player, 180 left
  double dazed = 0;   // above 0.5: crossed eyes
  double hidden = 0;  // the young one: 1 is all in his pot
};

struct Moment {
  double frame;
  Brute pose;
};
// Where he is in that frame, on his way from one of these moments to the next.
Brute between(std::span<const Moment> moments, double frame);

// The frame lets flames flicker.
using Body = Figure (*)(const Brute& pose, int frame);
Figure brute(const Brute& pose, int frame);

Drawing poses(Body body, std::vector<Brute> poses);
Drawing through(Body body, std::vector<Moment> moments);

}  // namespace art
