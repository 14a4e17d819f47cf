#pragma once
#include <algorithm>
#include <type_traits>

#include "engine/world/instance.h"

// What a level's file keeps of one thing, under its keys. One description serves both ways: writing
// takes the fields' values, reading sets those that the file has.
//
//   void Platform::record(Record& file) {
//     file("width", size_x, 3, 21);
//     file("wings", wings);
//   }
class Record {
 public:
  template <class T>
  void operator()(const char* key, T& field) {
    double value = static_cast<double>(field);
    number(key, value);
    if constexpr (std::is_integral_v<T> && !std::is_same_v<T, bool>)
      value = value >= -kMost && value <= kMost ? value : 0;  // else it has no whole number
    field = static_cast<T>(value);
  }
  // Held between two ends: a file may say anything.
  template <class T>
  void operator()(const char* key, T& field, T least, T most) {
    (*this)(key, field);
    field = std::clamp(field, least, most);
  }

  void operator()(const char* key, Sprite& field) { picture(key, field); }
  template <class T, auto Told>
  void operator()(const char* key, Watched<T, Told>& field) {
    T value = field;
    (*this)(key, value);
    field = value;
  }

 protected:
  ~Record() = default;
  virtual void number(const char* key, double& value) = 0;
  virtual void picture(const char* key, Sprite& sprite) = 0;  // by its name

 private:
  static constexpr double kMost = 1e9;
};
