#pragma once
#include <algorithm>
#include <cmath>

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
  void operator()(const char* key, bool& field) {
    double value = field;
    number(key, value);
    field = value != 0;
  }
  // A file may say anything: no number comes in without its two ends.
  template <class T>
  void operator()(const char* key, T& field, double least, double most) {
    double value = std::clamp(static_cast<double>(field), least, most);
    number(key, value);
    field = static_cast<T>(std::clamp(value, least, most));
  }
  template <class T, auto Told>
  void operator()(const char* key, Watched<T, Told>& field, double least, double most) {
    T value = field;
    (*this)(key, value, least, most);
    field = value;
  }
  void angle(const char* key, double& degrees) {
    number(key, degrees);
    degrees = std::fmod(degrees, 360);
  }
  // Follows from the rest: only written, for others who read levels.
  void note(const char* key, double value) { number(key, value); }

  void operator()(const char* key, Sprite& field) { picture(key, field); }
  template <auto Told>
  void operator()(const char* key, Watched<Sprite, Told>& field) {
    Sprite value = field;
    picture(key, value);
    field = value;
  }

 protected:
  ~Record() = default;
  virtual void number(const char* key, double& value) = 0;
  virtual void picture(const char* key, Sprite& sprite) = 0;  // by its name
};
