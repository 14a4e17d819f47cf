#pragma once
#include "art/figure.h"

namespace art {

// For meat: its head has teeth on both sides. Its grip is at 0, 0.
Figure mallet(double size);
// Upright, its lower grip at 0, 0.
Figure rolling_pin();

}  // namespace art
