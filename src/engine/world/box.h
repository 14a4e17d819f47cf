#pragma once
#include "engine/world/reals.h"

// A rectangle in room pixels. Instances have whole edges, inclusive on all four sides: a 16-pixel
// cell at 0 reaches from 0 to 15. Probes may have any ends; they touch the pixels they reach into.
struct Box {
  double left = 0, top = 0, right = -1, bottom = -1;

  bool empty() const { return right < left || bottom < top; }
  double width() const { return right - left + 1; }
  double height() const { return bottom - top + 1; }
  double xcentre() const { return (left + right) / 2; }
  double ycentre() const { return (top + bottom) / 2; }
  bool touches(const Box& other) const {
    return less(left, other.right + 1) && less(other.left, right + 1) &&
           less(top, other.bottom + 1) && less(other.top, bottom + 1);
  }
  Box moved(double dx, double dy) const { return {left + dx, top + dy, right + dx, bottom + dy}; }
  Box grown(double by) const { return {left - by, top - by, right + by, bottom + by}; }
};
