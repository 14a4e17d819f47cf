#pragma once
#include "art/figure.h"

// What a level is and what it is built of, small enough for a sign.
namespace art {

// A whole level: a low sun, and land with a bright edge before it.
Figure level_card(double x, double y, double width, double height);
// The same without its frame.
Figure level_view(double x, double y, double width, double height);
// A block that holds a prize, as one of the hands makes it.
Figure small_block(Style hand, double x, double y, double size);

}  // namespace art
