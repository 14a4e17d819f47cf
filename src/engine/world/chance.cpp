/*
 * Each draw advances a 64-bit state by a fixed step and scrambles it, so equal seeds give equal
 * sequences.
 */
#include "engine/world/chance.h"

Chance chance;

std::uint64_t Chance::next() {
  std::uint64_t z = (state_ += 0x9e3779b97f4a7c15);
  z = (z ^ (z >> 30)) * 0xbf58476d1ce4e5b9;
  z = (z ^ (z >> 27)) * 0x94d049bb133111eb;
  return z ^ (z >> 31);
}

double Chance::real(double from, double below) {
  return from + (below - from) * (static_cast<double>(next() >> 11) * 0x1.0p-53);
}

int Chance::whole(int from, int to) {
  // Needs to >= from; 1 to 6 takes the remainder by 6.
  return from + static_cast<int>(next() % static_cast<std::uint64_t>(to - from + 1));
}
