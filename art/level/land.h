#pragma once
#include <functional>

#include "art/figure.h"
#include "level/ground_shapes.h"

// A cell of land and the cells around it, as far as its frame tells them. Drawings cover all nine
// cells, so that what crosses a border meets itself in the next frame; the picture shows the middle
// one. Coordinates count from its upper left corner.
namespace art {

inline constexpr int kCell = 16;

class Lot {
 public:
  explicit Lot(int frame) : joins_(shape_of_ground(frame)) {}
  // Whether there is land in the cell so many steps away. What lies farther off goes on like that.
  bool has(int dx, int dy) const;
  void each(const std::function<void(int dx, int dy)>& body) const;  // cell of land
  double depth(double x, double y) const;  // how far it is to the open, at most a cell

 private:
  int joins_;
};

// The bare land, one pixel inside its cells where it is open. `corner`: how much of its outer
// corners is cut off.
Figure mass(const Lot& lot, const Material& material, double corner, const Texture& tone);

}  // namespace art
