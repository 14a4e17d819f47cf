#pragma once
#include <stdexcept>
#include <string_view>

#include "sound/band.h"

namespace sound {

// A fault in a recipe or a score.
struct Mistake : std::runtime_error {
  using std::runtime_error::runtime_error;
};

double read_number(std::string_view text);

// Renders a recipe such as "square B5 .07 E6 .5 + noise 3000>500 .1 *.4" (see README.md).
Clip play_effect(std::string_view recipe, const Band& band, double loop_seconds = 0);

}  // namespace sound
