#pragma once
#include <cstdint>
#include <initializer_list>

// All chance of the game comes from this one stream: a scripted run repeats exactly.
class Chance {
 public:
  void seed(std::uint64_t seed) { state_ = seed; }
  double real(double from, double below);  // below is never reached
  double real(double below) { return real(0, below); }
  int whole(int from, int to);  // both ends included
  // One entry, each with equal chance; name one twice to double its chance.
  template <class T>
  T pick(std::initializer_list<T> entries) {
    return entries.begin()[whole(0, static_cast<int>(entries.size()) - 1)];
  }

 private:
  std::uint64_t next();
  std::uint64_t state_ = 1;
};
extern Chance chance;
