#pragma once
#include <string>

#include "engine/world/world.h"

// Seconds in which something can't be tried again.
class Countdown {
 public:
  void start(int seconds) { ends_ = world.clock() + seconds * kSecond; }
  int left() const { return static_cast<int>((ends_ - world.clock() + kSecond - 1) / kSecond); }
  bool runs() const { return left() > 0; }
  std::string text() const { return std::to_string(left()) + 's'; }

 private:
  static constexpr long kSecond = 60;  // frames
  long ends_ = 0;
};
