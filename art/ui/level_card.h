#pragma once
#include "art/figure.h"

namespace art {

// A whole level, small enough for a sign: sky, hills, a star over them.
Figure level_card(double x, double y, double width, double height);

}  // namespace art
