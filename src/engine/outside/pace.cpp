#include "engine/outside/pace.h"

#include <cmath>

namespace {

constexpr double kRate = 60;
constexpr double kMiddle = 0.5;  // of a frame: as far as can be from one shown twice or left out
constexpr double kPull = 0.02;   // towards it, at each picture
constexpr int kMostAtOnce = 4;   // after a longer pause the game is behind, not hasty

}  // namespace

int Pace::due(double now, bool in_step) {
  if (last_ < 0) last_ = now;
  owed_ += (now - last_) * kRate;
  last_ = now;
  double whole = std::floor(owed_);
  owed_ -= whole;
  // A display of nearly 60 Hz is followed; at other rates the pull goes both ways alike.
  if (in_step) owed_ += (kMiddle - owed_) * kPull;
  return whole > kMostAtOnce ? kMostAtOnce : static_cast<int>(whole);
}

double Pace::wait() const { return (1 - owed_) / kRate; }
