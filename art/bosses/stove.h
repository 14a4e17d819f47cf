#pragma once
#include <span>
#include <vector>

#include "art/picture.h"

// The terror of a world of cloth and paper: the kitchen stove has got up. What burns in its belly
// it breathes. A picture of it, or of the young kettle, is a stance, or a way from one to the next.
namespace art {

struct Stance {
  double way = -1;    // 0 to 1 through the walk; below 0 the feet stand
  double rise = 0;    // px that the belly is higher; below 0 it crouches
  double lean = 0;    // how far it bends forwards
  double look = 0;    // degrees that it looks up
  double jaw = 0;     // 0 shut, 1 wide open
  double heat = 0.2;  // 0 to 1; above 0.5 flames leave the chimney, and the kettle whistles
  double arms = 0;    // 0 they hang, 1 they are raised
  double legs = 0;    // px that its feet are off the ground
  double turn = 0;    // degrees: 0 faces right, 90 the player, 180 left
  double dazed = 0;   // above 0.5: crossed eyes
  double hidden = 0;  // the young one: 1 shows nothing but a kettle
  Style hand = ORVO;  // which draws it
};

struct Moment {
  double frame;
  Stance stance;
};
// How it stands in that frame, on the way from one of these moments to the next.
Stance between(std::span<const Moment> moments, double frame);

// The frame lets flames flicker.
using Body = Figure (*)(const Stance& stance, int frame);
Figure stove(const Stance& stance, int frame);

Drawing poses(Body body, std::vector<Stance> stances);
Drawing through(Body body, std::vector<Moment> moments);

}  // namespace art
