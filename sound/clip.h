#pragma once
#include <array>
#include <cstddef>
#include <vector>

namespace sound {

// Rendered sound, one or two channels. In a loop whatever rings on past the end goes on at the
// start, so that the repeat has no seam; any other clip grows as far as it rings.
struct Clip {
  int rate = 22050;
  int channels = 1;
  bool loop = false;
  std::array<std::vector<float>, 2> side;

  Clip(int rate, int channels, bool loop, double seconds);
  std::size_t size() const { return side[0].size(); }
  // `pan` runs from -1, left, to 1, right.
  void mix(const std::vector<float>& mono, double at_seconds, double gain, double pan = 0);
  void mix(const Clip& other, double gain);
  void scale(double gain);
};

// How loud the loud part of a clip is to an ear, in decibels below full scale. Lows weigh less than
// highs, and a sound shorter than a quarter of a second counts as softer.
double loudness(const Clip& clip);
// The same of all that isn't nearly silent. So tunes are as loud as each other, whether their loud
// moments are rare or not.
double lasting_loudness(const Clip& clip);
double peak(const Clip& clip);

// The step from a loop's last sample to its first, against the largest step nearby.
double seam(const Clip& clip);

// Brings a clip from one loudness to another, rounds off what would still stick out and drops the
// silence at the end of what is no loop.
void master(Clip& clip, double now, double wanted);
constexpr double kCeiling = 0.4;

}  // namespace sound
