#pragma once
#include "art/figure.h"

namespace art {

// A feathered wing that reaches to the left of its root. `lift` turns it: 90 points straight up, 0
// lies flat, below that it hangs.
Figure wing(double xroot, double yroot, double length, double lift);

// How a wing beats over `frames` frames, as its lift.
double wing_beat(int frame, int frames);

}  // namespace art
