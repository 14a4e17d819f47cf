#pragma once
#include "art/level/land/land.h"

// What the land of each theme is made of, for the hands that show it.
namespace art {

Grain earth(double x, double y);
Grain roots(double x, double y);
Grain sand(double x, double y);
Grain rocks(double x, double y);
Grain reef(double x, double y);
Grain billows(double x, double y);
Grain ice(double x, double y);
Grain bricks(double x, double y);
Grain panels(double x, double y);
Grain planks(double x, double y);
Grain layers(double x, double y);

}  // namespace art
