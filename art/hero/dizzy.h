#pragma once
#include "art/figure.h"

namespace art {

// Three moths go round the head of who is stunned: `way` from 0 to 1 takes each to the place of the
// next. Those behind it are smaller.
Figure dizzy(double x, double y, double reach, double way);

}  // namespace art
