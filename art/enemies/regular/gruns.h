#pragma once
#include "art/figure.h"

namespace art {

// The heavy one as he stands, in his frame of 24 x 32.
Figure sledgegrun();

}  // namespace art
