#pragma once
#include "art/figure.h"

namespace art {

// The growth item. Small in a corner it marks what waits for the hero to have grown.
Figure mushroom(Style style, int frame);
// The extra life: his hood, and a heart in it.
Figure spare_hood(Style style, int frame);

}  // namespace art
