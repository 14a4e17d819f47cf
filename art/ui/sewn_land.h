#pragma once
#include "art/figure.h"

// The world as somebody sews it: for screens that show no level.
namespace art {

// Stitches along a line of many points.
Figure stitched(const std::vector<Point>& line, const Material& thread, double thick);
// Half an ellipse of felt, hemmed.
Figure felt_hill(const Material& felt, const Material& thread, double x, double foot, double rx,
                 double ry);
// Somebody lives in a reel of thread.
Figure reel_house(const Material& thread, double x, double foot, double size);
// Trees are pins with heads of glass.
Figure pin_tree(const Material& glass, double x, double foot, double height, double lean);

}  // namespace art
