#pragma once
#include "engine/world/reals.h"

// How a placed thing shows that something was done with it: for some frames it is drawn larger or
// smaller.
struct Pop {
  explicit Pop(double from = 1) : scale(from) {}
  double scale;

  void swell() { way_ = 1, back_ = false; }
  void shrink() { way_ = -1, back_ = false; }
  void step() {
    if (way_ == 0) return;
    scale += way_ * kStep;
    if (!back_ && (way_ > 0 ? more(scale, kLargest) : less(scale, kSmallest))) {
      way_ = -way_;
      back_ = true;
    } else if (back_ && (way_ > 0 ? at_least(scale, 1) : at_most(scale, 1))) {
      scale = 1;
      way_ = 0;
    }
  }

 private:
  static constexpr double kStep = 0.2, kLargest = 1.4, kSmallest = 0.8;
  int way_ = 0;
  bool back_ = false;
};
