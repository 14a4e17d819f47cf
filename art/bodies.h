#pragma once
#include "art/figure.h"

namespace art {

// How a hand builds whoever has no drawing of his own there: slender, or low and stout. His feet
// stay where they stand, and his face as it is.
Figure built_by(Style style, const Figure& drawn, Point feet);

}  // namespace art
