#pragma once
#include "art/figure.h"

namespace art {

// What makes him throw fire.
Figure fire_pepper(Style style, int frame);

}  // namespace art
