#pragma once
#include "art/figure.h"

namespace art {

// For meat: its head has teeth on both sides. Its grip is at 0, 0.
Figure mallet(double size);
// For roasts, with two long tines, upright. Its grip is at 0, 0.
Figure fork();

}  // namespace art
