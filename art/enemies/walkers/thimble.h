#pragma once
#include "art/figure.h"

// The beetles' house, with or without one inside.
namespace art {

// On its rim, whose middle is x, y. Its dimples go round: `turn` counts them.
Figure thimble(const Material& metal, double x, double y, double wide, double high, double turn);

}  // namespace art
