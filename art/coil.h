#pragma once
#include "art/figure.h"

namespace art {

// Whatever throws the hero up shows its coils, whether it is a spring, a block or a cloud.
Figure coil(double x, double top, double bottom, double half);

}  // namespace art
