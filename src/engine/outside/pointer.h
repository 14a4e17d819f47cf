#pragma once

// When the system's pointer is seen over the game: while something there listens to it, and until
// it has rested for a while.
class Pointer {
 public:
  void used(double now) { used_ = now; }
  bool seen(double now, bool heard) const { return heard && now - used_ < kRest; }

 private:
  static constexpr double kRest = 3;  // seconds
  double used_ = 0;
};
