#pragma once
#include "art/picture.h"

// The hooded wanderers with their streaming scarves. A hero's sprite is a costume in a pose.
namespace art {

// The frame all of them share: the origin is on the middle line, 32 px above the ground.
inline constexpr int kHeroWidth = 32, kHeroHeight = 32;

struct Costume {
  Material hood, scarf, trousers, shoes;
  enum Tip { bent, round, curl, petals } tip = bent;
  double girth = 1;
};
extern const Costume kPelto, kBrask, kQuib, kLirra;

// Offsets in pixels from standing at ease; x is forward, y is down.
struct Pose {
  Point near_foot{0, 0}, far_foot{0, 0};
  Point near_hand{0, 0}, far_hand{0, 0};
  Point head{0, 0};
  double sink = 0;     // the hips go down; below 0 the whole body is off the ground
  double lean = 0;     // degrees forward
  double stream = 0;   // the scarf: 0 hangs, 1 flies straight behind
  double flutter = 0;  // and waves a little up or down
  double stretch = 1;  // above 1 taller and thinner, below 1 squashed
  bool blink = false;
};

Figure small_wanderer(const Costume& costume, const Pose& pose);
Figure big_wanderer(const Costume& costume, const Pose& pose);

}  // namespace art
