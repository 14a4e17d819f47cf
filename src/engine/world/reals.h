#pragma once
#include <cmath>

// All comparisons of real numbers in game code go through these: 17 steps of 0.7 meet 11.9.
inline constexpr double kTolerance = 0.00001;

inline bool same(double a, double b) { return std::abs(a - b) < kTolerance; }
inline bool less(double a, double b) { return a <= b - kTolerance; }
inline bool more(double a, double b) { return a >= b + kTolerance; }
inline bool at_most(double a, double b) { return !more(a, b); }
inline bool at_least(double a, double b) { return !less(a, b); }

// Halves go up, also below zero, so that a thing moves by equal steps across the origin.
inline double nearest(double value) { return std::floor(value + 0.5); }
inline double sign(double value) { return value > 0 ? 1 : value < 0 ? -1 : 0; }
// `value` moved towards `goal` by at most `by`.
inline double approach(double value, double goal, double by) {
  return value < goal ? std::fmin(value + by, goal) : std::fmax(value - by, goal);
}
