#pragma once
#include "art/figure.h"

// What the renderers ask of a shape: how far a point is from its edge, and how much light falls
// there. Shapes are cushions that rise from their edge, lit from the upper left.
namespace art {

struct Extent {
  double left, top, right, bottom;
};

struct Sample {
  double distance;  // to the edge, negative inside
  double x, y;      // the way out, of length 1
  double rise;      // 0 where the shape is flat on top, 1 at its edge
};

class Field {
 public:
  explicit Field(const Shape& shape);
  Extent extent(double margin) const;
  Sample at(double x, double y) const;
  double light(const Sample& sample, double x, double y) const;
  double opacity(double x, double y) const;
  double back_light(const Sample& sample) const;  // the glow along the shadow side's edge

 private:
  const Shape& shape_;
  Extent extent_{};
};

}  // namespace art
