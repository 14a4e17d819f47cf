#pragma once
#include "core/words/global.h"

// How a gun looks while it fires, which only Kavra shows.
class Recoil {
 public:
  void start() { frame_ = global.apariencia == KAVRA ? 1 : 0; }
  void step() { frame_ = is_shown() && frame_ < kEnds ? frame_ + kSpeed : 0; }
  bool is_shown() const { return frame_ > 0; }
  double frame() const { return frame_; }

 private:
  static constexpr double kSpeed = 0.5, kEnds = 12.5;
  double frame_ = 0;
};
