#pragma once

// Turns passing time into frames of the rules, 60 a second.
class Pace {
 public:
  // How many frames have become due since the last call. `in_step`: the display sets the beat.
  int due(double seconds_now, bool in_step);
  double wait() const;  // seconds until the next one

 private:
  double last_ = -1;
  double owed_ = 0.5;  // frames
};
