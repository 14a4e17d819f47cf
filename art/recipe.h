#pragma once
#include <cstdint>

#include "art/figure.h"
#include "art/role.h"

namespace art {

// A hash of all that decides how a picture looks: a picture is baked anew when it changes.
class Recipe {
 public:
  void add(std::uint64_t value);
  void add(double value);
  void add(const Figure& figure, int width, int height);
  std::uint64_t value() const { return hash_; }

 private:
  std::uint64_t hash_ = 0xcbf29ce484222325;
};

// Changes with the painters' sources, and with what they make of a role: that is taken from how a
// trial figure comes out.
std::uint64_t renderer_recipe(Role role);

}  // namespace art
