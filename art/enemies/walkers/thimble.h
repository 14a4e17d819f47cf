#pragma once
#include "art/figure.h"

// The beetles' house, with or without one inside.
namespace art {

// On its rim, whose middle is x, y. Its dimples go round: `turn` counts them. In Orvo it is a paper
// cup, in Tesk a bell, in Pelk a knitted cosy.
Figure thimble(Style style, const Material& metal, double x, double y, double wide, double high,
               double turn);

}  // namespace art
