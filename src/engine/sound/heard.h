#pragma once
#include <vector>

#include "engine/sound/sound.h"

// What sounds now. Only tests ask. Each copy has a number of its own, which grows.
struct Heard {
  Sound sound;
  int copy;
  bool loops;
};
std::vector<Heard> heard_now();
